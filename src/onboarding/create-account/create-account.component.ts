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
import { EmailDomainsComponent } from '../../account/email-domains.component';
import { User } from '../../core/models/user';
import { passwordDigest } from '../../core/password-digest';
import { ContextMobileService } from '../../core/services/context-mobile.service';
import { ContextService } from '../../core/services/context.service';
import { DeviceService } from '../../core/services/device.service';
import { settings } from '../../core/settings';
import { Motion } from '../../shared/motion';
import { SharedModule } from '../../shared/shared.module';
import type { AccountVoskOnboardingComponent } from '../account-vosk-onboarding.component';

const SLIDE = { duration: 500, easing: 'cubic-bezier(0.645, 0.045, 0.355, 1)' };
const PASSWORD_LENGTH = 8;

/** What is wrong with the form, and the name of the field that it is about; "" for none. */
interface Problem {
  field: string;
  text: string;
}

/** The panel in which a person of the conversation makes their account. It slides in over the conversation. */
@Component({
  selector: 'create-account',
  templateUrl: './create-account.component.html',
  styleUrl: './create-account.component.css',
  host: {
    class: 'create-account-editor night',
    role: 'dialog',
    'aria-modal': 'true',
    'aria-labelledby': 'create-account-title',
  },
  imports: [SharedModule, A11yModule, EmailDomainsComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class CreateAccountComponent implements AfterViewInit, OnDestroy {
  private readonly ContextMobileService = inject(ContextMobileService);
  private readonly ContextService = inject(ContextService);
  private readonly DeviceService = inject(DeviceService);
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;
  private readonly motion = new Motion();

  @Input({ required: true }) page!: AccountVoskOnboardingComponent;
  @Input({ required: true }) account!: User;
  /** The panel has slid out. */
  @Output() readonly closed = new EventEmitter<void>();

  readonly termsPage = `${settings.website}/terms-and-conditions`;
  readonly privacyPage = `${settings.website}/privacy-policy`;

  /** It stays in the form until that is sent again, also when the error bar has gone. */
  protected problem: Problem | null = null;
  private isClosing = false;

  ngAfterViewInit(): void {
    void this.motion.play([this.element], { translate: ['100%', '0'] }, SLIDE);
  }

  ngOnDestroy(): void {
    this.motion.cancel();
  }

  /** Leaves the form, unless an account is being made with it. */
  close(): void {
    if (this.account.Processing || this.isClosing) return;
    this.isClosing = true;
    void this.motion.play([this.element], { translate: '100%' }, SLIDE).then(() => this.closed.emit());
  }

  onClickTC(): void {
    this.page.agree = !this.page.agree;
  }

  async onSignUpAccount(): Promise<void> {
    const { account } = this;
    if (account.Processing || this.isClosing || !this.validateAccount()) return;
    account.Processing = true;
    const { FullName, ParentEmployee, OriginOption } = this.page.User;
    const reply = await this.ContextMobileService.Register(
      FullName,
      account.Email,
      passwordDigest(account.Password),
      '',
      null,
      this.DeviceService.getDeviceInfo(),
      ParentEmployee,
      OriginOption,
    );
    account.Processing = false;
    // The page has to know also when this panel is gone.
    if (reply.Succeeded) this.page.onAccountCreated();
    else this.refuse({ field: '', text: reply.ErrorMessage });
  }

  /** Checks the form, and tells the first thing that is wrong with it. */
  validateAccount(): boolean {
    const { Email, Password } = this.account;
    this.problem = null;
    const problem = !Email.trim()
      ? { field: 'email', text: 'You are missing the email address!' }
      : !this.ContextService.validateEmail(Email)
        ? { field: 'email', text: 'You must enter a valid email address!' }
        : !Password.trim()
          ? { field: 'password', text: 'You are missing the password!' }
          : Password.length < PASSWORD_LENGTH
            ? { field: 'password', text: 'The password must be 8 or more characters.' }
            : !this.page.agree
              ? { field: 'terms', text: 'You must agree to the Terms of use and Privacy policy.' }
              : null;
    if (!problem) return true;
    this.refuse(problem);
    return false;
  }

  /** Who sees the answers, and who doesn't. */
  getPrivacyNote(): string {
    return this.page.isInstallationOnclaim()
      ? '. Individual responses are confidential and will only be shared with you and insurer and/or your rehab ' +
          'consultant.'
      : ". Individual responses are confidential and won't be shared with your employer.";
  }

  /** Says what is wrong, and leads to its field, or to the button for another try. */
  private refuse(problem: Problem): void {
    this.ContextService.setError(problem.text);
    this.problem = problem;
    // The form takes the place of the loader first.
    setTimeout(() => this.element.querySelector<HTMLElement>(`[name="${problem.field}"], [type=submit]`)?.focus());
  }
}
