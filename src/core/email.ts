const PLAIN = String.raw`[^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*`;
const QUOTED = String.raw`".+"`;
const NUMBERS = String.raw`\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\]`;
const NAMES = String.raw`([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}`;
const EMAIL = new RegExp(`^(${PLAIN}|${QUOTED})@(${NUMBERS}|${NAMES})$`);

/** Whether the whole text is an e-mail address. */
export function isEmail(text: string): boolean {
  return EMAIL.test(text);
}
