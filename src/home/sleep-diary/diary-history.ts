import { ApiResponse } from '../../core/api/api-response';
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
    const replies = await this.fetch(days);
    const error = replies.find((reply) => !reply.Succeeded)?.ErrorMessage ?? '';
    // A day that has been asked for again waits for that reply.
    for (const day of days.filter((each) => this.requests.get(each) === request)) {
      this.requests.delete(day);
      if (error) this.errors.set(day, error);
      else this.keep(day, replies[0].Data?.[day], replies[1].Data?.[day]);
    }
    return error;
  }

  /**
   * Fetches once more what is here, since some of it may have been told on another phone. Until then every day stays as it
   * is, and what is told here meanwhile stays, too.
   */
  async renew(): Promise<void> {
    const before = new Map(this.sleepDiaryCheckins);
    const days = [...before.keys()].sort();
    if (!days.length) return;
    const [nights, checkins] = await this.fetch(days);
    if (!nights.Succeeded || !checkins.Succeeded) return;
    for (const day of days) {
      const isSame = !this.isLoading(day) && this.sleepDiaryCheckins.get(day) === before.get(day);
      if (isSame) this.keep(day, nights.Data?.[day], checkins.Data?.[day]);
    }
  }

  private fetch(days: string[]): Promise<[nights: ApiResponse, checkins: ApiResponse]> {
    const [first, last] = [days[0], days.at(-1)!];
    return Promise.all([this.service.getSleepDiaryCheckins(first, last), this.service.getDailyCheckins(first, last)]);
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
