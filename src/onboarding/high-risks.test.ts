import { TestBed } from '@angular/core/testing';
import { provideTranslateService, TranslateService } from '@ngx-translate/core';
import { Installation } from '../core/models/installation';
import { ResultSummaryData } from '../results/models/result-summary-data';
import { createHighRisks, isAtRisk } from './high-risks';

const cases: [bands: Record<string, number>, alias: string, found: string[], isAtRisk: boolean][] = [
  [{ SleepApnoea: 2, Insomnia: 3, PHQ4: 1, Anxiety: 2 }, 'harbour', [], false],
  [{ SleepApnoea: 3, Insomnia: 5, Depression: 3 }, 'harbour', ['sleep-apnoea', 'insomnia', 'mental-health'], true],
  [{ SleepApnoea: 3, Insomnia: 5, Children: 3 }, 'harbour', ['sleep-apnoea'], true],
  [{ PHQ4: 2 }, 'harbour', [], true],
  [{ PHQ4: 2 }, 'nwh', ['mental-health'], true],
];

it.each(cases)('finds the high risks in %o at %s', (bands, alias, found, risk) => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const results = new ResultSummaryData();
  results.populate(Object.fromEntries(Object.entries(bands).map(([name, Result]) => [name, { Score: 1, Result }])));
  const installation = Object.assign(new Installation(), { Alias: alias });
  const prompts = createHighRisks(results, installation, TestBed.inject(TranslateService));
  expect(prompts.map(({ Alias }) => Alias)).toEqual(found);
  expect(isAtRisk(results)).toBe(risk);
});
