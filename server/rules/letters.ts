/*
 * Turns a person's sleep assessment into a letter for their doctor. One half runs when the letter
 * is asked for: it issues a slip, builds an address around it and mails that address to the
 * person. The other half renders the page from an account, an assessment and the letter's name,
 * and takes the wording and the choice of results from the letters content. The slip holds just
 * the uid and the name, so no scores travel in it.
 */
import type { Letter } from '../content/letters.ts';
import { letters, scaleNames } from '../content/letters.ts';
import type { Measure } from '../content/results.ts';
import { measures } from '../content/results.ts';
import { calendarDay, writeDay } from '../days.ts';
import type { Assessment } from '../documents.ts';
import { escape, font } from '../pages.ts';
import type { Call } from '../routing.ts';
import type { Account } from '../store.ts';
import { mailAddressOf } from './accounts.ts';
import type { Configs } from './programs/configs.ts';
import { duration } from './reports.ts';
import { assessmentsOf } from './results.ts';
import { bandOf } from './scales.ts';

export type LetterName = keyof typeof letters;

/** Writes a letter to the person's doctor, sends its address by e-mail, and gives what its page in the app shows. */
export function deliverLetter(name: LetterName): (call: Call) => Configs['GP_LETTER'] {
  // The name is fixed when the handler is made; the call comes later.
  return ({ account, host, store, world }) => {
    // Without an assessment there is nothing to tell, so no slip is issued and no mail goes out.
    if (!assessmentsOf({ store, account })[0]) return { Receive: 3, URL: '', Delivered: 0 };
    // The slip's life is in minutes, 10,080 for a week, and has to agree with the "one week" that
    // the mail promises.
    const slip = store.issueSlip('letter', { uid: account.uid, name }, 7 * 24 * 60);
    const URL = `${host}/${account.region.toLowerCase()}/letter/${slip}`;
    world.send(mailAddressOf(account), `Your letter for your doctor. It opens for one week: ${URL}`, account.uid);
    return { Receive: 3, URL, Delivered: 1 };
  };
}

/** The letter as a page to read, print or save. */
export function letterPage(account: Account, assessment: Assessment, name: LetterName): string {
  const { subject, about, asks, measures: told }: Letter = letters[name];
  const { FirstName, LastName } = account.record;
  // Escaped once here, because it goes into the markup several times below. The trim covers a
  // missing half of the name that is kept as "".
  const person = escape(`${FirstName} ${LastName}`.trim());
  const findings = told.flatMap((each) => {
    const score = assessment.scores[each];
    // Compared with undefined, so that a score of 0 still gets its row.
    if (score === undefined) return [];
    const { title, bands, total, from }: Measure = measures[each];
    // Bands count from 1 and the array from 0: band 2 reads bands[1].
    const means = bands[bandOf(each, score) - 1].means;
    const scale = scaleNames[each] ? ` (${scaleNames[each]})` : '';
    // The score of sleep counts the hours that are missing, which nobody would guess here.
    const figure = each === 'Sleep' ? `${duration(assessment.asleep)} a night` : `${Math.round(score)} of ${Math.max(from, total)}`;
    return `<tr><th scope="row">${title}${scale}</th><td>${figure}</td><td>${escape(means)}</td></tr>`;
  });
  // The header carries the day of rendering, the text the day of the assessment. The styles rely
  // on the order of the three columns: narrow screens hide the table head, and the last cell then
  // brings its own label.
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="robots" content="noindex">
<title>${subject}</title>
<link rel="icon" href="/assets/platform/favicon.png">
<style>
  ${font}
  body { max-width: 640px; margin: 0 auto; padding: 32px 24px; color: #171f4b; background: #fff;
    font: 1rem/1.55 Nunito, system-ui, sans-serif; overflow-wrap: break-word }
  h1 { margin: 32px 0 16px; font-size: 1.25rem }
  table { width: 100%; border-collapse: collapse }
  th, td { padding: 8px 12px 8px 0; text-align: left; vertical-align: top; border-top: 1px solid #e2e6f2 }
  td:nth-child(2) { white-space: nowrap }
  header { display: flex; flex-wrap: wrap; align-items: center; justify-content: space-between; gap: 8px 16px }
  header p { margin: 0 }
  .small { color: #5a6288; font-size: .875rem }
  button { min-height: 48px; padding: 0 24px; color: #fff; background: #157a80; border: 0; border-radius: 999px; font: inherit;
    font-weight: 700; cursor: pointer }
  :focus-visible { outline: 3px solid #157a80; outline-offset: 2px }
  @media screen and (max-width: 34em) {
    thead { display: none }
    tr { display: grid; grid-template-columns: minmax(min-content, 1fr) auto; border-top: 1px solid #e2e6f2 }
    th, td { border: 0 }
    td:nth-child(2) { white-space: normal }
    td:last-child { grid-column: 1 / -1; padding-top: 0 }
    td:last-child::before { content: 'The patient was told: ' }
  }
  @media print { button { display: none } }
</style>
<header><img src="/assets/platform/logo.svg" alt="Velnora" height="28"><p>${writeDay(calendarDay())}</p></header>
<h1>${subject}: ${person}${birthOf(account)}</h1>
<p>Dear doctor,</p>
<p>${person} answered the questions of Velnora's sleep assessment on ${writeDay(calendarDay(new Date(assessment.taken)))}. ${about}</p>
<table>
  <thead><tr><th scope="col">Result</th><th scope="col">Score</th><th scope="col">What the patient was told</th></tr></thead>
  ${findings.join('')}
</table>
<p>${asks}</p>
<p>Kind regards,<br>Velnora, on behalf of ${person}</p>
<p class="small">These results come from ${person}'s own answers. They are no diagnosis.</p>
<button type="button" onclick="window.print()">Print or save as PDF</button>
</html>
`;
}

/** Most people told the year only, which is kept as its first day. */
function birthOf({ profile: { Year, Month, Date: day } }: Account): string {
  if (!Year) return '';
  // With 1980, 1, 1 the letter says "in 1980", also for somebody really born on that day; 1980, 5,
  // 17 gives the whole date.
  const isWholeDate = Month > 1 || day > 1;
  // Date.UTC counts months from 0, and building and reading the date both in UTC keeps the time
  // zone from moving the day.
  return `, born ${isWholeDate ? writeDay(new Date(Date.UTC(Year, Month - 1, day)).toISOString().slice(0, 10)) : `in ${Year}`}`;
}
