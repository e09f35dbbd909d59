import { TestBed } from '@angular/core/testing';
import { DeviceInsomniaService } from '../../core/services/device-insomnia.service';
import { AudioPlayer } from './audio-player';

describe('AudioPlayer', () => {
  let player: AudioPlayer;
  let happened: (string | number)[];
  let awake: boolean;

  beforeEach(() => {
    vi.useFakeTimers();
    happened = [];
    awake = false;
    const insomnia = { isEnabled: () => true, keepAwake: () => (awake = true), allowSleepAgain: () => (awake = false) };
    TestBed.configureTestingModule({ providers: [{ provide: DeviceInsomniaService, useValue: insomnia }] });
    const sound = HTMLMediaElement.prototype;
    vi.spyOn(sound, 'load').mockImplementation(() => undefined);
    vi.spyOn(sound, 'play').mockImplementation(async () => tell('play'));
    vi.spyOn(sound, 'pause').mockImplementation(() => tell('pause'));
    const note = (what: string | number) => void happened.push(what);
    player = TestBed.runInInjectionContext(() => new AudioPlayer({ onHappening: note, onProgress: note }));
    player.open('advice.mp3');
  });

  afterEach(() => {
    player.release();
    vi.restoreAllMocks();
    vi.useRealTimers();
  });

  const tell = (event: string) => void player.AudioFile?.dispatchEvent(new Event(event));
  const position = (currentTime: number, duration: number) =>
    Object.defineProperties(player.AudioFile, { currentTime: { value: currentTime, writable: true }, duration: { value: duration } });

  it('plays what has loaded, tells its progress, and is ready for another time at the end', () => {
    player.onClickTooglePlayback();
    expect([player.AudioPlaying, player.TapDelay]).toEqual([false, true]);
    vi.advanceTimersByTime(400);
    expect(player.TapDelay).toBe(false);

    tell('loadedmetadata');
    player.onClickTooglePlayback();
    expect([player.AudioPlaying, awake]).toEqual([true, true]);
    position(59.7, 60);
    vi.advanceTimersByTime(1000);
    // The last position stays just below the length.
    tell('pause');
    tell('ended');
    vi.advanceTimersByTime(5000);
    expect(happened).toEqual(['loaded', 'play', 99, 'pause', 100, 'ended']);
    expect([player.AudioPlaying, awake, player.AudioFile!.currentTime]).toEqual([false, false, 0]);
  });

  it('leaves the play control in its place when the browser refuses to begin', async () => {
    vi.spyOn(HTMLMediaElement.prototype, 'play').mockRejectedValue(new DOMException('', 'NotAllowedError'));
    tell('loadedmetadata');
    player.onClickPlayAudio();
    await Promise.resolve();
    expect([player.AudioCanPlay, player.AudioRefused, player.AudioPlaying, awake]).toEqual([true, true, false, false]);
  });

  it.each([
    ['the sound breaks off', () => tell('error'), ['pause', 'error']],
    ['the page goes', () => player.release(), []],
    ['another sound follows', () => player.open('next.mp3'), []],
  ])('lets the phone sleep when %s', (_, end, told) => {
    player.onClickPlayAudio();
    happened = [];
    end();
    vi.advanceTimersByTime(3000);
    expect([player.AudioPlaying, awake, happened]).toEqual([false, false, told]);
  });
});
