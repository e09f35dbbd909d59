/**
 * What a program is made of. Each file in `content/programs/` is one; adding a program is adding a file:
 *
 *     export default program({
 *       PID: 20,
 *       Alias: 'better-naps',
 *       …
 *       sections: [
 *         {
 *           Alias: 'naps',
 *           Title: 'Napping well',
 *           items: [
 *             {
 *               Alias: 'when',
 *               MajorTitle: 'When to nap',
 *               …
 *               contents: [lesson('Before three', `A nap after …`), complete('Well rested', `…`)],
 *             },
 *           ],
 *         },
 *       ],
 *     });
 *
 * A content is one screen, or a small family of them: its type, the path of its page and its typed configuration. The
 * configuration may depend on the person, and on all programs: `config: (call) => ({ Worry: worryOf(call) })`. Those that
 * read like text have a function each in `lessons.ts`. Fields that begin with a capital go to the app as they are.
 *
 * People's progress is kept by the aliases, so these stay; the titles and texts may change.
 */
import type { BadgeAlias } from '../../content/badges.ts';
import type { Call } from '../../routing.ts';
import type { Person } from '../../store.ts';
import type { Configs } from './configs.ts';

export interface Program {
  PID: number;
  Alias: string;
  Title: string;
  /** Markup; see `prose`. */
  Description: string;
  /** What it is about, in a word or two. */
  Tags: string;
  NavigationType: 'MENU' | 'PROGRESS';
  /** How the catalogue shows it: 1 a plain tile, 2 a card with numbered parts, 3 a list of lessons. */
  ViewEngine: 1 | 2 | 3;
  /** 2 a picture, 4 a film. */
  MediaType: number;
  MediaName: string;
  MediaBGColor: string;
  /** The heading that the catalogue shows it under. Without one it is no course. */
  category?: string;
  /** It is a category of the library; see `libraryCategory`. */
  library?: boolean;
  /** Its items are opened one by one: after the last content of one, Next leads out of the program. */
  separate?: boolean;
  /** The badges that come with so many finished items, whichever these are. */
  badges?: Record<number, BadgeAlias>;
  /** What else its own page reads of it. */
  facts?: (person: Person, program: Program) => Record<string, unknown>;
  sections: Section[];
}

export interface Section {
  PSID: number;
  Alias: string;
  Title: string;
  Description: string;
  Theme: string;
  items: Item[];
}

export interface Item {
  PSIID: number;
  Alias: string;
  MajorTitle: string;
  MinorTitle: string;
  Description: string;
  MediaBGColor: string;
  /** Where Back leads from its first content, or "" for where the person came from. */
  BackPath: string;
  /** What finishing it earns: 10, or nothing for a tool that has no end. */
  points: number;
  /** Beside the way through the program: opened by its address only, and not counted. */
  aside: boolean;
  contents: Content[];
}

export type ContentType = keyof Configs;

interface ContentOf<T extends ContentType> {
  PSICID: number;
  Type: T;
  /** "step-1" for the first of the item, and so on, unless it has a name of its own. */
  Alias: string;
  /** The path of its page below its own address. */
  ContentAlias: string;
  /** Shows what came before it, so that it is fetched anew at each visit. */
  AlwaysRefresh: boolean;
  /** The alias of the content of the same item that Back leads to, where that isn't the one before it. */
  root?: string;
  config: Configs[T] | ((call: Call, programs: Program[]) => Configs[T]);
}

export type Content = { [T in ContentType]: ContentOf<T> }[ContentType];

/** A step of the way through a program. */
export interface Waypoint {
  section: Section;
  item: Item;
}

/** A content with all that it lies in. */
export interface Place extends Waypoint {
  program: Program;
  content: Content;
}

/** A record as it is written: what has a usual value may be left out, and ids follow from the order. */
type Written<T, Optional extends keyof T> = Omit<T, Optional> & Partial<Pick<T, Optional>>;

export type WrittenContent = {
  [T in ContentType]: Written<ContentOf<T>, 'PSICID' | 'Alias' | 'AlwaysRefresh'>;
}[ContentType];

export type WrittenItem = Omit<
  Written<Item, 'PSIID' | 'MinorTitle' | 'Description' | 'MediaBGColor' | 'BackPath' | 'points' | 'aside'>,
  'contents'
> & { contents: WrittenContent[] };

type WrittenSection = Omit<Written<Section, 'PSID' | 'Description' | 'Theme'>, 'items'> & { items: WrittenItem[] };

type WrittenProgram = Omit<
  Written<Program, 'NavigationType' | 'ViewEngine' | 'MediaType' | 'MediaName'>,
  'sections'
> & { sections: WrittenSection[] };

/** Completes a program: an item's id is its section's with two more digits, and so on for all levels. */
export function program({ sections, ...written }: WrittenProgram): Program {
  return {
    NavigationType: 'PROGRESS',
    ViewEngine: 2,
    MediaType: 2,
    MediaName: 'cover.jpg',
    ...written,
    sections: sections.map(({ items, ...section }, index) => {
      const PSID = idBelow(written.PID, index);
      return {
        PSID,
        Description: '',
        Theme: '',
        ...section,
        items: items.map((item, place) => completeItem(item, idBelow(PSID, place), written.MediaBGColor)),
      };
    }),
  };
}

/** A program that is a category of the library: its items are the lessons. */
export function libraryCategory({ items, ...written }: Omit<WrittenProgram, 'sections'> & Pick<WrittenSection, 'items'>): Program {
  const { Alias, Title } = written;
  return program({ ...written, library: true, separate: true, sections: [{ Alias, Title, items }] });
}

function completeItem({ contents, ...written }: WrittenItem, id: number, MediaBGColor: string): Item {
  const item = {
    PSIID: id,
    MinorTitle: '',
    Description: '',
    MediaBGColor,
    BackPath: '',
    points: contents.some(({ Type }) => Type === 'COMPLETE') ? 10 : 0,
    aside: false,
    ...written,
  };
  return {
    ...item,
    contents: contents.map((content, index) => {
      const Alias = content.Alias ?? `step-${index + 1}`;
      // Lessons in a row have different paths, so that each begins on a page of its own.
      const paths = ['', `/${Alias}`, `/odd/${Alias}`, `/even/${Alias}`];
      const isLesson = content.ContentAlias === 'learning-module';
      const ContentAlias = content.ContentAlias + (isLesson ? paths[index % paths.length] : '');
      return { AlwaysRefresh: false, ...content, PSICID: idBelow(item.PSIID, index), Alias, ContentAlias } as Content;
    }),
  };
}

function idBelow(id: number, index: number): number {
  return id * 100 + index + 1;
}

/** The items that make up the way through a program. */
export function waypoints(program: Program): Waypoint[] {
  return program.sections.flatMap((section) =>
    section.items.filter(({ aside }) => !aside).map((item) => ({ section, item })),
  );
}

/** What an item is known by: "velnora/sleep/wind-down". */
export function addressOf({ program, section, item }: Omit<Place, 'content'>): string {
  return [program.Alias, section.Alias, item.Alias].join('/');
}

/** The route of a content's page in the app. */
export function routeOf({ content, ...item }: Place): string {
  return ['program', addressOf(item), content.Alias, content.ContentAlias].join('/');
}

/** The route that an item begins at, or goes on at. */
export function startOf(item: Omit<Place, 'content'>): string {
  return `program/${addressOf(item)}/start`;
}
