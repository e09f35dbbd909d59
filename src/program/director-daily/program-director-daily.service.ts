import { Injectable } from '@angular/core';
import { PlanService } from '../director/plan.service';
import { DailyDirector, ProgramDirectorDailyContentConfig } from '../models/director-daily';

/** Holds the day's activities that a program shows. */
@Injectable({ providedIn: 'root' })
export class ProgramDirectorDailyService extends PlanService<DailyDirector, ProgramDirectorDailyContentConfig> {
  protected readonly path = 'program-director-daily';
  protected readonly resolvePath = 'resolve/day/';

  get ProgramDirectorDailyCollection(): ProgramDirectorDailyContentConfig | null {
    return this.Collection;
  }

  set ProgramDirectorDailyCollection(day: ProgramDirectorDailyContentConfig | null) {
    this.Collection = day;
  }
}
