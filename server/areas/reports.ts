/*
 * Gives signed-in people a link to their report, and shows that report in a browser that has no
 * session. The slip in the address stands for a uid, and the page looks up the account and its
 * assessments anew at each visit. Both routes share one function, which refuses to make a link
 * while there is no assessment to show.
 */
import { RestApiPaths } from '../../src/core/constants/api-paths.ts';
import { page } from '../pages.ts';
import { refuse } from '../refusal.ts';
import type { Area, Call } from '../routing.ts';
import { rest } from '../routing.ts';
import { reportLink, reportPage } from '../rules/reports.ts';
import { assessmentsOf } from '../rules/results.ts';

/** The person's results on paper. */
export const reports: Area = {
  routes: [
    rest('GET', RestApiPaths.WELLNESS_REPORT, addressOfReport),
    rest('GET', RestApiPaths.WELLNESS_REPORT_NEW, addressOfReport),
  ],

  pages(app, { store }) {
    for (const url of ['/au/report/:slip', '/us/report/:slip']) {
      app.get<{ Params: { slip: string } }>(url, async ({ params }, reply) => {
        const asked = store.readSlip<{ uid: number }>('report', params.slip);
        const account = asked && store.account(asked.uid);
        // An unreadable slip, a missing account and an empty history all leave latest undefined,
        // and so end at the closed page.
        const [latest] = account ? assessmentsOf({ store, account }) : [];
        reply.type('text/html').header('cache-control', 'private, no-store').header('referrer-policy', 'no-referrer');
        if (account && latest) return reportPage(account, latest);
        return page('This report is closed again', '<p>Open it anew from the app. Nobody else can read it here.</p>');
      });
    }
  },
};

/** An address that opens outside the app, where nobody is signed in. */
function addressOfReport(call: Call): { url: string } {
  if (!assessmentsOf(call)[0]) refuse('Your report comes with your first assessment.');
  return { url: reportLink(call, 1) };
}
