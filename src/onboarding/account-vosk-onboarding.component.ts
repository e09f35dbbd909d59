import { ChangeDetectionStrategy, Component, inject, ViewChild } from '@angular/core';
import { PartnerSignOnService } from '../account/partner-sign-on.service';
import { ChatStepAliases, ChatStepIds, ChatStepKey } from '../core/constants/chat-steps';
import { AccountStatuses } from '../core/constants/enums';
import { StorageKeys } from '../core/constants/storage-keys';
import { TrackEvents } from '../core/constants/track-names';
import { ChatPdfData } from '../core/models/chat/chat-display';
import { ChatField } from '../core/models/chat/chat-field';
import { Installation } from '../core/models/installation';
import { PreflightForm } from '../core/models/preflight-form';
import { User } from '../core/models/user';
import { BrazeService } from '../core/services/braze.service';
import { ClincalService } from '../core/services/clincal.service';
import { ContextMobileService } from '../core/services/context-mobile.service';
import { NotificationsLocalService } from '../core/services/notifications-local.service';
import { TranslateConfigService } from '../core/services/translate-config.service';
import { VelnoraDirectorService } from '../director/velnora-director.service';
import { ProgramGoalsService } from '../program/program-goals.service';
import { ResultSummaryData } from '../results/models/result-summary-data';
import { ResultsService } from '../results/results.service';
import { SettingsService } from '../settings/settings.service';
import { ChatPageBase } from '../shared/chat/chat-page-base';
import { ChatNext } from '../shared/chat/chat-script';
import { SharedModule } from '../shared/shared.module';
import { CreateAccountComponent } from './create-account/create-account.component';
import { HighRiskPrompt } from './high-risks';
import { KeptAnswers, KeptPerson, StepAnswers } from './kept-answers';
import { OnboardingModes } from './onboarding-modes';
import { onboardingScript } from './onboarding-script';
import { createIntro, welcomeUser } from './opening';
import { handleAcccountSuccess, handleAccountVerification, linkMembership } from './steps/account';
import { assessmentSteps } from './steps/assessment';
import { companySteps } from './steps/company';
import { membershipSteps } from './steps/fund';
import { handleGoals } from './steps/goals';
import { processActivationCode } from './steps/organisation';
import { openReport } from './steps/report';
import { handleResults } from './steps/results';

/** What comes next, at once or when the server has replied. */
export type Following = ChatNext | Promise<ChatNext>;

/** The steps whose answers outlast a reload, from the first one on that comes after the person's name. */
const KEPT_STEPS = [...Object.keys(companySteps), ...Object.keys(assessmentSteps)] as ChatStepKey[];

/**
 * The conversation that leads somebody new from "hello" to home: organisation, assessment, account, results and a first
 * goal. Whoever was interrupted goes on where they stood, and people who have an account come back for a reassessment.
 * What is asked and what follows stands in the script; this page begins, goes back and ends.
 */
