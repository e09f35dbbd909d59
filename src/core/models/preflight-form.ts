import { ServerRecord, toNumber, toText } from './record';

/** The person who signs in, registers or is in a conversation. */
export class PreflightForm {
  /** 0 until it is known. */
  UID = 0;
  /** The whole name as typed. */
  EnterName = '';
  FirstName = '';
  LastName = '';
  FullName = '';
  EmailAddress = '';
  /** As typed; only its digest leaves the device. */
  Password = '';
  ReturningUser = false;
  /** The organisation, 0 for none. */
  CID = 0;
  /** The person comes with an organisation's code. */
  ActivationCode = false;
  /** The person registers through an express link. */
  Express = false;
  /** The token of the express link. */
  Token = '';
  Membership = '';
  ParentEmployee = false;
  MemberAuthenticated = false;
  OriginOption = 0;

  populateFromPreflight(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.UID = toNumber(record['UID']) ?? 0;
    this.CID = toNumber(record['CID']) ?? 0;
    this.FirstName = toText(record['FirstName']);
    this.LastName = toText(record['LastName']);
    this.EmailAddress = toText(record['EmailAddress']);
    this.EnterName = `${this.FirstName} ${this.LastName}`;
  }
}
