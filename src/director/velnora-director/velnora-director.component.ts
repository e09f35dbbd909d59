import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { pictureStyle } from '../../core/picture-style';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';
import { DirectorRiskComponent } from '../director-risk/director-risk.component';
import { Director } from '../models/director';
import { DirectorTrack } from '../models/director-track';
import { DirectorTrackOption } from '../models/director-track-option';
import { VelnoraDirectorService } from '../velnora-director.service';

/** One concern of the action plan: what it is, the ways of acting on it, and what the person says about them all. */
@Component({
  selector: 'velnora-director',
  templateUrl: './velnora-director.component.html',
  styleUrl: '../director-pages.css',
  imports: [SharedModule, DirectorRiskComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VelnoraDirectorComponent extends PageBase {
  private readonly VelnoraDirectorService = inject(VelnoraDirectorService);

  Director: Director | null = null;
  /** What the person has just said, until the server has it. */
  answer: DirectorTrackOption | null = null;

  override ngOnInit(): void {
    super.ngOnInit();
    // The page stays when only the director in its address changes.
    this.untilLeft(this.route.paramMap.subscribe(() => this.onReady()));
  }

  override onReady(): void {
    if (!this.ContextService.isUserAuthenticated()) return this.RedirectUnauthenticatedUser();
    super.onReady();
    this.ContextService.setNavigationScreen(true);
    const alias = this.route.snapshot.paramMap.get('id');
    if (alias) void this.load(alias);
  }

  isReady(): boolean {
    return this.Director !== null;
  }

  getDirectorCover(): Record<string, string> {
    const { Alias = '', MediaBGColor = '' } = this.Director ?? {};
    return pictureStyle(this.AssetService.getAssetEx(`program-director/${Alias}/cover`, `${Alias}.jpg`), { MediaBGColor });
  }

  /** The person has done what the track is about. */
  isStatusActioned(track: DirectorTrack): boolean {
    return track.ActionConfirmed && track.SelectedOption?.MediaClass === 'complete';
  }

  isOptionMatchingStatus(option: DirectorTrackOption): boolean {
    return option.Value === this.Director?.Value;
  }

  onClickMoreInfo(track: DirectorTrack): void {
    const [director, alias] = [this.Director?.Alias ?? '', track.Alias].map(encodeURIComponent);
    this.onTransition(true, `director/${director}/${alias}`);
  }

  /** Records an option for every track, and leaves once the server has taken them all. The first refusal ends it. */
  async onClickOption(option: DirectorTrackOption): Promise<void> {
    const director = this.Director;
    if (!director || this.isNavigationDisabled()) return;
    this.answer = option;
    const submit = async ({ PTDID }: DirectorTrack) => {
      const reply = await this.VelnoraDirectorService.SubmitOption(option, director.PDID, PTDID);
      if (!reply.Succeeded) throw reply;
    };
    try {
      await this.busy(() => this.whileOpen(Promise.all(director.Tracks.map(submit))));
      this.onBackStep();
    } catch {
      this.ContextService.setError('There was an error setting your action, please try again in a few moments.');
    }
    this.answer = null;
  }

  onBackStep(): void {
    this.onTransition(false, 'home');
  }

  onSwipeRight(): void {
    this.onBackStep();
  }

  private async load(alias: string): Promise<void> {
    const record = await this.fetch(this.VelnoraDirectorService.GetDirector(alias));
    this.onTransitionReset();
    this.Director = this.VelnoraDirectorService.createDirector(record);
    const { Title, Alias, HighRisk } = this.Director;
    this.ContextService.track(TrackEvents.NEXT_STEPS_CATEGORY, TrackCategories.UPSELL, TrackActions.VIEW, 1, {
      CategoryTitle: Title,
      CategoryAlias: Alias,
      HighRisk,
    });
    this.onAnimationIntro();
  }
}
