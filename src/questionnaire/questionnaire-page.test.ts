import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { Installation } from '../core/models/installation';
import { ServerRecord } from '../core/models/record';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { ResultsService } from '../results/results.service';
import { provideApp } from '../testing/providers';
import { QuestionnaireRoutes } from './questionnaire.module';
import { QuestionnaireService } from './questionnaire.service';

describe('the questionnaire page', () => {
  let harness: RouterTestingHarness;
  let context: ContextService;
  let service: QuestionnaireService;

  beforeEach(async () => {
    TestBed.configureTestingModule({ providers: provideApp([...QuestionnaireRoutes, { path: '**', children: [] }]) });
    context = TestBed.inject(ContextService);
    service = TestBed.inject(QuestionnaireService);
    context.installation = new Installation();
    context.installation.populate({ Title: 'Kestrel', WorkPatterns: [{ Title: 'Days' }, { Title: 'Nights', ShiftWork: 1 }] });
    harness = await RouterTestingHarness.create();
  });

  async function open(address: string, user: ServerRecord = {}, profile: ServerRecord = {}): Promise<void> {
    context.user = new User();
    context.user.populate({ ...user, UserData: { Gender: 1, Year: 1986, Month: 5, Date: 14, ...profile } });
    await harness.navigateByUrl(address);
  }

  /** Waits until the page has come to an address and its question can be answered. */
  async function at(address: string): Promise<void> {
    await vi.waitFor(() => expect([url(), context.isPanelMoving()]).toEqual([address, false]), { timeout: 4000, interval: 5 });
    harness.detectChanges();
  }

  const url = () => TestBed.inject(Router).url;
  const page = () => harness.routeNativeElement!;
  const button = (text: string) => [...page().querySelectorAll('button')].find((one) => one.textContent!.trim() === text)!;
  const marks = () => [...page().querySelectorAll('.onboard-step')].map((step) => step.className.split(' ')[1] ?? '-').join(' ');

  /** Presses a button, and waits for the question that it leads to. */
  async function press(text: string, address: string): Promise<void> {
    button(text).click();
    await at(address);
  }

  /** Goes on to a question as somebody who has answered everything before it. */
  async function standAt(section: string, alias: string): Promise<void> {
    for (const { Structure } of service.QuestionnaireSteps) {
      for (const asked of Structure.filter(({ Visible }) => Visible)) {
        asked.FieldValue ??= asked.FieldData?.Options?.at(-1).Value ?? null;
      }
    }
    const address = `/${url().split('/')[1]}/${section}/${alias}`;
    await harness.navigateByUrl(address);
    await at(address);
  }

  it('begins with the first question, and goes on and back through the sections', async () => {
    await open('/questionnaire/in-bed/bed-time');
    await at('/questionnaire/you/height');
    await press('Start', '/questionnaire/you/weight');
    await press('Next', '/questionnaire/you/neck');
    expect(page().querySelector('.question h1')!.textContent).toMatch(/shirts/);
    await press('Next', '/questionnaire/you/neck');
    expect(context.ErrorReport).toBe('Please select an answer');
    await press('No', '/questionnaire/you/blood-pressure');
    await press('Yes', '/questionnaire/before-bed/think-of-sleep');
    expect(marks()).toBe('complete active - - - - -');
    await press('Back', '/questionnaire/you/height');
    expect(marks()).toBe('active - - - - - -');
    await press('Back', '/home');
    expect(service.Model).toBeUndefined();
  });

  it('skips the question on shifts for somebody who has none, and leads somebody new back to the offer', async () => {
    await open('/questionnaire', { FirstTimeUser: 1 });
    await at('/questionnaire/you/start');
    await standAt('company-information', 'work-pattern');
    service.CurrentQuestion!.FieldValue = 'Nights';
    await press('Next', '/questionnaire/company-information/shift-changes');
    await press('Back', '/questionnaire/company-information/work-pattern');
    service.CurrentQuestion!.FieldValue = 'Days';
    await press('Next', '/questionnaire/before-bed/think-of-sleep');
    await press('Back', '/questionnaire/company-information/work-pattern');
    await press('Back', '/questionnaire/you/height');
    await press('Back', '/questionnaire-onboarding');
  });

  it('leads back to the evening when the average night looks wrong', async () => {
    await open('/questionnaire');
    await standAt('after-bed', 'get-up');
    await press('Next', '/questionnaire/after-bed/time-asleep');
    expect(page().querySelector('.big-text')!.textContent!.trim()).toBe('9 hours');
    await press('No', '/questionnaire/in-bed/bed-time');
  });

  const request = () => TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('CompleteQuestionnaireNew'));

  it('lets the answers be sent again after a failure, and leads to the results', async () => {
    const last = '/questionnaire-sleep-reset/sleep-reset/sleep-reset-feedback';
    await open('/questionnaire-closure');
    await at('/questionnaire-sleep-reset/you/height');
    await standAt('sleep-reset', 'sleep-reset-feedback');
    const results = TestBed.inject(ResultsService);
    results.generateResults({});
    button('Get Results').click();
    request().flush('{"Succeeded":false,"ErrorMessage":"Not now"}');
    await at(last);
    expect(context.ErrorReport).toBe('Not now');
    button('Get Results').click();
    request().flush('{"Succeeded":true,"Data":{}}');
    await at('/results-post-intro');
    expect(results.Results).toBeNull();
  });

  it('hands the short form in by its button only, not when its last field is left', async () => {
    context.installation!.QuestionnaireVersion = 100;
    await open('/questionnaire');
    await standAt('account', 'name');
    service.CurrentQuestion!.FieldValue = 'Ana';
    await standAt('account', 'email');
    const field = page().querySelector('input')!;
    field.value = 'ana@kestrel.ex';
    for (const event of ['input', 'change']) field.dispatchEvent(new Event(event));
    await new Promise((resolve) => setTimeout(resolve, 200));
    TestBed.inject(HttpTestingController).expectNone(({ url }) => url.endsWith('CompleteQuestionnaireNew'));
    button('Get Results').click();
    expect(request().request.body).toContain('ana@kestrel.ex');
  });

  it('leaves somebody alone who has gone before the results came, and their next run', async () => {
    await open('/questionnaire');
    await standAt('habits', 'sunshine-wake-up');
    button('Get Results').click();
    await harness.navigateByUrl('/home');
    await harness.navigateByUrl('/questionnaire');
    request().flush('{"Succeeded":true,"Data":null}');
    await vi.waitFor(() => expect(context.user!.Questionnaire).toBe(true));
    await at('/questionnaire/you/start');
    expect(service.Model.bResultsRequested).toBe(false);
  });

  it('can be answered with the keyboard alone', async () => {
    await open('/questionnaire', {}, { Height: 170 });
    /** Presses a key, and says whether the browser still gets it. */
    const key = (name: string, focus: HTMLElement = document.body) => {
      focus.focus();
      return focus.dispatchEvent(new KeyboardEvent('keydown', { key: name, bubbles: true, cancelable: true }));
    };
    const blocker = Object.assign(document.createElement('div'), { className: 'touch-blocker' });
    document.body.append(blocker);
    expect([key('ArrowDown'), context.isPanelMoving()]).toEqual([true, false]);
    blocker.remove();
    expect(key('ArrowDown')).toBe(false);
    await at('/questionnaire/you/weight');
    expect(key('Enter')).toBe(false);
    await at('/questionnaire/you/neck');
    expect([key('Tab', button('Yes')), key('Enter', button('Yes')), key('a')]).toEqual([true, true, true]);
    expect([key('Tab', button('No')), context.ErrorReport]).toEqual([true, '']);
    expect(key('ArrowUp', button('No'))).toBe(false);
    await at('/questionnaire/you/weight');
    expect(key('Tab', [...page().querySelectorAll<HTMLElement>('.question :is(button, input, select)')].at(-1))).toBe(false);
    await at('/questionnaire/you/neck');
  });
});
