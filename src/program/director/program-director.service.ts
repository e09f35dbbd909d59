import { Injectable } from '@angular/core';
import { ApiResponse } from '../../core/api/api-response';
import { LegacyApiPaths } from '../../core/constants/api-paths';
import { ProgramDirector, ProgramDirectorContentConfig } from '../models/director';
import { PlanService } from './plan.service';

/** Holds the action plan that a program shows, and records what the person decides. */
@Injectable({ providedIn: 'root' })
export class ProgramDirectorService extends PlanService<ProgramDirector, ProgramDirectorContentConfig> {
  protected readonly path = 'program-director';
  protected readonly resolvePath = 'resolve/track/';

  get ProgramDirectorCollection(): ProgramDirectorContentConfig | null {
    return this.Collection;
  }

  set ProgramDirectorCollection(plan: ProgramDirectorContentConfig | null) {
    this.Collection = plan;
  }

  /** Records a decision. The track comes first here; the action plan's own service has the concern first. */
  SubmitStatus(status: number, track: number, director: number, confirmed: number, active: number): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.SUBMIT_STATUS, {
      CID: this.ContextService.CID,
      Status: status,
      PDTID: track,
      PDID: director,
      ActionConfirmed: confirmed,
      TrackActive: active,
    });
  }
}
