import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { SharedBasics } from '../shared-basics';
import { VideoPlayer } from './video-player';

/**
 * A video with its poster and play control. Whoever places it owns the player and attaches the element
 * "video_" + name to it:
 *
 *   <video-area [player]="player" [name]="MediaName" [source]="getVideoPath()" [poster]="getPosterPath()" />
 */
@Component({
  selector: 'video-area',
  templateUrl: './video-area.component.html',
  styleUrl: './video-area.css',
  imports: [SharedBasics],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VideoAreaComponent {
  @Input({ required: true }) player!: VideoPlayer;
  /** The video's element is named "video_" and this. */
  @Input({ required: true }) name = '';
  @Input({ required: true }) source = '';
  /** The picture that covers the area until the video plays. */
  @Input() poster = '';
  /** Which part of the poster matters, as a background position. */
  @Input() placement = '';
}
