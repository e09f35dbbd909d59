import { ChangeDetectionStrategy, Component } from '@angular/core';
import { DailyDirector, ProgramDirectorDailyContentConfig } from '../../program/models/director-daily';
import { CataloguePageBase } from '../catalogue-page-base';
import { ProgramLandingDaily } from '../models/program-landing-daily';

const DONE = '#17882b';

/** A plan with something to do on every day, after the check-in. No address leads here yet, and it has no layout. */
@Component({
  selector: 'program-landing-daily',
  template: '',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramLandingDailyComponent extends CataloguePageBase {
  ProgramCheckinDaily: ProgramLandingDaily | null = null;

  override ngOnInit(): void {
    super.ngOnInit();
    const { user } = this.ContextService;
    if (!user) this.navigate('account/login/start');
    else if (user.CompleteUser) this.navigate('courses');
    else void this.load();
  }

  async load(): Promise<void> {
    this.onReady();
    this.ProgramCheckinDaily = await this.fetch(this.ProgramLandingService.GetProgramsDaily());
    this.bLoadingProgramLanding = false;
    this.onAnimationIntro();
  }

  // The days

  isLastStep(index: number): boolean {
    return index + 1 === this.ProgramCheckinDaily?.Days.length;
  }

  isCheckinAction({ CheckinAction }: ProgramDirectorDailyContentConfig): boolean {
    return CheckinAction;
  }

  onClickCheckin(): void {
    this.onTransition(true, 'program/velnora/sleep/check-in/start');
  }

  getCheckinIcon(): string {
    return this.AssetService.getAsset('icons', 'sleep.svg');
  }

  isAccordionBodyOpen({ Expanded }: ProgramDirectorDailyContentConfig): boolean {
    return Expanded;
  }

  onClickExpand(day: ProgramDirectorDailyContentConfig): void {
    this.onClickToogleAccordion(day);
  }

  onClickToogleAccordion(day: ProgramDirectorDailyContentConfig): void {
    day.Expanded = !day.Expanded;
  }

  // What is to be done on a day

  isLastSuggestion(index: number, { Directors }: ProgramDirectorDailyContentConfig): boolean {
    return index + 1 === Directors.length;
  }

  onClickDirector({ ActionURL }: DailyDirector): void {
    this.setBackRoute();
    this.onTransition(true, ActionURL);
  }

  getDirectorLineStyle({ ActionConfirmed }: DailyDirector): Record<string, string> {
    return ActionConfirmed
      ? { 'border-color': DONE, 'border-left-style': 'solid' }
      : { 'border-color': '#ffffff', 'border-left-style': 'dotted' };
  }

  getDirectorStyle({ ActionConfirmed, MediaBGSecondaryColor }: DailyDirector): Record<string, string> {
    return ActionConfirmed
      ? { 'background-color': DONE, 'border-color': DONE }
      : { 'background-color': MediaBGSecondaryColor, 'border-color': '#ffffff' };
  }

  getDirectorTextStyle({ ActionConfirmed }: DailyDirector): Record<string, string> {
    return { color: '#000000', 'background-color': ActionConfirmed ? '#3def60' : '' };
  }

  getTrackStatus(_director: DailyDirector): string {
    return 'Complete';
  }

  getTickIcon({ ActionConfirmed }: DailyDirector): string {
    return this.AssetService.getAsset('icons', `${ActionConfirmed ? 'answer-tick' : ''}.svg`);
  }
}
