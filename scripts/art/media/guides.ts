/*
 * Holds the texts of guided relaxations and turns one of them into a finished track. A guide is a
 * list of sentences with pauses, and shared openings, endings and breaths are spread into the
 * lists. guidedTrack first has every sentence spoken, because only then is it known how long the
 * music must be, and then adds the voice to the music at the right places. Voice and music are
 * made at the same rate, so a position counted in samples means the same moment in both.
 */
import { music } from './music.ts';
import { speak } from './voice.ts';

/** What a voice says, each followed by so many seconds in which nothing has to happen. */
type Guide = [words: string, pause: number][];

/**
 * Spread into the start of every guide, so a change here is heard in all of them. Its pause runs
 * before the guide's first sentence of its own.
 */
const hello: Guide = [['Lie down, or sit the way you like it. Let your eyes close if they want to.', 5]];
/**
 * Its pause is also the end of the track. The music sinks during its last four seconds, so with 8
 * here the voice is long over when that begins. Keep the pause above 4.
 */
const goodbye: Guide = [['Stay here as long as you like. If sleep comes, let it come. Good night.', 8]];

/**
 * The pauses are counted from the end of the words, so one breath lasts 8.4 seconds and the time
 * it takes to say both lines.
 */
const breath: Guide = [
  ['Breathe in.', 3.4],
  ['And slowly out.', 5],
];

/** Guided relaxations, by the name of their track. */
export const guides: Record<string, Guide> = {
  'mindful-breathing-1': [
    ...hello,
    ['You do not have to change anything. Only notice that you are breathing.', 7],
    ['Feel where the air comes in. Cool at the nose. Then a little warmer on its way out.', 8],
    ['Let the out breath get longer than the in breath.', 4],
    ...breath,
    ...breath,
    ...breath,
    ['Go on like this by yourself.', 14],
    ['Thoughts will come. That is what heads do. When you notice one, say hello, and go back to the next breath.', 16],
    ['In. And out. There is nothing else to do.', 18],
    ...goodbye,
  ],
  'mindful-breathing-2': [
    ...hello,
    ['We will tighten one part of the body after the other, and let it go. Never so hard that it hurts.', 3],
    ['Make fists with both hands. Hold them.', 5],
    ['And let go. Feel the warmth run into your fingers.', 9],
    ['Pull your shoulders up to your ears. Hold.', 5],
    ['And let them fall. Let them be heavy.', 9],
    ['Squeeze your eyes shut, and press your lips together. Hold.', 5],
    ['And let go. Your forehead is smooth. Your jaw hangs loose.', 9],
    ['Pull in your belly. Hold.', 5],
    ['And let go. Let it rise and fall as it likes.', 9],
    ['Press your legs into the bed, and pull up your toes. Hold.', 5],
    ['And let go. Your legs are heavy. The bed carries them.', 11],
    ['Wander once through your whole body. Where something is still tight, breathe out into it.', 14],
    ...goodbye,
  ],
  'autogenic-training': [
    ...hello,
    ['Say each sentence after me, without a sound. You do not have to make it come true.', 4],
    ['My right arm is heavy.', 8],
    ['My left arm is heavy.', 8],
    ['Both arms are quite heavy.', 10],
    ['My legs are heavy.', 10],
    ['My hands are warm.', 10],
    ['My feet are warm.', 10],
    ['My heart beats calmly, and by itself.', 10],
    ['It breathes me.', 12],
    ['My forehead is pleasantly cool.', 12],
    ['I am calm, and I am heavy, and I am warm.', 14],
    ...goodbye,
  ],
  visualisation: [
    ...hello,
    ['Think of a place where you were once at ease. A shore, a garden, a kitchen in the evening. Take the first that comes.', 9],
    ['Look around there. What is close to you? What is far away?', 11],
    ['What colour is the light?', 10],
    ['Listen. There may be wind, or water, or somebody in the next room.', 12],
    ['Feel what is under your feet. Is it warm there, or cool?', 12],
    ['Find a spot to sit or lie down. Nobody needs you here. Nothing is late.', 14],
    ['Look once more at what you like best. You can come back to it whenever you want.', 15],
    ...goodbye,
  ],
  // As long as its name says.
  'ten-quiet-minutes': [
    ...hello,
    ['For the next ten minutes, nobody wants anything from you.', 10],
    ['Listen for a moment. What is the farthest sound that you can hear?', 18],
    ['And the nearest one? Perhaps it is your own breath.', 18],
    ['Leave the sounds where they are. They can get on without you.', 16],
    ['Feel the place where you sit or lie. It carries your whole weight. Give it a little more.', 20],
    ['Loosen your jaw. Let your tongue lie.', 16],
    ['Let your shoulders go down, by as much as they like.', 20],
    ['And your hands. They have held things all day. Now they hold nothing.', 24],
    ['Breathe in, and slowly out. Then let your breath do it alone.', 26],
    ['You will find yourself somewhere else now and then. In tomorrow, or in this morning. That is no mistake.', 16],
    ['When you notice it, come back to the next breath out.', 32],
    ['Still here. Or here again.', 32],
    ['If there is something that you must not forget, say it once to yourself. It will be there when we are done.', 24],
    ['And back to the breath. Out is the longer part.', 40],
    ['Nothing has to get better now. This is only a pause.', 43],
    ['Notice your forehead. Is it smooth?', 26.8],
    ['Once more your whole body, from the top to the toes. Wherever it is warm, stay for a while.', 40],
    ['There is nothing to add.', 48],
    ['These were ten minutes that belonged to you.', 8],
    ...goodbye,
  ],
  'body-scan': [
    ...hello,
    ['Go down to your feet with your attention. What do you feel there? Perhaps nothing. That is fine.', 10],
    ['Wander up your legs. The calves. The knees. The weight of your thighs.', 12],
    ['Feel your back, and all the places where it touches the bed.', 12],
    ['Your belly. It rises, and it sinks.', 12],
    ['Your hands. Each finger. The palms.', 11],
    ['Your shoulders. Your neck. Let them sink by the width of a hair.', 12],
    ['Your face. Around the eyes. Around the mouth.', 12],
    ['Now all of you at once. A body that rests.', 16],
    ...goodbye,
  ],
};

