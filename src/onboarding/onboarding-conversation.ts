import { Directive, inject } from '@angular/core';
import { PartnerSignOnService } from '../account/partner-sign-on.service';
import { ChatStepIds, ChatStepKey } from '../core/constants/chat-steps';
import { OfferTypes } from '../core/constants/enums';
import { StorageKeys } from '../core/constants/storage-keys';
import { TrackEvents } from '../core/constants/track-names';
import { Installation } from '../core/models/installation';
import { PreflightForm } from '../core/models/preflight-form';
import { BrazeService } from '../core/services/braze.service';
import { ClincalService } from '../core/services/clincal.service';
import { ContextMobileService } from '../core/services/context-mobile.service';
import { NotificationsLocalService } from '../core/services/notifications-local.service';
import { TranslateConfigService } from '../core/services/translate-config.service';
import { VelnoraDirectorService } from '../director/velnora-director.service';
import { ProgramGoalsService } from '../program/goals/program-goals.service';
import { ResultSummaryData } from '../results/models/result-summary-data';
import { ResultsService } from '../results/results.service';
import { SettingsService } from '../settings/settings.service';
import { ChatPageBase } from '../shared/chat/chat-page-base';
import { Following } from '../shared/chat/chat-script';
import { HighRiskPrompt } from './high-risks';
import { KeptAnswers, KeptPerson, StepAnswers } from './kept-answers';
import { OnboardingModes } from './onboarding-modes';

/** What the steps of the onboarding conversation use: its person and their answers, and what it was opened for. */
@Directive()
export abstract class OnboardingConversation extends ChatPageBase {
  readonly BrazeService = inject(BrazeService);
  readonly ClincalService = inject(ClincalService);
  readonly ContextMobileService = inject(ContextMobileService);
  readonly NotificationsLocalService = inject(NotificationsLocalService);
  readonly PartnerSignOnService = inject(PartnerSignOnService);
  readonly ProgramGoalsService = inject(ProgramGoalsService);
  readonly ResultsService = inject(ResultsService);
  readonly SettingsService = inject(SettingsService);
  readonly TranslateConfigService = inject(TranslateConfigService);
  readonly VelnoraDirectorService = inject(VelnoraDirectorService);
  readonly KeptAnswers = inject(KeptAnswers);
  /** The steps whose answers outlast the app, from the first one on that comes after the person's name. */
  protected abstract readonly KeptSteps: readonly ChatStepKey[];

  override User = new PreflightForm();

  /** One of `OnboardingModes`, or any other last part of the address. */
  Mode = '';
  /** The organisations that a code led to, while the person chooses. */
  Companies: Installation[] = [];
  /** The high risks among the results, and the one that is spoken of. */
  HighRisk: HighRiskPrompt[] = [];
  CurrentHighRisk: HighRiskPrompt | null = null;
  /** The results before a reassessment. */
  PreviousQuestionnaire: ResultSummaryData | null = null;

  /** The person has opened the account's panel and has no account yet. */
  SigningUp = false;
  /** The terms are accepted. */
  agree = false;

  // What the steps leave to the page

  /** Goes on with a signed-in person where their account stands. */
  abstract handleUserPathway(): Following;
  abstract submitAssessment(): Following;
  abstract onClickLogin(): false;
  abstract onCreateAccountView(): void;
  abstract onAccountCreated(): void;

  /** Forgets the conversation and everything about its person. */
  protected override resetChat(): void {
    super.resetChat();
    this.Mode = OnboardingModes.NONE;
    this.User = new PreflightForm();
    this.Companies = [];
    this.HighRisk = [];
    this.CurrentHighRisk = null;
    this.PreviousQuestionnaire = null;
  }

  /** The organisation of the person. */
  getInstallation(): Installation | null {
    return this.ContextMobileService.currentInstallation;
  }

  /** The organisation is an insurer or a rehabilitation provider. */
  isInstallationOnclaim(): boolean {
    return this.getInstallation()?.OfferType === OfferTypes.ONCLAIM;
  }

