/*
 * Builds the list of three daily activities: a lesson and two fixed pages. It picks a course, lets
 * `currentPlace` find the place in it, and turns that place into an address with `routeOf`.
 * Nothing is kept, as the list is worked out from the stored progress at each call.
 */
import { DeepLinks } from '../../src/core/constants/enums.ts';
import { NotificationChannels } from '../../src/core/constants/notification-ids.ts';
import { today } from '../store.ts';
import { courses, routeOf, waypoints } from './catalogue.ts';
import type { Configs } from './configs.ts';
import type { Person } from './progress.ts';
import { currentPlace, endingsOf, isVisitedToday } from './progress.ts';

/** What there is to do on any day, and whether it is done today. */
export function activitiesOf(person: Person): Configs['PROGRAM_DIRECTOR_DAILY'] {
  const endings = courses().map((course) => ({ course, ended: endingsOf(person, course) }));
  // A course that was begun but not ended goes first, then an untouched one, then the first of the
  // list. With 4 of 4, 0 of 3 and 2 of 5 ended, the third is picked.
  const unfinished = endings.find(({ course, ended }) => ended.size > 0 && ended.size < waypoints(course).length);
  const { course } = unfinished ?? endings.find(({ ended }) => !ended.size) ?? endings[0];
  const lesson = currentPlace(person, course);
  // The lesson's status looks at all courses, not just the picked one, so a lesson that ended its
  // course today still counts when the description names one of another course.
  return {
    Directors: [
      {
        PDID: 1,
        Alias: 'lesson',
        Title: "Today's lesson",
        Description: lesson.item.MajorTitle,
        Status: endings.some(({ ended }) => [...ended.values()].some(({ on }) => on === today())) ? 1 : 0,
        ActionURL: routeOf(lesson),
        MediaBGColor: 'd98f7f',
      },
      {
        PDID: 2,
        Alias: 'wind-down',
        Title: 'Plan your evening',
        Description: 'See what your last hour looks like, and change what does not fit today.',
        Status: isVisitedToday(person, 'velnora/sleep/wind-down') ? 1 : 0,
        ActionURL: DeepLinks.WIND_DOWN,
        MediaBGColor: '5b5596',
      },
      {
        PDID: 3,
        Alias: 'meditations',
        Title: 'Ten quiet minutes',
        Description: 'A calm voice, and nothing to achieve.',
        Status: isVisitedToday(person, 'velnora/tools/meditations') ? 1 : 0,
        ActionURL: 'program/velnora/tools/meditations/start',
        MediaBGColor: '3d3f86',
      },
    ],
    CheckinNotification: NotificationChannels.PUSH,
  };
}
