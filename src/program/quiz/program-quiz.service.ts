import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../../core/api/api-response';
import { ApiMethod } from '../../core/api/api-session';
import { LegacyApiPaths, RestApiPaths } from '../../core/constants/api-paths';
import { ChatInputTypes, QuizDataProviders } from '../../core/constants/enums';
import { TrackActions } from '../../core/constants/track-names';
import { QuestionField } from '../../core/models/question-field';
import { ServerRecord } from '../../core/models/record';
import { SelectOption } from '../../core/models/select-option';
import { ContextService } from '../../core/services/context.service';
import { TimeService } from '../../core/services/time.service';
import { UtilService } from '../../core/services/util.service';
import { readTime, writeTime } from '../../core/time-text';
import { QuizContentConfig } from '../models/quiz';
import { setTime } from '../pickers';
import { ProgramService } from '../program.service';
import { StepPlayer } from '../step-player';

const CHOICES: string[] = [ChatInputTypes.OPTIONS, ChatInputTypes.VISUAL_OPTIONS, ChatInputTypes.TICK];
const TEXTS: string[] = [ChatInputTypes.TEXT, ChatInputTypes.TEXTAREA];

const WIND_DOWN_MINUTES = 60;

/** Plays a quiz: checks its answers and sends them. Conversations send answers and ask for earlier ones here, too. */
@Injectable({ providedIn: 'root' })
export class ProgramQuizService extends StepPlayer<QuestionField> {
  private readonly ContextService = inject(ContextService);
  private readonly ProgramService = inject(ProgramService);
  private readonly TimeService = inject(TimeService);
  private readonly UtilService = inject(UtilService);

  /** The quiz that is played; its page sets it. */
  ProgramQuiz = new QuizContentConfig();

  protected get played(): QuizContentConfig {
    return this.ProgramQuiz;
  }

  getFieldByKey(key: string): QuestionField | null {
    return this.ProgramQuiz.Structure.find(({ Key }) => Key === key) ?? null;
  }

  // Answers

  /** Answers a question that follows from earlier ones, such as the time to go to bed; without those it stays as it is. */
  provideAnswer(step: QuestionField): void {
    const time = this.getKnownTime(step.UserDataProvider);
    if (!time) return;
    step.FieldValue = step.Type === ChatInputTypes.TIME_PICKER ? setTime(step.FieldData, time, this.TimeService) : time;
  }

  /** Whether an answer will do. The app says why when it won't. */
  validateField(step: QuestionField): boolean {
    const error = this.getError(step);
    if (error) this.ContextService.setError(error);
    return !error;
  }

  validateForm(): boolean {
    return this.ProgramQuiz.Structure.map((step) => this.validateField(step)).every(Boolean);
  }

  private getError({ FieldValue, OptionalField, QuizAnswered, Type, Validator }: QuestionField): string {
    // What was judged has been checked before, and holds only how it went.
    if (OptionalField === 1 || QuizAnswered) return '';
    const text = String(FieldValue ?? '').trim();
    // Every value of a choice is an answer, 0 and "" too.
    const isMissing = CHOICES.includes(Type) ? (FieldValue ?? null) === null : TEXTS.includes(Type) && !text;
    if (isMissing) return 'Please answer the question';
    return Validator === 'PHONE' && !this.isPhoneNumber(text) ? 'You must enter a valid phone number' : '';
  }

  private isPhoneNumber(text: string): boolean {
    try {
      return this.UtilService.valdiatePhoneNumber(text);
    } catch {
      return false;
    }
  }

  private getKnownTime(provider: number): string {
    const answer = (key: string) => this.getFieldByKey(key)?.FieldValue ?? '';
    let minutes = NaN;
    if (provider === QuizDataProviders.BED_TIME_AIM) {
      minutes = readTime(answer('GETUP_TIME_AIM')) - parseFloat(answer('TIME_ASLEEP_AIM'));
    } else if (provider === QuizDataProviders.WIND_DOWN_TIME_AIM) {
      minutes = readTime(answer('BED_TIME_AIM')) - WIND_DOWN_MINUTES;
    }
    return Number.isNaN(minutes) ? '' : writeTime(minutes);
  }

  // Sending and asking

  async SubmitQuiz(): Promise<ApiResponse> {
    const { Program, ProgramSection, ProgramSectionItem } = this.ProgramService;
    const quiz = this.ProgramQuiz;
    quiz.TimeEnd = new Date();
    quiz.TimeToComplete = (quiz.TimeEnd.getTime() - quiz.TimeStart.getTime()) / 1000;
    const { PQCID, TimeToComplete } = quiz;
    const place = { PSIID: ProgramSectionItem?.PSIID, PSID: ProgramSection?.PSID, PID: Program?.PID };
    const questions = quiz.Structure.filter(({ Type }) => Type !== ChatInputTypes.COVER);
    const Entry = questions.map((step) => new SelectOption(step.Key, this.getSentValue(step)));
    const reply = await this.submit({ PQCID, ...place, Entry, TimeToComplete });
    if (reply.Succeeded && quiz.Track) {
      const answers = Object.fromEntries(quiz.Structure.map(({ Key, FieldValue }) => [Key, FieldValue]));
      const properties = { PQCID, ...place, TimeToComplete, ...answers };
      this.ContextService.track(quiz.Track, ProgramSectionItem?.Title ?? '', TrackActions.SUBMIT, 1, properties);
    }
    return reply;
  }

  /** Sends answers that were not given in a program's content. */
  SubmitQuizManual(PQCID: number, PID: number, Entry: SelectOption[]): Promise<ApiResponse> {
    return this.submit({ PQCID, PSIID: 0, PSID: 0, PID, Entry, TimeToComplete: 0 });
  }

  /** Asks for what the person has answered under an alias before, the latest first. */
  getSubmission(alias: string): Promise<ApiResponse> {
    return this.rest(`${RestApiPaths.GET_SUBMISSION}?alias=${encodeURIComponent(alias)}`, {}, ApiMethod.Get);
  }

  /** Has the partner's counselling service get in touch with the person. */
  sendTalvioEmail(details: ServerRecord): Promise<ApiResponse> {
    return this.rest(RestApiPaths.SEND_TALVIO_EMAIL, details);
  }

  private submit(quiz: ServerRecord): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.SUBMIT_QUIZ, { ...quiz, CID: this.ContextService.CID });
  }

  /** Phone numbers are sent with their country, unless they hold none. */
  private getSentValue({ FieldValue, Validator }: QuestionField): any {
    if (Validator !== 'PHONE') return FieldValue;
    try {
      return this.UtilService.formatPhoneNumber(FieldValue);
    } catch {
      return FieldValue;
    }
  }
}
