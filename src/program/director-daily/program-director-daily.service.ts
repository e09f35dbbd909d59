import { Injectable } from '@angular/core';
import { DailyDirector, ProgramDirectorDailyContentConfig } from '../models/director-daily';

/** Holds the day's activities that a program shows. */
@Injectable({ providedIn: 'root' })
export class ProgramDirectorDailyService {
  ProgramDirectorDailyCollection: ProgramDirectorDailyContentConfig | null = null;
  /** Where back led before the person was sent to an activity. */
  BackPathRemember = '';

  getDirectorByAlias(alias: string): DailyDirector | undefined {
    return this.ProgramDirectorDailyCollection?.Directors.find(({ Alias }) => Alias === alias);
  }

  /** The first activity that isn't done. */
  getNextDirector(): DailyDirector | undefined {
    return this.ProgramDirectorDailyCollection?.Directors.find(({ ActionConfirmed }) => !ActionConfirmed);
  }

  resetNextSteps(): void {
    for (const director of this.ProgramDirectorDailyCollection?.Directors ?? []) director.NextStepActive = false;
  }
}