/** The voice of a guide over soft music. */
export function guidedTrack(guide: Guide, rate: number): Float32Array {
  // Speaks sentence by sentence, in order. A line that comes up three times, as in the breaths, is
  // spoken three times.
  const spoken = guide.map(([words, pause]) => ({ words: speak(words, rate), pause }));
  // Seconds of music before the first word. The music needs three of them to reach its full
  // volume.
  const opening = 5;
  // Starts from the opening and adds words and pauses. At a rate of 24,000, a sentence of 48,000
  // samples with a pause of 5 adds 2 + 5 = 7 seconds.
  const seconds = spoken.reduce((sum, { words, pause }) => sum + words.length / rate + pause, opening);
  // The music is the track itself, and the voice is added into it. An empty guide would leave just
  // the opening.
  const track = music(seconds, rate);
  // Counted in samples, not seconds, and perhaps not a whole number, since pauses such as 26.8 are
  // multiplied by the rate.
  let at = opening * rate;
  for (const { words, pause } of spoken) {
    // Added, not replaced, so the music goes on under the words. Rounding is needed because a
    // typed array silently drops a write to a broken index. The sums are not limited here;
    // writeWave cuts them to the range from -1 to 1.
    words.forEach((sample, i) => (track[Math.round(at) + i] += sample));
    // Must count just what the sum for the length counts, or the voice would run past the end. If
    // the first sentence has 48,000 samples and a pause of 5 at a rate of 24,000, it starts at
    // 120,000 and the next one at 288,000.
    at += words.length + pause * rate;
  }
  return track;
}
