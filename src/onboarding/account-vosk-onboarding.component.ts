import { ChangeDetectionStrategy, Component, ViewChild } from '@angular/core';
import { ChatStepKey } from '../core/constants/chat-steps';
import { AccountStatuses } from '../core/constants/enums';
import { ChatPdfData } from '../core/models/chat/chat-display';
import { User } from '../core/models/user';
import { ChatScreenComponent } from '../shared/chat/chat-screen.component';
import { SharedModule } from '../shared/shared.module';
import { CreateAccountComponent } from './create-account/create-account.component';
import { Following } from '../shared/chat/chat-script';
import { OnboardingConversation } from './onboarding-conversation';
import { OnboardingModes } from './onboarding-modes';
import { onboardingScript } from './onboarding-script';
import { createIntro, welcomeUser } from './opening';
import { handleAcccountSuccess, handleAccountVerification, linkMembership } from './steps/account';
import { assessmentSteps } from './steps/assessment';
import { companySteps } from './steps/company';
import { handleGoals } from './steps/goals';
import { processActivationCode } from './steps/organisation';
import { openReport } from './steps/report';
import { handleResults } from './steps/results';
import { handleSubmit } from './steps/submission';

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
export class AccountVoskOnboardingComponent extends OnboardingConversation {
  protected override readonly Script = onboardingScript;
  protected override readonly KeptSteps = KEPT_STEPS;

  /** The form of the account, while its panel is open. */
  CreateAccount: User | null = null;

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

  protected override resetChat(): void {
    super.resetChat();
    this.CreateAccount = null;
    this.SigningUp = false;
    this.agree = false;
  }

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

  /** The way back signs out, unless the person came from another page. */
  override getCloseLabel(): string {
    return this.isAgain() || this.Mode === OnboardingModes.MANAGE_GOALS ? super.getCloseLabel() : 'Sign out';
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

  override ngOnDestroy(): void {
    if (this.ContextService.ForceHighRisk) {
      this.VelnoraAssessmentService.Chat = this.Chat;
      this.VelnoraAssessmentService.Responses = this.Responses;
    }
    super.ngOnDestroy();
  }

  /** Signs out. The answers wait for this person, and the next one finds nothing of theirs. */
  private async signOut(): Promise<void> {
    const reply = await this.waitFor('Logging out...', this.ContextService.Logout());
    if (!reply.Succeeded) return this.ContextService.setError(reply.ErrorMessage);
    this.ContextService.setServer('AU');
    this.ContextMobileService.installation = null;
    this.resetChat();
    this.ask('VOSK_INTRO');
    this.renderMessages();
  }
}
