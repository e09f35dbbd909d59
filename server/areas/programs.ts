/*
 * Answers the app's requests about programs and their parts, joining the fixed catalogue with what
 * the store knows of each person. Opening a content is also what records progress, so that request
 * changes the store although it looks like a read. The other routes return records or keep a
 * choice, such as a team or a sleep schedule, under the person's uid. Beside them stand the
 * seeding of the sample accounts and the web pages for letters.
 */
import { LegacyApiPaths } from '../../src/core/constants/api-paths.ts';
import { DeepLinks } from '../../src/core/constants/enums.ts';
import { historyOf } from '../content/histories.ts';
import { teams } from '../content/teams.ts';
import { dayFromNow } from '../days.ts';
import type { SleepSchedule } from '../documents.ts';
import { page } from '../pages.ts';
import { refuse } from '../refusal.ts';
import type { Area, Call } from '../routing.ts';
import { mobile } from '../routing.ts';
import type { LetterName } from '../rules/letters.ts';
import { letterPage } from '../rules/letters.ts';
import { sampleAccounts } from '../rules/people.ts';
import { allPrograms, programOf, toolbox } from '../rules/programs/catalogue.ts';
import { dailyPlan } from '../rules/programs/daily-plan.ts';
import type { Place, Program } from '../rules/programs/program.ts';
import { routeOf } from '../rules/programs/program.ts';
import { courseBadge, currentPlace, reach, seedEnding, seedProgress } from '../rules/programs/progress.ts';
import { itemRecord, overview, programRecord, summary } from '../rules/programs/records.ts';
import { planResetReminders, sendResetReminders } from '../rules/programs/reset-reminders.ts';
import { assessmentsOf } from '../rules/results.ts';
import { seedBadge } from '../rules/rewards.ts';
import { endOnboarding, remember } from './user.ts';

const notYet = 'This content is not open to you yet.';
const unknown = 'There is no such part of the program.';

/** What the app's own reminders open, by the content id that they carry. */
const reminders: Record<number, string> = { 1: DeepLinks.CHECKIN, 2: DeepLinks.SLEEP };

/** The app takes the end of this item for the end of somebody's first month. */
const monthEnd = 95;

