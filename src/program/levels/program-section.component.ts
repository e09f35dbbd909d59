import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { PageStateComponent } from '../../shared/page-state/page-state.component';
import { ProgramLevelPage } from './program-level-page';

/** Chooses the section that the address names; a program comes with its sections. */
@Component({
  selector: 'program-section',
  templateUrl: './program-level-page.html',
  imports: [RouterOutlet, PageStateComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramSectionComponent extends ProgramLevelPage {
  protected readonly parameter = 'sectionId';

  override ngOnInit(): void {
    this.untilLeft(this.ProgramService.$programNotify.subscribe(() => this.check()));
    super.ngOnInit();
  }

  protected isDue(): boolean {
    return this.ProgramService.isProgramActive();
  }

  protected isActive(): boolean {
    return this.ProgramService.isProgramSectionActive();
  }

  protected isMatch(alias: string): boolean {
    return this.ProgramService.isProgramSectionMatch(alias);
  }

  protected open(alias: string): void {
    const { ProgramService } = this;
    ProgramService.ProgramSectionReset();
    ProgramService.setProgramSection(alias);
    if (this.isActive()) ProgramService.ProgramSectionNotify();
    // The program's start page knows where the person is.
    else this.navigate(ProgramService.getRouteProgram(ProgramService.Program!.Alias));
  }
}
