/** A habit to practise day by day. */
export interface Goal {
  /**
   * Unique within the list but not consecutive: the ids run from 1 to 4 and go on at 14. An id is
   * therefore no array position, since `goals[4]` is the goal with id 14, and a goal has to be
   * found by comparing this field.
   */
  PGID: number;
  Title: string;
  /** Names the goal's icon. */
  Alias: string;
  /**
   * One short sentence of plain text, unlike the description, which carries tags.
   */
  Caption: string;
  /**
   * An HTML fragment, one paragraph in each goal. It has to be rendered as markup, or the tags
   * show up as text, and a literal < or & added here needs escaping.
   */
  Description: string;
  /** What the daily log asks. */
  Prompt: string;
  /**
   * Six hexadecimal digits without the leading #, so CSS needs one put in front: '3d3f86' becomes
   * #3d3f86.
   */
  MediaBGColor: string;
  /** 1 when a sleep tracker helps with it. */
  PromoteWearable?: 1;
}

/**
 * Listed by ascending id. The type makes the compiler reject a goal that lacks a required field,
 * but it does not notice an id or alias used twice. `PromoteWearable` is left out where it does
 * not apply, because its type allows 1 and not 0; test it for truthiness. The sample histories
 * refer to goals by the ids 1, 2 and 3, so renumbering those here means changing histories.ts as
 * well. The array is one shared object for all who import it, and sorting or editing it in place
 * would be seen by each of them.
 */
export const goals: Goal[] = [
  {
    PGID: 1,
    Title: 'Sleep 7\u20119 hours',
    Alias: 'sleep-hours',
    Caption: 'Give your body the night it asks for.',
    Description: '<p>Count back from the time you have to get up, and let the evening end there.</p>',
    Prompt: 'Did you sleep 7\u20119 hours today?',
    MediaBGColor: '3d3f86',
    PromoteWearable: 1,
  },
  {
    PGID: 2,
    Title: 'Wake up at the same time each day',
    Alias: 'regular-wake-up',
    Caption: 'A steady morning makes for a sleepy evening.',
    Description: '<p>Weekends count too. Nothing sets the body clock as firmly as getting up on time.</p>',
    Prompt: 'Did you wake up at your regular time today?',
    MediaBGColor: 'f4b49a',
    PromoteWearable: 1,
  },
  {
    PGID: 3,
    Title: 'Follow a wind-down routine',
    Alias: 'wind-down',
    Caption: 'Let the day fade out slowly.',
    Description: '<p>The same few quiet things in the same order. After a week or two they make you yawn.</p>',
    Prompt: 'Did you follow a wind-down routine yesterday?',
    MediaBGColor: '7a6aa6',
  },
  {
    PGID: 4,
    Title: 'Turn off screens 1 hour before bed',
    Alias: 'screens-off',
    Caption: 'An hour without news, email and bright light.',
    Description: '<p>Charge your phone in another room. What happens there can wait until breakfast.</p>',
    Prompt: 'Did you turn off screens an hour before bed yesterday?',
    MediaBGColor: '27357f',
  },
  {
    PGID: 14,
    Title: 'Exercise for 30 minutes each day',
    Alias: 'exercise',
    Caption: 'Tired legs sleep well.',
    Description: '<p>A brisk walk is enough. Keep the hard training out of the last hour or two before bed.</p>',
    Prompt: 'Did you exercise for 30 minutes yesterday?',
    MediaBGColor: '157a80',
  },
  {
    PGID: 15,
    Title: 'Avoid caffeine for 5\u20116 hours before bed',
    Alias: 'caffeine',
    Caption: 'Half of the afternoon coffee is still there at bedtime.',
    Description: '<p>Tea, cola and dark chocolate count as well. If you sleep lightly, make it eight hours. Find a warm drink for the evening that you like.</p>',
    Prompt: 'Did you avoid caffeine for 5\u20116 hours before bed yesterday?',
    MediaBGColor: '9c6b4f',
  },
  {
    PGID: 16,
    Title: 'Avoid or limit alcohol consumption',
    Alias: 'alcohol',
    Caption: 'It helps you fall asleep, and wakes you at three.',
    Description: '<p>If you do have a glass, have it with dinner, and water after it.</p>',
    Prompt: 'Did you avoid or limit alcohol yesterday?',
    MediaBGColor: '8f3f5b',
  },
  {
    PGID: 17,
    Title: 'Write down unhelpful thoughts and question them',
    Alias: 'thoughts',
    Caption: 'On paper, they get smaller.',
    Description: '<p>Write the thought down, then what you would say to a friend who had it.</p>',
    Prompt: 'Did you write down any unhelpful thoughts yesterday, and question them?',
    MediaBGColor: '5b5596',
  },
  {
    PGID: 18,
    Title: 'Do a daily relaxation exercise, like meditation or visualisation',
    Alias: 'relaxation',
    Caption: 'Ten minutes in which nothing has to happen.',
    Description: '<p>Slow breathing, a body scan, a place you like to think of. The same one every day works best.</p>',
    Prompt: 'Did you do a relaxation exercise yesterday?',
    MediaBGColor: '4a6f8f',
  },
  {
    PGID: 19,
    Title: 'Avoid heavy meals and snack on fresh fruit',
    Alias: 'light-meals',
    Caption: 'A light stomach keeps a night shift awake and lets you sleep after it.',
    Description: '<p>Eat your main meal before the shift, and pack something small for the early hours.</p>',
    Prompt: 'Did you avoid heavy meals and snack on fresh fruit yesterday?',
    MediaBGColor: '5f8a3f',
  },
  {
    PGID: 20,
    Title: 'Keep your phone on silent while you sleep',
    Alias: 'silent-phone',
    Caption: 'Your night may well be somebody else’s day.',
    Description: '<p>Let only the few people through who may wake you. Most phones can do that.</p>',
    Prompt: 'Did you keep your phone on silent while you slept?',
    MediaBGColor: '20245a',
  },
];