/** Programs and courses: what they hold, and where each person stands in them. */
export const programs: Area = {
  routes: [
    mobile(LegacyApiPaths.GET_PROGRAMS, catalogue),
    mobile(LegacyApiPaths.GET_PROGRAMS_DAILY, dailyPlan),
    mobile(LegacyApiPaths.GET_PROGRAM_SUMMARY, (call) => summary(call, programOf({ Alias: call.body.text('Program') }))),
    mobile(LegacyApiPaths.GET_PROGRAM, (call) => programRecord(call, programOf({ Alias: call.body.text('Program') }))),
    mobile(LegacyApiPaths.GET_PROGRAM_CURRENT_CONTENT, (call) => routeOf(currentPlace(call, askedProgram(call)))),
    mobile(LegacyApiPaths.GET_PROGRAM_SECTION_ITEM, (call) => {
      const program = askedProgram(call);
      const section = program.sections.find(({ PSID }) => PSID === call.body.number('PSID'));
      const item = section?.items.find(({ Alias }) => Alias === call.body.text('Item'));
      // A missing section and a missing item end in the same refusal. The item is found by its
      // alias here, while openContent takes its PSIID.
      return section && item ? itemRecord(program, section, item) : refuse(unknown);
    }),
    mobile(LegacyApiPaths.GET_PROGRAM_SECTION_ITEM_CONTENT, openContent),
    mobile(LegacyApiPaths.ACTION_NOTIFICATION, ({ account, body, store }) => {
      // Looked up under the caller's own uid, so the NSID of somebody else's notification is
      // refused like an unknown one.
      const planned = store.get(account.uid, 'notification', body.text('NSID'));
      return planned?.route ?? refuse(notYet);
    }),
    mobile(LegacyApiPaths.ACTION_USER_NOTIFICATION, ({ body }) => reminders[body.number('contentId')] ?? refuse(notYet)),
    mobile(LegacyApiPaths.SET_TEAM, ({ account, body, store }) => {
      const team = teams.find(({ PTID }) => PTID === body.number('Team')) ?? refuse('There is no such team.');
      store.put(account.uid, 'team', 'current', team.PTID);
    }),
    mobile(LegacyApiPaths.SET_DISPLAY_MODE, ({ account, body, store }) => {
      store.put(account.uid, 'thought', 'mode', body.whole('DisplayMode', 1, 5));
    }),
    mobile(LegacyApiPaths.SET_SLEEP_SCHEDULE, ({ account, body, store }) => {
      const schedule: SleepSchedule = {
        GetUpTime: body.text('GetUpTime', undefined, 10),
        BedTime: body.text('BedTime', undefined, 10),
        WindDownTime: body.text('WindDownTime', undefined, 10),
        CheckInTime: body.text('CheckInTime', '', 10),
        DoNotDisturb: body.flag('DoNotDisturb'),
        SleepTotal: body.between('SleepTotal', 0, 24 * 60),
      };
      store.put(account.uid, 'sleep-schedule', 'current', schedule);
    }),
  ],

  seed({ store }) {
    for (const account of sampleAccounts(store)) {
      const { uid, email } = account;
      for (const [Alias, count] of Object.entries(historyOf(email).lessons ?? {})) {
        // The badge depends on what seedProgress returns, so having some lessons in the history
        // isn't enough for it.
        if (seedProgress(store, uid, programOf({ Alias }), count)) seedBadge(store, uid, courseBadge);
      }
      const { reset } = historyOf(email);
      if (!reset) continue;
      if (reset.team) store.put(uid, 'team', 'current', reset.team);
      // Joining with a team and joining alone have separate onboarding items, and the history
      // counts as joined through the one that fits.
      const joining = reset.team ? 'program-start' : 'program-individual-start';
      // The history gives joined as days back from today, so 3 becomes the date three days ago.
      seedEnding(store, uid, `sleep-reset/sleep-reset-onboard/${joining}`, dayFromNow(-reset.joined));
      planResetReminders({ store, account });
    }
  },

  pages(app, { store }) {
    for (const url of ['/au/letter/:slip', '/us/letter/:slip']) {
      app.get<{ Params: { slip: string } }>(url, async ({ params }, reply) => {
        // The slip in the address carries the uid and the name of the letter, so the page needs no
        // login.
        const asked = store.readSlip<{ uid: number; name: LetterName }>('letter', params.slip);
        const account = asked && store.account(asked.uid);
        // The first entry is taken as the latest. Without an account or an assessment it is
        // undefined, and the page about the expired letter follows.
        const [latest] = account ? assessmentsOf({ store, account }) : [];
        // Set for both outcomes: caches must not keep a letter, and links followed from it don't
        // pass on its address, which contains the slip.
        reply.type('text/html').header('cache-control', 'private, no-store').header('referrer-policy', 'no-referrer');
        if (account && latest) return letterPage(account, latest, asked.name);
        return page('This letter has expired', '<p>Letters open for one week. You can get a new one in the app at any time.</p>');
      });
    }
  },
};

/** What the Toolbox offers under its headings, with the person's progress. */
function catalogue(call: Call): Record<string, unknown>[] {
  // Map.groupBy keeps the order in which the categories first appear in toolbox, and PTID is
  // numbered by it, so moving a program there can renumber the headings.
  return [...Map.groupBy(toolbox, ({ category }) => category)].map(([Title, programs], index) => ({
    PTID: index + 1,
    Title,
    Programs: programs.map((program) => overview(call, program)),
  }));
}

/** Gives a content its configuration. With that the person has reached it. */
function openContent(call: Call): Record<string, unknown> {
  const place = askedPlace(call);
  const { content, item } = place;
  // Worked out before reach, so a config that depends on progress sees the state from before this
  // opening.
  const ConfigData = typeof content.config === 'function' ? content.config(call, allPrograms) : content.config;
  reach(call, place, call.body.flag('ShortComplete'));
  if (place.section.Alias === 'sleep-reset-onboard') sendResetReminders(call);
  // Configs differ in shape, so the key is looked for before its value is read. The item with the
  // id monthEnd sets CompleteUser and leaves the onboarding alone; a closure in another item ends
  // the onboarding.
  if ('OnboardClosure' in ConfigData && ConfigData.OnboardClosure) {
    if (item.PSIID === monthEnd) remember(call, { CompleteUser: 1 });
    else endOnboarding(call);
  }
  return { ConfigData };
}

function askedProgram({ body }: Call): Program {
  return programOf({ PID: body.number('PID') });
}

function askedPlace(call: Call): Place {
  const program = askedProgram(call);
  // Each level is searched inside the one above, so a PSIID that belongs to another section finds
  // nothing. A miss is carried down as undefined to the one refusal at the end.
  const section = program.sections.find(({ PSID }) => PSID === call.body.number('PSID'));
  const item = section?.items.find(({ PSIID }) => PSIID === call.body.number('PSIID'));
  const content = item?.contents.find(({ Alias }) => Alias === call.body.text('Content'));
  return section && item && content ? { program, section, item, content } : refuse(unknown);
}
