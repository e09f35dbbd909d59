import { AfterViewChecked, ChangeDetectionStrategy, Component, ElementRef, inject, Input, NgZone, OnDestroy, ViewChild } from '@angular/core';
import { whenDrawn } from '../../core/when-drawn';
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
export class VideoAreaComponent implements AfterViewChecked, OnDestroy {
  @Input({ required: true }) player!: VideoPlayer;
  /** The video's element is named "video_" and this. */
  @Input({ required: true }) name = '';
  @Input({ required: true }) source = '';
  /** The style of the picture that covers the area until the video plays. */
  @Input() poster: Record<string, string> = {};

  private readonly element: HTMLElement = inject(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  private attaching?: ReturnType<typeof setTimeout>;
  private wasShown = false;

  /** Another source has an element of its own. The player takes it over once the page has been drawn with it. */
  @ViewChild('film') protected set film(film: ElementRef<HTMLVideoElement>) {
    clearTimeout(this.attaching);
    this.attaching = setTimeout(() => this.player.attach(film.nativeElement), 1);
  }

  /** The film takes the focus of its play control while it is to be seen, so that a keyboard pauses it, and gives it back. */
  ngAfterViewChecked(): void {
    if (this.wasShown === this.isShown()) return;
    this.wasShown = this.isShown();
    whenDrawn(this.zone, () => {
      const isFree = document.activeElement === document.body || this.element.contains(document.activeElement);
      const next = this.element.querySelector<HTMLElement>(this.isShown() ? 'video' : 'button');
      if (isFree) next?.focus({ preventScroll: true });
    });
  }

  ngOnDestroy(): void {
    clearTimeout(this.attaching);
    this.player.release();
  }

  /** It plays, or it is paused in full screen. */
  protected isShown(): boolean {
    return this.player.bVideoPlaying || this.player.bFullScreen;
  }
}
