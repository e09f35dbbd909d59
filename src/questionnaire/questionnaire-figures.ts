import { inject, Injectable } from '@angular/core';
import { AppConstants } from '../core/constants/app-constants';
import { DatePickerModel } from '../core/models/chat/date-picker-model';
import { SleepService } from '../core/services/sleep.service';
import { twoDigits } from '../core/time-text';
import { QuestionnaireRun } from './questionnaire-run';

const { AfterBed, CompanyInformation, Gender, HeightAverage, InBed, Options, WeightAverage, You } = AppConstants;

/** The number of men in the profile, which the coach's conversation writes too. The buttons here have their own. */
const MAN_IN_PROFILE = 1;

/** What follows from the answers. */
@Injectable()
export abstract class QuestionnaireFigures extends QuestionnaireRun {
  private readonly SleepService = inject(SleepService);

  /** Works out the usual night from its times. */
  calculateTimeAsleep(): void {
    const { InBed: night, AfterBed: morning } = this.Model;
    const bed = this.getField(InBed.BedTime, night)!.FieldData;
    const getUp = this.getField(AfterBed.GetUp, morning)!.FieldData;
    const awake = [
      this.getField(InBed.FallAsleep, night),
      this.getField(InBed.WakeUpDuration, night),
      this.getField(AfterBed.GetUpDuration, morning),
    ].reduce((minutes, question) => minutes + question!.FieldValue, 0);
    Object.assign(this.Model, this.SleepService.generateSleep(bed, getUp, awake));
  }

  calculateBMI(): void {
    const [height, weight] = [this.answer(You.Height), this.answer(You.Weight)];
    if (height && weight) this.Model.BMI = this.ClincalService.calculateBMI(height, weight);
  }

  calculateAge(): void {
    const { Year, Month, Date }: DatePickerModel = this.getField(You.DOB, this.Model.You)!.FieldData;
    this.Model.Age = this.TimeService.calculateAge(Year, Month, Date);
  }

  /** Proposes a height and a weight where none is known. */
  calculateMetricsDefaults(): void {
    const { You: section, MeasurementMetric, WeightMetric } = this.Model;
    const [height, weight] = [this.getField(You.Height, section)!, this.getField(You.Weight, section)!];
    const usual = this.isMan() ? 'Male' : 'Female';
    height.FieldValue ||= this.ClincalService.parseHeight(HeightAverage[usual], MeasurementMetric);
    weight.FieldValue ||= this.ClincalService.parseWeight(WeightAverage[usual], WeightMetric);
  }

  /** Who doesn't work shifts is not asked whether they change. */
  calculateShiftWorker(): void {
    const { Account, CompanyInformation: work } = this.Model;
    const asked = this.getField(CompanyInformation.ShiftWorker, work ?? Account);
    const works = asked ? asked.FieldValue === Options.Yes : this.hasShiftPattern();
    this.Model.ShiftWorker = works ? Options.Yes : Options.No;
    const changes = this.getField(CompanyInformation.ShiftChanges, work);
    if (changes && !works) changes.FieldValue = Options.No;
  }

  /** The neck from which on sleep apnoea is more likely, such as "43 cm/16.9 inches". */
  getNeckMeasurementLabel(): string {
    const ceiling = this.isMan() ? 43 : 41;
    return `${ceiling} cm/${(ceiling * 0.393701).toFixed(1)} inches`;
  }

  /** A date as "1985-03-07". */
  formatDOB(year: number, month: number, day: number): string {
    return [year, twoDigits(month), twoDigits(day)].join('-');
  }

  /** Somebody whose gender is known is not asked, and their answer is the profile's own. */
  private isMan(): boolean {
    const { FieldValue, Visible } = this.getField(You.Gender, this.Model.You)!;
    return FieldValue === (Visible ? Gender.Male : MAN_IN_PROFILE);
  }

  /** Somebody who was not asked for their pattern, now or before, may still have told that they work shifts. */
  private hasShiftPattern(): boolean {
    const pattern = this.getField(CompanyInformation.WorkPattern, this.Model.CompanyInformation)!.FieldValue;
    if (pattern === null) return this.profile.ShiftWorker === Options.Yes;
    return this.installation.WorkPatterns.some(({ Title, ShiftWork }) => Title === pattern && Number(ShiftWork) === 1);
  }

  private answer(alias: string): number {
    return this.getField(alias, this.Model.You)!.FieldValue;
  }
}
