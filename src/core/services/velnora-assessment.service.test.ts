/*
 * Checks what the assessment service sends and what it takes over from a reply, with Angular's
 * HTTP testing controller in place of a server. `request` picks the one open request whose address
 * ends in a path, and `answers` flattens its body into a list to compare whole. The short
 * questionnaires get no reply here, so their promises are left with `void`; only the full
 * assessment is answered and awaited.
 */
import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideApp } from '../../testing/providers';
import { User } from '../models/user';
import { ContextService } from './context.service';
import { VelnoraAssessmentService } from './velnora-assessment.service';

describe('VelnoraAssessmentService', () => {
  let service: VelnoraAssessmentService;
  let context: ContextService;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideApp()] });
    service = TestBed.inject(VelnoraAssessmentService);
    context = TestBed.inject(ContextService);
  });

  const request = (path: string): TestRequest =>
    TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(path));
  const answers = (path: string) => {
    const { Alias, Responses } = JSON.parse(request(path).request.body);
    return [Alias, ...Responses.map((response: { Alias: string; Value: unknown }) => Object.values(response))];
  };

  it('sends check-ins, new ones and those that replace an earlier one', () => {
    // An `indicativePhq` of 0 is an answer and must be sent; only -1 leaves it out.
    void service.SubmitDaily(0, 3, 2, 0, 123, '2024-05-01');
    expect(answers('/api/quiz/123')).toEqual([
      'daily-checkin',
      ['date', '2024-05-01'],
      ['last-sleep-hours', 0],
      ['rate-sleep-last-24', 3],
      ['how-do-you-feel-today', 2],
      ['indicative-phq', 0],
    ]);
    // The call gives no date, so the clock decides `sd-date`. Its id of 0 counts as none, hence
    // the path without a number.
    vi.useFakeTimers({ now: new Date(2024, 0, 5, 7) });
    void service.submitSleepDiaryCheckin('12:15AM', 10, 0, '6:45AM', 1, [], 0);
    vi.useRealTimers();
    expect(answers('/api/quiz')).toEqual([
      'sleep-diary-checkin',
      ['sd-date', '2024-01-05'],
      ['sd-bed-time', '00:15'],
      ['sd-time-to-sleep', 10],
      ['sd-time-disturbances', 0],
      ['sd-wake-time', '06:45'],
      ['sd-reflection', 1],
      ['sd-naps', []],
    ]);
  });

  // Without AM or PM the hour is taken as it stands, so "12:15" stays past noon. "10:30PM" gives
  // 10 * 60 + 30 + 720 = 1350 minutes, which is "22:30".
  it.each([
    ['10:30PM', '22:30'],
    ['22:30', '22:30'],
    ['00:15', '00:15'],
    ['12:15', '12:15'],
    ['', ''],
  ])('sends a night that begins at "%s" as "%s"', (time, sent) => {
    void service.submitSleepDiaryCheckin(time, 0, 0, '07:00', '', [], 58, '2024-12-03');
    expect(answers('/api/quiz/58')[2]).toEqual(['sd-bed-time', sent]);
  });

  it('takes over the results also when the run has ended before the reply', async () => {
    const user = (context.user = new User());
    const track = vi.spyOn(context, 'track');
    service.calculateBMI(70, 175);
    const session = service.getAssessment();
    session.bAssessmentSubmitting = true;
    const reply = service.SubmitAssessmentVersion5({});
    // The submission took hold of its session before its first wait, so dropping the run here
    // doesn't keep the reply from reaching it.
    service.resetAssessment();
    const Result = { Overall: { Score: 67, Result: 2 }, Disorders: { Insomnia: { Score: 12, Result: 4 } } };
    const Data = { Result, UserData: { Age: 40, TimeAsleep: 400 } };
    request('CompleteQuestionnaireVersion5').flush(JSON.stringify({ Data, Succeeded: true }));
    await reply;

    expect(session.bAssessmentSubmitting).toBe(false);
    expect(user).toMatchObject({ Questionnaire: true, UserVersion: 5, UserData: { Age: 40 } });
    const [, , , , properties, , person] = track.mock.calls[0];
    expect(properties).toMatchObject({ OverallScore: 67, InsomniaScore: 12, InsomniaResult: 4 });
    expect(person).toMatchObject({ BMI: 70 / 1.75 ** 2, AverageTimeAsleep: 400 });
  });
});
