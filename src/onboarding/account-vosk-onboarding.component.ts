import { ChangeDetectionStrategy, Component, inject, ViewChild } from '@angular/core';
import { PartnerSignOnService } from '../account/partner-sign-on.service';
import { ChatStepIds, ChatStepKey } from '../core/constants/chat-steps';
import { AccountStatuses, OfferTypes } from '../core/constants/enums';
import { TrackEvents } from '../core/constants/track-names';
import { ChatPdfData } from '../core/models/chat/chat-display';
import { Installation } from '../core/models/installation';
import { PreflightForm } from '../core/models/preflight-form';
import { User } from '../core/models/user';
import { pictureStyle } from '../core/picture-style';
import { BrazeService } from '../core/services/braze.service';
import { ClincalService } from '../core/services/clincal.service';
import { ContextMobileService } from '../core/services/context-mobile.service';
import { DeviceService } from '../core/services/device.service';
import { InAppBrowserService } from '../core/services/in-app-browser.service';
import { LocalStorageService } from '../core/services/local-storage.service';
import { NotificationsLocalService } from '../core/services/notifications-local.service';
import { TranslateConfigService } from '../core/services/translate-config.service';
import { VelnoraDirectorService } from '../director/velnora-director.service';
import { ProgramGoalsService } from '../program/goals/program-goals.service';
import { ResultSummaryData } from '../results/models/result-summary-data';
import { ResultsService } from '../results/results.service';
import { SettingsService } from '../settings/settings.service';
import { ChatPageBase } from '../shared/chat/chat-page-base';
import { ChatScreenComponent } from '../shared/chat/chat-screen.component';
import { Following } from '../shared/chat/chat-script';
import { scrollToTop } from '../shared/motion';
import { SharedModule } from '../shared/shared.module';
import { CreateAccountComponent } from './create-account/create-account.component';
import { HighRiskPrompt } from './high-risks';
import { KeptAnswers } from './kept-answers';
import { OnboardingModes } from './onboarding-modes';
import { onboardingScript } from './onboarding-script';
import { createIntro, welcomeUser } from './opening';
import { handleAcccountSuccess, handleAccountVerification } from './steps/account';
import { assessmentSteps } from './steps/assessment';
import { companySteps } from './steps/company';
import { linkMembership } from './steps/fund';
import { handleGoals } from './steps/goals';
import { processActivationCode } from './steps/organisation';
import { openReport } from './steps/report';
import { handleResults } from './steps/results';
import { handleSubmit } from './steps/submission';
import { getPerson } from './unfinished';

/** The steps whose answers outlast the app, from the first one on that comes after the person's name. */
const KEPT_STEPS = [...Object.keys(companySteps), ...Object.keys(assessmentSteps)] as ChatStepKey[];

/**
 * The conversation that leads somebody new from "hello" to home: organisation, assessment, account, results and a first
 * goal. Whoever was interrupted goes on where they stood, and people who have an account come back for a reassessment.
 * What is asked and what follows stands in the script; this page begins, goes back and ends.
 */
