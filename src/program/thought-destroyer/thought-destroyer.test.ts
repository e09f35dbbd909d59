import { TestBed } from '@angular/core/testing';
import { genericFailure } from '../../core/api/api-response';
import { VibrationService } from '../../core/services/vibration.service';
import { openContent, SampleContents } from '../../testing/open-content';
import { provideApp } from '../../testing/providers';
import { ThoughtDestroyerContentConfig } from '../models/thought-destroyer';
import { ThoughtDestroyerDestroyComponent } from './thought-destroyer-destroy.component';
import { ThoughtDestroyerLandingComponent } from './thought-destroyer-landing.component';
import { ThoughtDestroyerService } from './thought-destroyer.service';
import { Farewells } from './thought-farewells';

function lettersOf(Thought: string) {
  const thought = new ThoughtDestroyerContentConfig();
  thought.populate({ Thought });
  return thought.letters;
}

describe('the ways of a thought', () => {
  it.each([
    // the way, the thought, how long it takes, its sounds and when the last of them is heard
    ['release', 1, 'a ❤️ b', 1000, 3, 500],
    ['play', 3, 'a', 500, 1, 0],
    ['vaporise', 4, 'ten letters', 1100, 10, 900],
    ['release nothing', 1, '  ', 0, 0, undefined],
    ['release a whole story', 1, 'x'.repeat(3000), 20_493.333, 80, 19_750],
    ['explode', 2, '', 7900, 1, 0],
    ['kick away', 5, '', 5300, 1, 4800],
  ])('%s', (_what, mode, thought, length, sounds, last) => {
    const farewell = Farewells[mode]!(lettersOf(thought));
    expect(farewell.length).toBeCloseTo(length, 2);
    expect([farewell.sounds.length, farewell.sounds.at(-1)?.[0]]).toEqual([sounds, last]);
    expect(Math.max(0, ...farewell.tweens.map(({ at, duration }) => at + duration))).toBeLessThanOrEqual(farewell.length + 1);
  });

  it('plays with the first letter last', () => {
    const letters = lettersOf('good night');
    const order = Farewells[3]!(letters).tweens.map(({ who }) => who[0]);
    expect([order.at(-1), new Set(order).size]).toEqual([letters[0], 9]);
  });
});

describe('the thought destroyer', () => {
  let vibrate: ReturnType<typeof vi.fn>;
  let heard: string[];

  beforeEach(() => {
    vi.useFakeTimers();
    vibrate = vi.fn();
    heard = [];
    vi.stubGlobal('Audio', class {
      constructor(address: string) {
        heard.push(address.replace(/.*\/(.*)\.mp3.*/, '$1'));
      }
    });
    TestBed.configureTestingModule({
      providers: [...provideApp(), { provide: VibrationService, useValue: { isEnabled: () => true, vibrate } }],
    });
  });
  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
  });

  const contents = (DisplayMode: number): SampleContents => ({
    'step-5': ['THOUGHT_DESTROYER', { Thought: 'Oh no', DisplayMode }],
    'step-6': ['THOUGHT_DESTROYER', { Thought: 'Oh no' }],
  });

  it('counts down, lets the letters go and leads on', async () => {
    const { page, look, context, led } = openContent(ThoughtDestroyerDestroyComponent, contents(4));
    const badge = () => look().querySelector('.thought-destroyer-count-down')?.textContent;
    const seen = [badge()];
    for (let second = 0; second < 3; second++) {
      await vi.advanceTimersByTimeAsync(1000);
      seen.push(badge());
    }
    expect(seen).toEqual(['3', '2', '1', undefined]);
    page.onNextStep();
    await vi.advanceTimersByTimeAsync(480);
    expect([context.isPanelMoving(), led, vibrate.mock.calls]).toEqual([true, [], []]);
    await vi.advanceTimersByTimeAsync(20);
    expect([context.isPanelMoving(), led, vibrate.mock.calls]).toEqual([false, ['step-6/x'], [[1000]]]);
    expect([heard, look().querySelector('section')]).toEqual([Array(4).fill('woosh'), null]);
  });

  it('does not stay locked when it does not know the way', async () => {
    const { context, led } = openContent(ThoughtDestroyerDestroyComponent, contents(9));
    await vi.advanceTimersByTimeAsync(3000);
    expect([context.isPanelMoving(), led]).toEqual([false, ['step-6/x']]);
  });

  it('stops everything that was still to come when somebody leaves', async () => {
    const { context, led, leave } = openContent(ThoughtDestroyerDestroyComponent, contents(1));
    await vi.advanceTimersByTimeAsync(3300);
    leave();
    expect([context.isPanelMoving(), heard.length]).toEqual([false, 2]);
    await vi.advanceTimersByTimeAsync(20_000);
    expect([led, heard.length, vibrate.mock.calls]).toEqual([[], 2, []]);
  });

  it('destroys the same thought again in another way, whether or not the server hears of it', async () => {
    const { page, led, programs } = openContent(ThoughtDestroyerLandingComponent, contents(1));
    const service = TestBed.inject(ThoughtDestroyerService);
    const send = vi.spyOn(service, 'SetDisplayMode');
    vi.spyOn(service, 'Call').mockResolvedValue(genericFailure());
    const held = programs.ProgramSectionItem!.SectionItemsContentData[0].ConfigData;
    Object.assign(held, { Exploded: true, Exploding: true, Counter: 0 });
    void page.onClickMethod(5);
    void page.onClickMethod(2);
    await vi.advanceTimersByTimeAsync(0);
    expect([held.Exploded, held.Exploding, held.Counter, held.DisplayMode]).toEqual([false, false, 3, 5]);
    expect([led, send.mock.calls, service.takeChosen()]).toEqual([['<step-5/tool/thought-destroyer/destroy'], [[5]], 5]);
  });
});
