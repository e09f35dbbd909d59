import { colour, from, listOf, model, text } from '../../core/models/model';

export class RelaxationTrack extends model({
  Title: text,
  MachineTitle: from('Title', text),
  Description: text,
  Alias: text,
  /** Names the sound and its pictures. */
  MediaName: text,
  MediaPlacement: text,
  MediaBGColor: colour,
}) {
  /** How much has played, in percent. */
  PlaybackValue = 0;
}

/** Sounds and guided exercises to relax with. */
export class RelaxationContentConfig extends model({ Title: text, Playlist: listOf(RelaxationTrack) }) {}
