import { Type } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap, ParamMap, Router } from '@angular/router';
import { BehaviorSubject } from 'rxjs';
import { genericFailure } from '../core/api/api-response';
import { AppConstants } from '../core/constants/app-constants';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { PageBase } from '../shared/page-base';
import { provideApp } from '../testing/providers';
import { bandClass, bandLabel } from './bands';
import { ResultCategory } from './models/result-category';
import { ResultDetailComponent } from './result-detail/result-detail.component';
import { ResultsChangeComponent } from './results-change/results-change.component';
import { ResultsPostComponent } from './results-post/results-post.component';
import { ResultsReportComponent } from './results-report/results-report.component';
import { ResultsService } from './results.service';

const reply = (Data: unknown) => ({ ...genericFailure(), Succeeded: true, Data });
const { ResultType: Scale } = AppConstants;

it.each([
  [Scale.Risk, 3, 'high', 'High risk'],
  [Scale.Insomnia, 3, 'high', 'Mild'],
  [Scale.Sleep, 3, 'moderate', '3.5-5 hours'],
  [Scale.Distress, 1, 'acceptable', 'Normal'],
  [Scale.MentalHealth, 3, 'high', 'At risk'],
  [Scale.Children, 3, '', 'High Disruption'],
  [Scale.Scale, 2, 'borderline', ''],
  [Scale.Risk, 0, '', 'Acceptable'],
])('on scale %i, band %i looks "%s" and reads "%s"', (scale, value, look, label) => {
  const category = Object.assign(new ResultCategory('any', scale, ''), { Result: value });
  expect([bandClass(scale, value), bandLabel(category)]).toEqual([look, label]);
});

