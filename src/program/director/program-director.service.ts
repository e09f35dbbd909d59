import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../../core/api/api-response';
import { ApiService } from '../../core/api/api.service';
import { LegacyApiPaths } from '../../core/constants/api-paths';
import { ContextService } from '../../core/services/context.service';
import { ProgramDirector, ProgramDirectorContentConfig } from '../models/director';

/** Holds the action plan that a program shows, and records what the person decides. */
@Injectable({ providedIn: 'root' })
export class ProgramDirectorService extends ApiService {
  private readonly ContextService = inject(ContextService);

  ProgramDirectorCollection: ProgramDirectorContentConfig | null = null;
  /** Where back led before the person was sent to an action of the app. */
  BackPathRemember = '';

  getDirectorByAlias(alias: string): ProgramDirector | undefined {
    return this.ProgramDirectorCollection?.Directors.find(({ Alias }) => Alias === alias);
  }

  /** The first concern that the person hasn't acted on. */
  getNextDirector(): ProgramDirector | undefined {
    return this.ProgramDirectorCollection?.Directors.find(({ Track }) => Track && !Track.ActionConfirmed);
  }

  resetNextSteps(): void {
    for (const { Track } of this.ProgramDirectorCollection?.Directors ?? []) if (Track) Track.NextStepActive = false;
  }

  /** Records a decision. The track comes first here; the action plan's own service has the concern first. */
  SubmitStatus(status: number, track: number, director: number, confirmed: number, active: number): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.SUBMIT_STATUS, {
      CID: this.ContextService.installation?.CID,
      Status: status,
      PDTID: track,
      PDID: director,
      ActionConfirmed: confirmed,
      TrackActive: active,
    });
  }
}
