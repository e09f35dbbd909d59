import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { CoachPoses } from '../core/constants/enums';
import { AccountMobileService } from '../core/services/account-mobile.service';
import { AppNavigatorService } from '../core/services/app-navigator.service';
import { ContextMobileService } from '../core/services/context-mobile.service';
import { ContextService } from '../core/services/context.service';
import { PlatformBackgroundComponent } from '../shared/platform-background/platform-background.component';
import { SharedModule } from '../shared/shared.module';

/** The frame of the account pages: the night scene, the loader, the buttons for back and next, and good news. */
@Component({
  selector: 'account-mobile',
  templateUrl: './account-mobile.component.html',
  styleUrl: './account-mobile.component.css',
  // The pages inside are made from the same few styles.
  encapsulation: ViewEncapsulation.None,
  imports: [SharedModule, PlatformBackgroundComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountMobileComponent {
  protected readonly ContextService = inject(ContextService);
  protected readonly ContextMobileService = inject(ContextMobileService);
  protected readonly AccountMobileService = inject(AccountMobileService);
  protected readonly AppNavigatorService = inject(AppNavigatorService);

  isProcessing(): boolean {
    return this.ContextMobileService.Processing;
  }

  getDisplayClass(): string {
    return this.AccountMobileService.DisplayClass;
  }

  isBackButton(): boolean {
    return this.AppNavigatorService.BackButton;
  }

  isNextButton(): boolean {
    return this.AppNavigatorService.NextButton;
  }

  BackButtonLabel(): string {
    return this.AppNavigatorService.BackButtonLabel;
  }

  NextButtonLabel(): string {
    return this.AppNavigatorService.NextButtonLabel;
  }

  isNavigationDisabled(): boolean {
    return this.ContextService.isDisableNavigation();
  }

  /** Goes on, as the next button does. */
  onSwipeLeft(): void {
    if (!this.isNavigationDisabled()) this.AppNavigatorService.onNextButton();
  }

  /** Goes back, as the back button does. */
  onSwipeRight(): void {
    if (!this.isNavigationDisabled()) this.AppNavigatorService.onBackButton();
  }

  /** Whether the coach shows himself while people wait. */
  get isDRTuvo(): boolean {
    return this.AccountMobileService.isDRTuvoVisible();
  }

  get getDRTuvoPosePath(): string {
    return `assets/dr-tuvo/${this.AccountMobileService.getDRTuvo() || CoachPoses.NOT_SET}.png`;
  }

  /**
   * A tap on a button leaves the focus in the field. Leaving a changed field commits it, which nobody wants who taps
   * "Forgot Password?".
   */
  protected onMouseDown(event: Event): void {
    if ((event.target as Element).closest('button, a')) event.preventDefault();
  }
}
