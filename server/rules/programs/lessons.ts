import { MediaTypes } from '../../../src/core/constants/enums.ts';
import { escape } from '../../pages.ts';
import type { Call } from '../../routing.ts';
import type { Configs, Learning, Track } from './configs.ts';
import type { WrittenContent } from './program.ts';
import { prose } from './prose.ts';

/** The first words of a part, under the picture of its section. */
export function intro(Title: string, Description: string, ButtonLabel = ''): WrittenContent {
  return { Type: 'INTRO', ContentAlias: 'intro', config: { Title, Description: oneLine(Description), ButtonLabel } };
}

/** A picture that fills the screen and invites to go on. With a `RejectLabel` the item can be skipped. */
export function cover(
  Title: string,
  Description: string,
  MediaName: string,
  more: Partial<Configs['COVER']> = {},
): WrittenContent {
  const config: Configs['COVER'] = {
    Title,
    Description: oneLine(Description),
    MediaName: `${MediaName}.jpg`,
    MediaPlacement: '50% 50%',
    MediaBGColor: '1b2360',
    ConfirmLabel: 'Swipe to begin',
    RejectLabel: '',
    Type: 1,
    ...more,
  };
  return { Type: 'COVER', ContentAlias: 'cover', config };
}

/**
 * Something to learn. `parts` stand around the text: `icon('coffee')`, `picture('quiet-sea')` or `film('breathing')`
 * above it, `points(…)` below.
 */
export function lesson(Title: string, text: string, ...parts: Partial<Learning>[]): WrittenContent {
  const config = learning({ Type: 'MODULE', Title, Description: '' }, parts);
  config.Description = prose(text) + config.Description;
  return { Type: 'LEARNING', ContentAlias: 'learning-module', config };
}

/** One thing to try, in a few plain sentences. */
export function tip(Title: string, text: string, ...parts: Partial<Learning>[]): WrittenContent {
  const config = learning({ Type: 'TIP', Title, Description: oneLine(text) }, parts);
  return { Type: 'LEARNING', ContentAlias: 'tip', config };
}

function learning(text: Pick<Learning, 'Type' | 'Title' | 'Description'>, parts: Partial<Learning>[]): Learning {
  const config: Learning = {
    BulletPointHeading: '',
    MediaName: '',
    MediaType: MediaTypes.NOT_SET,
    MediaClass: '',
    MediaPlacement: '50% 50%',
    MediaBGColor: '1b2360',
    MediaTextColor: 'ffffff',
    MediaPlaceholderBGColor: '3d3f86',
    ListItems: [],
    ...text,
  };
  return Object.assign(config, ...parts);
}

export function icon(name: string): Partial<Learning> {
  return { MediaType: MediaTypes.ICON, MediaName: `${name}.svg` };
}

export function picture(name: string): Partial<Learning> {
  return { MediaType: MediaTypes.IMAGE_COVER, MediaName: `${name}.jpg` };
}

/** A picture that fills the screen, with the title on it. */
export function fullPicture(name: string): Partial<Learning> {
  return { MediaType: MediaTypes.IMAGE_COVER_FULL, MediaName: `${name}.jpg`, MediaBGColor: '' };
}

/** One of the short films in the bucket's "learning/video". */
export function film(name: string): Partial<Learning> {
  return { MediaType: MediaTypes.VIDEO, MediaName: name };
}

/** The points to remember, each with its icon, under a heading. */
export function points(
  heading: string,
  ...entries: [icon: string, title: string, text: string][]
): Partial<Learning> {
  const colours = ['f4b49a', '7ccfc4', 'c6b3f0', '9ec5f4', 'f4b53f'];
  return {
    Description: `<h3>${escape(heading)}</h3>`,
    ListItems: entries.map(([name, Title, Description], index) => ({
      Title,
      Description,
      MediaName: `${name}.svg`,
      MediaBGColor: colours[index % colours.length],
    })),
  };
}

/** A few figures as bars, the first of them set apart. They are as high as what the line on top stands for. */
export function comparison(
  Title: string,
  Description: string,
  [CeilingLabel, Ceiling]: [label: string, value: number],
  ...bars: [label: string, value: number][]
): WrittenContent {
  const Comparision = bars.map(([Label, Value]) => ({ Label, Value }));
  const config: Configs['COMPARISION_REPORT'] = { Title, Description: oneLine(Description), Ceiling, CeilingLabel, Comparision };
  return { Type: 'COMPARISION_REPORT', ContentAlias: 'comparision-report/figures', config };
}

/** Something to listen to. */
export function listen(track: Track): WrittenContent {
  return playlist(track.Title, [track], track.Alias);
}

/** Several tracks to choose from. */
export function playlist(Title: string, Playlist: Track[], page = 'list'): WrittenContent {
  return { Type: 'RELAXATION', ContentAlias: `tool/relaxation/${page}`, config: { Title, Playlist } };
}

/** A film that welcomes people. It lies in the folder of its program. */
export function welcome(Title: string, text: string, VideoId: string, VideoCaption = ''): WrittenContent {
  const config: Configs['ONBOARD'] = {
    Title,
    Content: prose(text),
    VideoId,
    VideoCaption,
    NextButtonLabel: '',
    MediaPlacement: '50% 50%',
    MediaBGColor: '1b2360',
  };
  return { Type: 'ONBOARD', ContentAlias: 'onboard', config };
}

/**
 * The end of an item. Next leads back to where the person came from, unless `more` says where else. Both the text and
 * the way on may depend on what the person did before.
 */
export function complete(
  Title: string,
  text: string | ((call: Call) => string),
  more: Partial<Configs['COMPLETE']> | ((call: Call) => Partial<Configs['COMPLETE']>) = {},
): WrittenContent {
  const config = (words: string, rest: Partial<Configs['COMPLETE']>): Configs['COMPLETE'] => ({
    Title,
    Description: words && prose(words),
    ButtonLabel: '',
    NextContentAvailable: false,
    ExternalLink: '',
    InternalLink: '',
    AutoComplete: 0,
    OnboardClosure: 0,
    ...rest,
  });
  const end = { Type: 'COMPLETE', ContentAlias: 'complete' } as const;
  if (typeof text === 'string' && typeof more === 'object') return { ...end, config: config(text, more) };
  return {
    ...end,
    config: (call) => config(typeof text === 'string' ? text : text(call), typeof more === 'object' ? more : more(call)),
    AlwaysRefresh: true,
  };
}

/** The end of a lesson with another one after it. */
export function goOn(Title: string, text: string, ButtonLabel = 'Next lesson'): WrittenContent {
  return complete(Title, text, { NextContentAvailable: true, ButtonLabel });
}

/** Texts in the source are broken into lines, those on the screen are not. */
function oneLine(text: string): string {
  return text.trim().replace(/\s*\n\s*/g, ' ');
}
