/** A tile of the tools page. */
export interface Tool {
  /**
   * Wording can be repeated elsewhere in the list: "Tonight" explains itself with "Plan your
   * wind-down first.", which echoes the title of the first tile. When a title is reworded, look
   * through the `Explaination` texts as well.
   */
  Title: string;
  /**
   * Required even where a tile has nothing to say. The small blocks (`Type` 4) therefore hold an
   * empty string, and code that shows a description has to cope with one, while tiles of the other
   * types have a sentence here.
   */
  Description: string;
  /** Names the tile's icon. */
  Alias: string;
  /** A route of the app, or with `external` a page of this server. */
  URL: string;
  /**
   * Goes together with the form of `URL`. A route of the app is written without a leading slash,
   * such as "sleep-diary", and a page of the server with one, such as "/guides/hard-night". Left
   * out, it is undefined and counts as false, so a new server page needs both the slash and this
   * flag.
   */
  external?: boolean;
  /** 1 spotlight, 2 block, 3 large block, 4 small block. */
  Type: number;
  /**
   * Given only for the spotlight and the large blocks, the same three tiles that have a
   * `MediaName`. Blocks and small blocks leave out both, so readers must expect undefined here.
   */
  ButtonLabel?: string;
  /**
   * A file name with its extension, such as "quiet-rain.jpg". The tracks use the same field name
   * for a value without one ("quiet-rain"), so the two can't be exchanged.
   */
  MediaName?: string;
  /**
   * Six hexadecimal digits without the leading "#", which has to be added wherever a style is made
   * from it. It is required for tiles without a picture too.
   */
  MediaBGColor: string;
  /** What has to be there first, and how the app says so. */
  needs?: { what: 'goal' | 'diary' | 'evening' | 'test'; Explaination: string };
}

/**
 * The entries are grouped by `Type`: the spotlight, the large blocks, the blocks, then the small
 * blocks. The list is made once and shared by whoever imports it, so what is true for one person
 * must go on a copy. `needs` only names a condition and its sentence; nothing here checks it.
 * "Seven nights" is likewise mere text, to be kept in step with the rule it describes. The
 * annotation makes the compiler check `what` against its four names, but `Type` is a plain number,
 * so a 7 would pass.
 */
