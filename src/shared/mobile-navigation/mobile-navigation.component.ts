import { ChangeDetectionStrategy, Component, inject, OnInit } from '@angular/core';
import { Router } from '@angular/router';
import { AppTools, NavigationTabs } from '../../core/constants/enums';
import { AppNavigatorService } from '../../core/services/app-navigator.service';
import { ContextService } from '../../core/services/context.service';
import { VnIconComponent } from '../icon/vn-icon.component';
import { NavigationMenuItem } from './navigation-menu-item';

/** The bar at the bottom of the main pages: four tabs, and the sleep diary in the middle. */
@Component({
  selector: 'mobile-navigation',
  templateUrl: './mobile-navigation.component.html',
  styleUrl: './mobile-navigation.component.css',
  imports: [VnIconComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class MobileNavigationComponent implements OnInit {
  readonly VOSK_APP_NAVIGATION = NavigationTabs;
  readonly VOSK_APP_TOOLS = AppTools;

  Menu: NavigationMenuItem[] = [];

  protected readonly ContextService = inject(ContextService);
  private readonly AppNavigatorService = inject(AppNavigatorService);
  private readonly router = inject(Router);

  ngOnInit(): void {
    if (!this.isVisible()) return;
    const { HOME, CHALLENGES, COURSES, YOU } = NavigationTabs;
    this.Menu = [
      new NavigationMenuItem(HOME, HOME, 'Home', false),
      new NavigationMenuItem(CHALLENGES, CHALLENGES, 'Goals', false),
      new NavigationMenuItem('', '', '', true),
      new NavigationMenuItem(COURSES, COURSES, 'Toolbox', false),
      new NavigationMenuItem(YOU, YOU, 'You', false),
    ];
  }

  /** Whoever is held in the high-risk path sees no bar. */
  isVisible(): boolean {
    return !this.ContextService.ForceHighRisk;
  }

  onClickAction(item: NavigationMenuItem): void {
    if (this.isNavigationDisabled()) return;
    if (this.ContextService.OverlayActive) this.ContextService.closeMobileOverlay();
    if (!this.isActionSelected(item) && item.Route) this.AppNavigatorService.requestTransition(item.Route);
  }

  isActionSelected(item: NavigationMenuItem): boolean {
    return this.router.url.includes(item.Route);
  }

  /** Opens the sleep diary at once, and has it lead back here. */
  openSleepDiary(): void {
    this.ContextService.setBackRoute(this.router.url);
    void this.router.navigateByUrl('sleep-diary');
  }

  /** Whether the day's check-in is still to be made. */
  isLogGoalNow(): boolean {
    return this.ContextService.user?.SleepDiaryCheckinCompleted === false;
  }

  isFirstRunDown(): boolean {
    return !this.ContextService.NavigationFirst;
  }

  isNavigationDisabled(): boolean {
    return this.ContextService.isDisableNavigation();
  }

  /** The first bar of a session has slid up; the following ones stand in place. */
  protected onSlidUp(event: AnimationEvent): void {
    if (event.target === event.currentTarget) this.ContextService.NavigationFirst = false;
  }
}
