import { colour, listOf, model, number, text } from '../../core/models/model';
import { ResultLink } from './result-link';

/** What one result means, in words: the detail of a result category or of a quiz result. */
export class ResultItem extends model({
  RID: number,
  RSID: number,
  Options: listOf(ResultLink),
  Title: text,
  ResultDescription: text,
  SectionTitle: text,
  Alias: text,
  Description: text,
  Image: text,
  ImageType: number,
  /** The result on the scale of its category. */
  Result: number,
  ResultClass: text,
  MediaPlacement: text,
  MediaBGColor: colour,
}) {
  /** Copied in by the category that holds this detail. */
  Score: number | undefined = 0;
}
