import { CharacterIdCounter } from '../../core/constants/enums';
import { from, model, number, text } from '../../core/models/model';

/** A whole number from `start` on, one of `count`. */
const draw = (start: number, count: number) => start + Math.floor(count * Math.random());

/** One letter, with the way that it will fly. */
export class ThoughtCharacter {
  /** The gap between two words is an invisible dot, which stays where it is. */
  readonly Char: string;
  readonly Space: boolean;
  /** Unlike that of any other letter since the app started. */
  readonly Id = CharacterIdCounter.ID++;
  /** In pixels, and always off the screen. */
  readonly Top: number;
  readonly Left = draw(-100, 200);
  /** In degrees. */
  readonly Rotate = draw(20, 60);
  readonly Skew = draw(-100, 200);
  readonly Scale = 1 + 4 * Math.random();
  /** In seconds. */
  readonly Offset = 0.1 + 0.3 * Math.random();

  constructor(character: string) {
    this.Space = character === ' ';
    this.Char = this.Space ? '.' : character;
    const top = draw(-1200, 2400);
    this.Top = top < 0 ? Math.min(top, -800) : Math.max(top, 800);
  }
}

/** The letters of a word and the gap after it. */
class ThoughtWord {
  readonly WordBody: ThoughtCharacter[];

  constructor(word: string) {
    // What people see as one letter, such as an emoji, may be made of several characters.
    const characters = Array.from(new Intl.Segmenter().segment(word), ({ segment }) => segment);
    this.WordBody = [...characters, ' '].map((character) => new ThoughtCharacter(character));
  }
}

const words = (thought: unknown): ThoughtWord[] =>
  thought == null ? [] : text(thought).split(' ').map((word) => new ThoughtWord(word));

/** A thought to be rid of, and how. */
export class ThoughtDestroyerContentConfig extends model({
  Thought: text,
  ThoughtBody: from('Thought', words),
  /** One of `ThoughtDestroyerModes`. */
  DisplayMode: number,
}) {
  /** Seconds until it begins. */
  Counter = 3;
  Exploding = false;
  Exploded = false;

  /** Puts the thought back together, to be destroyed in this way. */
  restart(mode: number): void {
    this.DisplayMode = mode;
    this.Counter = 3;
    this.Exploding = this.Exploded = false;
  }

  /** Every letter that can be seen, from the first to the last. */
  get letters(): ThoughtCharacter[] {
    return this.ThoughtBody.flatMap(({ WordBody }) => WordBody).filter(({ Space }) => !Space);
  }
}
