import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramTeam } from '../models/team';
import { ProgramTeamPage } from './program-team-page';

/** The teams to choose from. */
@Component({
  selector: 'program-team-start',
  templateUrl: './program-team-start.component.html',
  styleUrl: './program-team-start.component.css',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramTeamStartComponent extends ProgramTeamPage {
  override onReady(): void {
    super.onReady();
    this.ProgramService.removeNextStep();
    this.content.MediaBGSecondaryColor = '';
    this.onAnimationIntro();
  }

  onClickTeam({ Alias }: ProgramTeam): void {
    this.openPage(`select/${Alias}`);
  }

  override onNextStep(): void {
    // A tap on a team leads on.
  }
}
