import { Injectable } from '@angular/core';
import { AppConstants } from '../constants/app-constants';
import { SleepCalculation } from '../models/sleep-calculation';
import { TimePickerModel } from '../models/time-picker-model';

const { Options, ResultTypes } = AppConstants;

/** Works out how a night went from its times. */
@Injectable({ providedIn: 'root' })
export class SleepService {
  generateSleep(bed: TimePickerModel, getUp: TimePickerModel, minutesAwake: number): SleepCalculation {
    const sleep = new SleepCalculation();
    const sameDay = bed.Hours24 < getUp.Hours24;
    sleep.SleepGetUpSameDay = sameDay ? Options.Yes : Options.No;
    sleep.TimeInBed =
      (sameDay ? 0 : 24 * 60) + 60 * getUp.Hours24 + getUp.Minutes - (60 * bed.Hours24 + bed.Minutes);
    sleep.TimeAsleep = sleep.TimeInBed - minutesAwake;
    sleep.TimeAwake = sleep.TimeInBed - sleep.TimeAsleep;
    sleep.SleepEfficiency = (sleep.TimeAsleep / sleep.TimeInBed) * 100;
    sleep.SleepEfficiencyValue = Math.sign(sleep.SleepEfficiency) * Math.round(Math.abs(sleep.SleepEfficiency));
    sleep.SleepEfficiencyResult = this.bandOf(sleep.SleepEfficiency);
    sleep.BedTime = bed.TimeFormat;
    sleep.GetUpTime = getUp.TimeFormat;
    for (const name of ['TimeAsleep', 'TimeAwake', 'TimeInBed'] as const) {
      sleep[`${name}Hours`] = Math.floor(sleep[name] / 60);
      sleep[`${name}Minutes`] = sleep[name] % 60;
    }
    return sleep;
  }

  private bandOf(efficiency: number): number {
    if (efficiency < 80) return ResultTypes.High;
    return efficiency < 90 ? ResultTypes.Borderline : ResultTypes.Acceptable;
  }
}
