import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../api/api-response';
import { ApiMethod } from '../api/api-session';
import { LegacyApiPaths, RestApiPaths } from '../constants/api-paths';
import { UserVersions } from '../constants/enums';
import { today } from '../dates';
import { AssessmentSession } from '../models/assessment-session';
import { ChatField } from '../models/chat/chat-field';
import { ChatMessage } from '../models/chat/chat-message';
import { ServerRecord } from '../models/record';
import { Nap, toTimecode, twoDigits } from '../time-text';
import { AssessmentResults } from './assessment-results';
import { ClincalService } from './clincal.service';
import { TimeService } from './time.service';

/** An answer of a short questionnaire. */
export interface QuizResponse {
  Alias: string;
  Value: unknown;
}

/** Sends the sleep assessment and the short questionnaires, and fetches past check-ins. */
@Injectable({ providedIn: 'root' })
export class VelnoraAssessmentService extends AssessmentResults {
  private readonly ClincalService = inject(ClincalService);
  private readonly TimeService = inject(TimeService);

  /** The run that is under way. */
  Assessment: AssessmentSession | null = null;
  /** The conversation that waits while the person looks at the action plan. */
  Chat: ChatMessage[] = [];
  Responses: ChatField[] = [];

  startAssessment(): void {
    this.Assessment = new AssessmentSession();
  }

  resetAssessment(): void {
    this.Assessment = null;
  }

  /** The run that is under way, or a new one. */
  getAssessment(): AssessmentSession {
    return (this.Assessment ??= new AssessmentSession());
  }

  /** Sets the body-mass index of the run, from kilograms and centimetres. */
  calculateBMI(weight: number | null | undefined, height: number | null | undefined): void {
    if (weight === null || weight === undefined || height === null || height === undefined) return;
    this.getAssessment().BMI = this.ClincalService.calculateBMI(height, weight);
  }

  /** Sets the age of the run, in whole years. */
  calculateAge(year: number, month: number, day: number): void {
    this.getAssessment().Age = this.TimeService.calculateAge(year, month, day);
  }

  /** A date as "1985-03-07". */
  formatDOB(year: number, month: number, day: number): string {
    return `${year}-${twoDigits(month)}-${twoDigits(day)}`;
  }

  /** Sends the answers of the assessment, and takes over what the reply says of the person. */
  async SubmitAssessmentVersion5(body: unknown): Promise<ApiResponse> {
    // It may be gone when the reply comes.
    const session = this.getAssessment();
    const reply = await this.post(LegacyApiPaths.COMPLETE_QUESTIONNAIRE_VERSION_5, body);
    session.bAssessmentSubmitting = false;
    if (reply.Succeeded) {
      this.reportResults(reply.Data ?? {}, session);
      this.updateUser(reply.Data?.['UserData']);
    }
    return reply;
  }

  /** Sends the answers of a short questionnaire; with the id of an earlier submission they replace it. */
  SubmitQuiz(alias: string, responses: QuizResponse[], PQUSID?: number | null): Promise<ApiResponse> {
    const path = PQUSID ? `${RestApiPaths.SUBMIT_QUIZ}/${PQUSID}` : RestApiPaths.SUBMIT_QUIZ;
    return this.rest(path, { Alias: alias, TimeToComplete: 100, Responses: responses });
  }

  /** Sends how well the person says they understand sleep. */
  SubmitAwareness(value: unknown): Promise<ApiResponse> {
    return this.SubmitQuiz('sleep-awareness', [{ Alias: 'sleep-awareness', Value: value }]);
  }

  /** Sends a daily check-in. `indicativePhq` is -1 when it was not asked; without a date it is today's. */
  SubmitDaily(
    lastSleepHours: unknown,
    rateSleep: unknown,
    feelToday: unknown,
    indicativePhq: number,
    PQUSID?: number | null,
    date?: string | null,
  ): Promise<ApiResponse> {
    const responses: QuizResponse[] = [
      { Alias: 'date', Value: date || today() },
      { Alias: 'last-sleep-hours', Value: lastSleepHours },
      { Alias: 'rate-sleep-last-24', Value: rateSleep },
      { Alias: 'how-do-you-feel-today', Value: feelToday },
    ];
    if (indicativePhq !== -1) responses.push({ Alias: 'indicative-phq', Value: indicativePhq });
    return this.SubmitQuiz('daily-checkin', responses, PQUSID);
  }

  /** Sends a night of the sleep diary; its times come as "10:30PM" or "22:30". */
  submitSleepDiaryCheckin(
    bedTime: string,
    timeToSleep: unknown,
    timeDisturbances: unknown,
    wakeTime: string,
    reflection: unknown,
    naps: (Nap | number)[],
    PQUSID?: number | null,
    date?: string | null,
  ): Promise<ApiResponse> {
    const responses: QuizResponse[] = [
      { Alias: 'sd-date', Value: date || today() },
      { Alias: 'sd-bed-time', Value: toTimecode(bedTime) },
      { Alias: 'sd-time-to-sleep', Value: timeToSleep },
      { Alias: 'sd-time-disturbances', Value: timeDisturbances },
      { Alias: 'sd-wake-time', Value: toTimecode(wakeTime) },
      { Alias: 'sd-reflection', Value: reflection },
      { Alias: 'sd-naps', Value: naps },
    ];
    return this.SubmitQuiz('sleep-diary-checkin', responses, PQUSID);
  }

  /** The nights of the sleep diary between two days, written YYYY-MM-DD. */
  getSleepDiaryCheckins(startDate: string, endDate: string): Promise<ApiResponse> {
    return this.getHistory(RestApiPaths.SLEEP_DIARY_CHECKINS, startDate, endDate);
  }

  /** The daily check-ins between two days, written YYYY-MM-DD. */
  getDailyCheckins(startDate: string, endDate: string): Promise<ApiResponse> {
    return this.getHistory(RestApiPaths.DAILY_CHECKINS, startDate, endDate);
  }

  private getHistory(path: string, startDate: string, endDate: string): Promise<ApiResponse> {
    const query = new URLSearchParams({ startDate, endDate });
    return this.rest(`${path}?${query}`, {}, ApiMethod.Get);
  }

  private reportResults(data: ServerRecord, session: AssessmentSession): void {
    const properties: ServerRecord = {};
    const groups = ['Disorders', 'MentalHealth', 'Environment', 'Others'];
    for (const [name, { Score, Result }] of this.resultsIn(data['Result'] ?? {}, groups)) {
      Object.assign(properties, { [`${name}Score`]: Score, [`${name}Result`]: Result });
    }
    this.trackResults(data, { ...properties, QuestionnaireVersion: UserVersions.v5 }, session);
  }
}
