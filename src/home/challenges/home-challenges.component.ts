import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ApiResponse } from '../../core/api/api-response';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { GoalLog } from '../../core/models/goal-log';
import { ServerRecord } from '../../core/models/record';
import { ordinal } from '../../core/ordinal';
import { SharedModule } from '../../shared/shared.module';
import { GoalLogEntry } from '../models/goal-log-entry';
import { HomeChallenges } from '../models/home-challenges';
import { TabErrorComponent } from '../../shared/tab-error/tab-error.component';
import { TabPageBase } from '../tab-page-base';
import { GoalNightsComponent } from './goal-nights.component';
import { RankHillComponent } from './rank-hill.component';

/** The second tab: the person's points, the goal with its history, and the challenge at work. */
@Component({
  selector: 'home-challenges',
  templateUrl: './home-challenges.component.html',
  styleUrl: './home-challenges.component.css',
  imports: [SharedModule, GoalNightsComponent, RankHillComponent, TabErrorComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class HomeChallengesComponent extends TabPageBase {
  HomeChallenges: HomeChallenges | null = null;

  override ngOnInit(): void {
    super.ngOnInit();
    this.untilLeft(this.ContextService.$loggedGoal.subscribe((log) => this.onLoggedGoal(log)));
  }

  /** An outcome that was logged elsewhere shows in today's row at once. */
  onLoggedGoal(log: GoalLog): void {
    const today = this.HomeChallenges?.Goals.find(({ Today }) => Today);
    if (!today) return;
    today.Outcome = log.Outcome ?? 0;
    today.OutcomeLogged = true;
  }

  // What the page shows

  isWorkplaceChallenge(): boolean {
    return !!this.HomeChallenges?.WorkplaceChallenge;
  }

  /** How far the workplace is on the way to its points, as the width of a bar. */
  getWorkplaceGoalProgress(): { width: string } {
    const { TotalPoints = 0, GoalPoints = 0 } = this.HomeChallenges?.WorkplaceChallenge ?? {};
    const percent = GoalPoints ? Math.floor((TotalPoints / GoalPoints) * 100) : 0;
    return { width: `${Math.min(Math.max(percent, 0), 100)}%` };
  }

  getRankFormat(rank: number): string {
    return ordinal(rank);
  }

  getGoalIcon(): string {
    const goal = this.HomeChallenges?.Goal;
    return goal ? this.AssetService.getAssetExSVG('goals/icons', `${goal.Alias}.svg`) : '';
  }

  getGoalIconReversed({ Alias }: GoalLogEntry): string {
    return this.AssetService.getAssetExSVG('goals/icons', `${Alias}-reverse.svg`);
  }

  getGoalChooseIcon(): string {
    return this.AssetService.getAsset('icons', 'goal.svg');
  }

  getGoalLoggedIcon(): string {
    return this.AssetService.getAsset('icons', 'goal-outcome-success.svg');
  }

  getGoalLogIcon(): string {
    return this.AssetService.getAsset('icons', 'goal-log-icon.svg');
  }

  // Moving on

  onClickManageGoal(): void {
    this.setBackRoute();
    this.onTransition(true, 'onboard/manage-goals');
  }

  onClickLogGoal(): void {
    this.setBackRoute();
    this.onTransition(true, 'sleep-diary');
  }

  protected request(): Promise<ApiResponse> {
    return this.ContextService.GetUserChallengesScreen();
  }

  protected show(data: ServerRecord): void {
    this.HomeChallenges = new HomeChallenges();
    this.HomeChallenges.populate(data, this.ContextService.user?.ProgramDay);
    this.ContextService.track(TrackEvents.MENU_CHALLENGES, TrackCategories.MENU, TrackActions.VIEW, 1);
  }
}
