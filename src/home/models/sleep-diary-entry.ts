import { ServerRecord, toList, toNumber, toText } from '../../core/models/record';
import { Nap, napLength, readTime, writeLongTime } from '../../core/time-text';
import { NOT_RECORDED } from './daily-checkin-entry';

const DAY = 24 * 60;

/** What somebody wrote down about one night, and how long they slept. Times are written "22:30". */
export class SleepDiaryEntry {
  /** The server's id of what is stored; 0 while there is nothing. */
  PQUSID = 0;
  bedTime = '';
  wakeTime = '';
  /** Minutes, as the following. */
  timeToSleep: number | string = NOT_RECORDED;
  timeDisturbances: number | string = NOT_RECORDED;
  reflection = '';
  /** Each is its minutes, or where it began and ended. */
  naps: (Nap | number)[] = [];
  /** Such as "7.5h". */
  hoursSlept: string = NOT_RECORDED;
  bedTimeFormatted: string = NOT_RECORDED;
  wakeTimeFormatted: string = NOT_RECORDED;

  /** The day is written YYYY-MM-DD. */
  constructor(public date = '') {}

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.PQUSID = toNumber(record['PQUSID'], 0);
    this.date = toText(record['SdDate'], this.date);
    this.bedTime = toText(record['SdBedTime']);
    this.wakeTime = toText(record['SdWakeTime']);
    this.timeToSleep = toMinutes(record['SdTimeToSleep']);
    this.timeDisturbances = toMinutes(record['SdTimeDisturbances']);
    this.reflection = toText(record['SdReflection']);
    this.naps = toList(record['SdNaps']);
    this.bedTimeFormatted = formatTime(this.bedTime);
    this.wakeTimeFormatted = formatTime(this.wakeTime);
    this.calculateHoursSlept();
  }

  /** Takes the fields of another entry as they stand. */
  populateWithReplica(entry: Partial<SleepDiaryEntry>): void {
    Object.assign(this, entry, { naps: toList(entry.naps) });
  }

  /** The time in bed and the naps without the minutes awake; a clock that is put forward or back doesn't count. */
  calculateHoursSlept(): void {
    const inBed = (readTime(this.wakeTime) - readTime(this.bedTime) + DAY) % DAY;
    const awake = [this.timeToSleep, this.timeDisturbances].map((minutes) => Number(minutes) || 0);
    const asleep = this.naps.reduce<number>((sum, nap) => sum + napLength(nap), inBed - awake[0] - awake[1]);
    this.hoursSlept = Number.isNaN(asleep) ? NOT_RECORDED : `${Math.round(asleep / 6) / 10}h`;
  }
}

function toMinutes(value: unknown): number | string {
  const minutes = parseInt(toText(value), 10);
  return Number.isNaN(minutes) ? NOT_RECORDED : minutes;
}

/** Such as "07:05AM". */
export function formatTime(text: string): string {
  const minutes = readTime(text);
  return Number.isNaN(minutes) ? NOT_RECORDED : writeLongTime(minutes);
}
