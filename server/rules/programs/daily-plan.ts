/*
 * Marks the lessons of the courses as done or not, picks one course, and lays its lessons out as
 * numbered days with a link to start each.
 */
import type { Person } from '../../store.ts';
import { programDay } from '../accounts.ts';
import { courses } from './catalogue.ts';
import { startOf, waypoints } from './program.ts';
import { endingsOf, keyOf } from './progress.ts';

/** A plan for the days to come: one lesson a day, from the first course that the person has not finished. */
export function dailyPlan(person: Person): Record<string, unknown> {
  const ways = courses.map((program) => {
    const ended = endingsOf(person, program);
    // The program goes along with each point because `startOf` needs it below, when the course is
    // no longer at hand.
    return waypoints(program).map((point) => ({ ...point, program, isDone: ended.has(keyOf(point)) }));
  });
  // Finished lessons stay in the plan: with two of five done, it has five days, the first open one
  // keeping its number. A course without lessons is passed over, and once all are finished `Days`
  // is empty.
  const plan = ways.find((lessons) => lessons.some(({ isDone }) => !isDone)) ?? [];
  return {
    DailyNo: programDay(person),
    Checkin: 1,
    Days: plan.map(({ program, section, item, isDone }, index) => ({
      DailyNo: index + 1,
      Status: isDone ? 1 : 0,
      CheckinNotification: 0,
      Directors: [
        {
          PDID: item.PSIID,
          Title: item.MajorTitle,
          Description: item.Description,
          Alias: item.Alias,
          ParentAlias: program.Alias,
          Status: isDone ? 1 : 0,
          ActionURL: startOf({ program, section, item }),
          MediaBGColor: item.MediaBGColor,
        },
      ],
    })),
  };
}
