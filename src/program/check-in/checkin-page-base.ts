import { Directive, inject, OnDestroy } from '@angular/core';
import { CheckinCodes } from '../../core/constants/enums';
import { CheckinContentConfig } from '../models/check-in';
import { ProgramContentPageBase } from '../program-content-page-base';
import { CheckinService } from './checkin.service';

/**
 * What the pages of a check-in share. They fill one model, which the last page that asks something sends; from then on
 * next leads out of the check-in from each of them.
 */
@Directive()
export abstract class CheckinPageBase extends ProgramContentPageBase implements OnDestroy {
  protected readonly CheckinService = inject(CheckinService);

  Checkin: CheckinContentConfig | null = null;

  override ngOnInit(): void {
    super.ngOnInit();
    this.untilLeft(this.ContextService.$newDay.subscribe(() => this.beginDay()));
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.Checkin = null;
  }

  override onReady(): void {
    super.onReady();
    this.Checkin = this.CheckinService.Checkin = this.content.ConfigData;
  }

  /** Shows the page. The header explains the topic, and leads to the settings that go with it. */
  protected show(topic = '', settings = ''): void {
    Object.assign(this.ProgramService.Program!, { InfoURL: topic, SettingsURL: settings });
    this.offerNext('Next');
    this.onAnimationIntro();
  }

  /** The check-in is being sent, or the tracker is asked. */
  override isLoading(): boolean {
    return !!this.Checkin?.Loading;
  }

  isReadOnly(): boolean {
    return this.CheckinService.isReadOnly();
  }

  override onNextStep(): void {
    if (!this.Checkin) return;
    if (this.CheckinService.isReadOnly()) super.onNextStep();
    else this.onAnswered();
  }

  /** Next was asked for while the check-in is open. */
  protected onAnswered(): void {
    super.onNextStep();
  }

  /** A tracker is to tell the night, and hasn't. */
  protected isNightMissing(): boolean {
    if (!this.CheckinService.isWearableAuto() || this.CheckinService.isWearableValid()) return false;
    this.ContextService.setError('You need to either sync your FITBIT or enter your time asleep manually.');
    return true;
  }

  /** There is a goal, and whether it was met is for the person to say. */
  protected isGoalAsked(): boolean {
    const goal = this.Checkin?.GoalSeletion;
    return !!goal && !goal.AutoCompute;
  }

  /** Slides to another page of the check-in, such as "checkin/goal". */
  protected openPage(forward: boolean, path: string): void {
    this.onTransition(forward, this.ProgramService.getCurrentProgramSectionItemBaseURL() + path);
  }

  /** Sends the check-in and goes on to its summary. When it is refused, everything stays as it was answered. */
  async submitCheckin(): Promise<void> {
    const checkin = this.Checkin;
    if (!checkin || checkin.Loading) return;
    checkin.Loading = true;
    const { Succeeded, ErrorCode, ErrorMessage } = await this.busy(() => this.CheckinService.SubmitCheckin());
    checkin.Loading = false;
    if (!Succeeded) this.ContextService.setError(ErrorMessage);
    if (!this.isOpen) return;
    if (Succeeded) this.openPage(true, 'checkin/read-only');
    else if (ErrorCode === CheckinCodes.ALREADY_TOLD) super.onNextStep();
    else this.onAnimationIntro();
  }

  /** Whoever left a night half told in the evening has another one to tell of in the morning. */
  private beginDay(): void {
    if (!this.Checkin) return;
    const { ProgramService } = this;
    const { ProgramSection, ProgramSectionItem } = ProgramService;
    const item = ProgramService.getRouteProgramSectionItem(ProgramSection!.Alias, ProgramSectionItem!.Alias);
    ProgramService.ProgramReset();
    this.navigate(`${item}/start`);
  }
}
