import { ServerRecord, toText } from './record';

/** A language that can be chosen. */
export class LanguageOption {
  /** The language's code, which also names its translation table. */
  ID = '';
  /** The language's own name. */
  Title = '';
  Align = '';
  /** The language is written in characters rather than an alphabet. */
  Symbols = false;

  populate(record: ServerRecord): void {
    this.ID = toText(record['ID']);
    this.Title = toText(record['Title']);
    this.Align = toText(record['Align']);
    this.Symbols = record['Symbols'] ?? false;
  }
}
