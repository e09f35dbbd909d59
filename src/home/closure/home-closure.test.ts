import { ComponentFixture, TestBed } from '@angular/core/testing';
import { ApiResponse, genericFailure } from '../../core/api/api-response';
import { User } from '../../core/models/user';
import { ContextService } from '../../core/services/context.service';
import { CLOSURE } from '../../core/services/unsent-answers';
import { VelnoraAssessmentService } from '../../core/services/velnora-assessment.service';
import { ProgramService } from '../../program/program.service';
import { provideApp } from '../../testing/providers';
import { HomeClosureComponent } from './home-closure.component';

const reply = (Succeeded: boolean, Data: unknown = null): ApiResponse => {
  return { ...genericFailure(), Succeeded, Data, ErrorMessage: 'Not now.' };
};

describe("the month's end", () => {
  afterEach(() => {
    localStorage.clear();
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  it.each([
    [{ Id: 3, Title: 'Wake Up At 7am' }, [1, undefined, 1, 1, 2, 7, 0, 1, 1, 0, undefined], [5, 1, 1, 2, 7, 0, 1, 1, 0, 10], "That's great, thanks"],
    [null, [1, 8, 0, 3, undefined, 3, 3, 3, 3, 4], [8, 0, 3, 0, 5, 3, 3, 3, 3, 4], 'Thanks'],
  ])('asks for feedback until it has arrived; goal: %j', async (goal, answers, sent, thanks) => {
    vi.useFakeTimers({ now: new Date('2024-03-01T20:59') });
    TestBed.configureTestingModule({ providers: provideApp() });
    TestBed.overrideComponent(HomeClosureComponent, { set: { template: '', imports: [] } });
    const context = TestBed.inject(ContextService);
    context.user = Object.assign(new User(), { FirstName: 'Sam' });
    vi.spyOn(context, 'track').mockReturnValue();
    vi.spyOn(TestBed.inject(ProgramService), 'getCurrentGoal').mockResolvedValue(reply(true, goal));
    const complete = vi.spyOn(context, 'Complete').mockResolvedValue(reply(true));
    const submit = vi.spyOn(TestBed.inject(VelnoraAssessmentService), 'SubmitQuiz').mockResolvedValue(reply(false));
    let page!: HomeClosureComponent;
    const said = () => page.chat.Chat.filter(({ Incoming }) => Incoming).map(({ Message }) => Message);

    async function open(): Promise<ComponentFixture<HomeClosureComponent>> {
      const fixture = TestBed.createComponent(HomeClosureComponent);
      page = fixture.componentInstance;
      fixture.detectChanges();
      await vi.advanceTimersByTimeAsync(60_000);
      return fixture;
    }

    async function answer(...values: unknown[]): Promise<void> {
      for (const value of values) {
        if (value !== undefined) page.chat.LatestMessage!.Response!.FieldValue = value;
        page.chat.onSubmitMessage();
        await vi.advanceTimersByTimeAsync(60_000);
      }
    }

    const fixture = await open();
    expect(said()[0]).toBe('Good evening Sam');
    await answer(...answers);
    expect(said().includes('And how are you going with your goal to wake up at 7am?')).toBe(goal !== null);
    expect(said().at(-1)).toContain("haven't arrived yet");
    await answer(0);
    expect(said().at(-1)).toContain("It's almost a month");
    fixture.destroy();

    submit.mockResolvedValue(reply(true));
    await open();
    await answer(1);
    expect(said().slice(-2)).toEqual([expect.stringMatching(`^${thanks} for your feedback`), "Let's chat again tomorrow"]);
    expect(complete.mock.invocationCallOrder[0]).toBeLessThan(submit.mock.invocationCallOrder[0]);
    for (const [alias, responses] of submit.mock.calls) {
      expect([alias, responses.map(({ Value }) => Value)]).toEqual(['vosk-closure-new', sent]);
    }
    expect([submit.mock.calls.length, page.UnsentAnswers.get(CLOSURE)]).toEqual([2, undefined]);

    // Another phone, on which the questions have stood open all along.
    await open();
    const leave = vi.spyOn(page, 'leave').mockReturnValue(false);
    context.$newContext.emit(false);
    expect(leave).toHaveBeenCalledExactlyOnceWith(false, 'home');
  });
});
