import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../../core/api/api-response';
import { ApiService } from '../../core/api/api.service';
import { LegacyApiPaths } from '../../core/constants/api-paths';
import { ThoughtDestroyerModes } from '../../core/constants/enums';
import { ContextService } from '../../core/services/context.service';

/** Keeps in which way a person likes to be rid of their thoughts. */
@Injectable({ providedIn: 'root' })
export class ThoughtDestroyerService extends ApiService {
  private readonly ContextService = inject(ContextService);
  private chosen = 0;

  SetDisplayMode(mode: ThoughtDestroyerModes): Promise<ApiResponse> {
    this.chosen = mode;
    return this.post(LegacyApiPaths.SET_DISPLAY_MODE, { CID: this.ContextService.CID, DisplayMode: mode });
  }

  /** The way that was chosen just now, or 0. It holds once, also when the server never heard of it. */
  takeChosen(): number {
    const { chosen } = this;
    this.chosen = 0;
    return chosen;
  }
}
