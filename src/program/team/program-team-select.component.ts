import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramTeam } from '../models/team';
import { ProgramTeamPage } from './program-team-page';

/** Tells of one team, and lets the person join it. */
@Component({
  selector: 'program-team-select',
  templateUrl: './program-team-select.component.html',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramTeamSelectComponent extends ProgramTeamPage {
  /** The team that the address names. */
  ProgramTeam: ProgramTeam | null = null;

  override onReady(): void {
    super.onReady();
    const team = this.ProgramTeamService.getTeam(this.route.snapshot.paramMap.get('teamId') ?? '');
    this.ProgramTeam = team;
    if (!team) return;
    this.content.MediaBGSecondaryColor = team.MediaBGSecondaryColor;
    this.offerNext('Join');
    this.offerBack('Back');
    this.onAnimationIntro();
  }

  override isContentReady(): boolean {
    return this.ProgramTeam !== null;
  }

  onClickJoin(): Promise<void> {
    return this.onNextStep();
  }

  override async onNextStep(): Promise<void> {
    const team = this.ProgramTeam;
    if (!team || this.ContextService.isDisableNavigation()) return;
    this.bLoading = true;
    const reply = await this.busy(() => this.whileOpen(this.ProgramTeamService.SubmitTeamSelection(team.PTID)));
    this.bLoading = false;
    if (reply.Succeeded) this.openPage('confirm');
    else this.ContextService.setError('There was an error joining the team');
  }

  override onBackStep(): void {
    this.openPage('start', false);
  }
}
