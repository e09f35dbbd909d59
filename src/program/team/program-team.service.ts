import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../../core/api/api-response';
import { ApiService } from '../../core/api/api.service';
import { LegacyApiPaths } from '../../core/constants/api-paths';
import { ContextService } from '../../core/services/context.service';
import { ProgramTeam, TeamContentConfig } from '../models/team';
import { ProgramService } from '../program.service';

/** Keeps the team of a program that the person has joined. */
@Injectable({ providedIn: 'root' })
export class ProgramTeamService extends ApiService {
  private readonly ContextService = inject(ContextService);
  private readonly ProgramService = inject(ProgramService);

  /** The choice that was on the screen last. */
  ProgramTeamSelection: TeamContentConfig | null = null;

  getTeam(alias: string): ProgramTeam | null {
    return this.ProgramTeamSelection?.Teams.find(({ Alias }) => Alias === alias) ?? null;
  }

  getTeamById(id: number): ProgramTeam | null {
    return this.ProgramTeamSelection?.Teams.find(({ PTID }) => PTID === id) ?? null;
  }

  async SubmitTeamSelection(id: number): Promise<ApiResponse> {
    const CID = this.ContextService.CID;
    const reply = await this.post(LegacyApiPaths.SET_TEAM, { CID, PID: this.ProgramService.Program?.PID, Team: id });
    const selection = this.ProgramTeamSelection;
    if (reply.Succeeded && selection) selection.SelectedTeam = this.getTeamById(id);
    return reply;
  }
}
