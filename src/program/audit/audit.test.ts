import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { openContent } from '../../testing/open-content';
import { provideApp } from '../../testing/providers';
import { AuditCategoryComponent } from './audit-category.component';
import { AuditSectionComponent } from './audit-section.component';

const link = (Alias: string, Enabled = 1) => ({ Title: 'Try it', Description: 'It helps.', Alias, Enabled });
const results = [
  { Alias: 'light', Title: 'Light', Result: 2, Options: [link('courses')] },
  { Alias: 'noise', Title: 'Noise', Result: 1, Options: [link(''), link('home', 0)] },
  { Alias: 'phone', Title: 'Phone', Result: 2 },
];

describe('the sleep audit', () => {
  let finding: string;

  beforeEach(() => {
    const route = { provide: ActivatedRoute, useFactory: () => ({ snapshot: { paramMap: convertToParamMap({ categoryId: finding }) } }) };
    TestBed.configureTestingModule({ providers: [...provideApp(), route] });
  });
  afterEach(() => vi.restoreAllMocks());

  const audit = (Results: object[]) => ({ report: ['AUDIT', { Alias: 'sleep', Results }] as [string, object] });
  const words = (element: HTMLElement) => element.textContent!.replace(/\s+/g, ' ').trim();

  it('lists what could be better, or congratulates', () => {
    const { look, page, led } = openContent(AuditSectionComponent, audit(results));
    expect(words(look())).toBe('Where to improve Light 1 suggestion Phone 0 suggestions');
    page.onClickResult(page.Audit!.Improvement[1]);
    expect(led).toEqual(['report/tool/audit/sleep/phone']);
    expect(words(openContent(AuditSectionComponent, audit([results[1]])).look())).toMatch(/^Congratulations/);
  });

  it.each([
    // the finding, how many buttons its open suggestions have, and where tapping all of them leads
    ['light', 1, ['courses']],
    ['noise', 1, []],
    ['gone', 0, ['<report/tool/audit/sleep']],
  ])('shows what to do about %s', (alias, count, expected) => {
    finding = alias;
    const { look, programs, led } = openContent(AuditCategoryComponent, audit(results));
    for (const heading of look().querySelectorAll<HTMLElement>('h3 button')) heading.click();
    const buttons = look().querySelectorAll<HTMLElement>('.pill');
    buttons.forEach((button) => button.click());
    expect([buttons.length, led, programs.isNextStep()]).toEqual([count, expected, false]);
  });
});