@Component({
  selector: 'account-vosk-onboarding',
  templateUrl: './account-vosk-onboarding.component.html',
  imports: [SharedModule, ChatScreenComponent, CreateAccountComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountVoskOnboardingComponent extends ChatPageBase {
  readonly BrazeService = inject(BrazeService);
  readonly ClincalService = inject(ClincalService);
  readonly ContextMobileService = inject(ContextMobileService);
  readonly DeviceService = inject(DeviceService);
  readonly InAppBrowserService = inject(InAppBrowserService);
  readonly KeptAnswers = inject(KeptAnswers);
  readonly LocalStorageService = inject(LocalStorageService);
  readonly NotificationsLocalService = inject(NotificationsLocalService);
  readonly PartnerSignOnService = inject(PartnerSignOnService);
  readonly ProgramGoalsService = inject(ProgramGoalsService);
  readonly ResultsService = inject(ResultsService);
  readonly SettingsService = inject(SettingsService);
  readonly TranslateConfigService = inject(TranslateConfigService);
  readonly VelnoraDirectorService = inject(VelnoraDirectorService);

  readonly Script = onboardingScript;

  /** The person that the conversation is with. */
  User = new PreflightForm();
  /** One of `OnboardingModes`, or any other last part of the address. */
  Mode = '';
  /** The organisations that a code led to, while the person chooses. */
  Companies: Installation[] = [];
  /** The high risks among the results, and the one that is spoken of. */
  HighRisk: HighRiskPrompt[] = [];
  CurrentHighRisk: HighRiskPrompt | null = null;
  /** The results before a reassessment. */
  PreviousQuestionnaire: ResultSummaryData | null = null;

  /** The form of the account, while its panel is open. */
  CreateAccount: User | null = null;
  /** The person has opened the account's panel and has no account yet. */
  SigningUp = false;
  /** The terms are accepted. */
  agree = false;

  @ViewChild(CreateAccountComponent) private readonly editor?: CreateAccountComponent;

  // Opening

  override ngOnInit(): void {
    this.ContextService.ForceHighRisk = false;
    this.ContextService.ReassessActive = false;
    super.ngOnInit();
    // The page stays when only the mode in its address changes.
    this.untilLeft(this.route.paramMap.subscribe(() => this.startChat()));
    this.untilLeft(this.ContextService.$newContext.subscribe(() => this.leaveOnboarded()));
  }

  startChat(): void {
    this.reset();
    this.Mode = this.route.snapshot.paramMap.get('mode') ?? OnboardingModes.NONE;
    if (!this.isHighRiskMode()) this.VelnoraAssessmentService.Chat = [];
    const next = this.isUserAuthenticated() ? welcomeUser(this) : createIntro(this);
    this.chat.goOn(next);
    this.onReady();
    // What the steps ask to show while they wait needs a message to stand under, and there was none yet.
    if (next instanceof Promise) this.chat.setResponseLoading('One moment...');
  }

  /** Whoever has come to the end on another phone needn't begin here. */
  private leaveOnboarded(): void {
    const { Onboarded, Questionnaire } = this.ContextService.user!;
    const isDone = !this.comesFromPage() && Onboarded && Questionnaire;
    if (isDone && !this.chat.hasAnswers()) this.leave(true, 'platform');
  }

  /** Forgets the conversation and everything about its person. */
  private reset(): void {
    this.chat.resetChat();
    this.User = new PreflightForm();
    this.Mode = OnboardingModes.NONE;
    this.Companies = [];
    this.HighRisk = [];
    this.CurrentHighRisk = null;
    this.PreviousQuestionnaire = null;
    this.CreateAccount = null;
    this.SigningUp = false;
    this.agree = false;
  }

  // What the conversation is about

  /** Makes the signed-in person the one of the conversation. */
  takeUser(): void {
    const { FirstName = '', LastName = '', FullName = '', Email = '' } = this.ContextService.user ?? {};
    Object.assign(this.User, { FirstName, LastName, FullName, EmailAddress: Email });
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

  /** The person has found their way in before, and comes from a page that they go back to. */
  private comesFromPage(): boolean {
    return this.isAgain() || this.Mode === OnboardingModes.MANAGE_GOALS;
  }

  /** The person comes back from the action plan of a high risk. */
  isHighRiskMode(): boolean {
    return this.Mode === OnboardingModes.HIGH_RISK || this.Mode === OnboardingModes.HIGH_RISK_REASSESSMENT;
  }

  // What the steps leave to the page

  /** Goes on with a signed-in person where their account stands. */
  handleUserPathway(): Following {
    const user = this.ContextService.user!;
    if (user.Status !== AccountStatuses.VERIFIED) return handleAccountVerification(this);
    if (this.Mode === OnboardingModes.HIGH_RISK_REASSESSMENT) return handleResults(this);
    if (!user.Questionnaire) return processActivationCode(this);
    // Whoever has taken the assessment on another phone, or before a reload, is reminded of it no longer.
    this.NotificationsLocalService.clearIncompleteSleepAssessment();
    this.NotificationsLocalService.clearSleepAssessmentReminder();
    if (!user.NextSteps) return handleResults(this);
    if (!user.Onboarded) return handleGoals(this);
    this.navigate('platform');
    return false;
  }

  submitAssessment(): Following {
    return handleSubmit(this);
  }

  override handleSubmission(echo: string, render: boolean): void {
    const { PQFID } = this.chat.LatestMessage!.Response!;
    if (KEPT_STEPS.some((key) => ChatStepIds[key] === PQFID)) this.keepAnswers();
    super.handleSubmission(echo, render);
  }

  private keepAnswers(): void {
    const { TimeStart } = this.VelnoraAssessmentService.getAssessment();
    this.KeptAnswers.keep(getPerson(this), KEPT_STEPS, this.chat.Responses, Date.now() - TimeStart.getTime());
  }

  // The account

  isCreateAccountView(): boolean {
    return this.CreateAccount !== null;
  }

  onCreateAccountView(): void {
    this.CreateAccount = Object.assign(new User(), { Email: '' });
    this.SigningUp = true;
  }

  /** The panel is gone; whoever has no account yet is asked what to do. */
  onCloseCreateAccountView(): void {
    this.CreateAccount = null;
    if (this.SigningUp) this.chat.goOn('CREATE_ACCOUNT_CANCEL');
  }

  /** The account is made; the answers are its own from now on, also when the page has been left meanwhile. */
  onAccountCreated(): void {
    linkMembership(this);
    this.keepAnswers();
    if (!this.isOpen) return;
    const next = handleAcccountSuccess(this);
    this.editor?.close();
    this.chat.goOn(next);
  }

  /** Opens the sign-in; the answers of a visitor who has an account go along with it. */
  onClickLogin(isVisitor = false): false {
    this.ContextService.setServer('AU');
    scrollToTop(document.querySelector('.stepContainerInner'));
    return this.leave(true, 'account/login/start', { state: { isVisitor } });
  }

  // The report

  override getPDFIcon({ Alias }: ChatPdfData): Record<string, string> {
    return pictureStyle(this.AssetService.getAssetEx('chat/pdf', `${Alias}.jpg`));
  }

  override onDownloadLetter(report: ChatPdfData): void {
    void openReport(this, report);
  }

  // Leaving

  /** Whoever was interrupted and is led on may as well be somebody else by now, or have an account. */
  override isBackButtonVisible(): boolean {
    return this.isUserAuthenticated() || this.Mode === OnboardingModes.ASSESSMENT_RESUME;
  }

  /** The way back signs out, unless the person came from another page or isn't signed in. */
  override getCloseLabel(): string {
    return this.comesFromPage() || !this.isUserAuthenticated() ? super.getCloseLabel() : 'Sign out';
  }

  /** A stroke across the conversation must not end it. */
  override onSwipeRight(): void {}

  override onBackButton(): void {
    if (this.editor) return this.editor.close();
    if (this.ContextService.isDisableNavigation()) return;
    this.ContextService.ForceHighRisk = false;
    if (this.isAgain()) this.leave(false, 'home');
    else if (this.Mode === OnboardingModes.MANAGE_GOALS) this.leave(false, 'challenges');
    else if (this.isUserAuthenticated()) void this.signOut();
    else this.leave(false, 'account/landing');
  }

  /** Signs out. The answers wait for this person, and the next one finds nothing of theirs. */
  protected override async signOut(): Promise<void> {
    const reply = await this.chat.waitFor('Logging out...', this.ContextService.Logout());
    if (!reply.Succeeded) return this.ContextService.setError(reply.ErrorMessage);
    this.ContextService.setServer('AU');
    this.ContextMobileService.installation = null;
    this.reset();
    this.chat.goOn('VOSK_INTRO');
  }

  /** A conversation that makes way for the action plan waits for the person to come back. */
  override ngOnDestroy(): void {
    if (this.ContextService.ForceHighRisk) {
      this.VelnoraAssessmentService.Chat = this.chat.Chat;
      this.VelnoraAssessmentService.Responses = this.chat.Responses;
    }
    super.ngOnDestroy();
  }

  /** Takes up the conversation that waited; false when there is none. */
  restoreChat(): boolean {
    const { Chat, Responses } = this.VelnoraAssessmentService;
    if (!Chat.length) return false;
    this.chat.resume(Chat, Responses);
    // An answer that is corrected now belongs to the same assessment as before.
    this.Mode = this.isAgain() ? OnboardingModes.REASSESSMENT : OnboardingModes.NONE;
    this.VelnoraAssessmentService.Chat = [];
    return true;
  }

  // Analytics

  override getTrackQuestion(): string {
    return this.isAgain() ? TrackEvents.REASSESS_CHAT_QUESTION : super.getTrackQuestion();
  }

  override getTrackQuestionResponse(): string {
    return this.isAgain() ? TrackEvents.REASSESS_CHAT_RESPONSE : super.getTrackQuestionResponse();
  }

  override getTrackChatEnded(): string {
    return this.isAgain() ? TrackEvents.REASSESS_CHAT_ENDED : super.getTrackChatEnded();
  }

  getTrackSubmission(): string {
    return this.isAgain() ? TrackEvents.REASSESS_SUBMIT : TrackEvents.ASSESSMENT_SUBMISSION;
  }
}
