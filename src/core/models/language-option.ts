import { given, model, text } from './model';

/** A language that can be chosen. */
export class LanguageOption extends model({
  /** The language's code, which also names its translation table. */
  ID: text,
  /** The language's own name. */
  Title: text,
  Align: text,
  /** The language is written in characters rather than an alphabet. */
  Symbols: given(false),
}) {}
