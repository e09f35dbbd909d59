import { Directive, inject, OnDestroy, OnInit } from '@angular/core';
import { StatusLevels } from '../core/constants/enums';
import { pictureStyle } from '../core/picture-style';
import { AppNavigatorService } from '../core/services/app-navigator.service';
import { AssetService } from '../core/services/asset.service';
import { PageLife } from './page-life';

/** Colour and picture of each points level; the two highest have no picture of their own and show the one below. */
const LEVEL_BADGES: Record<number, [colour: string, image: string]> = {
  [StatusLevels.BRONZE]: ['ca9677', 'bronze'],
  [StatusLevels.SILVER]: ['ece9e6', 'silver'],
  [StatusLevels.GOLD]: ['f9c403', 'gold'],
  [StatusLevels.PLATNIUM]: ['cfe9fd', 'platinum'],
  [StatusLevels.DIAMOND]: ['e2ddf8', 'diamond'],
  [StatusLevels.GRAND_MASTER]: ['ca9677', 'diamond'],
  [StatusLevels.GURU]: ['ca9677', 'diamond'],
};

/** What the app's own pages share: its back and next buttons, their errors and news, and the person's points. */
@Directive()
export abstract class PageBase extends PageLife implements OnInit, OnDestroy {
  readonly AppNavigatorService = inject(AppNavigatorService);
  readonly AssetService = inject(AssetService);

  private successTimer: ReturnType<typeof setTimeout> | undefined;

  ngOnInit(): void {
    this.onTransitionReset();
    this.letSee();
    // The tabs say so themselves.
    this.ContextService.setNavigationScreen(false);
    const navigator = this.AppNavigatorService;
    this.untilLeft(navigator.$backButtonNotify.subscribe(() => this.onBackButton()));
    this.untilLeft(navigator.$nextButtonNotify.subscribe(() => this.onNextButton()));
    this.untilLeft(navigator.$transition.subscribe((route) => this.onTransitionRequested(route)));
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.ContextService.clearError();
    this.ContextService.SuccessReport = '';
  }

  onTransitionRequested(route: string): void {
    this.onTransition(true, route);
  }

  // Buttons and navigation

  /** Leaves the app; pages that have somewhere to go back to replace it. */
  onBackButton(): void {
    if (this.AppNavigatorService.isEnabled()) this.AppNavigatorService.exitApp();
  }

  onNextButton(): void {
    // Pages with a next step replace it.
  }

  isNavigationDisabled(): boolean {
    return this.ContextService.isDisableNavigation();
  }

  isNavigationScreen(): boolean {
    return this.ContextService.isNavigationScreen();
  }

  RedirectUnauthenticatedUser(): void {
    this.navigate('account/landing');
  }

  /** Signs out, which leads to the coach's conversation, or says why not; the page then stays as it is. */
  protected async signOut(): Promise<void> {
    const reply = await this.whileOpen(this.ContextService.Logout());
    if (!reply.Succeeded) this.ContextService.setError(reply.ErrorMessage);
  }

  // News, errors and information

  /** Shows good news for three seconds, on pages with a `<success-report />`. */
  protected reportSuccess(message: string): void {
    this.cancelLater(this.successTimer);
    this.ContextService.SuccessReport = message;
    this.successTimer = this.later(3000, () => (this.ContextService.SuccessReport = ''));
  }

  resetErrors(): void {
    this.ContextService.clearError();
  }

  onClickError(): void {
    this.ContextService.clearError();
  }

  isErrorReport(): boolean {
    return this.ContextService.ErrorReport !== '';
  }

  getErrorMessage(): string {
    return this.ContextService.ErrorReport;
  }

  // The person's points

  getStatusLevelTitle(): string {
    return this.ContextService.user?.StatusLevel ?? '';
  }

  getUserPoints(): number {
    return this.ContextService.getTotalPoints();
  }

  isNextStatusLevel(): boolean {
    return !!this.ContextService.user?.NextStatus;
  }

  /** How many points are missing to the next level. */
  getNextStatusPoints(): number {
    return (this.ContextService.user?.NextStatus?.Points ?? 0) - this.getUserPoints();
  }

  /** How far the person is on the way to the next level, as the width of a bar. */
  getStatusProgress(): { width: string } {
    const next = this.ContextService.user?.NextStatus;
    const percent = next ? (next.Points ? Math.floor((this.getUserPoints() / next.Points) * 100) : 0) : 100;
    return { width: Math.min(Math.max(percent, 0), 100) + '%' };
  }

  /** The badge of the person's level, as a style. */
  getStatusLevelIcon(): Record<string, string> {
    const [colour, image] = LEVEL_BADGES[this.ContextService.user?.Level ?? 0] ?? ['', ''];
    const picture = image && this.AssetService.getAssetEx('status-levels', image + '.png');
    const setting = { MediaBGColor: colour && `#${colour}`, MediaPlacement: '50% 50%' };
    return { ...pictureStyle(picture, setting), 'background-size': 'cover' };
  }
}
