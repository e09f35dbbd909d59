import { Directive, inject } from '@angular/core';
import { pictureStyle } from '../../core/picture-style';
import { AssetService } from '../../core/services/asset.service';
import { ProgramTeam, TeamContentConfig } from '../models/team';
import { ProgramContentPageBase } from '../program-content-page-base';
import { ProgramTeamService } from './program-team.service';

/** What the pages share on which people choose their team. */
@Directive()
export abstract class ProgramTeamPage extends ProgramContentPageBase {
  protected readonly AssetService = inject(AssetService);
  protected readonly ProgramTeamService = inject(ProgramTeamService);

  ProgramTeamSelection: TeamContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    this.ProgramTeamSelection = this.ProgramTeamService.ProgramTeamSelection = this.content.ConfigData;
  }

  getCover(team: ProgramTeam): Record<string, string> {
    return pictureStyle(this.AssetService.getAssetEx('teams/cover', `${team.Alias}.jpg`), team);
  }

  /** Slides to another of these pages. */
  protected openPage(page: string, forward = true): void {
    this.onTransition(forward, `${this.ProgramService.getCurrentProgramSectionItemBaseURL()}team/${page}`);
  }
}
