import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { VibrationService } from '../../core/services/vibration.service';
import { AudioHappening, AudioPlayer } from '../../shared/audio/audio-player';
import { SharedModule } from '../../shared/shared.module';
import { RelaxationContentConfig, RelaxationTrack } from '../models/relaxation';
import { Surroundings } from '../../shared/surroundings';
import { RelaxationPage } from './relaxation-page';

/** How long the screen stays bright after a touch. */
const BRIGHT = 15_000;

const EVENTS: Partial<Record<AudioHappening, [event: string, action: string]>> = {
  play: [TrackEvents.MEDITATION_PLAY, TrackActions.CLICK],
  pause: [TrackEvents.MEDITATION_PAUSED, TrackActions.CLICK],
  ended: [TrackEvents.MEDITATION_ENDED, TrackActions.SUBMIT],
  error: [TrackEvents.MEDITATION_ERROR, TrackActions.ERROR],
};

/** Plays one track. People listen to it in bed, so the screen gets dark soon, until somebody touches it. */
@Component({
  selector: 'relaxation-player',
  templateUrl: './relaxation-player.component.html',
  styleUrl: './relaxation-player.component.css',
  imports: [SharedModule],
  // An iPhone keeps a tap on plain content to itself when nothing around it takes clicks, and the document doesn't count.
  host: { '(click)': 'brighten()', '(document:keydown)': 'brighten()' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class RelaxationPlayerComponent extends RelaxationPage<RelaxationTrack> {
  private readonly VibrationService = inject(VibrationService);
  readonly player = new AudioPlayer({
    onHappening: (happening) => this.onHappening(happening),
    onProgress: (percent) => (this.Relaxation!.PlaybackValue = percent),
  });

  /** The track is one of several; the list of them is where one comes from and goes back to. */
  RelaxationPlaylistMode = false;
  isDark = false;

  private readonly surroundings = new Surroundings(['actionBar', 'account-header']);
  private darkening: ReturnType<typeof setTimeout> | undefined;

  override onReady(): void {
    super.onReady();
    const { Playlist }: RelaxationContentConfig = this.content.ConfigData;
    const alias = this.route.snapshot.paramMap.get('relaxationId');
    const track = Playlist.find(({ Alias }) => Alias === alias);
    this.RelaxationPlaylistMode = Playlist.length > 1;
    if (!track) return;
    this.Relaxation = track;
    this.player.open(this.AssetService.getMediaAssetEx('meditations', `${track.MediaName}.mp3`));
    if (this.isBeside()) this.ProgramService.removeNextStep();
    else this.offerNext('Next');
    this.track(TrackEvents.MEDITATION_VIEW, TrackActions.VIEW);
    this.onAnimationIntro();
  }

  override ngOnDestroy(): void {
    this.player.release();
    this.surroundings.release();
    this.ContextService.disableNavigation(false);
    super.ngOnDestroy();
  }

  getImagePathStyle(): Record<string, string> {
    return this.getPictureStyle('cover', this.Relaxation!);
  }

  /** Lights the screen, and lets it get dark again while the track plays. */
  brighten(): void {
    this.isDark = false;
    this.cancelLater(this.darkening);
    if (this.player.AudioPlaying) this.darkening = this.later(BRIGHT, () => (this.isDark = true));
  }

  override onNextStep(): void {
    if (!this.isBeside()) super.onNextStep();
  }

  override onBackStep(): void {
    if (this.RelaxationPlaylistMode) this.onTransition(false, this.getRoute('list'));
    else if (this.content.RootPSICID) this.onBackButtonRoot();
    else super.onBackStep();
  }

  /** The player was opened from another page of the item, and leads back there only. */
  private isBeside(): boolean {
    return this.RelaxationPlaylistMode || this.content.RootPSICID > 0;
  }

  private onHappening(happening: AudioHappening): void {
    const event = EVENTS[happening];
    if (event) this.track(...event);
    if (happening === 'play' || happening === 'pause') this.handlePlayback();
    if (happening !== 'ended') return;
    if (this.VibrationService.isEnabled()) this.VibrationService.vibrate(1000);
    this.later(500, () => this.onNextStep());
  }

  /** While a track plays, the way to other pages is closed and what stands around the page is gone. */
  private handlePlayback(): void {
    const isPlaying = this.player.AudioPlaying;
    this.ContextService.disableNavigation(isPlaying);
    this.surroundings.show(!isPlaying);
    // The end of a track leaves a sleeper in the dark.
    if (isPlaying) this.brighten();
    else this.cancelLater(this.darkening);
  }

  private track(event: string, action: string): void {
    const { Title, Alias } = this.Relaxation!;
    const place = this.ProgramService.getTrackedPlace();
    this.ContextService.track(event, TrackCategories.MEDITATION, action, 1, { Title, Alias, ...place });
  }
}
