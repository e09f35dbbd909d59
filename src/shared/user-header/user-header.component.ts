import { ChangeDetectionStrategy, Component, inject, Input } from '@angular/core';
import { Router } from '@angular/router';
import { AppNavigatorService } from '../../core/services/app-navigator.service';
import { AssetService } from '../../core/services/asset.service';
import { ContextService } from '../../core/services/context.service';
import { VnIconComponent } from '../icon/vn-icon.component';
import { GetAssetPipe } from '../pipes/get-asset.pipe';

/** The bar across the top: the logo or the page's title, a way back, the page's settings, and the person's points. */
@Component({
  selector: 'user-header',
  templateUrl: './user-header.component.html',
  styleUrl: './user-header.component.css',
  imports: [GetAssetPipe, VnIconComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class UserHeaderComponent {
  /** The page's title; without one the logo is shown. */
  @Input() headertitle = '';
  /** Where the back button leads; without it there is none. */
  @Input() headerbackpath = '';
  /** A style class of the bar, such as "light-results". */
  @Input() theme = '';
  /** The settings that a gear opens; without them there is none. */
  @Input() settingspath = '';
  /** What an information button tells of; without it there is none. */
  @Input() infopath = '';
  /** These are taken from the pages that set them. */
  @Input() search = '';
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

  /** Opens the page's settings, from which back leads here again. */
  onClickSettings(): void {
    if (this.isNavigationDisabled()) return;
    this.ContextService.setBackRoute(this.router.url);
    void this.router.navigateByUrl(this.settingspath);
  }

  onClickInfo(): void {
    this.ContextService.requestInfo(this.infopath);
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
