import { DeepLinks } from '../../../src/core/constants/enums.ts';
import { NotificationChannels } from '../../../src/core/constants/notification-ids.ts';
import { actions } from '../../content/actions.ts';
import { daysBetween, today } from '../../days.ts';
import type { Person } from '../../store.ts';
import type { Configs } from './configs.ts';
import type { Place, Program } from './program.ts';
import { startOf, waypoints } from './program.ts';
import { endingsOf, isVisited, keyOf } from './progress.ts';

/** What there is to do on any day, and whether it is done today. */
export function activitiesOf(person: Person, programs: Program[]): Configs['PROGRAM_DIRECTOR_DAILY'] {
  const lesson = todaysLesson(person, programs);
  return {
    Directors: [
      {
        PDID: 1,
        Alias: 'lesson',
        Title: "Today's lesson",
        Description: lesson.item.MajorTitle,
        Status: hasLearnt(person, programs) ? 1 : 0,
        ActionURL: startOf(lesson),
        MediaBGColor: 'd98f7f',
      },
      {
        PDID: 2,
        Alias: 'wind-down',
        Title: 'Plan your evening',
        Description: 'See what your last hour looks like, and change what does not fit today.',
        Status: isVisited(person, 'velnora/sleep/wind-down') ? 1 : 0,
        ActionURL: DeepLinks.WIND_DOWN,
        MediaBGColor: '5b5596',
      },
      {
        PDID: 3,
        Alias: 'meditations',
        Title: 'Ten quiet minutes',
        Description: 'A calm voice, and nothing to achieve.',
        Status: isVisited(person, 'velnora/tools/meditations') ? 1 : 0,
        ActionURL: 'program/velnora/tools/meditations/start',
        MediaBGColor: '3d3f86',
      },
    ],
    CheckinNotification: NotificationChannels.PUSH,
  };
}

/**
 * Today's lesson of the library, which leads back when it ends: the one that was finished today, or the next that is new.
 * Once all are finished, they come round again, one a day.
 */
export function todaysLesson(person: Person, programs: Program[]): Place {
  const lessons = programs
    .filter(({ library }) => library)
    .flatMap((program) => {
      const ended = endingsOf(person, program);
      return waypoints(program).map((point, index) => {
        return { program, ...point, content: point.item.contents[0], index, ending: ended.get(keyOf(point)) };
      });
    })
    .filter((lesson) => !actions.some(({ ActionURL }) => ActionURL === startOf(lesson)))
    // The categories take turns.
    .sort((one, other) => one.index - other.index);
  return (
    lessons.find(({ ending }) => ending?.how === 'finished' && ending.on === today()) ??
    lessons.find(({ ending }) => !ending) ??
    lessons[daysBetween('2024-01-01', today()) % lessons.length]
  );
}

/** Whether the person was today at a lesson that is finished, of a course or of the library. */
function hasLearnt(person: Person, programs: Program[]): boolean {
  return programs
    .filter(({ category, library }) => category || library)
    .some((program) => [...endingsOf(person, program).keys()].some((key) => isVisited(person, `${program.Alias}/${key}`)));
}
