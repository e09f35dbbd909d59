import { ServerRecord } from '../../core/models/record';

/** What one information screen says; a new one for each request. */
export class InfoScreenContent {
  Title = '';
  Description = '';
  Alias = '';
  Loading = false;
  CustomIcon = false;

  populate(record: ServerRecord): void {
    this.Title = record['Title'];
    this.Description = record['Description'];
    this.CustomIcon = Number(record['CustomIcon']) === 1;
  }
}
