import { ServerRecord, toFlag, toNumber } from '../record';

/** One option of a question that offers a choice. */
export class ChatFieldOption {
  /** A second label. */
  MinorTitle = '';
  Title = '';
  /** What analytics are told in place of the title, when it is not empty. */
  MachineTitle = '';
  /** What the answer becomes when the option is chosen. */
  Value: any;
  MediaName = '';
  MediaPlacement = '';
  MediaBGColor = '';
  QuizMode = false;
  /** The option's id on the server. */
  PQFTOID = 0;

  /** Sets the label and the value, and gives the option back, so that lists can be written inline. */
  init(title: string, value: unknown): this {
    this.Title = title;
    this.Value = value;
    return this;
  }

  populate(record: ServerRecord): void {
    this.MinorTitle = record['MinorTitle'];
    this.Title = record['Title'];
    this.MachineTitle = record['MachineTitle'];
    this.Value = record['Value'];
    this.MediaName = record['MediaName'];
    this.MediaBGColor = record['MediaBGColor'];
    this.MediaPlacement = record['MediaPlacement'];
    this.QuizMode = toFlag(record['QuizMode']);
    this.PQFTOID = toNumber(record['PQFTOID']) ?? 0;
  }
}
