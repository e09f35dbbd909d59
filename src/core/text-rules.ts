const WORD = /[^<>()[\]\\.,;:\s@"]+/.source;
const DIGITS = /\d{1,3}/.source;
const EMAIL = new RegExp(
  `^(${WORD}(\\.${WORD})*|".+")@(\\[(${DIGITS}\\.){3}${DIGITS}\\]|([a-z\\d-]+\\.)+[a-z]{2,})$`,
  'i',
);
/** The range from "A" to "z" also holds a few signs between the capitals and the small letters. */
const NAME = /^([\d'.A-z\s-]*[\d'.A-z])?$/;

/** Whether a text has the form of an e-mail address. */
export function isEmail(text: string): boolean {
  return EMAIL.test(text);
}

/** Whether a text can be a name. No text can be one, too. */
export function isName(text: string): boolean {
  return NAME.test(text);
}