  isReassessment(): boolean {
    return this.Mode === OnboardingModes.REASSESSMENT;
  }

  /** The conversation is about a reassessment, be it asked now or back from another page. */
  isAgain(): boolean {
    const { REASSESSMENT, HIGH_RISK_REASSESSMENT, REASSESSED } = OnboardingModes;
    return [REASSESSMENT, HIGH_RISK_REASSESSMENT, REASSESSED].some((mode) => mode === this.Mode);
  }

  /** The person comes back from the action plan of a high risk. */
  isHighRiskMode(): boolean {
    return this.Mode === OnboardingModes.HIGH_RISK || this.Mode === OnboardingModes.HIGH_RISK_REASSESSMENT;
  }

  /** Makes the signed-in person the one of the conversation. */
  takeUser(): void {
    const { FirstName = '', LastName = '', FullName = '', Email = '' } = this.ContextService.user ?? {};
    Object.assign(this.User, { FirstName, LastName, FullName, EmailAddress: Email });
  }

  /** Begins the assessment, or goes on with the one that was interrupted. */
  startAssessment(): void {
    this.VelnoraAssessmentService.startAssessment();
    const { TimeStart } = this.VelnoraAssessmentService.getAssessment();
    TimeStart.setTime(TimeStart.getTime() - this.KeptAnswers.getTimeSpent(this.getPerson()));
  }

  /** The answers from before the app was closed, when they are this person's. */
  getKeptAnswers(): StepAnswers {
    return this.KeptAnswers.getAnswers(this.getPerson());
  }

  hasBegunAssessment(): boolean {
    return Object.keys(this.getKeptAnswers()).length > 0;
  }

  /** Takes up the conversation that waited while the person was at the action plan; false when there is none. */
  restoreChat(): boolean {
    const { Chat, Responses } = this.VelnoraAssessmentService;
    if (!Chat.length) return false;
    this.Chat.splice(0, this.Chat.length, ...Chat);
    this.Responses = Responses;
    this.LatestMessage = Chat.at(-1);
    this.VelnoraAssessmentService.Chat = [];
    return true;
  }

  override handleSubmission(echo: string, render: boolean): void {
    const step = this.LatestMessage?.Response?.PQFID;
    if (this.KeptSteps.some((key) => ChatStepIds[key] === step)) this.keepAnswers();
    super.handleSubmission(echo, render);
  }

  protected keepAnswers(): void {
    const { TimeStart } = this.VelnoraAssessmentService.getAssessment();
    this.KeptAnswers.keep(this.getPerson(), this.KeptSteps, this.Responses, Date.now() - TimeStart.getTime());
  }

  /** Lets somebody without an account go on later, also after the app was closed. */
  setResume(): void {
    if (this.isUserAuthenticated()) return;
    const { firstName, lastName, code } = this.getPerson();
    const data = JSON.stringify({ firstname: firstName, lastname: lastName, code, set: 1 });
    this.LocalStorageService.setStorageByKey(StorageKeys.RESUME_DATA, data);
  }

  // Analytics

  override getTrackQuestion(): string {
    return this.isAgain() ? TrackEvents.REASSESS_CHAT_QUESTION : TrackEvents.CHAT_QUESTION;
  }

  override getTrackQuestionResponse(): string {
    return this.isAgain() ? TrackEvents.REASSESS_CHAT_RESPONSE : TrackEvents.CHAT_QUESTION_RESPONSE;
  }

  override getTrackChatEnded(): string {
    return this.isAgain() ? TrackEvents.REASSESS_CHAT_ENDED : TrackEvents.CHAT_ENDED;
  }

  getTrackSubmission(): string {
    return this.isAgain() ? TrackEvents.REASSESS_SUBMIT : TrackEvents.ASSESSMENT_SUBMISSION;
  }

  private getPerson(): KeptPerson {
    return {
      firstName: this.User.FirstName,
      lastName: this.User.LastName,
      code: this.getInstallation()?.Alias ?? '',
      uid: this.ContextService.user?.UID ?? 0,
      reassessment: this.isReassessment(),
    };
  }
}
