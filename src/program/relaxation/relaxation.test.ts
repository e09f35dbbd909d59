import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { VibrationService } from '../../core/services/vibration.service';
import { openContent } from '../../testing/open-content';
import { provideApp } from '../../testing/providers';
import { RelaxationListComponent } from './relaxation-list.component';
import { RelaxationPlayerComponent } from './relaxation-player.component';

const tracks = ['rain', 'waves'].map((Alias) => ({ Alias, Title: Alias, MediaName: Alias }));

describe('relaxing', () => {
  let vibrate: ReturnType<typeof vi.fn>;

  beforeEach(() => {
    vi.useFakeTimers();
    vibrate = vi.fn();
    const sound = HTMLMediaElement.prototype;
    vi.spyOn(sound, 'load').mockReturnValue();
    vi.spyOn(sound, 'play').mockImplementation(async function (this: HTMLMediaElement) {
      this.dispatchEvent(new Event('play'));
    });
    vi.spyOn(sound, 'pause').mockImplementation(function (this: HTMLMediaElement) {
      this.dispatchEvent(new Event('pause'));
    });
    TestBed.configureTestingModule({
      providers: [
        ...provideApp(),
        { provide: VibrationService, useValue: { isEnabled: () => true, vibrate } },
        { provide: ActivatedRoute, useValue: { snapshot: { paramMap: convertToParamMap({ relaxationId: 'rain' }) } } },
      ],
    });
  });
  afterEach(() => {
    TestBed.resetTestingModule();
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  /** Opens a page on a content of the item, which may have been opened from the content after it. */
  function open<Page extends RelaxationListComponent | RelaxationPlayerComponent>(page: new () => Page, count = 1, RootPSICID = 0) {
    return openContent(page, {
      listen: ['RELAXATION', { Title: 'Sounds', Playlist: tracks.slice(0, count) }, { RootPSICID }],
      end: ['COMPLETE', {}],
    });
  }
  const tell = (page: RelaxationPlayerComponent, event: string) => void page.player.AudioFile!.dispatchEvent(new Event(event));

  it.each([
    // how many tracks, the content that it was opened from, where the end leads, and where back does
    [1, 0, ['end/x'], '<home'],
    [2, 0, [], '<listen/tool/relaxation/list'],
    [1, 2, [], '<end/x'],
  ])('with %i tracks, opened from %i, ends at %j and goes back to %s', async (count, root, next, back) => {
    const { page, context, programs, led, tracked } = open(RelaxationPlayerComponent, count, root);
    expect(programs.isNextStep()).toBe(next.length > 0);
    tell(page, 'loadedmetadata');
    page.player.onClickTooglePlayback();
    expect(context.isDisableNavigation()).toBe(true);
    tell(page, 'ended');
    expect([context.isDisableNavigation(), vibrate.mock.calls, page.Relaxation!.PlaybackValue]).toEqual([false, [[1000]], 100]);
    expect(tracked).toEqual(['Meditation View', 'Meditation Play', 'Meditation Paused', 'Meditation Ended']);
    await vi.advanceTimersByTimeAsync(600);
    page.onBackStep();
    expect(led).toEqual([...next, back]);
  });

  it('gets dark while it plays and bright at a touch, and gives the app back when the sound breaks off or the page goes', async () => {
    const { page, look, context, leave } = open(RelaxationPlayerComponent);
    tell(page, 'loadedmetadata');
    page.player.onClickTooglePlayback();
    await vi.advanceTimersByTimeAsync(15_000);
    const seen = [page.isDark];
    look().querySelector<HTMLElement>('.darkness')!.click();
    seen.push(page.isDark);
    await vi.advanceTimersByTimeAsync(15_000);
    expect([...seen, page.isDark]).toEqual([true, false, true]);

    tell(page, 'error');
    expect([context.isDisableNavigation(), page.player.AudioError]).toEqual([false, true]);
    page.player.onClickPlayAudio();
    leave();
    await vi.advanceTimersByTimeAsync(1000);
    expect(context.isDisableNavigation()).toBe(false);
  });

  it('offers next on the list only when the item goes on from there', () => {
    const { page, programs, led } = open(RelaxationListComponent, 2);
    page.onClickRelaxation(page.Relaxation!.Playlist[1]);
    page.onNextStep();
    expect([programs.isNextStep(), led]).toEqual([true, ['listen/tool/relaxation/waves', 'end/x']]);
    expect(open(RelaxationListComponent, 2, 2).programs.isNextStep()).toBe(false);
  });
});
