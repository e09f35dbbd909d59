import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap, Router } from '@angular/router';
import { ContextService } from '../../core/services/context.service';
import { PageLife } from '../../shared/page-life';
import { provideApp } from '../../testing/providers';
import { SectionItemContent } from '../models/program';
import { ProgramContentPageBase } from '../program-content-page-base';
import { ProgramService } from '../program.service';
import { ProgramCoachFullQuestionsContinueComponent } from './program-coach-full-questions-continue.component';
import { ProgramCoachLandingComponent } from './program-coach-landing.component';
import { ProgramCoachService } from './program-coach.service';

describe('the pages of a coaching session', () => {
  let context: ContextService;
  let coachAdviceId: string;
  let opened: string[];

  /** Opens a page of a session with so many steps; the first question has a choice, the others a slider. */
  function open<Page extends ProgramContentPageBase>(page: Type<Page>, steps: number, more: object = {}) {
    const content = new SectionItemContent();
    content.populate({ PSICID: 3, Alias: 'talk', Type: 'COACH' });
    const Structure = Array.from({ length: steps }, (_, index) => ({
      Alias: `${index + 1}`,
      Type: index ? 'SLIDER' : 'OPTIONS',
      DisplayTime: 8,
      ...more,
    }));
    content.populateConfigData({ ConfigData: { Alias: 'worry', Structure } });
    TestBed.inject(ProgramService).ProgramSectionItemContent = content;
    const fixture = TestBed.createComponent(page);
    fixture.detectChanges();
    return fixture;
  }

  beforeEach(() => {
    vi.useFakeTimers();
    const route = { snapshot: { get paramMap() { return convertToParamMap({ coachAdviceId }); } } };
    TestBed.configureTestingModule({ providers: [provideApp(), { provide: ActivatedRoute, useValue: route }] });
    context = TestBed.inject(ContextService);
    vi.spyOn(TestBed.inject(ProgramService), 'getCurrentProgramSectionItemBaseURL').mockReturnValue('');
    opened = [];
    vi.spyOn(PageLife.prototype, 'onTransition').mockImplementation((_forward, address) => void opened.push(address));
    vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation(async (address) => !!opened.push(String(address)));
  });
  afterEach(() => {
    vi.restoreAllMocks();
    vi.useRealTimers();
  });

  it('shows the question after a while or when asked, and takes only an answer', () => {
    coachAdviceId = 'gone';
    const page = open(ProgramCoachLandingComponent, 2).componentInstance;
    const step = page.ProgramCoachAdvice!;
    vi.advanceTimersByTime(7999);
    expect([step.Alias, step.FieldDisplay]).toEqual(['1', false]);
    vi.advanceTimersByTime(1);
    expect(step.FieldDisplay).toBe(true);
    page.onNextStep();
    vi.advanceTimersByTime(150);
    expect([context.ErrorReport, opened]).toEqual(['Please answer the question', []]);
    step.FieldValue = 0;
    page.onNextStep();
    page.onNextStep();
    vi.advanceTimersByTime(300);
    expect(opened).toEqual(['coach/worry/2']);
  });

  it.each([
    ['4', 7, false, '5'],
    ['5', 7, false, 'full-questions/continue'],
    ['5', 7, true, '6'],
    ['7', 7, true, 'session/end'],
    ['5', 5, false, 'session/end'],
  ])('leads from question %s of %i (all wanted: %s) to %s', (from, steps, FullCoach, to) => {
    coachAdviceId = from;
    const page = open(ProgramCoachLandingComponent, steps, { DisplayTime: 0 }).componentInstance;
    page.ProgramCoach!.FullCoach = FullCoach;
    vi.advanceTimersByTime(1);
    page.onNextStep();
    vi.advanceTimersByTime(150);
    expect(opened).toEqual([`coach/worry/${to}`]);
  });

  it('lets nobody pass the offer of more questions, and locks nobody in who leaves by a link', () => {
    const fixture = open(ProgramCoachFullQuestionsContinueComponent, 7);
    context.keepBusy()();
    expect(context.isDisableNavigation()).toBe(true);
    fixture.destroy();
    expect(context.isDisableNavigation()).toBe(false);

    const page = open(ProgramCoachFullQuestionsContinueComponent, 7).componentInstance;
    page.ProgramCoach!.CurrentStep = '5';
    page.onClickContinue(true);
    // The session was loaded anew meanwhile.
    page.ProgramCoach!.CurrentStep = '';
    page.onClickContinue(true);
    page.onClickContinue(false);
    expect([context.isDisableNavigation(), opened]).toEqual([false, ['coach/worry/6', 'coach/worry/1', 'coach/worry/session/end']]);
  });

  it.each([
    [{ Type: 'TEXTAREA', FieldValue: ' ' }, false],
    [{ Type: 'TEXTAREA', FieldValue: ' ', OptionalField: 1 }, true],
    [{ Type: 'OPTIONS', FieldValue: '' }, true],
    [{ Type: 'SLIDER' }, true],
  ])('judges the answer %j', (step, isTaken) => {
    expect(TestBed.inject(ProgramCoachService).validateField(step as never)).toBe(isTaken);
  });
});
