import { background, listOf, model, number, one, text } from '../../core/models/model';
import { ServerRecord } from '../../core/models/record';
import { DirectorTrack } from '../../director/models/director-track';
import { DirectorTrackOption } from '../../director/models/director-track-option';

/** The way of acting on a concern that a program proposes. */
export class ProgramDirectorTrack extends DirectorTrack {
  /** The main choice. */
  PrimaryAction: DirectorTrackOption | null = null;
  /** The next one to act on. */
  NextStepActive = false;

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    this.PrimaryAction = this.Options.filter((option) => option.PrimaryAction).at(-1) ?? null;
  }
}

/** A concern that the assessment found, with one way of acting on it. */
export class ProgramDirector extends model({
  PDID: number,
  Title: text,
  Description: text,
  /** Names the concern in the addresses of its pages. */
  Alias: text,
  Track: one(ProgramDirectorTrack),
  ...background,
}) {
  get ParentAlias(): string {
    return this.Track ? this.Track.Alias : this.Alias;
  }

  /** Without a track there is nothing to decide. */
  get ActionConfirmed(): boolean {
    return this.Track?.ActionConfirmed ?? true;
  }

  get NextStepActive(): boolean {
    return this.Track?.NextStepActive ?? false;
  }

  set NextStepActive(isNext: boolean) {
    if (this.Track) this.Track.NextStepActive = isNext;
  }
}

/** The person's action plan as part of a program. */
export class ProgramDirectorContentConfig extends model({ Directors: listOf(ProgramDirector) }) {
  /** Every concern had been acted on when the plan was loaded. */
  OnboardComplete = true;

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    this.OnboardComplete = this.Directors.every(({ ActionConfirmed }) => ActionConfirmed);
  }
}
