import { TestBed } from '@angular/core/testing';
import { ApiResponse, genericFailure } from '../../core/api/api-response';
import { User } from '../../core/models/user';
import { ContextService } from '../../core/services/context.service';
import { VelnoraAssessmentService } from '../../core/services/velnora-assessment.service';
import { ProgramService } from '../../program/program.service';
import { provideApp } from '../../testing/providers';
import { HomeClosureComponent } from './home-closure.component';

const reply = (Succeeded: boolean, Data: unknown = null): ApiResponse => {
  return { ...genericFailure(), Succeeded, Data, ErrorMessage: 'Not now.' };
};

describe("the month's end", () => {
  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  it.each([
    [{ Id: 3, Title: 'Wake Up At 7am' }, [1, undefined, 1, 1, 2, 7, 3, 2, 1, 0, undefined], [5, 1, 1, 2, 7, 3, 2, 1, 0, 10]],
    [null, [1, 8, 0, 3, undefined, 0, 0, 0, 0, 4], [8, 0, 3, 0, 5, 0, 0, 0, 0, 4]],
  ])('asks for feedback once, and says when it was lost; goal: %j', async (goal, answers, sent) => {
    vi.useFakeTimers({ now: new Date('2024-03-01T20:59') });
    TestBed.configureTestingModule({ providers: provideApp() });
    TestBed.overrideComponent(HomeClosureComponent, { set: { template: '', imports: [] } });
    const context = TestBed.inject(ContextService);
    context.user = Object.assign(new User(), { FirstName: 'Sam' });
    vi.spyOn(context, 'track').mockReturnValue();
    vi.spyOn(TestBed.inject(ProgramService), 'getCurrentGoal').mockResolvedValue(reply(true, goal));
    const complete = vi.spyOn(context, 'Complete').mockResolvedValue(reply(true));
    const submit = vi.spyOn(TestBed.inject(VelnoraAssessmentService), 'SubmitQuiz').mockResolvedValue(reply(false));
    const fixture = TestBed.createComponent(HomeClosureComponent);
    const page = fixture.componentInstance;
    fixture.detectChanges();
    await vi.advanceTimersByTimeAsync(60_000);
    expect(page.chat.Chat[0].Message).toBe('Good evening Sam');
    for (const answer of answers) {
      if (answer !== undefined) page.chat.LatestMessage!.Response!.FieldValue = answer;
      page.chat.onSubmitMessage();
      await vi.advanceTimersByTimeAsync(60_000);
    }
    const question = 'And how are you going with your goal to wake up at 7am?';
    expect(page.chat.Chat.some(({ Message }) => Message === question)).toBe(goal !== null);
    expect(page.chat.LatestMessage?.Message).toBe("Let's chat again tomorrow");
    expect(complete.mock.invocationCallOrder[0]).toBeLessThan(submit.mock.invocationCallOrder[0]);
    const [[alias, responses]] = submit.mock.calls;
    expect([alias, responses.map(({ Value }) => Value)]).toEqual(['vosk-closure-new', sent]);
    expect([context.user.CompleteUser, context.ErrorReport]).toEqual([true, 'Not now.']);
  });
});
