import { ServerRecord, toNumber, toText } from '../../core/models/record';

/** Stands in place of everything that was not recorded. */
export const NOT_RECORDED = '--';

/** How a night can be rated, from best to worst. A rating between two of them counts as the better one. */
export const SLEEP_QUALITIES = [['Excellent', 10], ['Good', 8], ['Fair', 6], ['Poor', 4], ['Terrible', 2]] as const;

/** How a day can feel; the place in the list is the value. */
export const FEELINGS = ['Energetic', 'Moderate', 'Tired', 'Exhausted'] as const;

/** How somebody rated the sleep of one day, and how they felt. */
export class DailyCheckinEntry {
  /** The server's id of what is stored; 0 while there is nothing. */
  PQUSID = 0;
  /** From 0, energetic, to 3, exhausted. */
  feel = 0;
  /** From 0 to 10. */
  sleepQuality = 0;
  sleepQualityFormatted: string = NOT_RECORDED;
  feelFormatted: string = NOT_RECORDED;

  /** The day is written YYYY-MM-DD. */
  constructor(public date = '') {}

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    const feel = toAnswer(record['HowDoYouFeelToday']);
    const sleepQuality = toAnswer(record['RateSleepLast24']);
    this.PQUSID = toNumber(record['PQUSID'], 0);
    this.date = toText(record['Date'], this.date);
    this.feel = feel ?? 0;
    this.sleepQuality = sleepQuality ?? 0;
    this.feelFormatted = (feel !== undefined && FEELINGS[feel]) || NOT_RECORDED;
    this.sleepQualityFormatted = sleepQuality === undefined ? NOT_RECORDED : describeQuality(sleepQuality);
  }
}

function describeQuality(rating: number): string {
  return (SLEEP_QUALITIES.filter(([, value]) => rating <= value).at(-1) ?? SLEEP_QUALITIES[0])[0];
}

/** What was never answered is no 0. */
function toAnswer(value: unknown): number | undefined {
  return value === '' ? undefined : toNumber(value);
}
