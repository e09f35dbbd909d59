import { colour, model, number, text } from '../../core/models/model';
import { toTint } from '../../core/models/record';

/** A program that a track offers. */
export class DirectorTrackItem extends model({
  PID: number,
  Title: text,
  Description: text,
  Caption: text,
  /** The slug of the program. */
  Alias: text,
  MediaPlacement: text,
  MediaBGColor: colour,
}) {
  get MediaBGSecondaryColor(): string {
    return toTint(this.MediaBGColor, 0.3);
  }
}
