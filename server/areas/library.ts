import { LegacyApiPaths } from '../../src/core/constants/api-paths.ts';
import { escape, page } from '../pages.ts';
import { refuse } from '../refusal.ts';
import type { Area, Call } from '../routing.ts';
import { mobile } from '../routing.ts';
import { libraries } from '../rules/programs/catalogue.ts';
import type { Learning } from '../rules/programs/configs.ts';
import type { Item, Place, Program } from '../rules/programs/program.ts';
import { waypoints } from '../rules/programs/program.ts';
import { reach, stateOf } from '../rules/programs/progress.ts';

/** A lesson, in the program that is its category. */
type Lesson = Omit<Place, 'content'>;

/** How the app reads what `stateOf` says. */
const statuses = { begun: 0, new: 1, finished: 2 };

const unknown = 'There is no such lesson.';

/** Lessons to read one by one: in the player of programs, or on a page of their own that the app shows in a frame. */
export const library: Area = {
  routes: [
    mobile(LegacyApiPaths.GET_LEARNING_CATEGORIES, categories),
    mobile(LegacyApiPaths.GET_LEARNING_MODULES, (call) => findLessons(call).map((lesson) => moduleRecord(call, lesson))),
    mobile(LegacyApiPaths.GET_LEARNING_MODULE, (call) => moduleRecord(call, lessonOf(call.body.text('Alias')) ?? refuse(unknown))),
    mobile(LegacyApiPaths.COMPLETE_LESSON, (call) => {
      const lesson = lessonOf(call.body.text('Token')) ?? refuse(unknown);
      return reach(call, { ...lesson, content: lesson.item.contents.at(-1)! }, false);
    }),
  ],

  pages(app) {
    app.get<{ Params: { lesson: string } }>('/lessons/share/:lesson', async ({ params }, reply) => {
      reply.type('text/html').header('cache-control', 'no-store');
      const lesson = lessonOf(params.lesson);
      if (!lesson) return reply.code(404).send(page('This lesson has moved', '<p>Look for it in the library.</p>'));
      return page(lesson.item.MajorTitle, lessonText(lesson.item) + finish(params.lesson) + daylight);
    });
  },
};

function categories(): Record<string, unknown>[] {
  const record = ({ Title, Alias, MediaBGColor }: Pick<Program, 'Title' | 'Alias' | 'MediaBGColor'>, Recommendation: 0 | 1) => ({
    Title,
    Alias,
    Recommendation,
    MediaPlacement: '50% 50%',
    MediaBGColor: `#${MediaBGColor}`,
  });
  const recommended = { Title: 'Recommended for you', Alias: 'recommendations', MediaBGColor: '7a6aa6' };
  return [record(recommended, 1), ...libraries.map((program) => record(program, 0))];
}

function lessons(): Lesson[] {
  return libraries.flatMap((program) => waypoints(program).map((point) => ({ program, ...point })));
}

function lessonOf(alias: string): Lesson | undefined {
  return lessons().find(({ item }) => item.Alias === alias);
}

/** Those of a category, those that hold every word of a search, or the next one of each category. */
function findLessons(call: Call): Lesson[] {
  const { body } = call;
  const category = body.text('Category', '');
  const words = wordsOf(body.text('Search', ''));
  if (body.flag('Recommended')) {
    const open = lessons().filter((lesson) => stateOf(call, lesson) !== 'finished');
    return open.filter((lesson, index) => lesson.program !== open[index - 1]?.program);
  }
  return lessons()
    .filter((lesson) => !category || lesson.program.Alias === category)
    .filter((lesson) => {
      const text = ` ${wordsOf(textOf(lesson)).join(' ')}`;
      return words.every((word) => text.includes(` ${word}`));
    });
}

function wordsOf(text: string): string[] {
  return text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];
}

function moduleRecord(call: Call, lesson: Lesson): Record<string, unknown> {
  const { item, program } = lesson;
  const words = wordsOf(textOf(lesson)).length;
  return {
    Title: item.MajorTitle,
    Description: item.Description,
    Path: item.Alias,
    Category: program.Alias,
    Reason: '',
    EstimatedDuration: `${Math.ceil(words / 200)} min`,
    Status: statuses[stateOf(call, lesson)],
    PathShare: item.Alias,
    Enabled: 1,
    MediaPlacement: '50% 50%',
    MediaBGColor: item.MediaBGColor,
  };
}

/** Everything that a lesson says, without its markup. */
function textOf({ program, item }: Lesson): string {
  return `${program.Title} ${item.Description} ${item.MajorTitle} ${lessonText(item)}`.replace(/<[^>]*>/g, ' ');
}

/** The screens of a lesson as one text. */
function lessonText({ contents }: Item): string {
  return contents
    .flatMap(({ config, Type }) => (Type === 'LEARNING' ? (config as Learning) : []))
    .map(({ Title, Description, Type, ListItems }) => {
      const text = Type === 'TIP' ? `<p>${escape(Description)}</p>` : Description;
      const points = ListItems.map((point) => `<li><b>${escape(point.Title)}</b><br>${escape(point.Description)}</li>`);
      return `<h2>${escape(Title)}</h2>${text}${points.length ? `<ul>${points.join('')}</ul>` : ''}`;
    })
    .join('');
}

/** Leads back to the app, which reports the lesson as read. A page of the app's own host can call it directly. */
function finish(alias: string): string {
  const call = 'try { top.handleOpenURL(this.href); return false } catch { return true }';
  return `<a class="button" target="_top" href="velnora-io-app://library/complete/${alias}" onclick="${call}">Finish lesson</a>`;
}

/** Has the lesson be as light or dark as the app around it. */
const daylight = `<style>
  .day body { color: #171f4b; background: #fff }
  .day p { color: #5a6288 }
  .day a.button { color: #fff; background: #171f4b }
  .day :focus-visible { outline-color: #171f4b }
</style>
<script>
  try { if (top !== self) document.documentElement.classList.toggle('day', !top.document.documentElement.classList.contains('late')) } catch {}
</script>`;
