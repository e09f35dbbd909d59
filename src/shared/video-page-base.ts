import { Directive } from '@angular/core';
import { PageBase } from './page-base';
import { VideoHappening, VideoPlayer } from './video/video-player';

const EVENTS: Record<VideoHappening, string> = {
  play: 'Video Play',
  pause: 'Video Paused',
  ended: 'Video Ended',
  error: 'Video Error',
};

/**
 * A page that shows one intro video above its own content. It calls `createVideo` once that content has loaded, and has
 * in its template:
 *
 *     @if (isVideoMedia()) {
 *       <video-area [player]="player" [name]="VideoId" [source]="getVideoPath()" [poster]="…" />
 *     }
 */
@Directive()
export abstract class VideoPageBase extends PageBase {
  /** The page has a video. */
  bVideoMedia = false;
  /** The video's element is named "video_" and this. */
  VideoId = '';
  VideoPath = '';
  VideoFileName = '';
  /** The first words of the video's analytics events, and their category. */
  VideoTrackId = '';
  VideoTrackCategory = '';
  IgnoreTracking = false;

  readonly player = new VideoPlayer({
    surroundings: ['account-header', 'actionBar'],
    onHappening: (happening) => this.trackVideo(happening),
  });

  isVideoMedia(): boolean {
    return this.bVideoMedia;
  }

  /** Prepares the video that the template is about to show. */
  createVideo(
    id: string,
    path: string,
    fileName: string,
    trackId: string,
    trackCategory: string,
    ignoreTracking?: boolean | number,
  ): void {
    this.bVideoMedia = true;
    this.VideoId = id;
    this.VideoPath = path;
    this.VideoFileName = fileName;
    this.VideoTrackId = trackId;
    this.VideoTrackCategory = trackCategory;
    this.IgnoreTracking = Number(ignoreTracking) === 1;
  }

  getVideoPath(): string {
    return this.AssetService.getMediaAssetEx(this.VideoPath, this.VideoFileName + '.mp4');
  }

  isVideoPlaying(): boolean {
    return this.player.bVideoPlaying;
  }

  /** Whether the video is to be seen: it plays, or it is paused in full screen. */
  isVideoPlayingActive(): boolean {
    return this.player.bVideoPlaying || this.player.bFullScreen;
  }

  isVideoReady(): boolean {
    return this.player.VideoCanPlay;
  }

  isVideoError(): boolean {
    return this.player.VideoError;
  }

  onClickToogleVideo(): void {
    this.player.onClickToogleVideo();
  }

  onClickPlayVideo(): void {
    this.player.onClickPlayVideo();
  }

  onClickPauseVideo(): void {
    this.player.onClickPauseVideo();
  }

  getTrackMetadata(): Record<string, unknown> {
    return { VideoPath: this.getVideoPath() };
  }

  private trackVideo(happening: VideoHappening): void {
    if (this.IgnoreTracking) return;
    const event = `${this.VideoTrackId} ${EVENTS[happening]}`;
    this.ContextService.track(event, this.VideoTrackCategory, happening, 1, this.getTrackMetadata());
  }
}
