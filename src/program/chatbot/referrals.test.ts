import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ApiResponse } from '../../core/api/api-response';
import { Installation } from '../../core/models/installation';
import { User } from '../../core/models/user';
import { ContextService } from '../../core/services/context.service';
import { TimeService } from '../../core/services/time.service';
import { joinParts } from '../../shared/chat/chat-answer';
import { provideApp } from '../../testing/providers';
import { ProgramDirectorService } from '../director/program-director.service';
import { ProgramQuizService } from '../quiz/program-quiz.service';
import { ReferralPageBase } from './referral-page-base';
import { ProgramChatbotSleepApnoeaComponent } from './sleep-apnoea.component';
import { ProgramChatbotTalvioComponent } from './talvio.component';

const reply = (Succeeded: boolean, Data: unknown = null) => ({ Succeeded, Data }) as ApiResponse;

/** Where an action plan inside a program goes on after a concern. */
const plan = '/program/velnora/plan/action-plan/step-1/program-director/resolve/track/';

const birthday = { Year: 1980, Month: 3, Date: 5 };
const member = [
  {
    Responses: {
      NwhMemberFirstName: { FieldValue: 'Samira' },
      NwhMemberDob: { FieldValue: '1980-03-05' },
      NwhMemberId: { FieldValue: '77' },
    },
  },
];

describe('a referral', () => {
  let context: ContextService;
  let quizzes: ProgramQuizService;

  beforeEach(() => {
    vi.useFakeTimers();
    TestBed.configureTestingModule({ providers: provideApp() });
    for (const page of [ProgramChatbotSleepApnoeaComponent, ProgramChatbotTalvioComponent]) {
      TestBed.overrideComponent(page, { set: { template: '', imports: [] } });
    }
    context = TestBed.inject(ContextService);
    context.user = Object.assign(new User(), { FirstName: 'Sam', Email: 'sam@mail.example' });
    vi.spyOn(context, 'track').mockReturnValue();
    quizzes = TestBed.inject(ProgramQuizService);
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  /** Gives one answer after another; nothing stands for the answer that is there already. */
  async function talk<T extends ReferralPageBase>(kind: Type<T>, answers: unknown[]): Promise<T> {
    const fixture = TestBed.createComponent(kind);
    const page = fixture.componentInstance;
    fixture.detectChanges();
    await vi.advanceTimersByTimeAsync(60_000);
    for (const answer of answers) {
      const field = page.chat.LatestMessage!.Response!;
      if (answer === birthday) {
        Object.assign(field.FieldData, birthday);
        joinParts(field, TestBed.inject(TimeService));
      } else if (answer !== undefined) field.FieldValue = answer;
      page.chat.onSubmitMessage();
      await vi.advanceTimersByTimeAsync(60_000);
    }
    return page;
  }

  it.each([
    [[1, 'Dr Lee', '2 Hill St'], [1, 'Dr Lee', '2 Hill St'], true, /^We have you signed up/],
    [[0], [0, '', ''], false, /^Signing up failed/],
  ])('to a sleep study sends %j and says how it went', async (doctor, sent, agreed, ending) => {
    const submit = vi.spyOn(quizzes, 'SubmitQuizManual').mockResolvedValue(reply(agreed));
    const ratings = [0, 1, 2, 3, 0, 1, 2, 3];
    const page = await talk(ProgramChatbotSleepApnoeaComponent, ['1 Shore Rd', ...doctor, '01', '02', 0, ...ratings]);
    const [[content, program, entry]] = submit.mock.calls;
    expect([content, program, entry.map(({ Value }) => Value)]).toEqual([53, 29, ['1 Shore Rd', ...sent, '01', '02', ...ratings, 12]]);
    expect(page.chat.LatestMessage?.Message).toMatch(ending);
    expect(page.chat.AllowUndo).toBe(false);
    if (!agreed) {
      submit.mockResolvedValue(reply(true));
      page.chat.onClickChatResponseButton(1);
      await vi.advanceTimersByTimeAsync(60_000);
      expect(submit.mock.calls[1]).toEqual(submit.mock.calls[0]);
      expect(page.chat.LatestMessage?.Message).toMatch(/^We have you signed up/);
    }
    const leave = vi.spyOn(page, 'onTransition').mockReturnValue();
    context.setBackRoute('/home');
    page.onBackButton();
    context.setBackRoute(`${plan}sleep-apnoea`);
    page.chat.onClickChatResponseButton(0);
    expect(leave.mock.calls).toEqual([
      [false, 'director/sleep-apnoea/sleep-apnoea-screening-new'],
      [false, `${plan}sleep-apnoea`],
    ]);
  });

  it.each([
    ['nwh', member, '/director/mental-health/talvio', ['Call', '0400', undefined, 1], ['Samira', '77', '0400', '10:00PM'], [15, 9]],
    ['nwhstaff', null, '', [birthday, 'Email', 1], ['Sam', '', '', ''], [16, 9]],
    ['nwhstaff', null, '/director/mental-health-low-risk/talvio-low-risk', [birthday, 'Email', 1], ['Sam', '', '', ''], [18, 10]],
    ['nwh', null, `${plan}mental-health-low-risk`, [birthday, 'Email', 1], ['Sam', '', '', ''], [18, 10]],
  ])('of %s to a psychologist is sent, and the action plan knows it', async (Alias, details, back, answers, sent, ids) => {
    context.installation = Object.assign(new Installation(), { Alias });
    context.setBackRoute(back);
    vi.spyOn(quizzes, 'getSubmission').mockResolvedValue(reply(details !== null, details));
    const send = vi.spyOn(quizzes, 'sendTalvioEmail').mockResolvedValue(reply(true));
    const status = vi.spyOn(TestBed.inject(ProgramDirectorService), 'SubmitStatus').mockResolvedValue(reply(true));
    const page = await talk(ProgramChatbotTalvioComponent, answers);
    const [{ firstName, dob, membershipId, mobileNumber, preferredTime }] = send.mock.calls[0];
    expect([firstName, membershipId, mobileNumber, preferredTime]).toEqual(sent);
    expect(dob).toBe('1980-03-05');
    expect(status).toHaveBeenCalledExactlyOnceWith(5, ...ids, 1, 0);
    expect(page.chat.LatestMessage?.Message).toBe('We have you signed up to the program.');
  });

  it('to a psychologist sends nothing without consent', async () => {
    vi.spyOn(quizzes, 'getSubmission').mockResolvedValue(reply(true, member));
    const send = vi.spyOn(quizzes, 'sendTalvioEmail');
    const page = await talk(ProgramChatbotTalvioComponent, ['Email', 0]);
    expect(page.chat.LatestMessage?.Message).toBe('We cannot sign you up without your consent');
    expect(send).not.toHaveBeenCalled();
  });
});
