import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramTeam } from '../models/team';
import { ProgramTeamPage } from './program-team-page';

/** Welcomes the person to their team. */
@Component({
  selector: 'program-team-confirm',
  templateUrl: './program-team-confirm.component.html',
  styles: '.program-image { border-radius: 50%; object-fit: cover; }',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramTeamConfirmComponent extends ProgramTeamPage {
  ProgramTeam: ProgramTeam | null = null;

  override onReady(): void {
    super.onReady();
    this.ProgramTeam = this.ProgramTeamSelection?.SelectedTeam ?? null;
    this.offerNext('Next');
    this.onAnimationIntro();
  }

  override isContentReady(): boolean {
    return this.ProgramTeam !== null;
  }

  getThumb({ Alias }: ProgramTeam): string {
    return this.AssetService.getAssetEx('teams/thumbs', `${Alias}.jpg`);
  }

  override onBackStep(): void {
    this.openPage(this.ProgramTeam ? `select/${this.ProgramTeam.Alias}` : 'start', false);
  }
}
