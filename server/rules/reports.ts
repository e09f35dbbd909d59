/*
 * Gives out links to a person's sleep report and writes the report itself as one HTML page with
 * its styles inside. For the page, every score of the assessment is looked up in the measures,
 * which gives its band, a mark out of three and the texts to show. The marks then decide the order
 * of the results, their colours and which next steps are offered. Marks are compared as objects,
 * so they have to be the very entries of the shared list, not copies.
 */
import type { Measure, MeasureName } from '../content/results.ts';
import { measures } from '../content/results.ts';
import { calendarDay, writeDay } from '../days.ts';
import type { Assessment } from '../documents.ts';
import { escape, font } from '../pages.ts';
import type { Call } from '../routing.ts';
import type { Account } from '../store.ts';
import { installationOf } from './accounts.ts';
import { overallBand } from './results.ts';
import { bandOf } from './scales.ts';

/** An address that opens the person's report for some days, and that nobody can guess. */
export function reportLink({ account, host, store }: Pick<Call, 'account' | 'host' | 'store'>, days: number): string {
  // The slip carries only the uid, and its lifetime is counted in minutes: 7 days make 10080.
  const slip = store.issueSlip('report', { uid: account.uid }, days * 24 * 60);
  return `${host}/${account.region.toLowerCase()}/report/${slip}`;
}

/** How a result is marked, from the best to the worst. */
const marks = [
  { look: 'acceptable', word: 'All good' },
  { look: 'borderline', word: 'Worth watching' },
  { look: 'high', word: 'Needs care' },
];