export const tools: Tool[] = [
  {
    Title: 'Plan your wind-down',
    Description: 'Three calm things for the last hour of the day, and a reminder when it begins.',
    Alias: 'wind-down',
    URL: 'program/velnora/sleep/evening/start',
    Type: 1,
    ButtonLabel: 'Plan my evening',
    MediaName: 'calm-evening.jpg',
    MediaBGColor: '7a6aa6',
  },
  {
    Title: 'Meditations',
    Description: 'Ten quiet minutes with a calm voice.',
    Alias: 'meditations',
    URL: 'program/velnora/tools/meditations/start',
    Type: 3,
    ButtonLabel: 'Listen',
    MediaName: 'quiet-sea.jpg',
    MediaBGColor: '2aa2a8',
  },
  {
    Title: 'Soothing sounds',
    Description: 'Rain, waves or wind, for light sleepers.',
    Alias: 'soothing-sounds',
    URL: 'program/velnora/tools/soothing-sounds/start',
    Type: 3,
    ButtonLabel: 'Listen',
    MediaName: 'quiet-rain.jpg',
    MediaBGColor: '4a6f8f',
  },
  {
    Title: 'Library',
    Description: 'Short lessons on light, naps, worries and the rest of the night.',
    Alias: 'library',
    URL: 'library',
    Type: 2,
    MediaBGColor: 'c6b3f0',
  },
  {
    Title: 'Sleep diary',
    Description: 'A minute each morning. After a week you will see a pattern.',
    Alias: 'sleep-diary',
    URL: 'sleep-diary',
    Type: 2,
    MediaBGColor: 'f4b49a',
  },
  {
    Title: '28 Day Reset',
    Description: 'Four weeks that give your nights their order back.',
    Alias: 'sunrise',
    URL: 'home/sleep-reset',
    Type: 2,
    MediaBGColor: 'f4b49a',
  },
  {
    Title: 'Your results',
    Description: 'What you do well, what is hard for you, and your full report.',
    Alias: 'report',
    URL: 'results/report',
    Type: 2,
    MediaBGColor: '9ec5f4',
  },
  {
    Title: 'Sleep test',
    Description: 'Ten minutes, and your score is up to date.',
    Alias: 'clipboard-text',
    URL: 'questionnaire-intro',
    Type: 2,
    MediaBGColor: 'c6b3f0',
    needs: { what: 'test', Explaination: 'Opens again some weeks after your last one.' },
  },
  {
    Title: 'Sleep audit',
    Description: 'Eight questions, and what is worth a change.',
    Alias: 'checklist',
    URL: 'program/velnora/tools/sleep-audit/start',
    Type: 2,
    MediaBGColor: '7ccfc4',
  },
  {
    Title: 'Worry safe',
    Description: 'Lock a worry away until you have time for it.',
    Alias: 'lock',
    URL: 'program/velnora/tools/worry-safe/start',
    Type: 2,
    MediaBGColor: 'a9aad9',
  },
  {
    Title: 'Thought destroyer',
    Description: 'Some thoughts need no answer. They only need to go.',
    Alias: 'balloon',
    URL: 'program/velnora/sleep/thoughts/start',
    Type: 2,
    MediaBGColor: 'f4b53f',
  },
  {
    Title: 'Your action plan',
    Description: 'What your results point to, and what else would help.',
    Alias: 'clipboard-list',
    URL: 'director/personalised-program',
    Type: 2,
    MediaBGColor: 'f4b49a',
  },
  {
    Title: 'A busy head',
    Description: 'The coach talks it quiet with you, one question after another.',
    Alias: 'message-circle',
    URL: 'program/velnora/tools/coach/start',
    Type: 2,
    MediaBGColor: '9ec5f4',
  },
  {
    Title: 'Your goal',
    Description: 'One habit for the next weeks, and the hours that you want to sleep.',
    Alias: 'target',
    URL: 'program/velnora/sleep/goals/start',
    Type: 2,
    MediaBGColor: '7ccfc4',
  },
  {
    Title: 'How did it go?',
    Description: 'Last night, and your goal, in half a minute.',
    Alias: 'checkbox',
    URL: 'program/velnora/sleep/goal-log/start',
    Type: 2,
    MediaBGColor: 'c6b3f0',
    needs: { what: 'goal', Explaination: 'Choose a goal first.' },
  },
  {
    Title: 'Tonight',
    Description: 'When your evening begins, and what comes next.',
    Alias: 'sunset-2',
    URL: 'program/velnora/sleep/tonight/start',
    Type: 2,
    MediaBGColor: 'a9aad9',
    needs: { what: 'evening', Explaination: 'Plan your wind-down first.' },
  },
  {
    Title: 'Your pattern',
    Description: 'What your good nights have in common.',
    Alias: 'sleep-report',
    URL: 'program/velnora/sleep/check-in/start',
    Type: 2,
    MediaBGColor: '9ec5f4',
    needs: { what: 'diary', Explaination: 'Opens once you have written down seven nights.' },
  },
  {
    Title: 'Actions',
    Description: 'Short things to read, hear or do that fit your results.',
    Alias: 'list-check',
    URL: 'home/actions',
    Type: 2,
    MediaBGColor: 'f4b53f',
  },
  {
    Title: 'Good night',
    Description: '',
    Alias: 'moon-stars',
    URL: 'program/velnora/closing/good-night/start',
    Type: 4,
    MediaBGColor: '9ec5f4',
  },
  {
    Title: 'Open your safe',
    Description: '',
    Alias: 'lock-open',
    URL: 'program/mental-master/mental-master/worry-safe-open/start',
    Type: 4,
    MediaBGColor: 'a9aad9',
  },
  {
    Title: 'Next habit hack',
    Description: '',
    Alias: 'habit',
    URL: 'program/daily-habit-hacks/start',
    Type: 4,
    MediaBGColor: 'f4b49a',
  },
  {
    Title: 'Sleep tracker',
    Description: '',
    Alias: 'wearables',
    URL: 'manage-wearables',
    Type: 4,
    MediaBGColor: 'c6b3f0',
  },
  {
    Title: 'Through a hard night',
    Description: '',
    Alias: 'moon',
    URL: '/guides/hard-night',
    external: true,
    Type: 4,
    MediaBGColor: 'f4b53f',
  },
];
