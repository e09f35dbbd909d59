import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NavigationEnd, NavigationStart, RouterOutlet } from '@angular/router';
import { TrackActions, TrackEvents } from '../core/constants/track-names';
import { AppNavigatorService } from '../core/services/app-navigator.service';
import { elements } from '../shared/motion';
import { ProgramFrameComponent } from './frame/program-frame.component';
import { ProgramLevelPage } from './levels/program-level-page';

/** The player of programs: it loads the program that the address names and frames all of its pages. */
@Component({
  selector: 'program-page',
  template: '<program-frame><router-outlet /></program-frame>',
  imports: [RouterOutlet, ProgramFrameComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramComponent extends ProgramLevelPage {
  private readonly AppNavigatorService = inject(AppNavigatorService);
  protected readonly parameter = 'programId';

  override ngOnInit(): void {
    this.untilLeft(
      this.router.events.subscribe((event) => {
        if (event instanceof NavigationStart) this.scrollUp();
        // The page that slid out may stay and wait for its next content.
        if (event instanceof NavigationEnd) this.onTransitionReset();
      }),
    );
    this.untilLeft(this.AppNavigatorService.$backButtonNotify.subscribe(() => this.onBackButton()));
    this.ContextService.setNavigationScreen(false);
    this.ContextService.NavigationFirst = true;
    super.ngOnInit();
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.ProgramService.ProgramReset();
    this.ProgramService.BackgroundTint = '';
  }

  /** The phone's back button: as the page's own, or out of the program where there is none. */
  onBackButton(): void {
    if (this.ProgramService.isBackStep()) this.ProgramService.BackStepNotify();
    else this.navigate(this.ContextService.getBackRoute('home'));
  }

  protected isDue(): boolean {
    return true;
  }

  protected isActive(): boolean {
    return this.ProgramService.isProgramActive();
  }

  protected isMatch(alias: string): boolean {
    return this.ProgramService.isProgramMatch(alias);
  }

  protected open(alias: string): void {
    this.ProgramService.ProgramReset();
    void this.fetchLevel(
      this.ProgramService.GetProgram(alias),
      () => this.onLoaded(),
      (reply) => this.leaveWith(reply.ErrorMessage, 'platform'),
    );
  }

  protected override onVisitor(): void {
    this.navigate('account/landing');
  }

  private onLoaded(): void {
    const { PID, Title, Alias } = this.ProgramService.Program!;
    const properties = { ProgramTitle: Title, ProgramAlias: Alias, PID };
    this.ContextService.track(TrackEvents.PROGRAM_OPEN, Title, TrackActions.VIEW, 1, properties);
    this.ProgramService.ProgramNotify();
  }

  /** The next page begins at its top. */
  private scrollUp(): void {
    for (const element of elements('stepContainerInner')) element.scrollTop = 0;
  }
}
