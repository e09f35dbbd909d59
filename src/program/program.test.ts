import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { ApiResponse, genericFailure } from '../core/api/api-response';
import { LegacyApiPaths } from '../core/constants/api-paths';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { DialogsService } from '../shared/alert-dialog/dialogs.service';
import { provideApp } from '../testing/providers';
import { callSampleProgram, succeeded } from '../testing/sample-program';
import { SectionItem } from './models/program';
import { ProgramContentPageBase } from './program-content-page-base';
import { ProgramRoutes } from './program.routes';
import { ProgramService } from './program.service';

const { GET_PROGRAM, GET_PROGRAM_CURRENT_CONTENT, GET_PROGRAM_SECTION_ITEM, GET_PROGRAM_SECTION_ITEM_CONTENT } = LegacyApiPaths;

@Component({ template: '', changeDetection: ChangeDetectionStrategy.Eager })
class Elsewhere {}

describe('a program, through the real router', () => {
  let harness: RouterTestingHarness;
  let router: Router;
  let context: ContextService;
  let programs: ProgramService;
  /** What the pages were told to show, in order. */
  let shown: string[];

  const text = () => harness.fixture.nativeElement.textContent.replace(/\s+/g, ' ');
  const button = (name: string): HTMLButtonElement | undefined =>
    [...harness.fixture.nativeElement.querySelectorAll('button')].find((each) => each.textContent.trim() === name);

  async function until(address: string): Promise<void> {
    await vi.waitFor(() => expect(router.url).toBe(address));
    await settle();
  }
  async function settle(): Promise<void> {
    for (let turn = 0; turn < 3; turn++) await new Promise((resolve) => setTimeout(resolve, 2));
  }
  async function tap(name: string, address: string): Promise<void> {
    button(name)!.click();
    await until(address);
  }

  beforeEach(async () => {
    const others = ['home', 'platform', 'account/landing'].map((path) => ({ path, component: Elsewhere }));
    TestBed.configureTestingModule({ providers: provideApp([...ProgramRoutes, ...others]) });
    router = TestBed.inject(Router);
    context = TestBed.inject(ContextService);
    context.user = new User();
    vi.spyOn(context, 'track').mockReturnValue();
    programs = TestBed.inject(ProgramService);
    vi.spyOn(programs, 'Call').mockImplementation(callSampleProgram);
    shown = [];
    const onReady = ProgramContentPageBase.prototype.onReady;
    vi.spyOn(ProgramContentPageBase.prototype, 'onReady').mockImplementation(function (this: ProgramContentPageBase) {
      const { ProgramSectionItem, ProgramSectionItemContent } = programs;
      shown.push(`${ProgramSectionItem?.Alias} ${ProgramSectionItemContent?.ConfigData.Title}`);
      onReady.call(this);
    });
    harness = await RouterTestingHarness.create();
    // Redrawn as in the app, so that pages begin when they do there.
    harness.fixture.autoDetectChanges();
  });
  afterEach(() => vi.restoreAllMocks());

  const calls = (path: string) => vi.mocked(programs.Call).mock.calls.filter(([called]) => called === path).length;
  /** Has the server fail for a while. */
  function fail(path: string, times = Infinity): void {
    const call = vi.mocked(programs.Call).getMockImplementation()!;
    vi.mocked(programs.Call).mockImplementation(async (called, ...rest) =>
      called === path && times-- > 0 ? { ...genericFailure(), ErrorMessage: 'No network.' } : call(called, ...rest),
    );
  }

  it('opens where the person stands, and shows each content once on the way to the end and back', async () => {
    await harness.navigateByUrl('/program/nights');
    await until('/program/nights/a/first/more/intro');
    expect(text()).toContain('a more');
    expect(text()).toContain('Step 2/2');

    await tap('Start', '/program/nights/a/first/tip/tip');
    expect(text()).not.toContain('Step');
    await tap('Back', '/program/nights/a/first/more/intro');
    await tap('Back', '/program/nights/a/first/hello/intro');
    await tap('Start', '/program/nights/a/first/more/intro');
    await tap('Start', '/program/nights/a/first/tip/tip');
    await tap('Next', '/program/nights/a/second/hello/intro');
    const contents = ['a more', 'a tip', 'a more', 'a hello', 'a more', 'a tip'].map((title) => `first ${title}`);
    expect(shown).toEqual([...contents, 'second a hello']);
    // What was here before isn't fetched again while its item stays.
    expect([GET_PROGRAM, GET_PROGRAM_SECTION_ITEM, GET_PROGRAM_SECTION_ITEM_CONTENT].map(calls)).toEqual([1, 2, 4]);

    await harness.navigateByUrl('/program/nights/b/first');
    await until('/program/nights/b/first/hello/tip');
    await tap('Next', '/home');
    expect(programs.Program).toBeNull();
    const finished = vi.mocked(context.track).mock.calls.filter(([event]) => event === 'Program Item Complete');
    expect(finished).toMatchObject([['Program Item Complete', 'b first', 'submit', 1, { PSIID: 21, PID: 7, ShortComplete: 0 }]]);
  });

  it('lets go of a page before the frames around it take the new content, and begins the next page after them', async () => {
    await harness.navigateByUrl('/program/nights/a/first/tip/tip');
    await until('/program/nights/a/first/tip/tip');
    const order: string[] = [];
    const note = (name: 'ngOnInit', what: string) => {
      const method = ProgramContentPageBase.prototype[name];
      vi.spyOn(ProgramContentPageBase.prototype, name).mockImplementation(function (this: ProgramContentPageBase) {
        order.push(what);
        method.call(this);
      });
    };
    note('ngOnDestroy' as 'ngOnInit', 'the old page goes');
    note('ngOnInit', 'the new page begins');
    programs.$programSectionItemContentNotify.subscribe(({ Alias }) => order.push(`the frame has ${Alias}`));
    await tap('Back', '/program/nights/a/first/more/intro');
    order.length = 0;
    await tap('Start', '/program/nights/a/first/tip/tip');
    expect(order).toEqual(['the old page goes', 'the frame has tip', 'the new page begins']);
  });

  it.each([
    // what fails, and where the person ends
    ['the program', GET_PROGRAM, '/platform'],
    ['an item', GET_PROGRAM_SECTION_ITEM, '/home'],
    ['the place in it', GET_PROGRAM_CURRENT_CONTENT, '/home'],
  ])('says why and leads out when %s cannot be had', async (_what, path, end) => {
    fail(path);
    await harness.navigateByUrl('/program/nights/a/first/start');
    await until(end);
    expect([context.ErrorReport, calls(path)]).toEqual(['No network.', 1]);
  });

  it('stays at a content that cannot be had until it can, or until the person goes back', async () => {
    await harness.navigateByUrl('/program/nights/a/first/hello/intro');
    await until('/program/nights/a/first/hello/intro');
    // The next content has the same page, which stays.
    fail(GET_PROGRAM_SECTION_ITEM_CONTENT, 3);
    await tap('Start', '/program/nights/a/first/more/intro');
    expect(text()).toContain('No network.');
    await tap('Try again', '/program/nights/a/first/more/intro');
    await tap('Back', '/program/nights/a/first/hello/intro');
    await tap('Start', '/program/nights/a/first/more/intro');
    await tap('Try again', '/program/nights/a/first/more/intro');
    expect([shown, text()]).toEqual([['first a hello', 'first a hello', 'first a more'], expect.not.stringContaining('No network.')]);

    fail(GET_PROGRAM_SECTION_ITEM_CONTENT);
    await harness.navigateByUrl('/program/nights/b/first/hello/tip');
    await until('/program/nights/b/first/hello/tip');
    await tap('Back', '/home');
  });

  it('goes on loading what the address names when another content of that name fails late', async () => {
    await harness.navigateByUrl('/program/nights/a/second/hello/intro');
    await until('/program/nights/a/second/hello/intro');
    let refuse!: (reply: ApiResponse) => void;
    vi.spyOn(programs, 'GetProgramSectionItemContent').mockReturnValueOnce(new Promise((resolve) => (refuse = resolve)));
    await harness.navigateByUrl('/program/nights/a/first/hello/intro');
    await settle();
    await harness.navigateByUrl('/program/nights/b/first/hello/tip');
    refuse(genericFailure());
    await until('/program/nights/b/first/hello/tip');
    await vi.waitFor(() => expect(shown.at(-1)).toBe('first b hello'));
    expect(context.ErrorReport).toBe('');
  });

  it.each([
    ['a section that is not there', 'gone/first/hello/intro', '/program/nights/a/first/more/intro'],
    ['a content that is not there', 'a/first/gone/intro', '/program/nights/a/first/hello/intro'],
    ['a reminder without a number', 'user-notification/x/1', '/platform'],
  ])('finds a way from %s', async (_what, address, end) => {
    await harness.navigateByUrl(`/program/nights/${address}`);
    await until(end);
  });

  it.each([
    ['a section', 'a'],
    ['a content', 'a/first/hello'],
  ])('leads back from the address of %s alone, which has nothing to show', async (_what, address) => {
    await harness.navigateByUrl(`/program/nights/${address}`);
    await vi.waitFor(() => expect(button('Back')).toBeDefined());
    await tap('Back', '/home');
  });

  it.each([
    // an address that names a page which can't show the content, or where the person stands in the item
    ['the page of another kind of content', 'a/first/tip/checkin/read-only', '/program/nights/a/first/tip/tip'],
    ['a letter with its own additions', 'a/first/tip/tip?utm_source=mail', '/program/nights/a/first/tip/tip?utm_source=mail'],
    ['the start of the item that they left in the middle', 'a/first/start', '/program/nights/a/first/more/intro'],
    ['the start of another item', 'b/first/start', '/program/nights/b/first/hello/tip'],
    ['the item itself', 'a/first', '/program/nights/a/first/hello/intro'],
  ])('takes somebody to a content from %s', async (_what, address, end) => {
    await harness.navigateByUrl(`/program/nights/${address}`);
    await until(end);
    await vi.waitFor(() => expect(shown).toHaveLength(1));
  });

  it('leaves an item that has no contents', async () => {
    vi.spyOn(programs, 'GetProgramSectionItem').mockImplementation(async () => {
      programs.ProgramSectionItem = new SectionItem();
      return succeeded(null);
    });
    await harness.navigateByUrl('/program/nights/a/first');
    await until('/home');
  });

  it.each([
    ['in a circle', 'program/nights/gone/first/hello/intro'],
    ['nowhere', ''],
  ])('does not follow the server %s', async (_where, route) => {
    const alert = vi.spyOn(TestBed.inject(DialogsService), 'alert').mockResolvedValue(true);
    vi.spyOn(programs, 'GetProgramCurrentContent').mockResolvedValue(succeeded(route));
    await harness.navigateByUrl('/program/nights/start');
    await until('/home');
    expect([vi.mocked(programs.GetProgramCurrentContent).mock.calls.length, alert.mock.calls.length]).toEqual([1, 1]);
  });

  it('forgets what a page was waiting for when somebody has gone elsewhere', async () => {
    let answer!: (reply: ApiResponse<string>) => void;
    vi.spyOn(programs, 'GetProgramCurrentContent').mockReturnValue(new Promise((resolve) => (answer = resolve)));
    await harness.navigateByUrl('/program/nights/start');
    await until('/program/nights/start');
    await harness.navigateByUrl('/home');
    answer(succeeded('program/nights/a/first/more/intro'));
    await settle();
    expect(router.url).toBe('/home');
  });

  it('tells the server of a reminder that was followed, and opens what it answers', async () => {
    const follow = vi.spyOn(programs, 'ActionUserNotification');
    follow.mockResolvedValueOnce(genericFailure()).mockResolvedValueOnce(succeeded('program/nights/b/first'));
    await harness.navigateByUrl('/program/nights/user-notification/2/1');
    await vi.waitFor(() => expect(text()).toContain('This content is not yet available to you in the program.'));
    await tap('Back', '/home');
    await harness.navigateByUrl('/program/nights/user-notification/2/1');
    await until('/program/nights/b/first/hello/tip');
    expect(follow).toHaveBeenLastCalledWith('1', '2');
  });

  it('sends visitors to the account pages', async () => {
    context.user = null;
    await harness.navigateByUrl('/program/nights/a/first/hello/intro');
    await until('/account/landing');
  });
});
