import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { TrackActions, TrackEvents } from '../../core/constants/track-names';
import { PageStateComponent } from '../../shared/page-state/page-state.component';
import { ProgramLevelPage } from './program-level-page';

/** Loads the item that the address names. */
@Component({
  selector: 'program-section-item',
  templateUrl: './program-level-page.html',
  imports: [RouterOutlet, PageStateComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramSectionItemComponent extends ProgramLevelPage {
  protected readonly parameter = 'itemId';

  override ngOnInit(): void {
    this.untilLeft(this.ProgramService.$programSectionNotify.subscribe(() => this.check()));
    super.ngOnInit();
  }

  protected isDue(): boolean {
    return this.ProgramService.isProgramSectionActive();
  }

  protected isActive(): boolean {
    return this.ProgramService.isProgramSectionItemActive();
  }

  protected isMatch(alias: string): boolean {
    return this.ProgramService.isProgramSectionItemMatch(alias);
  }

  protected open(alias: string): void {
    const { ProgramService } = this;
    ProgramService.ProgramSectionItemReset();
    void this.fetchLevel(
      ProgramService.GetProgramSectionItem(alias),
      () => {
        ProgramService.trackItem(TrackEvents.PROGRAM_ITEM_OPEN, TrackActions.VIEW);
        ProgramService.ProgramSectionItemNotify();
      },
      (reply) => this.leaveWith(reply.ErrorMessage, 'home'),
    );
  }
}
