import { inject } from '@angular/core';
import { fromEvent, Subscription } from 'rxjs';
import { ContextService } from '../../core/services/context.service';
import { DeviceInsomniaService } from '../../core/services/device-insomnia.service';
import { ScreenOrientationService } from '../../core/services/screen-orientation.service';
import { Surroundings } from '../surroundings';

/** What happened to a video, for whoever records it. */
export type VideoHappening = 'play' | 'pause' | 'ended' | 'error';

interface VideoPlayerOptions {
  /** Style classes of what fades out around the video while it plays. */
  surroundings: string[];
  onHappening?: (happening: VideoHappening) => void;
}

/** What stands around a film in a program. */
export const AROUND_PROGRAMS = ['actionBar', 'clouds', 'horizon-line', 'glow', 'account-header', 'onboarding-body-program'];

/** Full screen under the names that browsers gave it. */
interface FullScreenElement {
  webkitEnterFullScreen?(): void;
  webkitRequestFullscreen?(): void;
  mozRequestFullScreen?(): void;
  webkitExitFullscreen?(): void;
  mozCancelFullScreen?(): void;
}
interface FullScreenPage {
  webkitFullscreenElement?: Element | null;
  mozFullScreenElement?: Element | null;
  webkitExitFullscreen?(): void;
  mozCancelFullScreen?(): void;
}

/**
 * Plays one video of a page in full screen: it turns the screen, keeps it awake and the app busy, and undoes all of
 * that when the video stops, however it stops. Create it where services can be injected, and show it with `<video-area>`.
 */
export class VideoPlayer {
  VideoFile: HTMLVideoElement | null = null;
  bVideoPlaying = false;
  /** The video's metadata has loaded. */
  VideoCanPlay = false;
  VideoError = false;
  /** Full screen was asked for and has not been left yet. */
  bFullScreen = false;

  private readonly ContextService = inject(ContextService);
  private readonly ScreenOrientationService = inject(ScreenOrientationService);
  private readonly DeviceInsomniaService = inject(DeviceInsomniaService);
  private readonly surroundings: Surroundings;
  private listening = new Subscription();
  private endBusy: (() => void) | undefined;

  constructor(private readonly options: VideoPlayerOptions) {
    this.surroundings = new Surroundings(options.surroundings, 'cubic-bezier(0.65, 0, 0.35, 1)');
  }

  /** Takes a video element over, and lets go of the one before it. */
  attach(video: HTMLVideoElement): void {
    if (video === this.VideoFile) return;
    this.release();
    this.listening = new Subscription();
    this.VideoFile = video;
    this.VideoCanPlay = false;
    this.VideoError = false;
    const on = (names: string, handler: () => void) => {
      for (const name of names.split(' ')) this.listening.add(fromEvent(video, name).subscribe(handler));
    };
    on('error', () => this.onVideoError());
    // Where the address stands in a source element, the failure is told there.
    const source = video.querySelector('source');
    if (source) this.listening.add(fromEvent(source, 'error').subscribe(() => this.onVideoError()));
    on('loadedmetadata', () => this.onVideoLoaded());
    on('ended', () => this.onVideoEnded());
    on('play', () => this.onVideoPlaybackBegin());
    on('pause', () => this.onVideoPlaybackStop());
    on('fullscreenchange webkitfullscreenchange mozfullscreenchange', () => this.onVideoPlaybackFullscreenChange());
    on('fullscreenerror webkitfullscreenerror mozfullscreenerror', () => this.onFullscreenRefused());
    on('webkitendfullscreen', () => this.onExitFullscreen());
    this.listening.add(fromEvent(document, 'backbutton').subscribe(() => this.onBackButton()));
    // It may have loaded, or failed, before anybody listened.
    if (video.readyState >= HTMLMediaElement.HAVE_METADATA) this.onVideoLoaded();
    else if (video.error || video.networkState === HTMLMediaElement.NETWORK_NO_SOURCE) this.onVideoError();
  }

  /** Lets go of the video and puts everything back that it changed. */
  release(): void {
    if (!this.VideoFile) return;
    this.listening.unsubscribe();
    this.surroundings.release();
    this.VideoFile.pause();
    this.VideoFile.querySelectorAll('source').forEach((source) => source.remove());
    this.VideoFile.removeAttribute('src');
    this.VideoFile.load();
    this.VideoFile = null;
    this.bVideoPlaying = false;
    this.restoreScreen();
  }

