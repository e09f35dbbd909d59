import { ChangeDetectionStrategy, Component, ElementRef, Input, OnDestroy, ViewChild } from '@angular/core';
import { pictureStyle } from '../../core/picture-style';
import { SharedBasics } from '../shared-basics';
import { VideoPlayer } from './video-player';

/**
 * A video with its poster and play control. The page makes the player, and reads there how it goes:
 *
 *     readonly player = new VideoPlayer({ surroundings: ['account-header', 'actionBar'] });
 *
 *     <video-area [player]="player" [name]="VideoId" [source]="getVideoPath()" [poster]="getPosterPath()" />
 */
@Component({
  selector: 'video-area',
  templateUrl: './video-area.component.html',
  styleUrl: './video-area.css',
  imports: [SharedBasics],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VideoAreaComponent implements OnDestroy {
  @Input({ required: true }) player!: VideoPlayer;
  /** The video's element is named "video_" and this. */
  @Input({ required: true }) name = '';
  @Input({ required: true }) source = '';
  /** The picture that covers the area until the video plays. */
  @Input() poster = '';
  /** Which part of the poster matters, as a background position. */
  @Input() placement = '';

  protected readonly pictureStyle = pictureStyle;
  private attaching?: ReturnType<typeof setTimeout>;

  /** Another source has an element of its own. The player takes it over once the page has been drawn with it. */
  @ViewChild('film') protected set film(film: ElementRef<HTMLVideoElement>) {
    clearTimeout(this.attaching);
    this.attaching = setTimeout(() => this.player.attach(film.nativeElement), 1);
  }

  ngOnDestroy(): void {
    clearTimeout(this.attaching);
    this.player.release();
  }
}
