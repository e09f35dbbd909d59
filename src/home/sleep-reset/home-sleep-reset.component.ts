import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProgramGoal } from '../../core/models/program-goal';
import { SelectOption } from '../../core/models/select-option';
import { withUnit } from '../../core/ordinal';
import { pictureStyle } from '../../core/picture-style';
import { CollectedBadge, ProgramSummary, SectionItemSummary, SectionSummary } from '../../program/models/program-summary';
import { ProgramTeam } from '../../program/models/team';
import { ProgramService } from '../../program/program.service';
import { PageBase } from '../../shared/page-base';
import { FormControls } from '../../shared/form-controls/form-controls';
import { SharedModule } from '../../shared/shared.module';

const PROGRAM = 'sleep-reset';

/** The parts of the program where a person who isn't in the middle of it belongs. */
const PAGES = {
  start: `program/${PROGRAM}/sleep-reset-onboard/program-start/start`,
  startAlone: `program/${PROGRAM}/sleep-reset-onboard/program-individual-start/start`,
  end: `program/${PROGRAM}/sleep-reset-complete/program-end/start`,
  endAlone: `program/${PROGRAM}/sleep-reset-complete/program-individual-end/start`,
};

/** How many items of a section its shelf shows. The weekend's are reached through today's content only. */
const SHELF = 5;

