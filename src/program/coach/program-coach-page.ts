import { Directive, inject } from '@angular/core';
import { CoachContentConfig } from '../models/coach';
import { ProgramContentPageBase } from '../program-content-page-base';
import { ProgramCoachService } from './program-coach.service';

/** What the pages of a coaching session share: the session, and their addresses. */
@Directive()
export abstract class ProgramCoachPage extends ProgramContentPageBase {
  protected readonly ProgramCoachService = inject(ProgramCoachService);

  ProgramCoach: CoachContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    this.ProgramCoach = this.ProgramCoachService.ProgramCoach = this.content.ConfigData;
  }

  /** The address of a page of the session. A step's page is named by its alias. */
  protected getRoute(page: string): string {
    return `${this.ProgramService.getCurrentProgramSectionItemBaseURL()}coach/${this.ProgramCoach!.Alias}/${page}`;
  }

  protected openFirstStep(): void {
    const first = this.ProgramCoach?.Structure[0];
    if (first) this.navigate(this.getRoute(first.Alias));
  }
}
