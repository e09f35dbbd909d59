/** A question and its answer. */
export class ChatField<Data = any> {
  /** The step, a value of `ChatStepIds`. */
  PQFID = 0;
  /** The question's key on the server. */
  Key = '';
  /** A value of `ChatInputTypes`. */
  Type = '';
  Placeholder = '';
  /** What the input needs to know, by its type: options, a scale or a picker. */
  FieldData?: Data;
  /** The answer; missing until there is one. 0 and an empty text are answers. */
  FieldValue: any;
  FieldConfig = 0;
  FieldClass = '';
  DefaultValue: any;
  /** 1 when a text of several lines may be left out. */
  OptionalField = 0;
  InfoURL = '';
  InitialValue: any;
  Validator = '';
  /** The step's name in analytics, a value of `ChatStepAliases`. */
  Alias = '';
  Split = 0;
  /** The answer is kept from analytics. */
  Private = false;
}
