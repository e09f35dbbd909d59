import { ServerRecord, toColour, toModels, toNumber, toText } from '../../core/models/record';
import { ResultLink } from './result-link';

/** What one result means, in words: the detail of a result category or of a quiz result. */
export class ResultItem {
  RID = 0;
  RSID = 0;
  Options: ResultLink[] = [];
  Title = '';
  ResultDescription = '';
  SectionTitle = '';
  Alias = '';
  Description = '';
  Image = '';
  ImageType = 0;
  /** The result on the scale of its category. */
  Result = 0;
  ResultClass = '';
  MediaPlacement = '';
  MediaBGColor = '';
  /** Copied in by the category that holds this detail. */
  Score: number | undefined = 0;

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.RID = toNumber(record['RID'], 0);
    this.RSID = toNumber(record['RSID'], 0);
    this.ImageType = toNumber(record['ImageType'], 0);
    this.Result = toNumber(record['Result'], 0);
    this.Title = toText(record['Title']);
    this.SectionTitle = toText(record['SectionTitle']);
    this.Description = toText(record['Description']);
    this.ResultDescription = toText(record['ResultDescription']);
    this.Alias = toText(record['Alias']);
    this.Image = toText(record['Image']);
    this.ResultClass = toText(record['ResultClass']);
    this.MediaPlacement = toText(record['MediaPlacement']);
    this.MediaBGColor = toColour(record['MediaBGColor']);
    this.Options = toModels(record['Options'], ResultLink);
  }
}
