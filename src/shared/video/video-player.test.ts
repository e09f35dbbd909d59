import { TestBed } from '@angular/core/testing';
import { ContextService } from '../../core/services/context.service';
import { VideoHappening, VideoPlayer } from './video-player';

describe('VideoPlayer', () => {
  let player: VideoPlayer;
  let video: HTMLVideoElement;
  let header: HTMLElement;
  let busy: boolean;
  let happened: VideoHappening[];

  const keepBusy = () => {
    busy = true;
    return () => (busy = false);
  };

  beforeEach(() => {
    busy = false;
    happened = [];
    TestBed.configureTestingModule({
      providers: [{ provide: ContextService, useValue: { keepBusy } }],
    });
    header = document.body.appendChild(document.createElement('header'));
    header.className = 'account-header';
    video = document.body.appendChild(document.createElement('video'));
    video.play = async () => void video.dispatchEvent(new Event('play'));
    video.pause = () => void video.dispatchEvent(new Event('pause'));
    video.load = () => undefined;
    video.requestFullscreen = async () => undefined;
    player = TestBed.runInInjectionContext(
      () => new VideoPlayer({ surroundings: ['account-header'], onHappening: (event) => happened.push(event) }),
    );
    player.attach(video);
  });

  afterEach(() => {
    header.remove();
    video.remove();
  });

  const load = () => video.dispatchEvent(new Event('loadedmetadata'));

  it('plays only what has loaded, and is busy until full screen is left', () => {
    player.onClickToogleVideo();
    expect(player.bVideoPlaying).toBe(false);

    load();
    player.onClickToogleVideo();
    expect([player.bVideoPlaying, busy, header.style.opacity]).toEqual([true, true, '0']);

    player.onClickToogleVideo();
    expect([player.bVideoPlaying, busy]).toEqual([false, true]);

    video.dispatchEvent(new Event('fullscreenchange'));
    expect([busy, header.style.opacity]).toEqual([false, '1']);
    expect(happened).toEqual(['play', 'pause']);
  });

  it('leaves the app usable when full screen is refused', async () => {
    video.requestFullscreen = () => Promise.reject(new TypeError('not allowed'));
    load();
    player.onClickToogleVideo();
    await Promise.resolve();
    await Promise.resolve();
    expect([player.bVideoPlaying, busy]).toEqual([true, false]);
  });

  it('stays in full screen when it is paused before it has begun', async () => {
    video.play = () => Promise.reject(new DOMException('Interrupted by a call to pause()', 'AbortError'));
    load();
    player.onClickToogleVideo();
    await Promise.resolve();
    await Promise.resolve();
    expect(player.bFullScreen).toBe(true);
  });

  it.each([
    ['the page goes', () => player.release()],
    ['the video breaks off', () => video.dispatchEvent(new Event('error'))],
    ["the phone's Back is pressed", () => document.dispatchEvent(new Event('backbutton'))],
  ])('puts everything back when %s', (_, end) => {
    load();
    player.onClickToogleVideo();
    end();
    expect([player.bVideoPlaying, busy, header.style.opacity || '1']).toEqual([false, false, '1']);
  });
});
