import { flag, model, text } from '../../core/models/model';

/** A category of the library. */
export class LearningCategory extends model({
  Title: text,
  Alias: text,
  /** Its lessons are chosen for the person. */
  Recommendation: flag,
  MediaPlacement: text,
  /** A colour as styles take it. */
  MediaBGColor: text,
}) {}
