import { ServerRecord, toText } from '../../core/models/record';

/** One step of a track, in words. */
export class DirectorTrackStep {
  constructor(public Title = '') {}

  populate(record: ServerRecord | null | undefined): void {
    if (record) this.Title = toText(record['Title']);
  }
}
