import { Injectable } from '@angular/core';
import dayjs, { ConfigType, Dayjs } from 'dayjs';
import type { PhoneNumber } from 'libphonenumber-js';
import { isEmail } from '../email';
import { library, loadLibrary } from '../libraries';
import { ordinal } from '../ordinal';

/** The range from "A" to "z" also holds a few signs between the capitals and the small letters. */
const NAME = /^([\d'.A-z\s-]*[\d'.A-z])?$/;

/** Seven days of a calendar; start and end are YYYY-MM-DD. */
export interface Week {
  start: string;
  end: string;
  /** Such as "3 Mar - 9 Mar". */
  displayTitle: string;
}

/** A span of ages in months. */
export interface AgeGroup {
  MinAge: number;
  MaxAge: number;
}

/** Small helpers that many pages use. */
@Injectable({ providedIn: 'root' })
export class UtilService {
  /** The id that was handed out last. */
  LatestInstanceId = 0;

  /** Loads the world's phone numbers, for a page that asks for one. Without them every number is accepted as typed. */
  async loadPhoneNumbers(): Promise<void> {
    await loadLibrary('phone-numbers').catch((reason) => console.error(reason));
  }

  isPhoneValidationEnabled(): boolean {
    return !!library('phone-numbers');
  }

  /** A phone number with its country, such as "+61…". Throws when the text holds no number. */
  formatPhoneNumber(text: string): string {
    return this.parsePhoneNumber(text)?.number ?? text;
  }

  /** Whether such a phone number can exist. Throws when the text holds no number. */
  valdiatePhoneNumber(text: string): boolean {
    return this.parsePhoneNumber(text)?.isValid() ?? true;
  }

  validateEmail(text: string): boolean {
    return isEmail(text);
  }

  /** Whether a text can be a name. No text can be one, too. */
  validateTextEntry(text: string): boolean {
    return NAME.test(text);
  }

  /** One part of an address, safe also between quotation marks. */
  encode(text: string): string {
    return encodeURIComponent(text).replaceAll("'", '%27');
  }

  getNumberWithOrdinal(number: number): string {
    return ordinal(number);
  }

  /** The weeks from a date on. The last one may reach beyond the end, unless it is to be clipped there. */
  getWeeks(start: ConfigType, end: ConfigType, clip: boolean): Week[] {
    const last = dayjs(end).startOf('day');
    const weeks: Week[] = [];
    for (let day = dayjs(start).startOf('day'); !day.isAfter(last, 'day'); day = day.add(7, 'day')) {
      const sixth = day.add(6, 'day');
      weeks.push(this.week(day, clip && sixth.isAfter(last) ? last : sixth));
    }
    return weeks;
  }

  getWeeksSinceDOB(birth: ConfigType, clip: boolean): Week[] {
    return this.getWeeks(birth, dayjs(), clip);
  }

  /** The weeks in which a child is of an age group, up to today. */
  getWeeksForAgeGroup(birth: ConfigType, group: AgeGroup, clip: boolean): Week[] {
    const today = dayjs().startOf('day');
    const end = dayjs(birth).add(group.MaxAge, 'month').subtract(1, 'day');
    return this.getWeeks(dayjs(birth).add(group.MinAge, 'month'), today.isAfter(end) ? end : today, clip);
  }

  randomNumber(from: number, to: number): number {
    return from + Math.random() * (to - from);
  }

  /** Shuffles the list itself. */
  shuffleArray<T>(list: T[]): T[] {
    for (let count = list.length; count > 0; count--) {
      const pick = Math.floor(Math.random() * count);
      [list[count - 1], list[pick]] = [list[pick], list[count - 1]];
    }
    return list;
  }

  /** An id that nothing else on the pages has. */
  createInstanceId(): number {
    return ++this.LatestInstanceId;
  }

  getTimeInMinutes(time: { hour: number; minute: number }): number {
    return time.minute + 60 * time.hour;
  }

  /** Calls back once the page has an element of that id. */
  waitUntilElementExists(id: string, callback: (element: HTMLElement) => void): void {
    const look = setInterval(() => {
      const element = document.getElementById(id);
      if (!element) return;
      clearInterval(look);
      callback(element);
    }, 100);
  }

  /** The spelling of event names: small letters, and "_" for "-". */
  snakeCase(text: string): string {
    return text.toLowerCase().replaceAll('-', '_');
  }

  private parsePhoneNumber(text: string): PhoneNumber | undefined {
    return library('phone-numbers')?.parsePhoneNumberWithError(text, 'AU');
  }

  private week(start: Dayjs, end: Dayjs): Week {
    return {
      start: start.format('YYYY-MM-DD'),
      end: end.format('YYYY-MM-DD'),
      displayTitle: `${start.format('D MMM')} - ${end.format('D MMM')}`,
    };
  }
}
