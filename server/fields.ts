import { ErrorCodes, Refusal } from './refusal.ts';

type Values = Record<string, unknown>;

/** What the app lets through: a plain or quoted name, at a domain or at four numbers in brackets. */
const emailPattern = /^([^\s@<>"]+|"[^"\r\n]+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z0-9-]+\.)+[a-z]{2,})$/;

/**
 * The fields of a request, checked as they are read. A field that is missing takes the given value, or refuses the
 * call when there is none; one of the wrong kind always refuses it.
 */
export class Fields {
  readonly values: Values;

  constructor(values: unknown) {
    if (values !== null && values !== undefined && (typeof values !== 'object' || Array.isArray(values))) {
      throw malformed('The request must be an object with fields.');
    }
    this.values = (values ?? {}) as Values;
  }

  text(name: string, missing?: string, longest = 5000): string {
    return this.read(name, missing, 'a text', (value) => {
      if (typeof value === 'number') return String(value);
      return typeof value === 'string' && value.length <= longest ? value : undefined;
    });
  }

  number(name: string, missing?: number): number {
    return this.read(name, missing, 'a number', (value) => {
      if (typeof value === 'boolean') return Number(value);
      if (typeof value !== 'number' && (typeof value !== 'string' || !value.trim())) return undefined;
      return Number.isFinite(Number(value)) ? Number(value) : undefined;
    });
  }

  /** A number within limits. */
  between(name: string, from: number, to: number, missing?: number): number {
    const number = this.number(name, missing);
    if (number < from || number > to) throw malformed(`${name} must be between ${from} and ${to}.`);
    return number;
  }

  /** A whole number within limits, as the answers of a questionnaire are. */
  whole(name: string, from: number, to: number, missing?: number): number {
    const number = this.between(name, from, to, missing);
    if (!Number.isInteger(number)) throw malformed(`${name} must be a whole number.`);
    return number;
  }

  /** A yes (1) or a no (0) that has to be there. */
  answer(name: string): boolean {
    return this.whole(name, 0, 1) === 1;
  }

  /** True for true, 1 and "1"; false when it is missing. */
  flag(name: string): boolean {
    return [true, 1, '1', 'true'].includes(this.values[name] as never);
  }

  list<T = unknown>(name: string, missing?: T[]): T[] {
    return this.read(name, missing, 'a list', (value) => (Array.isArray(value) ? value : undefined));
  }

  /** A list of objects, each read in the same way. */
  records(name: string): Fields[] {
    return this.list(name).map((entry) => new Fields(entry));
  }

  /** A nested object, read in the same way. */
  record(name: string, missing?: Values): Fields {
    return new Fields(
      this.read(name, missing, 'an object', (value) =>
        typeof value === 'object' && !Array.isArray(value) ? (value as Values) : undefined,
      ),
    );
  }

  /** A calendar day, "YYYY-MM-DD". */
  day(name: string, missing?: string): string {
    return this.read(name, missing, 'a day such as 2024-03-15', (value) => {
      const day = typeof value === 'string' ? value.slice(0, 10) : '';
      const time = /^\d{4}-\d\d-\d\d$/.test(day) ? Date.parse(`${day}T00:00:00Z`) : NaN;
      return Number.isNaN(time) || new Date(time).toISOString().slice(0, 10) !== day ? undefined : day;
    });
  }

  /** An e-mail address, trimmed and in lower case. */
  email(name: string): string {
    return this.read(name, undefined, 'an email address', (value) => {
      const address = typeof value === 'string' ? value.trim().toLowerCase() : '';
      return address.length <= 255 && emailPattern.test(address) ? address : undefined;
    });
  }

  private read<T>(name: string, missing: T | undefined, kind: string, take: (value: unknown) => T | undefined): T {
    const value = this.values[name];
    if (value === undefined || value === null) {
      if (missing !== undefined) return missing;
      throw malformed(`${name} is missing.`);
    }
    const taken = take(value);
    if (taken === undefined) throw malformed(`${name} must be ${kind}.`);
    return taken;
  }
}

export function malformed(message: string): Refusal {
  return new Refusal(message, ErrorCodes.MALFORMED, null, 400);
}
