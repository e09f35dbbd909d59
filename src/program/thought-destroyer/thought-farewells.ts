import { ThoughtDestroyerModes } from '../../core/constants/enums';
import { MotionStyles } from '../../shared/motion';
import { ThoughtCharacter } from '../models/thought-destroyer';

/** One movement. `who` is some letters, or everything with a style class. */
export interface Tween {
  at: number;
  duration: number;
  who: ThoughtCharacter[] | string;
  to: MotionStyles;
  easing?: string;
}

/** How a thought goes. All times are in milliseconds, and count from the end of the countdown. */
export interface Farewell {
  length: number;
  tweens: Tween[];
  sounds: [at: number, name: string][];
}

const SPEEDING_UP = 'cubic-bezier(0.5, 0, 0.75, 0)';
const SLOWING_DOWN = 'cubic-bezier(0.25, 1, 0.5, 1)';
const STRUCK = 'cubic-bezier(0.5, 1, 0.89, 1)';

/** A long text goes faster than a sentence, so that nobody waits for minutes. */
const LONGEST = 20_000;

/** Letters rise and fade. */
function releaseText(letters: ThoughtCharacter[]): Farewell {
  return oneByOne(letters, 250, 500, () => 'swoosh', () => 'translate3d(0, -800px, 0) scale(3)');
}

/** Every letter plays a note; the first one is the last to go. */
function playText(letters: ThoughtCharacter[]): Farewell {
  const shuffled: ThoughtCharacter[] = [];
  for (const letter of letters) shuffled.splice(Math.floor(Math.random() * shuffled.length), 0, letter);
  const note = () => `piano-${1 + Math.floor(4 * Math.random())}`;
  return oneByOne(shuffled, 250, 500, note, ({ Rotate }) => `scale(3) rotateX(${Rotate}deg)`);
}

/** Letters fold away. */
function vaporiseText(letters: ThoughtCharacter[]): Farewell {
  return oneByOne(letters, 100, 200, () => 'woosh', () => 'perspective(128px) rotateX(84deg) rotateY(90deg) scale(3)');
}

/** For people who want no movement: letter after letter is gone, without a sound. */
export function fadeText(letters: ThoughtCharacter[]): Farewell {
  return { ...oneByOne(letters, 100, 200, () => '', () => 'none'), sounds: [] };
}

/** A fuse hisses, then everything flies apart and the screen cracks. */
function explodeText(letters: ThoughtCharacter[]): Farewell {
  const bang = 1500;
  const grown = bang + 400;
  const flights = letters.map((letter): Tween => {
    const { Skew, Rotate, Scale, Left, Top, Offset } = letter;
    const transform = `skewX(${-Skew}deg) rotateX(${Rotate}deg) scale(${Scale}) translate3d(${Left}px, ${Top}px, 0)`;
    const duration = 1000 * Offset;
    return { at: grown - duration, duration, who: [letter], to: { opacity: 0, transform } };
  });
  return {
    length: 7900,
    sounds: [[0, 'explode']],
    tweens: [
      { at: bang, duration: 400, who: 'blast', to: { scale: [0.02, 1], opacity: [1, 0.4] } },
      { at: bang, duration: 400, who: 'blastwave', to: { scale: [0.0125, 1], opacity: [1, 0.4] } },
      { at: bang, duration: 400, who: 'fire', to: { scale: [0.033, 1], opacity: [1, 1] } },
      { at: bang, duration: 100, who: 'fire-effect', to: { opacity: [0.8, 0.6] }, easing: SPEEDING_UP },
      ...flights,
      { at: bang + 100, duration: 100, who: 'fire-effect', to: { opacity: 0.8 }, easing: SPEEDING_UP },
      { at: bang + 200, duration: 1000, who: 'fire-effect', to: { opacity: 0 }, easing: SPEEDING_UP },
      { at: grown, duration: 2000, who: 'fire', to: { scale: 0.667, opacity: 0 }, easing: SPEEDING_UP },
      { at: grown, duration: 100, who: 'shattered', to: { opacity: 1 } },
      { at: 5000, duration: 2000, who: 'shattered', to: { opacity: 0 } },
      { at: 5000, duration: 1000, who: 'blastwave', to: { opacity: 0 } },
      { at: 6000, duration: 1000, who: 'blast', to: { opacity: 0 } },
    ],
  };
}

/** The thought curls up into a ball, and a boot takes care of that. */
function kickawayText(letters: ThoughtCharacter[]): Farewell {
  const beside = { translate: '-122px 0', rotate: '-4deg' };
  const spin = { rotate: ['0deg', '-1660deg'], scale: [1, 0.1], filter: ['blur(0px)', 'blur(20px)'], opacity: [1, 0] } satisfies MotionStyles;
  return {
    length: 5300,
    sounds: [[4800, 'kick']],
    tweens: [
      { at: 0, duration: 1000, who: letters, to: { transform: 'scale(10)' } },
      { at: 800, duration: 1000, who: 'thought-container', to: spin, easing: SPEEDING_UP },
      { at: 1300, duration: 500, who: 'ball', to: { scale: 1, rotate: ['0deg', '-1080deg'], opacity: 1 }, easing: SLOWING_DOWN },
      { at: 1800, duration: 500, who: 'ball', to: { filter: 'blur(0px)' }, easing: SLOWING_DOWN },
      { at: 2300, duration: 1000, who: 'bootContainer', to: beside, easing: SLOWING_DOWN },
      { at: 3800, duration: 800, who: 'bootContainer', to: { translate: '0 0', rotate: '-60deg' }, easing: SLOWING_DOWN },
      { at: 4600, duration: 200, who: 'bootContainer', to: beside, easing: STRUCK },
      { at: 4800, duration: 500, who: 'ball', to: { translate: ['0 0', '-600px -600px'], rotate: '1800deg', opacity: 0 }, easing: STRUCK },
      { at: 4800, duration: 500, who: 'bootContainer', to: { translate: '-156px -200px', rotate: '120deg', opacity: 0 }, easing: SLOWING_DOWN },
    ],
  };
}

/** What belongs to each way of destroying a thought. */
export const Farewells: Record<number, ((letters: ThoughtCharacter[]) => Farewell) | undefined> = {
  [ThoughtDestroyerModes.RELEASE]: releaseText,
  [ThoughtDestroyerModes.DESTROY]: explodeText,
  [ThoughtDestroyerModes.PLAY]: playText,
  [ThoughtDestroyerModes.VAPORISE]: vaporiseText,
  [ThoughtDestroyerModes.KICKAWAY]: kickawayText,
};

function oneByOne(
  letters: ThoughtCharacter[],
  every: number,
  duration: number,
  sound: () => string,
  transform: (letter: ThoughtCharacter) => string,
): Farewell {
  const count = letters.length;
  const pace = Math.min(every, LONGEST / count);
  return {
    length: count && duration + pace * (count - 1),
    tweens: letters.map((letter, i) => ({ at: i * pace, duration, who: [letter], to: { opacity: 0, transform: transform(letter) } })),
    sounds: Array.from({ length: Math.ceil((count * pace) / every) }, (_, i) => [i * every, sound()]),
  };
}