/** The way into the 28-day program: what is on today, how the teams do, and what has been earned. */
@Component({
  selector: 'home-sleep-reset',
  templateUrl: './home-sleep-reset.component.html',
  styleUrl: './home-sleep-reset.component.css',
  imports: [SharedModule, FormControls],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class HomeSleepResetComponent extends PageBase {
  private readonly ProgramService = inject(ProgramService);

  SleepReset: ProgramSummary | null = null;
  /** The tabs of the dashboard. */
  Panels: SelectOption[] = [];
  CurrentPanel: SelectOption['Value'] = '';
  bReady = false;

  // Opening

  override ngOnInit(): void {
    super.ngOnInit();
    const { installation, user } = this.ContextService;
    if (user && !installation?.DisableSleepReset) void this.load();
    else this.navigate('platform');
    this.untilLeft(this.ContextService.$newContext.subscribe((isNewDay) => isNewDay && void this.load()));
  }

  private async load(): Promise<void> {
    const reply = await this.whileOpen(this.ProgramService.GetProgramSummary(PROGRAM));
    if (!reply.Succeeded) return this.navigate('platform');
    const summary: ProgramSummary = reply.Data;
    this.SleepReset = summary;
    this.setMenu();
    this.CurrentPanel = this.Panels[0].Value;
    if (!summary.Enrolled) this.navigate(this.ContextService.installation?.ResetType === 0 ? PAGES.start : PAGES.startAlone);
    else if (this.isProgramFinalStage() && !summary.Completed) this.navigate(summary.CompMode ? PAGES.end : PAGES.endAlone);
    else this.onInitDashboard();
  }

  setMenu(): void {
    const hasBoards = !this.ContextService.installation?.DisableSleepResetLeaderboard;
    this.Panels = [
      new SelectOption('Program', 'program'),
      ...(hasBoards && this.SleepReset?.CompMode ? [new SelectOption('Leaderboard', 'leaderboard')] : []),
      ...(hasBoards ? [new SelectOption('Badges', 'badges')] : []),
      new SelectOption('You', 'you'),
    ];
  }

  onInitDashboard(): void {
    this.bReady = true;
    this.onAnimationIntro();
  }

  /** What is on today comes last, and rises into its place. */
  override onAnimationIntroComplete(): void {
    super.onAnimationIntroComplete();
    void this.animate('today-title', { opacity: 1, translate: '0 0' }, { duration: 500 });
  }

  // What the page shows

  isReady(): boolean {
    return this.bReady;
  }

  isProgramActive(): boolean {
    return !!this.SleepReset?.ProgramActive;
  }

  isProgramFinalStage(): boolean {
    return !!(this.SleepReset?.ProgramComplete || this.SleepReset?.ProgramClosed);
  }

  isProgramContentTodayComplete(): boolean {
    return !!this.SleepReset?.CurrentItemComplete;
  }

  getKickOffDateCountDown(): string {
    const days = this.SleepReset?.StartDateCount ?? 0;
    return days ? `in ${withUnit(days, 'day')}` : 'Today';
  }

  getFirstName(): string {
    return this.ContextService.user?.FirstName ?? '';
  }

  getFullName(): string {
    return this.ContextService.user?.FullName ?? '';
  }

  /** The items on a section's shelf, and in its detail. */
  getShelfItems(section: SectionSummary): SectionItemSummary[] {
    return section.SectionItemsData.filter((_item, index) => index < SHELF || index > SHELF + 1);
  }

  /** The style class that says how many tabs share the bar. */
  getNavSize(): string {
    return ['two', 'three', 'four', 'five'][this.Panels.length - 2];
  }

  // Pictures and colours

  getContentTodayStyle(): Record<string, string> {
    const { Alias = '', CurrentSectionAlias = '' } = this.SleepReset ?? {};
    return pictureStyle(this.AssetService.getAssetEx(`program/${Alias}/dashboard`, `${CurrentSectionAlias}.jpg`));
  }

  getNavIcon({ Value }: SelectOption): string {
    return this.AssetService.getAsset('icons', `reset-${Value}.svg`);
  }

  /** A tick on what is done, a sign to play on what can be; nothing on what is still to come. */
  getProgramContentIcon(item: SectionItemSummary): string {
    if (item.CompletedContent) return this.AssetService.getAsset('icons', 'complete.svg');
    return item.InCompletedContent || item.ActiveContent ? this.AssetService.getAsset('icons', 'playback-play.svg') : '';
  }

  getTeamIconPath({ Alias }: ProgramTeam): string {
    return this.AssetService.getAssetEx('teams/thumbs', `${Alias}.jpg`);
  }

  getTeamStyle(team: ProgramTeam | null): Record<string, string> {
    return { 'background-color': team?.MediaBGSecondary2Color ?? '' };
  }

  getTeamIconStyle(team: ProgramTeam): Record<string, string> {
    return { 'background-color': team.MediaBGColor };
  }

  getGoalIconPath({ Alias }: ProgramGoal): string {
    return this.AssetService.getAssetExSVG('goals/icons', `${Alias}.svg`);
  }

  getGoalStyle(goal: ProgramGoal): Record<string, string> {
    return { 'background-color': goal.MediaBGSecondaryColor };
  }

  getGoalIconStyle(goal: ProgramGoal): Record<string, string> {
    return { 'background-color': goal.MediaBGPrimaryColor };
  }

  getNotificationIconPath(): string {
    return this.AssetService.getAssetExSVG('notifications', `${this.SleepReset?.NotificationAlias}.svg`);
  }

  getBadgePath({ Alias }: CollectedBadge): string {
    return this.AssetService.getAssetEx('badges/thumbs', `${Alias}.jpg`);
  }

  getBadgeIconStyle({ MediaBGColor }: CollectedBadge): Record<string, string> {
    return { 'background-color': `#${MediaBGColor}` };
  }

  // Taps

  onClickNav(panel: SelectOption): void {
    this.CurrentPanel = panel.Value;
    this.ContextService.setPanelMoving(true);
    this.later(1, () => {
      this.ContextService.setPanelMoving(false);
      this.onAnimationIntro();
    });
  }

  onClickTodaysContent(): void {
    const { CurrentSectionAlias = '', CurrentItemAlias = '' } = this.SleepReset ?? {};
    this.openItem(CurrentSectionAlias, CurrentItemAlias);
  }

  onClickProgramItem(section: SectionSummary, item: SectionItemSummary): void {
    if (item.ActiveContent || item.CompletedContent) this.openItem(section.Alias, item.Alias);
  }

  /** Shows an earned badge again, as when it was won. */
  onClickBadge(badge: CollectedBadge): void {
    if (Number(badge.Collected)) this.ContextService.badgesEarnedDetected([badge]);
  }

  override onBackButton(): void {
    this.onTransition(false, 'home');
  }

  private openItem(section: string, item: string): void {
    this.setBackRoute();
    this.onTransition(true, `program/${this.SleepReset?.Alias}/${section}/${item}/start`);
  }
}
