import { ServerRecord, toText } from './record';

/** One stage of a numbered list. */
export class TitledStep {
  constructor(public Title = '') {}

  populate(record: ServerRecord | null | undefined): void {
    if (record) this.Title = toText(record['Title']);
  }
}
