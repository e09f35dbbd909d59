import { NotificationChannels } from '../../../src/core/constants/notification-ids.ts';
import { badges } from '../../content/badges.ts';
import { teams } from '../../content/teams.ts';
import { calendarDay, dayAfter, daysBetween, today, weekdayOf, writeDay } from '../../days.ts';
import type { Ending, ResetReminder } from '../../documents.ts';
import type { Person } from '../../store.ts';
import { competitorsOf, rankAmong } from '../competitors.ts';
import { currentGoal } from '../goals.ts';
import { joinedTeam } from './choices.ts';
import type { Program } from './program.ts';
import { startOf, waypoints } from './program.ts';
import { endingsOf, keyOf } from './progress.ts';

const length = 28;

/** The address of the questions that show what the reset has changed. */
export const closingQuestions = 'questionnaire-closure';

/** The ways to be reminded, in words. */
const channels: Record<number, string> = { 1: 'On your phone', 2: 'By email', 3: 'On your phone and by email', 4: 'No reminder' };

export function resetReminder({ store, account }: Person): ResetReminder {
  return store.get(account.uid, 'reset-reminder', 'current') ?? { time: '9:00AM', channel: NotificationChannels.PUSH };
}

/** What the reset may ask of a person: to join it, to read today's part or one that was missed, and to look back at its end. */
export type ResetTask = 'join' | 'today' | 'missed' | 'look back';

/** How the 28 day reset stands for a person: whether it runs, which day it is, and how the teams do. */
export function resetFacts(person: Person, program: Program): Record<string, unknown> {
  const ended = endingsOf(person, program);
  const { joined, withTeam, starts } = joiningOf(ended);
  const daysLeft = starts ? daysBetween(today(), starts) : 0;
  const isActive = starts !== '' && daysLeft <= 0;
  const { account, store } = person;
  const reminder = resetReminder(person);
  return {
    // Each day opens one more part, whether or not the one before it was read.
    ContentId: isActive ? Math.min(1 - daysLeft, length) : 0,
    Enrolled: joined ? 1 : 0,
    ProgramActive: isActive ? 1 : 0,
    ProgramComplete: isActive && 1 - daysLeft > length ? 1 : 0,
    ProgramClosed: 0,
    Completed: closedOn(ended) ? 1 : 0,
    CompMode: joined && !withTeam ? 0 : 1,
    StartDate: starts,
    StartDateFormat: starts && writeDay(starts, { weekday: 'long', day: 'numeric', month: 'long' }),
    // Beside the date, people count as the calendar does.
    StartDateCount: starts ? Math.max(0, daysBetween(calendarDay(), starts)) : 0,
    NotificationType: reminder.channel,
    NotificationTitle: channels[reminder.channel],
    NotificationTime: reminder.channel === NotificationChannels.NONE ? '' : reminder.time,
    NotificationAlias: 'bell',
    Team: joinedTeam(store, account.uid) ?? null,
    Goal: currentGoal(person),
    Badges: badges
      .filter(({ Alias }) => Object.values(program.badges ?? {}).includes(Alias))
      .map((badge) => ({ ...badge, Collected: store.get(account.uid, 'badge', badge.Alias) ? 1 : 0 })),
    ...standings(person),
  };
}

/** The days of the person's reset; none before they have joined. */
export function resetDays(person: Person): string[] {
  const { starts } = joiningOf(endingsOf(person, { Alias: 'sleep-reset' }));
  return Array.from({ length: starts ? length : 0 }, (_, index) => dayAfter(starts, index));
}

/** What the reset asks of a person now, where that is, and the day on which today's part was done, or "". */
export function resetTask(person: Person, program: Program): { task: ResetTask; route: string; doneOn?: string } {
  const route = 'home/sleep-reset';
  const days = resetDays(person);
  if (!days.length || today() < days[0]) return { task: 'join', route };
  const ended = endingsOf(person, program);
  if (today() > days[length - 1]) {
    const doneOn = closedOn(ended);
    if (doneOn && !hasLookedBack(person)) return { task: 'look back', route: closingQuestions };
    return { task: 'today', route, doneOn };
  }
  const begun = waypoints(program).slice(0, days.filter((each) => each <= today()).length);
  const doneOn = begun.length ? (ended.get(keyOf(begun[begun.length - 1]))?.on ?? '') : '';
  const missed = doneOn && begun.find((point) => !ended.has(keyOf(point)));
  return missed ? { task: 'missed', route: startOf({ program, ...missed }) } : { task: 'today', route, doneOn };
}

/** The person has answered the closing questions. */
export function hasLookedBack({ account, store }: Person): boolean {
  return [...store.all(account.uid, 'answers').values()].some(({ Closure }) => Number(Closure) === 1);
}

/** The day on which the person was through the page that closes the reset, or "". */
function closedOn(ended: Map<string, Ending>): string {
  return [...ended].find(([key]) => key.startsWith('sleep-reset-complete/'))?.[1].on ?? '';
}

/** How somebody has joined the reset, and the day on which it starts for them. */
function joiningOf(ended: Map<string, Ending>) {
  const withTeam = ended.get('sleep-reset-onboard/program-start');
  const joined = withTeam ?? ended.get('sleep-reset-onboard/program-individual-start');
  return { withTeam, joined, starts: joined ? startAfter(joined.on, withTeam !== undefined) : '' };
}

/** Teams begin together, on a Monday; whoever goes alone begins on the next day. */
function startAfter(joined: string, withTeam: boolean): string {
  const next = dayAfter(joined, 1);
  return withTeam ? dayAfter(next, (8 - weekdayOf(next)) % 7) : next;
}

/** How the teams at the person's work do, and the person in them. */
function standings({ account, store }: Person): Record<string, unknown> {
  const inTeams = competitorsOf(store, account).flatMap((competitor) => {
    const team = teams.find(({ PTID }) => PTID === competitor.team);
    return team ? [{ ...competitor, team }] : [];
  });
  const own = joinedTeam(store, account.uid);
  const ownTeam = inTeams.filter(({ team }) => team === own);
  const averages = teams.map((team) => {
    const points = inTeams.filter((member) => member.team === team).map((member) => member.points);
    return { ...team, AveragePoints: Math.round(points.reduce((sum, each) => sum + each, 0) / (points.length || 1)) };
  });
  const best = Math.max(...averages.map(({ AveragePoints }) => AveragePoints));
  return {
    Rank: rankAmong(account.points, ownTeam),
    RankPool: ownTeam.length,
    RankOverall: rankAmong(account.points, inTeams),
    RankOverallPool: inTeams.length,
    TeamsPoints: averages.map((team) => ({ ...team, Leader: best > 0 && team.AveragePoints === best ? 1 : 0 })),
  };
}
