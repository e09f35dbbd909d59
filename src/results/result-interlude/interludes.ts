/** Where one of the short pages before and after the results leads. */
export interface Interlude {
  /** The time of night of its scene: it brightens towards the end. */
  scene: string;
  /** Where a swipe to the left leads, or what follows by itself. */
  forward: string;
  /** Where a swipe to the right and the back button lead; without it there is no way back. */
  back?: string;
  /** What the swipe is for; without it the page goes on by itself. */
  hint?: string;
}

const PROGRAM = 'program/velnora/newbie/vosk-setup/start';
const GOAL_SETTING = 'program/sleep-reset/goals/goal-setting/start';

/** The pages by their addresses. */
export const interludes: Record<string, Interlude> = {
  'results-intro': { scene: 'night-begin', forward: 'results/first-time' },
  'results-outro': {
    scene: 'night-middle',
    forward: PROGRAM,
    back: 'results/first-time',
    hint: 'Swipe next to start.',
  },
  'results-post-intro': { scene: 'night-begin', forward: 'results-post', hint: 'Swipe next to see results.' },
  'results-post-outro': {
    scene: 'evening',
    forward: 'results-change/overview',
    back: 'results-post',
    hint: 'Swipe next to see results.',
  },
  'results-post-complete': {
    scene: 'night-middle',
    forward: GOAL_SETTING,
    back: 'results-change/overview',
    hint: 'Swipe next to set goal.',
  },
};
