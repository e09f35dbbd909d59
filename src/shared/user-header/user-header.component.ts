import { ChangeDetectionStrategy, Component, inject, Input } from '@angular/core';
import { Router } from '@angular/router';
import { AppNavigatorService } from '../../core/services/app-navigator.service';
import { AssetService } from '../../core/services/asset.service';
import { ContextService } from '../../core/services/context.service';
import { GetAssetPipe } from '../pipes/get-asset.pipe';

/** The bar across the top: the logo or the page's title, a way back, and the person's points. */
@Component({
  selector: 'user-header',
  templateUrl: './user-header.component.html',
  styleUrl: './user-header.component.css',
  imports: [GetAssetPipe],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class UserHeaderComponent {
  /** The page's title; without one the logo is shown. */
  @Input() headertitle = '';
  /** Where the back button leads; without it there is none. */
  @Input() headerbackpath = '';
  /** A style class of the bar, such as "light-results". */
  @Input() theme = '';
  /** These are taken from the pages that set them. */
  @Input() settingspath = '';
  @Input() search = '';
  @Input() infopath = '';
  @Input() navhidden = '';
  @Input() dayview = '';

  protected readonly ContextService = inject(ContextService);
  private readonly AppNavigatorService = inject(AppNavigatorService);
  private readonly AssetService = inject(AssetService);
  private readonly router = inject(Router);

  getTitle(): string {
    return this.headertitle;
  }

  getLogo(): string {
    return this.AssetService.getAsset('platform', 'logo.svg');
  }

  /** Opens home at once, even while a page is sliding. */
  onClickDashboard(): void {
    void this.router.navigateByUrl('home');
  }

  onClickBack(): void {
    if (!this.isNavigationDisabled()) this.AppNavigatorService.requestTransition(this.headerbackpath, false);
  }

  isBackButtonRequired(): boolean {
    return !!this.headerbackpath && !this.isNavigationDisabled();
  }

  isNavigationScreenActive(): boolean {
    return this.ContextService.isNavigationScreen();
  }

  isUserOnboarded(): boolean {
    return this.ContextService.isUserAuthenticated() && !!this.ContextService.user?.Onboarded;
  }

  getTotalPoints(): number {
    return this.ContextService.getTotalPoints();
  }

  isNewPoints(): boolean {
    return this.ContextService.isUserAuthenticated() && !!this.ContextService.user?.NewPoints;
  }

  isFirstRunDown(): boolean {
    return !this.ContextService.HeaderFirst;
  }

  getTheme(): string {
    return ['account-header', this.theme, this.isFirstRunDown() && 'first-run-down'].filter(Boolean).join(' ');
  }

  /** The first header of a session has slid down; the following ones stand in place. */
  protected onSlidDown(): void {
    this.ContextService.HeaderFirst = false;
  }

  private isNavigationDisabled(): boolean {
    return this.ContextService.isDisableNavigation();
  }
}