@Component({
  selector: 'account-vosk-onboarding',
  templateUrl: './partials/account-vosk-onboarding.html',
  imports: [SharedModule, CreateAccountComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountVoskOnboardingComponent extends ChatPageBase {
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
  readonly KeptAnswers = new KeptAnswers();

  protected override readonly Script = onboardingScript;
  override User = new PreflightForm();

  /** One of `OnboardingModes`, or any other last part of the address. */
  Mode = '';
  /** The organisations that a code led to, while the person chooses. */
  Companies: Installation[] = [];
  /** The form of the account, while its panel is open. */
  CreateAccount: User | null = null;
  /** The person has opened that panel and has no account yet. */
  SigningUp = false;
  /** The terms are accepted. */
  agree = false;
  /** The high risks among the results, and the one that is spoken of. */
  HighRisk: HighRiskPrompt[] = [];
  CurrentHighRisk: HighRiskPrompt | null = null;
  /** The results before a reassessment. */
  PreviousQuestionnaire: ResultSummaryData | null = null;

  @ViewChild(CreateAccountComponent) private readonly editor?: CreateAccountComponent;

  // Opening

  override ngOnInit(): void {
    this.ContextService.ForceHighRisk = false;
    this.ContextService.ReassessActive = false;
    super.ngOnInit();
    // The page stays when only the mode in its address changes.
    this.untilLeft(this.route.paramMap.subscribe(() => this.startChat()));
  }

  startChat(): void {
    this.resetChat();
    this.Mode = this.route.snapshot.paramMap.get('mode') ?? OnboardingModes.NONE;
    if (!this.isHighRiskMode()) this.VelnoraAssessmentService.Chat = [];
    const next = this.isUserAuthenticated() ? welcomeUser(this) : createIntro(this);
    if (next instanceof Promise) {
      if (!this.isHighRiskMode()) this.onReady();
      // What the steps ask to show while they wait needs a message to stand under, and there was none yet.
      this.setResponseLoading('One moment...');
      void this.goOn(next);
    } else {
      if (next) this.ask(next);
      this.onReady();
    }
  }

  /** Forgets the conversation and everything about its person. */
  protected override resetChat(): void {
    super.resetChat();
    this.Mode = OnboardingModes.NONE;
    this.User = new PreflightForm();
    this.Companies = [];
    this.CreateAccount = null;
    this.SigningUp = false;
    this.agree = false;
    this.HighRisk = [];
    this.CurrentHighRisk = null;
    this.PreviousQuestionnaire = null;
  }

  /** Goes on with a signed-in person where their account stands. */
  handleUserPathway(): Following {
    const user = this.ContextService.user!;
    if (user.Status !== AccountStatuses.VERIFIED) return handleAccountVerification(this);
    if (this.Mode === OnboardingModes.HIGH_RISK_REASSESSMENT) return handleResults(this);
    if (!user.Questionnaire) return processActivationCode(this);
    if (!user.NextSteps) return handleResults(this);
    if (!user.Onboarded) return handleGoals(this);
    this.navigate('home');
    return false;
  }

  /** Lets somebody without an account go on later, also after the app was closed. */
  setResume(): void {
    if (this.isUserAuthenticated()) return;
    const { firstName, lastName, code } = this.getPerson();
    const data = JSON.stringify({ firstname: firstName, lastname: lastName, code, set: 1 });
    this.LocalStorageService.setStorageByKey(StorageKeys.RESUME_DATA, data);
  }

  // What the steps use

  /** The organisation of the person. */
  getInstallation(): Installation | null {
    return this.ContextMobileService.currentInstallation;
  }

  isReassessment(): boolean {
    return this.Mode === OnboardingModes.REASSESSMENT;
  }

  /** The conversation is about a reassessment, be it asked now or back from the action plan. */
  isAgain(): boolean {
    return this.isReassessment() || this.Mode === OnboardingModes.HIGH_RISK_REASSESSMENT;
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

  /** Says a text with markup. */
  sayHTML(html: string, question?: ChatField): void {
    this.createMessage(html, true, question, null, null, null, true);
  }

  /** Notes the answer to a step that is not asked. */
  record(key: ChatStepKey, answer: unknown): void {
    const field = new ChatField();
    field.PQFID = ChatStepIds[key];
    field.Alias = ChatStepAliases[key];
    field.FieldValue = answer;
    this.Responses.push(field);
  }

  /** Shows a label in place of the answers until a reply is there. Without the conversation nothing follows it. */
  waitFor<T>(label: string, reply: Promise<T>): Promise<T> {
    const chat = this.Chat;
    this.setResponseLoading(label);
    return new Promise((resolve) => {
      void this.whileOpen(reply).then((value) => {
        if (chat !== this.Chat) return;
        this.clearResponseLoading();
        resolve(value);
      });
    });
  }

  /** Goes on with what follows when nobody has just answered a question. */
  async goOn(following: Following): Promise<void> {
    const chat = this.Chat;
    const next = await this.whileOpen(Promise.resolve(following));
    if (chat !== this.Chat) return;
    if (next) this.ask(next);
    if (!this.isReady()) this.onReady();
    else if (next !== false) this.renderMessages();
  }

  /** Opens an outside page. */
  openPage(address: string): void {
    if (this.InAppBrowserService.isEnabled()) this.InAppBrowserService.open(address);
    else window.open(address, '_system', 'location=yes');
  }

  /** Answers of before a reload, when they are this person's. */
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
    if (KEPT_STEPS.some((key) => ChatStepIds[key] === step)) this.keepAnswers();
    super.handleSubmission(echo, render);
  }

  private keepAnswers(): void {
    this.KeptAnswers.keep(this.getPerson(), [...membershipSteps, ...KEPT_STEPS], this.Responses);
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

  // The account

  isCreateAccountView(): boolean {
    return this.CreateAccount !== null;
  }

  onCreateAccountView(): void {
    this.CreateAccount = new User();
    this.SigningUp = true;
  }

  /** The panel is gone; whoever has no account yet is asked what to do. */
  onCloseCreateAccountView(): void {
    this.CreateAccount = null;
    if (this.SigningUp) void this.goOn('CREATE_ACCOUNT_CANCEL');
  }

  /** The account is made; the answers are its own from now on, also when the page has been left meanwhile. */
  onAccountCreated(): void {
    linkMembership(this);
    this.keepAnswers();
    if (!this.isOpen) return;
    const next = handleAcccountSuccess(this);
    this.editor?.close();
    this.renderMessages();
    void this.goOn(next);
  }

  onClickLogin(): false {
    this.ContextService.setServer('AU');
    return this.leave(true, 'account/login/start');
  }

  // The report

  override getPDFIcon({ Alias }: ChatPdfData): string {
    return this.AssetService.getAssetEx('chat/pdf', `${Alias}.jpg`);
  }

  override onDownloadLetter(report: ChatPdfData): void {
    void openReport(this, report);
  }

  // Leaving

  override isBackButtonVisible(): boolean {
    return this.isUserAuthenticated();
  }

  override onSwipeRight(): void {
    if (this.isBackButtonVisible()) super.onSwipeRight();
  }

  override onBackButton(): void {
    if (this.editor) return this.editor.close();
    if (this.ContextService.isDisableNavigation()) return;
    this.ContextService.ForceHighRisk = false;
    if (this.isAgain()) this.leave(false, 'home');
    else if (this.Mode === OnboardingModes.MANAGE_GOALS) this.leave(false, 'challenges');
    else if (this.isUserAuthenticated()) void this.signOut();
    else this.leave(false, 'account/landing');
  }

  /** Leaves the conversation; as what follows an answer it says that nothing more is said here. */
  leave(forward: boolean, route: string): false {
    this.leaveChat(forward, route);
    return false;
  }

  /** Ends the conversation, and leaves it. */
  endChat(route: string): false {
    this.handleEndChat();
    return this.leave(true, route);
  }

  override ngOnDestroy(): void {
    if (this.ContextService.ForceHighRisk) {
      this.VelnoraAssessmentService.Chat = this.Chat;
      this.VelnoraAssessmentService.Responses = this.Responses;
    }
    super.ngOnDestroy();
  }

  /** Signs out; the next person finds nothing of this one. */
  private async signOut(): Promise<void> {
    const reply = await this.waitFor('Logging out...', this.ContextService.Logout());
    if (!reply.Succeeded) return this.ContextService.setError(reply.ErrorMessage);
    this.KeptAnswers.clear();
    this.ContextService.setServer('AU');
    this.ContextMobileService.installation = null;
    this.resetChat();
    this.ask('VOSK_INTRO');
    this.renderMessages();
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
}
