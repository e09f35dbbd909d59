import { background, colour, listOf, model, number, text } from '../../core/models/model';

/** One of the points that a lesson picks out. */
export class ContentListItem extends model({ Title: text, Description: text, MediaName: text, ...background }) {}

/** A tip or a lesson, with a picture or a film. */
export class LearningContentConfig extends model({
  Title: text,
  BulletPointHeading: text,
  /** Plain text in a tip, markup in a lesson. */
  Description: text,
  LearningModuleLink: text,
  /** One of `LearningItemTypes`. */
  Type: text,
  MediaName: text,
  /** One of `MediaTypes`. */
  MediaType: number,
  MediaClass: text,
  MediaPlacement: text,
  MediaBGColor: colour,
  MediaTextColor: colour,
  MediaPlaceholderBGColor: colour,
  ListItems: listOf(ContentListItem),
}) {}
