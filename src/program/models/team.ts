import { background, flag, from, listOf, model, number, text, tint } from '../../core/models/model';
import { ServerRecord } from '../../core/models/record';

export class ProgramTeam extends model({
  PTID: number,
  Title: text,
  Caption: text,
  /** Markup. */
  Description: text,
  /** Names the team's address and its pictures. */
  Alias: text,
  MediaPlacement: text,
  ...background,
  MediaBGSecondary2Color: from('MediaBGColor', tint(0.6)),
}) {}

/** How a team does beside the others. */
export class TeamStanding extends ProgramTeam {
  /** The points of its members, on average. */
  AveragePoints = 0;
  Leader = false;

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    this.AveragePoints = number(record?.['AveragePoints']);
    this.Leader = flag(record?.['Leader']);
  }
}

/** The teams of a program, and the one that the person has joined. */
export class TeamContentConfig extends model({ Teams: listOf(ProgramTeam), Selection: number }) {
  SelectedTeam: ProgramTeam | null = null;

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    this.SelectedTeam = this.Teams.find(({ PTID }) => PTID === this.Selection) ?? null;
  }
}
