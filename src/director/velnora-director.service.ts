import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../core/api/api-response';
import { ApiMethod } from '../core/api/api-session';
import { ApiService } from '../core/api/api.service';
import { toPathSegment } from '../core/api/path-segment';
import { LegacyApiPaths, RestApiPaths } from '../core/constants/api-paths';
import { ServerRecord, toModels } from '../core/models/record';
import { ContextService } from '../core/services/context.service';
import { DirectorId, TrackId } from './models/director-ids';
import { Director } from './models/director';
import { DirectorTrack } from './models/director-track';
import { DirectorTrackOption } from './models/director-track-option';
import { SuggestedAction } from './models/suggested-action';
import { DirectionSource, suggestedActions } from './directions';

/** The wording of a director's status, by the value that was recorded. */
const STATUS_LABELS: Record<number, string> = {
  5: 'Action taken',
  110: 'Action taken',
  4: 'Action pending',
  105: 'Action pending',
  3: 'Getting treatment',
  2: 'No proceed',
};

/** The person's action plan: the concerns that the assessment found, and what the person does about each. */
@Injectable({ providedIn: 'root' })
export class VelnoraDirectorService extends ApiService {
  protected readonly ContextService = inject(ContextService);

  /** The person's directors, as they were fetched last. */
  DirectorTracks: Director[] = [];

  /** Fetches the personalised action plan. */
  GetPersonalisedProgram(): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.GET_PERSONALISED_PROGRAM, { CID: this.ContextService.CID });
  }

  /** Fetches one director with its tracks and options. The alias may come from a link. */
  GetDirector(alias: string): Promise<ApiResponse> {
    return this.rest(RestApiPaths.GET_DIRECTOR + toPathSegment(alias), null, ApiMethod.Get);
  }

  GetDirectorTrack(director: string, track: string): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.GET_DIRECTOR_TRACK, {
      CID: this.ContextService.CID,
      Director: director,
      Track: track,
    });
  }

  /** Records a status for a track; the last two are 1 or 0. */
  SubmitStatus(
    status: number,
    director: DirectorId,
    track: TrackId,
    actionConfirmed: number,
    trackActive: number,
  ): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.SUBMIT_STATUS, {
      CID: this.ContextService.CID,
      Status: status,
      PDID: director,
      PDTID: track,
      ActionConfirmed: actionConfirmed,
      TrackActive: trackActive,
    });
  }

  /** Records one of the options for a track. */
  SubmitOption(option: DirectorTrackOption, director: DirectorId, track: TrackId): Promise<ApiResponse> {
    const { Value, ConfirmAction, TrackActive } = option;
    return this.SubmitStatus(Value, director, track, ConfirmAction ? 1 : 0, TrackActive ? 1 : 0);
  }

  /** Fetches the person's directors into `DirectorTracks`, each with its status. */
  async getDirectorsAction(): Promise<ApiResponse> {
    const reply = await this.rest(RestApiPaths.RESULT_DIRECTORS_ACTION, null, ApiMethod.Get);
    if (reply.Succeeded) this.DirectorTracks = toModels(reply.Data, Director);
    for (const director of this.DirectorTracks) this.calculateStatusDirector(director);
    return reply;
  }

  /** Makes the record of `GetDirector` a director with its status. */
  createDirector(record: ServerRecord): Director {
    const director = new Director();
    director.populate(record);
    this.calculateStatusDirector(director);
    return director;
  }

  /** Works out how far the person has got with a director, from the tracks whose action was confirmed. */
  calculateStatusDirector(director: Director): void {
    director.Status = 0;
    director.Value = 0;
    for (const { ActionConfirmed, SelectedOption } of director.Tracks) {
      if (!ActionConfirmed || !SelectedOption) continue;
      director.Status = Math.max(director.Status, statusOf(SelectedOption.MediaClass));
      director.Value = Math.max(director.Value, SelectedOption.Value);
    }
    this.setDirectorStatusLabel(director);
  }

  setDirectorStatusLabel(director: Director): void {
    director.ValueLabel = STATUS_LABELS[director.Value] ?? 'Take action';
  }

  /** The class that colours a director's status. */
  getDirectorStatusClass(director: Director): string {
    return ['no-action', 'partial-complete', 'complete'][director.Status] ?? 'no-action';
  }

  /** Marks a track as complete once its confirmed action is; never the other way round. */
  calculateTrackStatus(track: DirectorTrack): void {
    if (track.ActionConfirmed && track.SelectedOption?.MediaClass === 'complete') track.StatusComplete = true;
  }

  /** One suggested next step, picked at random among the most pressing ones. */
  calculateDirection(home: DirectionSource): SuggestedAction {
    const actions = suggestedActions(home);
    return actions[Math.floor(Math.random() * actions.length)];
  }
}

function statusOf(mediaClass: string): number {
  if (mediaClass === 'complete') return 2;
  return mediaClass === 'later' || mediaClass === 'partial-complete' ? 1 : 0;
}
