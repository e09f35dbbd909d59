import { Directive, inject } from '@angular/core';
import { OfferTypes } from '../core/constants/enums';
import { SelectOption } from '../core/models/select-option';
import { inWeeks } from '../core/ordinal';
import { Director } from '../director/models/director';
import { VelnoraDirectorService } from '../director/velnora-director.service';
import { ActionPageBase } from '../director/actions/action-page-base';
import { HomeScreen } from './models/home-screen';

/** What the home screen holds, and what its layout asks about it. */
@Directive()
export abstract class HomeView extends ActionPageBase {
  protected readonly VelnoraDirectorService = inject(VelnoraDirectorService);

  HomeMenu: HomeScreen | null = null;
  bReady = false;
  bError = false;

  /** The installations whose people may sign up for World Sleep Day, and the row of this one. */
  readonly WSDMatches = [new SelectOption('velnora-test', 'velnora-test')];
  WSDChallenge: SelectOption | undefined;

  isReady(): boolean {
    return this.bReady;
  }

  isError(): boolean {
    return this.bError;
  }

  isReassessmentAvailable(): boolean {
    const offer = this.ContextService.installation?.OfferType;
    return !!this.HomeMenu?.ReassessmentAvailable && offer === OfferTypes.ONCLAIM;
  }

  isWSDActive(): boolean {
    return this.WSDChallenge !== undefined;
  }

  isChallengeComplete(): boolean {
    return !!this.ContextService.installation?.ChallengeComplete && !this.ContextService.user?.CompleteUser;
  }

  isGoalLoggingNeeded(): boolean {
    const user = this.ContextService.user;
    return !!this.HomeMenu?.Goal && !user?.DailyLogComplete && (user?.ProgramDay ?? 0) > 1;
  }

  isQuestionnaireCompleted(): boolean {
    return !!this.ContextService.user?.Questionnaire;
  }

  isChallengeSelectionShown(): boolean {
    return !this.ContextService.installation?.AutoEnrolChallenge;
  }

  isSecondaryChallengeSelectionShown(): boolean {
    return this.isChallengeSelectionShown() && this.ContextService.hasUserOptedOutChallenge();
  }

  isResultsMode(): boolean {
    return this.HomeMenu?.Mode === 'results';
  }

  isDirectorStatusActionTaken(director: Director): boolean {
    return director.Status === 1 || director.Status === 2;
  }

  getDirectorStatusClass(director: Director): string {
    return this.VelnoraDirectorService.getDirectorStatusClass(director);
  }

  getFirstName(): string {
    return this.ContextService.user?.FirstName ?? '';
  }

  getHeaderTheme(): string {
    return `light-${this.HomeMenu?.HomeActionBG ?? 'home'}`;
  }

  /** How long ago the last assessment was, in whole weeks or, within the first one, in days. */
  getReassessmentTimeframe(): string {
    return inWeeks(this.ContextService.installation?.ReassessmentTimeframe ?? 0);
  }
}
