import { ServerRecord, toModels } from '../record';
import { ChatFieldOption } from './chat-field-option';

/** The options of a question that offers a choice, in display order. */
export class OptionListModel {
  Options: ChatFieldOption[] = [];

  populate(record: ServerRecord | null | undefined): void {
    if (record) this.Options.push(...toModels(record['Options'], ChatFieldOption));
  }
}
