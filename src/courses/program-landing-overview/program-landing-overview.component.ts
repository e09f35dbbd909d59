import { A11yModule } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AppTools } from '../../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { TabErrorComponent } from '../../shared/tab-error/tab-error.component';
import { SharedModule } from '../../shared/shared.module';
import { CataloguePageBase } from '../catalogue-page-base';
import { PointsBadgeComponent } from '../points-badge.component';
import { SearchFieldComponent } from '../../library/search-field/search-field.component';

type Resource = typeof AppTools.MEDITATIONS | typeof AppTools.SOUNDS | typeof AppTools.WINDDOWN;

const RESOURCES: Record<Resource, string> = {
  [AppTools.MEDITATIONS]: 'program/velnora/tools/meditations/start',
  [AppTools.SOUNDS]: 'program/velnora/tools/soothing-sounds/start',
  [AppTools.WINDDOWN]: 'program/velnora/sleep/wind-down/start',
};

/** The course for people who work shifts. */
const SHIFT_WORK_PROGRAM = 16;

/** The tab "Toolbox": every course under its heading, how far the person has got in all of them, and three tools. */
@Component({
  selector: 'program-landing-overview',
  templateUrl: './program-landing-overview.component.html',
  styleUrl: './program-landing-overview.component.css',
  imports: [A11yModule, SharedModule, PointsBadgeComponent, SearchFieldComponent, TabErrorComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramLandingOverviewComponent extends CataloguePageBase {
  /** The catalogue could not be had. */
  bError = false;
  /** How many parts the courses have together, and how many of them are done. */
  CourseTotal = 0;
  CourseProgress = 0;

  override ngOnInit(): void {
    super.ngOnInit();
    this.ContextService.setNavigationScreen(true);
    void this.load();
  }

  onClickRetry(): void {
    void this.load();
  }

  isError(): boolean {
    return this.bError;
  }

  getFullName(): string {
    return this.ContextService.user?.FullName ?? '';
  }

  getToolboxIcon(name: string): string {
    return this.AssetService.getAsset('icons', `toolbox-${name}.svg`);
  }

  /** The width of the progress bar's fill. */
  getCourseProgress(): { width: string } {
    return { width: `${this.CourseTotal ? (this.CourseProgress / this.CourseTotal) * 100 : 0}%` };
  }

  // Resources

  onClickMeditations(): void {
    this.onAction(AppTools.MEDITATIONS);
  }

  onClickSounds(): void {
    this.onAction(AppTools.SOUNDS);
  }

  onClickWinddown(): void {
    this.onAction(AppTools.WINDDOWN);
  }

  /** Opens a tool, and has it lead back here. */
  onAction(tool: Resource): void {
    this.setBackRoute();
    this.onTransition(true, RESOURCES[tool]);
  }

  private async load(): Promise<void> {
    this.bLoadingProgramLanding = true;
    this.bError = false;
    if (!this.ContextService.isUserAuthenticated()) return this.RedirectUnauthenticatedUser();
    this.onReady();
    const reply = await this.whileOpen(this.ProgramLandingService.GetPrograms());
    if (reply.Succeeded) {
      this.ContextService.track(TrackEvents.MENU_COURSES, TrackCategories.MENU, TrackActions.VIEW, 1);
      this.chooseCourses();
    } else {
      this.bError = true;
    }
    this.bLoadingProgramLanding = false;
    this.onAnimationIntro();
  }

  /** Leaves the course on shifts out for people who said that they work none, and adds up the others. */
  private chooseCourses(): void {
    const worksNoShifts = this.ContextService.user?.UserData.ShiftWorker === 0;
    const categories = this.ProgramLandingService.Programs;
    for (const category of categories) {
      category.Programs = category.Programs.filter(({ PID }) => !worksNoShifts || PID !== SHIFT_WORK_PROGRAM);
    }
    const shown = categories.flatMap(({ Programs }) => Programs);
    this.CourseTotal = shown.reduce((total, { ProgramLength }) => total + ProgramLength, 0);
    this.CourseProgress = shown.reduce((total, { ProgramProgress }) => total + ProgramProgress, 0);
  }
}
