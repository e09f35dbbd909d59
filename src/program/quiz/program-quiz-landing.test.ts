import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { genericFailure } from '../../core/api/api-response';
import { LegacyApiPaths } from '../../core/constants/api-paths';
import { User } from '../../core/models/user';
import { ContextService } from '../../core/services/context.service';
import { provideApp } from '../../testing/providers';
import { callSampleProgram, succeeded } from '../../testing/sample-program';
import { ProgramRoutes } from '../program.routes';
import { ProgramService } from '../program.service';
import { ProgramQuizService } from './program-quiz.service';

const CONTENTS = [
  { PSICID: 1, Alias: 'ask', ContentAlias: 'quiz/naps', Type: 'QUIZ' },
  { PSICID: 2, Alias: 'more', ContentAlias: 'intro', Type: 'INTRO' },
];
const OPTIONS = [{ Title: 'An hour', Value: 0 }, { Title: 'Twenty minutes', Value: 2 }];
const QUIZ = {
  PQCID: 9,
  Alias: 'naps',
  Structure: [
    { Alias: 'own', Key: 'OWN', Title: 'Do you nap?', Type: 'OPTIONS', Options: [{ Title: 'Never', Value: 0 }, { Title: 'Often', Value: 1 }] },
    { Alias: 'best', Key: 'BEST', Title: 'How long?', Type: 'OPTIONS', Options: OPTIONS, QuizContent: 1, QuizAnswer: 2, QuizExplaination: 'So you stay fresh.' },
    { Alias: 'late', Key: 'LATE', Title: 'After four?', Type: 'TICKCROSS', QuizContent: 1, QuizAnswer: 0, OptionalField: 1 },
  ],
};

describe('the page of a quiz', () => {
  let harness: RouterTestingHarness;
  let context: ContextService;
  const base = '/program/nights/a/first/ask/quiz/naps';
  const text = () => harness.fixture.nativeElement.textContent.replace(/\s+/g, ' ');
  const press = (name: string) => {
    const buttons: HTMLButtonElement[] = [...harness.fixture.nativeElement.querySelectorAll('button')];
    buttons.find((each) => (each.ariaLabel ?? each.textContent.trim()) === name)!.click();
  };
  /** Waits until the page has come to an address, shows a text and can be used. */
  const see = (address: string, shown: string) =>
    vi.waitFor(
      () => expect([TestBed.inject(Router).url, text().includes(shown), context.isPanelMoving()]).toEqual([address, true, false]),
      { timeout: 10_000, interval: 5 },
    );

  beforeEach(async () => {
    TestBed.configureTestingModule({ providers: provideApp([...ProgramRoutes, { path: '**', children: [] }]) });
    context = TestBed.inject(ContextService);
    context.user = new User();
    vi.spyOn(context, 'track').mockReturnValue();
    vi.spyOn(TestBed.inject(ProgramService), 'Call').mockImplementation(async (path, method, body: any) => {
      const reply = await callSampleProgram(path, method, body);
      if (path === LegacyApiPaths.GET_PROGRAM_SECTION_ITEM) reply.Data = { ...reply.Data, SectionItemsContentData: CONTENTS };
      if (body?.Content === 'ask') reply.Data = { ConfigData: QUIZ };
      return reply;
    });
    harness = await RouterTestingHarness.create();
    harness.fixture.autoDetectChanges();
  });
  afterEach(() => vi.restoreAllMocks());

  it('explains right, wrong and missing answers, and sends them all at the end, once', async () => {
    const submit = vi.spyOn(TestBed.inject(ProgramQuizService), 'Call').mockResolvedValueOnce(genericFailure());
    await harness.navigateByUrl(`${base}/gone`);
    await see(`${base}/gone`, 'Do you nap?');
    press('Start');
    await vi.waitFor(() => expect(context.ErrorReport).toBe('Please answer the question'), { timeout: 10_000 });
    await see(`${base}/gone`, 'Do you nap?');
    press('Never');
    await see(`${base}/best`, 'How long?');
    press('An hour');
    press('Twenty minutes');
    await see(`${base}/best`, 'IncorrectThe answer is Twenty minutesSo you stay fresh.');
    press('Back');
    await see(`${base}/own`, 'Do you nap?');
    press('Start');
    await see(`${base}/best`, 'Incorrect');
    press('Next');
    await see(`${base}/late`, 'After four?');
    press('Next');
    // "Unhelpful" is 0, which no answer is not.
    await see(`${base}/late`, 'IncorrectThe answer is Unhelpful');
    press('Next question');
    await vi.waitFor(() => expect(context.ErrorReport).toBe('There was an error submitting.'), { timeout: 10_000 });

    submit.mockResolvedValue(succeeded(null));
    await see(`${base}/late`, 'Incorrect');
    press('Next');
    press('Next');
    await see('/program/nights/a/first/more/intro', 'a more');
    const answers = submit.mock.calls.map(([, , body]: any) => body.Entry.map(({ Value }: any) => Value));
    expect(answers).toEqual([[0, 0, 0], [0, 0, 0]]);
  });

  it('goes on with Enter, but not while a button has the focus', async () => {
    await harness.navigateByUrl(base);
    await see(base, 'Do you nap?');
    const enter = () => document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
    const [never] = harness.fixture.nativeElement.querySelectorAll('.option');
    never.focus();
    enter();
    expect(context.ErrorReport).toBe('');
    never.blur();
    enter();
    await vi.waitFor(() => expect(context.ErrorReport).toBe('Please answer the question'), { timeout: 10_000 });
  });
});
