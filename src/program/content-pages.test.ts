import { ChangeDetectionStrategy, Component, Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { InAppBrowserService } from '../core/services/in-app-browser.service';
import { provideApp } from '../testing/providers';
import { callSampleProgram, succeeded } from '../testing/sample-program';
import { ProgramCompleteComponent } from './complete/program-complete.component';
import { ProgramCoverComponent } from './cover/program-cover.component';
import { ProgramGpLetterComponent } from './gp-letter/program-gp-letter.component';
import { ProgramIntroComponent } from './intro/program-intro.component';
import { ProgramLearningComponent } from './learning/program-learning.component';
import { ProgramOnboardComponent } from './onboard/program-onboard.component';
import { ProgramContentPageBase } from './program-content-page-base';
import { ProgramService } from './program.service';

@Component({ template: '', changeDetection: ChangeDetectionStrategy.Eager })
class Elsewhere {}

const PAGES: Record<string, Type<ProgramContentPageBase>> = {
  COMPLETE: ProgramCompleteComponent,
  COVER: ProgramCoverComponent,
  GP_LETTER: ProgramGpLetterComponent,
  INTRO: ProgramIntroComponent,
  LEARNING: ProgramLearningComponent,
  ONBOARD: ProgramOnboardComponent,
};

describe('the page of a content', () => {
  let programs: ProgramService;
  let context: ContextService;
  let router: Router;
  let harness: RouterTestingHarness;

  beforeEach(async () => {
    const pages = Object.entries(PAGES).map(([path, component]) => ({ path, component }));
    const short = { path: 'COMPLETE/:short', component: ProgramCompleteComponent };
    TestBed.configureTestingModule({ providers: provideApp([...pages, short, { path: '**', component: Elsewhere }]) });
    router = TestBed.inject(Router);
    context = TestBed.inject(ContextService);
    context.user = new User();
    context.setBackRoute('from/here');
    vi.spyOn(context, 'track').mockReturnValue();
    programs = TestBed.inject(ProgramService);
    vi.spyOn(programs, 'Call').mockImplementation(callSampleProgram);
    harness = await RouterTestingHarness.create();
    harness.fixture.autoDetectChanges();
  });
  afterEach(() => vi.restoreAllMocks());

  /** Opens the page of a type as the first content of an item. */
  async function open(type: string, config: object, more = ''): Promise<string> {
    await programs.GetProgram('nights');
    programs.setProgramSection('a');
    await programs.GetProgramSectionItem('first');
    programs.ProgramSectionItem!.SectionItemsContentData[0].Type = type;
    vi.mocked(programs.Call).mockResolvedValueOnce(succeeded({ ConfigData: config }));
    await programs.GetProgramSectionItemContent('hello');
    await harness.navigateByUrl(`/${type}${more}`);
    return harness.fixture.nativeElement.textContent;
  }
  /** The elements of a page stand in lines of their own, without a blank between them. */
  const solid = (text: string) => text.replace(/\s/g, '');
  const labels = () => [programs.BackStep?.Title, programs.NextStep?.Title];

  it.each([
    // the type of the content, its configuration, what is read on the page, and the label of next
    ['INTRO', { Title: 'Mornings', Description: '<b>plain</b>', ButtonLabel: '' }, 'Mornings <b>plain</b>', 'Start'],
    ['ONBOARD', { Title: 'Hello', Content: '<b>bold</b>', NextButtonLabel: 'Go' }, 'Hello bold', 'Go'],
    ['LEARNING', { Type: 'TIP', Title: 'A tip', Description: '<b>plain</b>' }, 'A tip <b>plain</b>', 'Next'],
    ['LEARNING', { Type: 'MODULE', Title: 'A lesson', Description: '<b>bold</b>', ListItems: [{ Title: 'One' }] }, 'A lesson bold One', 'Next'],
    ['COVER', { Title: 'A cover', ConfirmLabel: 'Yes', RejectLabel: 'No', Type: 2 }, 'A cover Yes No', 'Next'],
    ['COVER', { Title: 'A cover', ConfirmLabel: 'Yes', Type: 3 }, 'A cover Yes', 'Next'],
    ['COVER', { Title: 'A cover', ConfirmLabel: 'Yes', RejectLabel: 'No', Type: 9 }, 'A cover', 'Next'],
    ['COMPLETE', { Title: 'Done', ButtonLabel: 'Not this' }, 'Done', 'Done'],
    ['COMPLETE', { Title: 'Done', ButtonLabel: 'On', NextContentAvailable: true }, 'Done', 'On'],
    ['GP_LETTER', { Delivered: 1, Receive: 2 }, "GP Letter Ready View your letter I'm done", 'Done'],
    ['GP_LETTER', { Delivered: 0, Receive: 2 }, 'GP Letter Failed There was an error', 'Done'],
  ])('%s with %j says "%s"', async (type, config, words, next) => {
    expect(solid(await open(type, config))).toContain(solid(words));
    expect(labels()).toEqual(['Back', next]);
  });

  it.each([
    // how an item ends, and where next leads
    ['where the person came from', {}, '/from/here'],
    ['on in the program', { NextContentAvailable: true }, '/program/nights/a/first/more/intro'],
    ['to a page of the app', { InternalLink: 'results', NextContentAvailable: true }, '/results'],
    ['outside, and back', { ExternalLink: 'https://clinic.example' }, '/from/here'],
  ])('an item ends and leads %s, by itself too', async (_where, config, end) => {
    const outside = vi.spyOn(TestBed.inject(InAppBrowserService), 'open').mockReturnValue();
    for (const AutoComplete of [0, 1]) {
      context.setBackRoute('from/here');
      await open('COMPLETE', { ...config, AutoComplete });
      if (!AutoComplete) programs.NextStepNotify();
      await vi.waitFor(() => expect(router.url).toBe(end));
    }
    expect(outside).toHaveBeenCalledTimes('ExternalLink' in config ? 2 : 0);
  });

  it('leads on by itself once a badge that came with it has opened', async () => {
    context.setPanelMoving(true);
    await open('COMPLETE', { NextContentAvailable: true, AutoComplete: 1 });
    expect(router.url).toBe('/COMPLETE');
    context.setPanelMoving(false);
    await vi.waitFor(() => expect(router.url).toBe('/program/nights/a/first/more/intro'));
  });

  it('ends the set-up of a new person', async () => {
    await open('COMPLETE', { OnboardClosure: 1 });
    expect([context.user?.Onboarded, context.user?.CompleteUser]).toEqual([true, false]);
    const events = vi.mocked(context.track).mock.calls.map(([event]) => event);
    expect(events).toEqual(['Onboarded', 'Program Item Complete']);
  });

  it('a declined item is completed in short', async () => {
    await open('COVER', { RejectLabel: 'No', Type: 1 });
    harness.fixture.nativeElement.querySelector('.link').click();
    await vi.waitFor(() => expect(router.url).toBe('/program/nights/a/first/tip/tip/short'));
    expect(programs.ProgramSectionItem?.ShortComplete).toBe(true);
    await open('COMPLETE', {}, '/short');
    const [event, , , , properties] = vi.mocked(context.track).mock.lastCall!;
    expect([event, properties?.['ShortComplete']]).toEqual(['Program Item Complete', 1]);
    await vi.waitFor(() => expect(router.url).toBe('/from/here'));
  });
});