describe('the pages of results', () => {
  let context: ContextService;
  let service: ResultsService;
  let opened: string[];
  let address: BehaviorSubject<ParamMap>;

  beforeEach(() => {
    address = new BehaviorSubject(convertToParamMap({}));
    const route = { paramMap: address, snapshot: { get paramMap() { return address.value; } } };
    TestBed.configureTestingModule({ providers: [provideApp(), { provide: ActivatedRoute, useValue: route }] });
    context = TestBed.inject(ContextService);
    context.user = Object.assign(new User(), { FirstName: 'Ivo', Verified: true, Questionnaire: true });
    service = TestBed.inject(ResultsService);
    for (const call of ['getResultSummary', 'getWellnessReport'] as const) vi.spyOn(service, call).mockResolvedValue(genericFailure());
    opened = [];
    vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation(async (to) => !!opened.push(`${to}`));
    vi.spyOn(PageBase.prototype, 'onTransition').mockImplementation((_forward, to) => void opened.push(to));
  });
  afterEach(() => vi.restoreAllMocks());

  async function open<T>(page: Type<T>, parameters: Record<string, string> = {}): Promise<ComponentFixture<T>> {
    address.next(convertToParamMap(parameters));
    const fixture = TestBed.createComponent(page);
    fixture.detectChanges();
    await new Promise((resolve) => setTimeout(resolve));
    fixture.detectChanges();
    return fixture;
  }

  /** What the server sends of a category: the present score and the one before, on a scale from 0 to 9. */
  function category(Score: number, ScoreOld?: number) {
    const band = (score: number) => (score < 5 ? 1 : 2);
    const Tiers = [{ Result: 1, LowRange: 0, HighRange: 4 }, { Result: 2, LowRange: 5, HighRange: 9 }];
    return { Score, Result: band(Score), Tiers, ...(ScoreOld !== undefined && { ScoreOld, ResultOld: band(ScoreOld) }) };
  }

  function serve(result: object) {
    return vi.spyOn(service as any, 'post').mockResolvedValue(reply({ Result: result }));
  }

  it.each([
    [ResultsPostComponent, 'account/landing'],
    [ResultsReportComponent, 'platform'],
    [ResultsChangeComponent, 'platform'],
  ])('send a visitor on once, and ask the server for nothing (%o)', async (page, place) => {
    const calls = [vi.spyOn(service, 'GetUserDashboard'), service.getResultSummary, service.getWellnessReport];
    context.user = null;
    await open<unknown>(page as Type<unknown>);
    context.user = Object.assign(new User(), { Questionnaire: true });
    await open<unknown>(page as Type<unknown>);
    expect([opened, ...calls.map((call) => vi.mocked(call).mock.calls.length)]).toEqual([[place, 'platform'], 0, 0, 0]);
  });

  it('fetch the earlier results to show what changed, panel by panel', async () => {
    service.generateResults({ Insomnia: category(3) });
    const dashboard = serve({
      TimeAsleep: 405,
      TimeAsleepOld: 280,
      Sleep: category(2, 6),
      Insomnia: category(3, 6),
      RLS: category(7, 7),
      Habits: category(1, 1),
      SAD: category(4),
    });
    const page = await open(ResultsChangeComponent, { id: 'no-change' });
    const shown = () => page.nativeElement.querySelector('main').textContent.replace(/\s+/g, ' ');
    expect(dashboard.mock.calls).toEqual([['UserAPI/GetUserDashboard', { CID: 0, Token: '', ChangeData: 1 }]]);
    expect(shown()).toContain("Ivo, now let's look how how things have changed");
    expect(shown()).toMatch(/2 improvements ?2 no changes/);

    const { componentInstance: change } = page;
    change.onNextButton();
    address.next(convertToParamMap({ id: 'improvement' }));
    page.detectChanges();
    expect(shown()).toMatch(/2 improvements ?Sleep ?You are now More than 7 hours ?\+2hrs ?Insomnia ?You are now Normal ?-30%/);
    change.onNextButton();
    address.next(convertToParamMap({ id: 'no-change' }));
    expect(change.ResultItems.map((item) => [item.Id, change.checkHighlight(item)])).toEqual([['rls', true], ['habits', false]]);
    change.onNextButton();
    change.onBackButton();
    expect(opened).toEqual(['results-change/improvement', 'results-change/no-change', 'results-post-complete', 'results-change/improvement']);
    page.destroy();
    expect([service.ResultChangeData, dashboard.mock.calls.length]).toEqual([[], 1]);
  });

  it('ask again for a report whose address could not be had', async () => {
    serve({ Overall: { Score: 64, Result: 2 } });
    const window_ = vi.spyOn(window, 'open').mockReturnValue(null);
    const { componentInstance: page } = await open(ResultsReportComponent);
    vi.mocked(service.getWellnessReport).mockResolvedValue(reply({ url: 'https://report.example' }));
    await page.onClickReportDownload(page.reportUrl);
    await page.onClickReportDownload(page.reportUrl);
    expect([window_.mock.calls.length, vi.mocked(service.getWellnessReport).mock.calls.length]).toEqual([2, 2]);
  });

  it.each([
    ['a link without a token', { id: 'sleep', firsttime: 'first-time' }, 'platform', 0],
    ['a category without words', { id: 'phq4', firsttime: 't0k3n' }, 'results/first-time', 1],
    ['a token', { id: 'sleep', firsttime: 't0k3n' }, undefined, 1],
  ])('show a visitor one result by %s', async (_name, parameters, place, calls) => {
    const dashboard = serve({ Sleep: { ...category(2), Detail: { Title: 'Sleep' } }, PHQ4: { Detail: {} } });
    context.user = null;
    const page = await open(ResultDetailComponent, parameters);
    expect([opened[0], dashboard.mock.calls.length, page.componentInstance.isReady()]).toEqual([place, calls, !place]);
    if (calls) expect(dashboard.mock.calls[0]).toEqual(['UserAPI/GetUserDashboard', { CID: 0, Token: 't0k3n', ChangeData: 0 }]);
  });
});
