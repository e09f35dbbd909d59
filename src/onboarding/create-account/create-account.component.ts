import { A11yModule } from '@angular/cdk/a11y';
import {
  AfterViewInit,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  OnDestroy,
  Output,
} from '@angular/core';
import { EmailWhitelistEntry } from '../../core/models/installation';
import { User } from '../../core/models/user';
import { ContextService } from '../../core/services/context.service';
import { settings } from '../../core/settings';
import { Motion } from '../../shared/motion';
import { SharedModule } from '../../shared/shared.module';
import type { AccountVoskOnboardingComponent } from '../account-vosk-onboarding.component';
import { isInstallationOnclaim } from '../steps/organisation';

const SLIDE = { duration: 500, easing: 'cubic-bezier(0.645, 0.045, 0.355, 1)' };
const PASSWORD_LENGTH = 8;

/** The panel in which a person of the conversation makes their account. It slides in over the conversation. */
@Component({
  selector: 'create-account',
  templateUrl: './partials/create-account.html',
  styleUrl: './create-account.component.css',
  host: {
    class: 'create-account-editor night',
    role: 'dialog',
    'aria-modal': 'true',
    'aria-labelledby': 'create-account-title',
  },
  imports: [SharedModule, A11yModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class CreateAccountComponent implements AfterViewInit, OnDestroy {
  private readonly ContextService = inject(ContextService);
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;
  private readonly motion = new Motion();

  @Input({ required: true }) page!: AccountVoskOnboardingComponent;
  @Input({ required: true }) account!: User;
  /** The form is filled in. */
  @Output() readonly signUp = new EventEmitter<void>();
  /** The panel has slid out. */
  @Output() readonly closed = new EventEmitter<void>();

  readonly termsPage = `${settings.website}/terms-and-conditions`;
  readonly privacyPage = `${settings.website}/privacy-policy`;

  ngAfterViewInit(): void {
    void this.motion.play([this.element], { translate: ['100%', '0'] }, SLIDE);
  }

  ngOnDestroy(): void {
    this.motion.cancel();
  }

  /** Leaves the form, unless an account is being made with it. */
  close(): void {
    if (this.account.Processing) return;
    void this.motion.play([this.element], { translate: '100%' }, SLIDE).then(() => this.closed.emit());
  }

  onClickTC(): void {
    this.page.agree = !this.page.agree;
  }

  onSignUpAccount(): void {
    if (!this.account.Processing && this.validateAccount()) this.signUp.emit();
  }

  /** Checks the form, and tells the first thing that is wrong with it. */
  validateAccount(): boolean {
    const { Email, Password } = this.account;
    this.ContextService.clearError();
    const problem = !Email.trim()
      ? 'You are missing the email address!'
      : !this.ContextService.validateEmail(Email)
        ? 'You must enter a valid email address!'
        : !Password.trim()
          ? 'You are missing the password!'
          : Password.length < PASSWORD_LENGTH
            ? 'The password must be 8 or more characters.'
            : !this.page.agree
              ? 'You must agree to the Terms of use and Privacy policy.'
              : '';
    if (problem) this.ContextService.setError(problem);
    return !problem;
  }

  /** The domains of the e-mail addresses that the organisation accepts; none when it accepts all. */
  EmailWhitelist(): EmailWhitelistEntry[] {
    return this.page.getInstallation()?.EmailWhitelist ?? [];
  }

  /** Who sees the answers, and who doesn't. */
  getPrivacyNote(): string {
    return isInstallationOnclaim(this.page)
      ? '. Individual responses are confidential and will only be shared with you and insurer and/or your rehab ' +
          'consultant.'
      : ". Individual responses are confidential and won't be shared with your employer.";
  }
}
