import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { first } from 'rxjs';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { InAppBrowserService } from '../../core/services/in-app-browser.service';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { SharedModule } from '../../shared/shared.module';
import { CompleteContentConfig } from '../models/simple-contents';
import { ProgramContentPageBase } from '../program-content-page-base';

/** The item whose end completes a membership, and not the set-up of a new person. */
const MEMBERSHIP_ITEM = 95;

/** Says that an item is done, and leads on to what follows. In its short form it leads on at once. */
@Component({
  selector: 'program-complete',
  templateUrl: './program-complete.component.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramCompleteComponent extends ProgramContentPageBase {
  private readonly InAppBrowserService = inject(InAppBrowserService);
  private readonly NotificationsLocalService = inject(NotificationsLocalService);

  ProgramComplete: CompleteContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    const complete: CompleteContentConfig = this.content.ConfigData;
    this.ProgramComplete = complete;
    if (complete.OnboardClosure) this.closeOnboarding();
    const leadsOn = complete.NextContentAvailable || complete.ExternalLink || complete.InternalLink;
    this.offerNext(leadsOn ? complete.ButtonLabel : '', 'Done');
    const isShort = this.route.snapshot.paramMap.get('short') === 'short';
    if (isShort) complete.AutoComplete = true;
    const ShortComplete = isShort ? 1 : 0;
    this.ProgramService.trackItem(TrackEvents.PROGRAM_ITEM_COMPLETE, TrackActions.SUBMIT, { ShortComplete });
    if (complete.AutoComplete) this.leadOn();
    else this.onAnimationIntro();
  }

  isContentAutoComplete(): boolean {
    return !!this.ProgramComplete?.AutoComplete;
  }

  override onNextStep(): void {
    const link = this.ProgramComplete?.ExternalLink;
    if (link) this.InAppBrowserService.open(link);
    this.onNavigateOut();
  }

  onNavigateOut(): void {
    const complete = this.ProgramComplete;
    if (!complete) return;
    if (!complete.InternalLink && complete.NextContentAvailable) return super.onNextStep();
    const target = complete.InternalLink || this.ContextService.getBackRoute('home');
    if (!complete.AutoComplete) return this.leaveProgram(target);
    this.ProgramService.ProgramReset();
    this.navigate(target);
  }

  /** Leads on at once, or as soon as the app is free: a badge that came with the content may be opening. */
  private leadOn(): void {
    const { ContextService } = this;
    if (!ContextService.isPanelMoving()) return this.onNextStep();
    this.untilLeft(ContextService.$panelsMoving.pipe(first((moving) => !moving)).subscribe(() => this.onNextStep()));
  }

  /** The person is set up, and needs no more reminders of that. */
  private closeOnboarding(): void {
    const { user } = this.ContextService;
    const isMembership = this.ProgramService.ProgramSectionItem?.PSIID === MEMBERSHIP_ITEM;
    const event = isMembership ? TrackEvents.VOSK_COMPLETE : TrackEvents.ONBOARDED;
    this.ContextService.track(event, TrackCategories.ACCOUNT, TrackActions.SUBMIT, 1);
    if (user) user[isMembership ? 'CompleteUser' : 'Onboarded'] = true;
    this.NotificationsLocalService.clearOnboardNotifications();
  }
}
