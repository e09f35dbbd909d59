import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppConstants } from '../../core/constants/app-constants';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { AccordionSection } from '../../core/models/accordion-section';
import { pictureStyle } from '../../core/picture-style';
import { InAppBrowserService } from '../../core/services/in-app-browser.service';
import { SharedModule } from '../../shared/shared.module';
import { VideoPageBase } from '../../shared/video-page-base';
import { DirectorRiskComponent } from '../director-risk/director-risk.component';
import { Director } from '../models/director';
import { DirectorTrack } from '../models/director-track';
import { DirectorTrackOption } from '../models/director-track-option';
import { VelnoraDirectorService } from '../velnora-director.service';

/** The track that leads to the companion app for the sleep of babies, and what its users have to know. */
const COMPANION_TRACK = 'lunessa';
const COMPANION_NOTE =
  '<p><b>Download the Lunessa app from your app store, and sign in there with your Velnora account.</b></p>';

const COOL_OFF = 500;

/**
 * One way of acting on a concern, with the button that leads there: into the app, or out to a partner. With a further
 * part in its address the page stands alone and offers no way into the app.
 */
@Component({
  selector: 'velnora-director-track',
  templateUrl: './velnora-director-track.component.html',
  styleUrl: '../director-pages.css',
  imports: [SharedModule, DirectorRiskComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VelnoraDirectorTrackComponent extends VideoPageBase {
  private readonly InAppBrowserService = inject(InAppBrowserService);
  private readonly VelnoraDirectorService = inject(VelnoraDirectorService);

  Director: Director | null = null;
  Track: DirectorTrack | null = null;
  /** The alias of the director in the address. */
  DirectorLink = '';
  /** The page stands alone. */
  bDirect = false;
  Accordion: AccordionSection[] = [];

  // Opening

  override ngOnInit(): void {
    super.ngOnInit();
    this.onReady();
  }

  override onReady(): void {
    super.onReady();
    if (!this.ContextService.isUserAuthenticated()) return this.RedirectUnauthenticatedUser();
    // The page stays when only the track in its address changes.
    this.untilLeft(this.route.paramMap.subscribe(() => this.openTrack()));
  }

  /** Shows the track that the address names. */
  openTrack(): void {
    const [id, track, direct] = ['id', 'track', 'direct'].map((name) => this.route.snapshot.paramMap.get(name));
    if (!id || !track) return this.navigate('platform');
    this.bDirect = !!direct;
    // The header of the tabs leads home.
    this.ContextService.setNavigationScreen(!this.bDirect);
    this.DirectorLink = id;
    this.Accordion = [];
    this.bVideoMedia = false;
    void this.refreshDirectorTrack(id, track);
  }

  async refreshDirectorTrack(directorAlias: string, trackAlias: string): Promise<void> {
    const record = await this.fetch(this.VelnoraDirectorService.GetDirector(directorAlias));
    this.onTransitionReset();
    const director = this.VelnoraDirectorService.createDirector(record);
    const track = director.Tracks.filter(({ Alias }) => Alias === trackAlias).at(-1);
    if (!track) return this.navigate(this.getBackPath());
    this.Director = director;
    this.Track = track;
    this.showTrack(track);
  }

  isReady(): boolean {
    return this.Track !== null;
  }

  private showTrack(track: DirectorTrack): void {
    this.VelnoraDirectorService.calculateTrackStatus(track);
    if (track.Description) {
      this.Accordion = [new AccordionSection('More Information', AppConstants.DirectorTracksDetail.MORE_INFO, false)];
    }
    if (track.Alias === COMPANION_TRACK) track.LongDescription = COMPANION_NOTE + track.LongDescription;
    this.trackItem(TrackEvents.NEXT_STEPS_ITEM, TrackActions.VIEW);
    if (this.AssetService.isMediaVideo(track.MediaType)) {
      const folder = `program/${track.Alias}`;
      this.createVideo(track.MediaName, folder, track.MediaName, TrackEvents.NEXT_STEPS_ITEM, TrackCategories.UPSELL);
    }
    this.onAnimationIntro();
  }

  // What the page shows

  isHighRisk(): boolean {
    return this.Director?.HighRisk === 1;
  }

  /** The words for what the person recorded. */
  getSelectedLabel(): string {
    return this.Track?.SelectedOption?.TitleStatus ?? '';
  }

  /** A track that is done leads nowhere any more, unless it leads outside. */
  isPrimaryShown(): boolean {
    return !this.Track?.StatusComplete || this.Track.External;
  }

  isMoreInformation(): boolean {
    return !!this.Track?.Items[0]?.Description;
  }

  /** The track's picture, which is also the poster of its video; "" for a track without media. */
  getPoster(): string {
    const { Alias = '', MediaName = '', MediaType = 0 } = this.Track ?? {};
    if (!MediaName) return '';
    return this.AssetService.isMediaVideo(MediaType)
      ? this.AssetService.getAssetEx(`program/${Alias}/poster`, `${MediaName}.jpg`)
      : this.AssetService.getAssetEx(`program/${Alias}/cover`, MediaName);
  }

  getPosterPath(): Record<string, string> {
    return pictureStyle(this.getPoster(), { MediaBGColor: this.Track?.MediaBGColor });
  }

  onClickToogleAccordion(section: AccordionSection): void {
    if (section.CoolOff) return;
    section.CoolOff = true;
    section.DetailOpen = !section.DetailOpen;
    this.later(COOL_OFF, () => (section.CoolOff = false));
    if (section.DetailOpen) this.trackItem(TrackEvents.NEXT_STEPS_ITEM_MORE_INFO, TrackActions.CLICK);
  }

  // The action

  /** Follows the track, from the button at the top or the one below the text. */
  onClickPrimary(target: 'hero' | 'body'): void {
    const track = this.Track;
    if (!track) return;
    this.trackItem(TrackEvents.NEXT_STEPS_PRIMARY_ACTION, TrackActions.CLICK, { Target: target });
    if (track.External) {
      void this.recordPrimaryOption(track);
      this.InAppBrowserService.open(track.ActionURL);
    } else {
      this.setBackRoute();
      this.onTransition(true, track.ActionURL);
    }
  }

  getPrimaryOption(): DirectorTrackOption | undefined {
    return this.Track?.Options.find(({ PrimaryAction }) => PrimaryAction);
  }

  private async recordPrimaryOption(track: DirectorTrack): Promise<void> {
    const option = this.getPrimaryOption();
    if (!option || !this.Director) return;
    const reply = await this.VelnoraDirectorService.SubmitOption(option, this.Director.PDID, track.PTDID);
    if (!reply.Succeeded) return;
    track.Status = option.Value;
    track.ActionConfirmed = option.ConfirmAction;
    track.SelectedOption = option;
  }

  // Leaving

  /** The address of the director; "" for a page that stands alone. */
  getBackPath(): string {
    return this.bDirect ? '' : `director/${encodeURIComponent(this.DirectorLink)}`;
  }

  onBackStep(): void {
    if (this.bDirect) void this.signOut();
    else this.onTransition(false, this.getBackPath());
  }

  onBackToCategory(): void {
    this.trackItem(TrackEvents.NEXT_STEPS_ITEM_BACK, TrackActions.CLICK);
    this.onBackStep();
  }

  onSwipeRight(): void {
    if (!this.isNavigationDisabled()) this.onBackStep();
  }

  private trackItem(event: string, action: string, more: Record<string, unknown> = {}): void {
    this.ContextService.track(event, TrackCategories.UPSELL, action, 1, {
      Title: this.Track?.Title,
      Alias: this.Track?.Alias,
      CategoryTitle: this.Director?.Title,
      CategoryAlias: this.Director?.Alias,
      HighRisk: this.Director?.HighRisk,
      ...more,
    });
  }
}
