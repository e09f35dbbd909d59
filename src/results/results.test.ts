/*
 * Checks how scores become gauge positions and changes, how a link fills its gaps, and what the
 * results service keeps, for whom and for how long. The models are filled from plain records,
 * without Angular. The service runs against a mock HTTP backend: `fetchResults` starts a request,
 * answers it and hands back the body that was sent, and a fresh service is set up before each of
 * its tests.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ApiEndpoints } from '../core/api/api-session';
import { AppConstants } from '../core/constants/app-constants';
import { Installation } from '../core/models/installation';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { provideApp } from '../testing/providers';
import { ResultCategory } from './models/result-category';
import { ResultLink } from './models/result-link';
import { ResultsService } from './results.service';

const tier = (Result: number, LowRange: number, HighRange: number) => ({ Result, LowRange, HighRange });
/**
 * Three bands without gaps, so each takes a third of the gauge. Their widths differ: 5, 5 and 11
 * scores.
 */
const TIERS = [tier(1, 0, 4), tier(2, 5, 9), tier(3, 10, 20)];

function category(record: Record<string, unknown>): ResultCategory {
  const model = new ResultCategory('rls', AppConstants.ResultType.Risk, 'Restless legs syndrome');
  model.populate(record);
  return model;
}

describe('ResultCategory', () => {
  // A score of 7 is the third of the five scores in band 2 (5 to 9), so the gauge stands at 33.33
  // + 33.33 × 3/5 = 53.33. The band comes from `Result` and not from the score: 3 in band 2 gives
  // 33.33 − 33.33 × 1/5 = 26.67.
  it.each([
    ['inside a band', 7, 2, 53.33],
    ['one step into its span for the lowest score', 0, 1, 6.67],
    ['at the end of its span for the highest score', 4, 1, 33.33],
    ['at the end for a score above the band', 25, 3, 100],
    ['left of its span for a score below the band', 3, 2, 26.67],
    ['nowhere without a tier for the band', 3, 4, 0],
  ])('puts the gauge %s', (_name, Score, Result, expected) => {
    expect(category({ Score, Result, Tiers: TIERS }).Percentage).toBeCloseTo(expected, 2);
    // The order in which the tiers arrive must not matter. `reverse` works in place, so it gets a
    // copy and leaves `TIERS` as it is for the other cases.
    expect(category({ Score, Result, Tiers: [...TIERS].reverse() }).Percentage).toBeCloseTo(expected, 2);
  });

  // The rate is the old position less the new one, rounded. An old score of 12 stands at 66.67 +
  // 33.33 × 3/11 = 75.76, and 75.76 − 53.33 gives 22. An old score of 0 gives 6.67 − 53.33, so
  // −47.
  it.each([
    [12, 3, 22, 3],
    [7, 2, 0, 2],
    [0, 1, -47, 1],
  ])('compares with the previous score %i', (ScoreOld, ResultOld, rate, result) => {
    const changed = category({ Score: 7, Result: 2, ScoreOld, ResultOld, Tiers: TIERS });
    expect([changed.ChangeRate, changed.ChangeResult]).toEqual([rate, result]);
  });

  it('rounds half a percent up, and compares nothing without tiers', () => {
    // Two bands of a hundred scores make one score worth half a percent, which puts the difference
    // exactly on the rounding edge.
    const bands = [tier(1, 1, 100), tier(2, 101, 200)];
    const change = (Score: number, ScoreOld: number) =>
      category({ Score, Result: 1, ScoreOld, ResultOld: 1, Tiers: bands }).ChangeRate;
    expect(change(10, 11)).toBe(1);
    // Here −0.5 is rounded up to −0, which `toBe(0)` would refuse because it tells the two zeros
    // apart.
    expect(change(11, 10)).toBeCloseTo(0);
    expect(category({ Score: 1, Result: 1, ScoreOld: 2, ResultOld: 1 }).ChangeRate).toBeUndefined();
  });
});

it('names a link without a label after its title, and offers it only when the server says so', () => {
  const link = new ResultLink();
  link.populate({ Title: 'See a doctor', ButtonLabel: '', ExternalLink: '1' });
  expect(link).toMatchObject({ ButtonLabel: 'See a doctor', ExternalLink: true, Enabled: false });
});

describe('ResultsService', () => {
  let service: ResultsService;
  let http: HttpTestingController;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideApp()] });
    service = TestBed.inject(ResultsService);
    TestBed.inject(ContextService).installation = Object.assign(new Installation(), { CID: 7 });
    http = TestBed.inject(HttpTestingController);
    ApiEndpoints.API_1 = '/1/';
  });

  async function fetchResults(changeData: number, reply: unknown): Promise<string> {
    // Not awaited yet: the promise can't settle before the request below has been answered.
    const pending = service.GetUserDashboard(changeData);
    // `flush` is taken off its object, so it has to be bound to it first.
    const { request, flush } = ((sent) => ({ request: sent.request, flush: sent.flush.bind(sent) }))(
      http.expectOne('/1/UserAPI/GetUserDashboard'),
    );
    flush(JSON.stringify(reply));
    await pending;
    return request.body;
  }

  const found = {
    Succeeded: true,
    Data: { Result: { Name: 'Ana', TimeAsleep: 437, RLS: { Score: 3, Detail: { Title: 'Legs' } }, PHQ4: { Detail: {} } } },
  };

  it('keeps what it fetched, whatever fails later', async () => {
    expect(await fetchResults(0, found)).toBe('{"CID":7,"Token":"","ChangeData":0}');
    await fetchResults(0, { Succeeded: false });
    expect(service.Results).toMatchObject({ Name: 'Ana', TimeAsleepHours: 7, TimeAsleepMinutes: 17 });
    // The reply says nothing of insomnia, yet the category is there with its own slug and title,
    // so pages needn't check for it.
    expect(service.Results?.Insomnia).toMatchObject({ Id: 'insomnia', Title: 'Insomnia', Detail: null });
    expect(service.getResultDetail('rls')).toMatchObject({ Title: 'Legs', Score: 3 });
    expect(['phq4', 'clinical', 'symptoms'].map((slug) => service.getResultDetail(slug))).toEqual([null, null, null]);
  });

  it('shows nobody the results of whoever was signed in before', async () => {
    await fetchResults(0, found);
    TestBed.inject(ContextService).user = new User();
    expect([service.Results, service.hasResults(0)]).toEqual([null, false]);

    // The answer is flushed at once, but the code that awaits it runs only after the next line has
    // changed the user. Results asked for by one person must not turn up for the next.
    void fetchResults(0, found);
    TestBed.inject(ContextService).user = new User();
    // A timer fires after the waiting promise callbacks, so the reply has been dealt with before
    // the check.
    await new Promise((resolve) => setTimeout(resolve));
    expect(service.Results).toBeNull();
  });

  it('knows whether the previous scores came along', async () => {
    expect(service.hasResults(0)).toBe(false);
    await fetchResults(0, found);
    expect([service.hasResults(0), service.hasResults(1)]).toEqual([true, false]);
    await fetchResults(1, found);
    expect([service.hasResults(0), service.hasResults(1)]).toEqual([true, true]);
    // A result taken over without the second argument resets the mark, even though the one before
    // it came with the previous scores.
    service.generateResults(found.Data.Result);
    expect(service.hasResults(1)).toBe(false);
  });
});