  onClickToogleVideo(): void {
    if (!this.VideoCanPlay) return;
    if (this.bVideoPlaying) this.onClickPauseVideo();
    else this.onClickPlayVideo();
  }

  onClickPlayVideo(): void {
    if (!this.VideoCanPlay || !this.VideoFile) return;
    this.bFullScreen = true;
    // A play that is refused leaves the play control in its place. One that is paused before it begins stays in full screen.
    this.VideoFile.play()?.catch(({ name }) => name !== 'AbortError' && this.onExitFullscreen());
    this.enterFullScreen(this.VideoFile);
  }

  onClickPauseVideo(): void {
    if (this.VideoCanPlay) this.VideoFile?.pause();
  }

  onVideoError(): void {
    this.options.onHappening?.('error');
    this.VideoError = true;
    this.VideoCanPlay = false;
    if (!this.bVideoPlaying) return;
    this.bVideoPlaying = false;
    this.handlePlayback();
    this.leaveFullScreen();
    this.restoreScreen();
  }

  onVideoLoaded(): void {
    this.VideoCanPlay = true;
  }

  onVideoPlaybackBegin(): void {
    this.bVideoPlaying = true;
    this.options.onHappening?.('play');
    this.handlePlayback();
    // Outside full screen the pause control has to stay within reach.
    if (this.bFullScreen) this.setBusy(true);
    if (this.ScreenOrientationService.isEnabled()) this.ScreenOrientationService.landscape();
    if (this.DeviceInsomniaService.isEnabled()) this.DeviceInsomniaService.keepAwake();
  }

  onVideoPlaybackStop(): void {
    this.options.onHappening?.('pause');
    this.bVideoPlaying = false;
    this.handlePlayback();
    if (!this.bFullScreen) this.restoreScreen();
  }

  onVideoEnded(): void {
    this.options.onHappening?.('ended');
    this.onVideoPlaybackStop();
    this.leaveFullScreen();
  }

  onVideoPlaybackFullscreenChange(): void {
    const page = document as Document & FullScreenPage;
    const holder = page.fullscreenElement ?? page.webkitFullscreenElement ?? page.mozFullScreenElement;
    if (!holder) this.onExitFullscreen();
  }

  onExitFullscreen(): void {
    if (this.bVideoPlaying) this.onClickPauseVideo();
    this.restoreScreen();
  }

  /** Fades what stands around the video out while it plays, and back in. */
  handlePlayback(): void {
    this.surroundings.show(!this.bVideoPlaying);
  }

  /** The video plays on in the page, where a tap pauses it. */
  private onFullscreenRefused(): void {
    this.bFullScreen = false;
    this.setBusy(false);
  }

  /** The phone's back button ends a film in full screen, and the page stays. */
  private onBackButton(): void {
    if (!this.bFullScreen) return;
    this.leaveFullScreen();
    this.onExitFullscreen();
  }

  private enterFullScreen(video: HTMLVideoElement & FullScreenElement): void {
    try {
      if (video.webkitEnterFullScreen) video.webkitEnterFullScreen();
      else if (video.webkitRequestFullscreen) video.webkitRequestFullscreen();
      else if (video.mozRequestFullScreen) video.mozRequestFullScreen();
      else if (video.requestFullscreen) video.requestFullscreen().catch(() => this.onFullscreenRefused());
      else this.onFullscreenRefused();
    } catch {
      this.onFullscreenRefused();
    }
  }

  private leaveFullScreen(): void {
    const page = document as Document & FullScreenPage;
    const video = this.VideoFile as (HTMLVideoElement & FullScreenElement) | null;
    if (video?.webkitExitFullscreen) video.webkitExitFullscreen();
    else if (page.webkitExitFullscreen) page.webkitExitFullscreen();
    else if (page.mozCancelFullScreen) page.mozCancelFullScreen();
    else if (page.fullscreenElement) page.exitFullscreen().catch(() => undefined);
  }

  private restoreScreen(): void {
    this.bFullScreen = false;
    if (this.ScreenOrientationService.isEnabled()) this.ScreenOrientationService.portrait();
    if (this.DeviceInsomniaService.isEnabled()) this.DeviceInsomniaService.allowSleepAgain();
    this.setBusy(false);
  }

  /** Ends only the busy state that this video began. */
  private setBusy(busy: boolean): void {
    if (busy) this.endBusy ??= this.ContextService.keepBusy();
    else this.endBusy?.();
    if (!busy) this.endBusy = undefined;
  }
}
