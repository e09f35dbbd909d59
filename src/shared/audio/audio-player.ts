import { inject } from '@angular/core';
import { fromEvent, Subscription } from 'rxjs';
import { DeviceInsomniaService } from '../../core/services/device-insomnia.service';

/** What happened to a sound. At its end it pauses first. */
export type AudioHappening = 'loaded' | 'play' | 'pause' | 'ended' | 'error';

interface AudioPlayerOptions {
  onHappening?: (happening: AudioHappening) => void;
  /** Hears every second how much has played, in whole percent, and at the end 100. */
  onProgress?: (percent: number) => void;
}

/** For how long after a tap on the play control further ones are taken for the same. */
const TAP_DELAY = 400;

/**
 * Plays the sounds of a page, one at a time, and keeps the phone awake meanwhile. Create it where services can be
 * injected, `open` a sound, and `release` it when the page goes:
 *
 *     readonly player = new AudioPlayer({ onHappening: (happening) => this.onAudioHappening(happening) });
 */
export class AudioPlayer {
  AudioFile: HTMLAudioElement | null = null;
  /** The sound's metadata has loaded. */
  AudioCanPlay = false;
  AudioPlaying = false;
  AudioError = false;
  /** The browser wants a tap before it lets anything sound. */
  AudioRefused = false;
  /** The play control has just been tapped; the page lies under something that takes the next taps. */
  TapDelay = false;

  private readonly DeviceInsomniaService = inject(DeviceInsomniaService);
  private listening = new Subscription();
  private AudioTimer: ReturnType<typeof setInterval> | undefined;
  private tapTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly options: AudioPlayerOptions = {}) {}

  /** Loads a sound in place of the one before it. It plays when it is told to. */
  open(address: string): void {
    this.release();
    const file = new Audio(address);
    this.AudioFile = file;
    const on = (name: string, handler: () => void) => this.listening.add(fromEvent(file, name).subscribe(handler));
    on('loadedmetadata', () => this.onAudioLoaded());
    on('error', () => this.onAudioError());
    // The phone pauses a sound by itself, for a call or when the headphones are pulled out.
    on('play', () => this.onAudioBegin());
    on('pause', () => this.onAudioPause());
    on('ended', () => this.onAudioFinish());
  }

  /** Ends the sound and lets go of it, without a word to the page. */
  release(): void {
    this.listening.unsubscribe();
    this.listening = new Subscription();
    clearTimeout(this.tapTimer);
    this.TapDelay = this.AudioCanPlay = this.AudioError = this.AudioRefused = false;
    if (this.AudioPlaying) this.rest();
    if (!this.AudioFile) return;
    this.AudioFile.pause();
    this.AudioFile.removeAttribute('src');
    this.AudioFile.load();
    this.AudioFile = null;
  }

  onClickTooglePlayback(): void {
    this.TapDelay = true;
    clearTimeout(this.tapTimer);
    this.tapTimer = setTimeout(() => (this.TapDelay = false), TAP_DELAY);
    if (!this.AudioCanPlay) return;
    if (this.AudioPlaying) this.onClickPauseAudio();
    else this.onClickPlayAudio();
  }

  /** A browser may refuse what nobody has tapped for; the play control then stays in its place. */
  onClickPlayAudio(): void {
    const file = this.AudioFile;
    file?.play()?.catch((reason) => (this.AudioRefused = file === this.AudioFile && reason?.name === 'NotAllowedError'));
  }

  onClickPauseAudio(): void {
    this.AudioFile?.pause();
  }

  private onAudioLoaded(): void {
    this.AudioCanPlay = true;
    this.options.onHappening?.('loaded');
  }

  private onAudioBegin(): void {
    this.AudioPlaying = true;
    this.AudioRefused = false;
    if (this.DeviceInsomniaService.isEnabled()) this.DeviceInsomniaService.keepAwake();
    clearInterval(this.AudioTimer);
    this.AudioTimer = setInterval(() => this.options.onProgress?.(this.getProgress()), 1000);
    this.options.onHappening?.('play');
  }

  private onAudioPause(): void {
    if (!this.AudioPlaying) return;
    this.rest();
    this.options.onHappening?.('pause');
  }

  private onAudioFinish(): void {
    this.onAudioPause();
    this.options.onProgress?.(100);
    if (this.AudioFile) this.AudioFile.currentTime = 0;
    this.options.onHappening?.('ended');
  }

  private onAudioError(): void {
    this.onAudioPause();
    this.AudioCanPlay = false;
    this.AudioError = true;
    this.options.onHappening?.('error');
  }

  /** Nothing plays any more, so the phone may sleep. */
  private rest(): void {
    this.AudioPlaying = false;
    clearInterval(this.AudioTimer);
    if (this.DeviceInsomniaService.isEnabled()) this.DeviceInsomniaService.allowSleepAgain();
  }

  /** 0 for a sound that doesn't say how long it is. */
  private getProgress(): number {
    const { currentTime, duration } = this.AudioFile!;
    return Math.floor((currentTime / duration) * 100) || 0;
  }
}