/** The person's results as a page to read, print or save. */
export function reportPage(account: Account, assessment: Assessment): string {
  const { FirstName, LastName } = account.record;
  const names = Object.keys(assessment.scores) as MeasureName[];
  // Only measures that the assessment has a score for are shown. The worst marks come first, and
  // results with the same mark keep the order of the scores, because sorting is stable.
  const found = names
    .map((name) => describe(name, assessment.scores[name]!))
    .sort((a, b) => marks.indexOf(b.mark) - marks.indexOf(a.mark));
  const day = writeDay(calendarDay(new Date(assessment.taken)));
  // Bands count from 1 and marks from 0. A score of 65 is in the middle band and so gets "Worth
  // watching".
  const overall = marks[overallBand(assessment.overall) - 1];
  // Results that are all good bring no steps. As the list is sorted already, links of the worst
  // results lead, and the cut to four below drops those of the milder ones.
  const toDo = found.filter(({ mark }) => mark !== marks[0]).flatMap(({ links }) => links);
  // Measures can share a link, so the map keeps one for each title, at the place where the title
  // came up first.
  const steps = [...new Map(toDo.map((link) => [link.title, link])).values()].slice(0, 4);

  // The look of a mark is also a class name in the style sheet, so the two must change together.
  // The score is handed over as --score, which fills the ring around it: 72 colours 72% of the
  // circle. Without any steps, their heading is left out too.
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="robots" content="noindex">
<title>${escape(`${FirstName} ${LastName}`.trim())}'s Velnora Report</title>
<link rel="icon" href="/assets/platform/favicon.png">
<style>${font}${style}</style>
<header>
  <p>Velnora sleep report</p>
  <h1>${escape(`${FirstName} ${LastName}`.trim())}</h1>
  <p>${day}, ${escape(installationOf(account).Title)}</p>
  <div class="score ${overall.look}" style="--score: ${assessment.overall}">
    <b>${assessment.overall}</b><span>of 100</span>
  </div>
  <p class="word">Your sleep score: ${overall.word.toLowerCase()}</p>
</header>
<main>
  <dl class="night">
    <div><dt>Asleep</dt><dd>${duration(assessment.asleep)}</dd></div>
    <div><dt>In bed</dt><dd>${duration(assessment.inBed)}</dd></div>
    <div><dt>Awake in bed</dt><dd>${duration(assessment.awake)}</dd></div>
  </dl>
  <h2>What your answers say</h2>
  ${found.map(({ title, about, means, mark, place }) => `<section class="${mark.look}">
    <h3>${title}</h3><span class="mark">${mark.word}</span>
    <div class="gauge"><i style="width: ${place}%"></i></div>
    <p>${escape(means)}</p><p class="about">${escape(about)}</p>
  </section>`).join('\n  ')}
  ${steps.length ? `<h2>Good next steps in the app</h2>
  <ul>${steps.map(({ title, text }) => `<li><b>${escape(title)}.</b> ${escape(text)}</li>`).join('')}</ul>` : ''}
  <p class="about">These results come from your own answers. They are no diagnosis. If something here worries you, take
  this page along to your doctor.</p>
  <button type="button" onclick="window.print()">Print or save as PDF</button>
</main>
</html>
`;
}

/**
 * Expects a name that has an entry in the measures. Links fall back to an empty list, so that
 * reportPage can join them without a check.
 */
function describe(name: MeasureName, score: number) {
  const { title, about, bands, links = [] }: Measure = measures[name];
  const band = bandOf(name, score);
  // The first band is good, the others up to the middle are borderline, and those beyond it are
  // high. Of four bands, 2 is borderline while 3 and 4 are high; of only two, the second is high
  // at once.
  const mark = marks[band === 1 ? 0 : band > Math.ceil(bands.length / 2) ? 2 : 1];
  // The gauge shows the band, not the score: band 2 of 4 fills 50%, the last band fills it all,
  // and even the best band leaves a bar to see.
  return { title, about, means: bands[band - 1].means, links, mark, place: Math.round((100 * band) / bands.length) };
}

/**
 * Leaves out the hours when there are none: 450 becomes "7 h 30 min", 45 becomes "45 min", and 480
 * becomes "8 h 0 min".
 */
export function duration(minutes: number): string {
  const hours = Math.floor(minutes / 60);
  return `${hours ? `${hours} h ` : ''}${Math.round(minutes % 60)} min`;
}

/**
 * The colours on :root are those of a good result; .borderline and .high replace --look and --tint
 * for everything inside them. Browsers tend to drop backgrounds in print, which print-color-adjust
 * prevents, so that the gauges and the ring stay visible on paper. As a constant it is set only
 * once the module has loaded, which is early enough because reportPage reads it when called.
 */
const style = `
  :root { --ink: #171f4b; --soft: #5a6288; --line: #e2e6f2; --look: #17882b; --tint: #e3f4e6 }
  .borderline { --look: #a86400; --tint: #fbefdc }
  .high { --look: #c42b2b; --tint: #fbe7e7 }
  * { box-sizing: border-box; print-color-adjust: exact; -webkit-print-color-adjust: exact }
  body { max-width: 640px; margin: 0 auto; color: var(--ink); background: #f4f6fb;
    font: 1rem/1.5 Nunito, system-ui, sans-serif; overflow-wrap: break-word }
  header { padding: 32px 24px 24px; text-align: center; color: #fff;
    background: linear-gradient(#0a1033, #1b2360 40%, #3d3f86 75%, #7a6aa6); border-radius: 0 0 32px 32px }
  header p { margin: 0; color: #c9cdec }
  h1 { margin: 4px 0; font-size: 1.75rem; line-height: 1.2 }
  h2 { margin: 32px 0 12px; font-size: 1.25rem }
  h3 { margin: 0; font-size: 1rem }
  .score { display: grid; place-content: center; width: 148px; height: 148px; margin: 24px auto 12px; line-height: 1.1;
    color: var(--ink); border-radius: 50%; background: radial-gradient(#fff 60%, #0000 61%),
    conic-gradient(#f4b49a calc(var(--score) * 1%), rgb(255 255 255 / .2) 0) }
  .score b { font-size: 2.5rem }
  .score span { color: var(--soft); font-size: .8125rem }
  header .word { color: #fff; font-weight: 700 }
  main { padding: 0 16px 32px }
  .night { display: flex; gap: 8px; margin: 16px 0 0; text-align: center }
  .night div { flex: 1; padding: 12px 4px; background: #fff; border: 1px solid var(--line); border-radius: 14px }
  dt { color: var(--soft); font-size: .8125rem }
  dd { margin: 0; font-weight: 700 }
  section { position: relative; margin: 0 0 12px; padding: 16px; background: #fff; border: 1px solid var(--line);
    border-radius: 20px; break-inside: avoid }
  .mark { position: absolute; top: 14px; right: 16px; padding: 2px 10px; color: var(--look); background: var(--tint);
    border-radius: 999px; font-size: .8125rem; font-weight: 700 }
  .gauge { height: 6px; margin: 14px 0 10px; background: var(--line); border-radius: 3px }
  .gauge i { display: block; height: 100%; background: var(--look); border-radius: 3px }
  section p { margin: 0 }
  .about { color: var(--soft); font-size: .875rem }
  li { margin: 0 0 8px }
  button { display: block; width: 100%; min-height: 48px; margin: 24px 0 0; color: #fff; background: #157a80; border: 0;
    border-radius: 999px; font: inherit; font-weight: 700; cursor: pointer }
  :focus-visible { outline: 3px solid #157a80; outline-offset: 2px }
  @media print {
    body { background: none; max-width: none }
    header { border-radius: 20px }
    button { display: none }
  }
`;
