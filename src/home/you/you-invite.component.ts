import { A11yModule } from '@angular/cdk/a11y';
import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  DestroyRef,
  ElementRef,
  EventEmitter,
  inject,
  OnDestroy,
  Output,
  ViewChild,
} from '@angular/core';
import { AbstractControl, FormControl, FormGroup, ReactiveFormsModule, ValidationErrors, Validators } from '@angular/forms';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { SelectOption } from '../../core/models/select-option';
import { ContextService, FamilyInvite } from '../../core/services/context.service';
import { FormControls } from '../../shared/form-controls/form-controls';
import { Motion } from '../../shared/motion';
import { SharedModule } from '../../shared/shared.module';

const ABOVE = { opacity: 0, top: '-100%' };
const OPEN = { opacity: 1, top: '0%' };

const MOBILE = /^04[0-9]{8}$/;

/** The panel that comes down over the you page, to invite family or friends. Nothing else moves while it is open. */
@Component({
  selector: 'you-invite',
  templateUrl: './you-invite.component.html',
  styleUrl: './you-invite.component.css',
  imports: [A11yModule, ReactiveFormsModule, SharedModule, FormControls],
  host: { '(document:backbutton)': 'onBackButton()' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class YouInviteComponent implements OnDestroy {
  private readonly ContextService = inject(ContextService);
  private readonly cdRef = inject(ChangeDetectorRef);
  private readonly life = inject(DestroyRef);
  private readonly motion = new Motion();

  /** The first name of somebody whose invitation has been sent. */
  @Output() readonly invited = new EventEmitter<string>();
  @ViewChild('panel') private panel!: ElementRef<HTMLElement>;

  bOpen = false;
  submittingInviteForm = false;
  private endBusy: (() => void) | undefined;

  readonly ContactMethods = [new SelectOption('Email', 'email'), new SelectOption('SMS', 'sms')];
  readonly inviteeRelationships = ['spouse', 'child', 'parent', 'friend', 'other'];
  readonly inviteeForm = setupInviteeForm();
  readonly ifc = this.inviteeForm.controls;

  constructor() {
    this.ifc.contactMethod.valueChanges.subscribe((method) => this.askForPhone(method === 'sms'));
  }

  ngOnDestroy(): void {
    this.motion.cancel();
    this.endBusy?.();
  }

  // Opening and closing

  openInviteView(): void {
    if (this.bOpen || this.ContextService.isDisableNavigation()) return;
    this.endBusy = this.ContextService.keepBusy();
    this.track(TrackEvents.INVITE_VIEW_OPEN_CLICK);
    this.bOpen = true;
    this.cdRef.detectChanges();
    void this.motion.play([this.panel.nativeElement], OPEN, { duration: 500 });
  }

  async closeInviteView(): Promise<void> {
    this.track(TrackEvents.INVITE_VIEW_CLOSE_CLICK);
    await this.motion.play([this.panel.nativeElement], ABOVE, { duration: 500 });
    this.bOpen = false;
    this.endBusy?.();
  }

  onBackButton(): void {
    if (this.bOpen) void this.closeInviteView();
  }

  // The form

  get showPhone(): boolean {
    return this.ifc.contactMethod.value === 'sms';
  }

  onClickContactMethodRadio(method: FamilyInvite['contactMethod']): void {
    this.ifc.contactMethod.setValue(method);
  }

  /** Whether a field's errors are shown: they wait until the person has been there. */
  isWrong(control: AbstractControl): boolean {
    return control.invalid && (control.touched || control.dirty);
  }

  async onSubmitInviteForm(): Promise<void> {
    if (this.submittingInviteForm) return;
    if (this.inviteeForm.invalid) {
      this.inviteeForm.markAllAsTouched();
      this.panel.nativeElement.querySelector<HTMLElement>('input.ng-invalid')?.focus();
      return;
    }
    const invite = this.inviteeForm.getRawValue();
    if (invite.contactMethod === 'email') invite.phone = null;
    this.submittingInviteForm = true;
    const reply = await this.ContextService.sendFamilyInvite(invite);
    this.submittingInviteForm = false;
    if (this.life.destroyed) return;
    if (!reply.Succeeded) {
      this.ContextService.ErrorReport = reply.ErrorMessage;
      return;
    }
    this.invited.emit(invite.firstName);
    this.inviteeForm.reset();
    if (this.bOpen) await this.closeInviteView();
  }

  /** A text message needs a number. */
  private askForPhone(isAsked: boolean): void {
    const { phone } = this.ifc;
    phone.setValidators(isAsked ? [Validators.required, Validators.pattern(MOBILE)] : []);
    phone.updateValueAndValidity();
  }

  private track(event: string): void {
    this.ContextService.track(event, TrackCategories.SETTINGS, TrackActions.CLICK, 1, { Origin: 'You' });
  }
}

/** The invitation with what it starts from and returns to. */
function setupInviteeForm() {
  const text = (value: string, ...rules: ((control: AbstractControl) => ValidationErrors | null)[]) =>
    new FormControl(value, { nonNullable: true, validators: rules });
  return new FormGroup({
    contactMethod: new FormControl<FamilyInvite['contactMethod']>('email', { nonNullable: true }),
    firstName: text('', Validators.required),
    lastName: text('', Validators.required),
    email: text('', Validators.required, address),
    phone: new FormControl<string | null>(null),
    relationship: text('spouse'),
  });
}

/** No text is no e-mail address either. */
function address(control: AbstractControl): ValidationErrors | null {
  return control.value ? Validators.email(control) : { email: true };
}
