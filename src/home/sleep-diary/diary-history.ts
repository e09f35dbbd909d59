import { VelnoraAssessmentService } from '../../core/services/velnora-assessment.service';
import { DailyCheckinEntry } from '../models/daily-checkin-entry';
import { SleepDiaryEntry } from '../models/sleep-diary-entry';

/**
 * What the server keeps of each day. It also knows which days are on their way and which could not be had, so that
 * nobody takes such a day for an empty one and tells it twice.
 */
export class DiaryHistory {
  readonly sleepDiaryCheckins = new Map<string, SleepDiaryEntry>();
  readonly dailyCheckins = new Map<string, DailyCheckinEntry>();
  /** The latest request for each day that is on its way. */
  private readonly requests = new Map<string, symbol>();
  private readonly errors = new Map<string, string>();

  constructor(private readonly service: VelnoraAssessmentService) {}

  isLoading(day: string): boolean {
    return this.requests.has(day);
  }

  /** Why a day could not be had; "" when it is there or on its way. */
  getError(day: string): string {
    return this.errors.get(day) ?? '';
  }

  /** The days that could not be had, in order. */
  getMissingDays(): string[] {
    return [...this.errors.keys()].sort();
  }

  /** Fetches some days, in their order, once something else has settled; gives the error, or "". */
  async load(days: string[], after?: Promise<unknown>): Promise<string> {
    const request = Symbol();
    for (const day of days) {
      this.requests.set(day, request);
      this.errors.delete(day);
    }
    await after;
    const [first, last] = [days[0], days.at(-1)!];
    const replies = await Promise.all([
      this.service.getSleepDiaryCheckins(first, last),
      this.service.getDailyCheckins(first, last),
    ]);
    const error = replies.find((reply) => !reply.Succeeded)?.ErrorMessage ?? '';
    // A day that has been asked for again waits for that reply.
    for (const day of days.filter((each) => this.requests.get(each) === request)) {
      this.requests.delete(day);
      if (error) this.errors.set(day, error);
      else this.keep(day, replies[0].Data?.[day], replies[1].Data?.[day]);
    }
    return error;
  }

  private keep(day: string, night: any, checkin: any): void {
    const diary = new SleepDiaryEntry(day);
    const daily = new DailyCheckinEntry(day);
    diary.populate(night);
    daily.populate(checkin);
    this.sleepDiaryCheckins.set(day, diary);
    this.dailyCheckins.set(day, daily);
  }
}
