import { ChangeDetectionStrategy, Component } from '@angular/core';
import { CoachPoses } from '../../core/constants/enums';
import { TrackEvents } from '../../core/constants/track-names';
import { Installation, OriginOption } from '../../core/models/installation';
import { ServerRecord } from '../../core/models/record';
import { SharedModule } from '../../shared/shared.module';
import { AccountEntryComponent } from '../account-entry/account-entry.component';
import { AccountPageBase } from '../account-page-base';

const NOT_FOUND = "Hmm..I can't find an organisation that matches this code";
const NOT_CHOSEN = 'Please make a selection.';

/** Ties the person who signs up to an organisation, by the code that it gave them. */
@Component({
  selector: 'account-register-landing-mobile',
  templateUrl: './account-register-landing-mobile.component.html',
  imports: [SharedModule, AccountEntryComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountRegisterLandingMobileComponent extends AccountPageBase {
  readonly steps = ['activate-code', 'choose-company', 'confirm-company-parent', 'choose-origin'];
  currentStep = '';
  OrganisationCode = '';
  /** The organisations behind the code; the first one is the parent of the others. */
  companies: Installation[] = [];
  companySelection = 0;
  /** The chosen answer to where the person heard of the app; 0 for none. */
  originSelection = 0;

  override ngOnInit(): void {
    super.ngOnInit();
    this.ContextService.clearError();
    this.ContextMobileService.Processing = false;
    this.AppNavigatorService.setButtons(true, true);
    this.User.ActivationCode = true;
    this.AccountMobileService.DisplayClass = 'night-start';
    this.track(TrackEvents.PRE_ACCOUNT_ACTIVATION_CODE, undefined, {
      Name: `${this.User.FirstName} ${this.User.LastName}`,
    });
    this.untilLeft(this.route.paramMap.subscribe((params) => this.showStep(params.get('step') ?? '')));
  }

  isChooseActivateCode(): boolean {
    return this.currentStep === this.steps[0];
  }

  isChooseCompany(): boolean {
    return this.currentStep === this.steps[1];
  }

  isConfirmCompanyParent(): boolean {
    return this.currentStep === this.steps[2];
  }

  isChooseOrigin(): boolean {
    return this.currentStep === this.steps[3];
  }

  getOriginOptions(): OriginOption[] {
    return this.ContextMobileService.installation?.OriginOptions ?? [];
  }

  // The steps' actions

  async onClickLookup(): Promise<void> {
    this.hideKeyboard();
    if (this.ContextMobileService.Processing) return;
    this.resetErrors();
    if (!this.OrganisationCode.trim()) {
      this.refuse('Please enter your organisation code.');
      return;
    }
    this.ContextMobileService.installation = null;
    const reply = await this.request(() => this.ContextMobileService.LookupCompany(this.OrganisationCode));
    if (!reply) return;
    if (!reply.Succeeded) {
      this.refuse(NOT_FOUND);
      return;
    }
    this.companies = (reply.Data.Companies ?? []).map((record: ServerRecord) => {
      const company = new Installation();
      company.populate(record);
      return company;
    });
    this.handleNext();
  }

  onSelectCompany(): void {
    this.ContextMobileService.initInstallation(null, this.companies[this.companySelection]);
    this.handleNext();
  }

  /** Takes the answer whether the person belongs to the parent company; without one it asks again. */
  onClickConfirmParentCompany(answer?: boolean): void {
    if (answer === undefined) {
      this.refuse(NOT_CHOSEN);
      return;
    }
    this.User.ParentEmployee = answer;
    const [parent] = this.companies;
    if (answer) this.ContextMobileService.installation?.updateEmailWhitelist(parent.EmailWhitelist, true);
    this.handleNext();
  }

  onSelectOrigin(): void {
    if (!this.originSelection) {
      this.refuse(NOT_CHOSEN);
      return;
    }
    this.User.OriginOption = this.originSelection;
    this.handleNext();
  }

  onClickNoCode(): void {
    this.User.ActivationCode = false;
    this.onClickNoCodePanel();
  }

  handleNext(): void {
    if (this.isChooseCompany() && this.companySelection > 0) this.open(this.steps[2]);
    else if (!this.isChooseOrigin() && this.getOriginOptions().length) this.open(this.steps[3]);
    else this.handleRegisterCompany();
  }

  /** Hands over to the sign-in for somebody whom the organisation knows, and to the registration for others. */
  handleRegisterCompany(): void {
    const { installation, user } = this.ContextMobileService;
    if (!installation) {
      this.refuse(NOT_FOUND);
    } else if (user?.UID) {
      const { UID, CID, FirstName, LastName, Email } = user;
      this.User.populateFromPreflight({ UID, CID, FirstName, LastName, EmailAddress: Email });
      this.ContextService.installation = installation;
      this.onTransition(true, 'account/login/password');
    } else {
      this.onTransition(true, `account/register/${encodeURIComponent(installation.Alias)}/start`);
    }
  }

  override onNextButton(): void {
    if (this.isChooseActivateCode()) void this.onClickLookup();
    else if (this.isChooseCompany()) this.onSelectCompany();
    else if (this.isConfirmCompanyParent()) this.onClickConfirmParentCompany();
    else if (this.isChooseOrigin()) this.onSelectOrigin();
  }

  override onBackButton(): void {
    this.onTransition(false, 'account/register/start');
  }

  private showStep(step: string): void {
    this.currentStep = step;
    this.onTransitionReset();
    this.resetErrors();
    this.AccountMobileService.drTuvo(true, CoachPoses.WELCOME);
    // The company steps are about the companies of a code; without them it has to be entered first.
    if ((this.isChooseCompany() || this.isConfirmCompanyParent()) && !this.companies.length) {
      this.navigate('account/register-landing/activate-code');
    }
    this.onAnimationIntro();
  }

  private open(step: string): void {
    this.onTransition(true, `account/register-landing/${step}`);
  }
}
