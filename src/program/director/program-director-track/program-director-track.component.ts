import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppConstants } from '../../../core/constants/app-constants';
import { AccordionSection } from '../../../core/models/accordion-section';
import { pictureStyle } from '../../../core/picture-style';
import { AssetService } from '../../../core/services/asset.service';
import { InAppBrowserService } from '../../../core/services/in-app-browser.service';
import { DirectorTrackItem } from '../../../director/models/director-track-item';
import { SharedModule } from '../../../shared/shared.module';
import { ProgramDirector, ProgramDirectorTrack } from '../../models/director';
import { ProgramContentPageBase } from '../../program-content-page-base';
import { ProgramDirectorService } from '../program-director.service';

const { HOW_IT_WORKS, PROGRAM_OVERVIEW } = AppConstants.DirectorTracksDetail;

/** What to do about a concern, inside a program. */
@Component({
  selector: 'program-director-track',
  templateUrl: './program-director-track.component.html',
  styleUrl: './program-director-track.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramDirectorTrackComponent extends ProgramContentPageBase {
  private readonly AssetService = inject(AssetService);
  private readonly InAppBrowserService = inject(InAppBrowserService);
  private readonly ProgramDirectorService = inject(ProgramDirectorService);

  Director: ProgramDirector | null = null;
  Track: ProgramDirectorTrack | null = null;
  Accordion: AccordionSection[] = [];
  /** The decision is on its way. */
  bSubmitting = false;

  override onReady(): void {
    super.onReady();
    this.ProgramDirectorService.ProgramDirectorCollection = this.content.ConfigData;
    const director = this.ProgramDirectorService.getDirectorByAlias(this.route.snapshot.paramMap.get('trackAlias') ?? '');
    if (!director?.Track) return this.onTransition(false, this.ProgramDirectorService.routeOf('summary'));
    this.Director = director;
    this.Track = director.Track;
    this.Accordion = [
      ...(this.Track.Description ? [new AccordionSection('Program overview', PROGRAM_OVERVIEW, false)] : []),
      ...(this.Track.Steps.length ? [new AccordionSection('How it works', HOW_IT_WORKS, false)] : []),
    ];
    this.offerNext(this.Track.PrimaryAction?.SimpleLabel ?? '', 'Next');
    this.offerBack('Back');
    this.content.MediaBGSecondaryColor = this.ProgramService.BackgroundTint = director.MediaBGSecondaryColor;
    this.onAnimationIntro();
  }

  override isContentReady(): boolean {
    return this.Track !== null;
  }

  isOverview({ Alias }: AccordionSection): boolean {
    return Alias === PROGRAM_OVERVIEW;
  }

  getThumb({ Alias, MediaBGSecondaryColor, MediaPlacement }: DirectorTrackItem): Record<string, string> {
    const picture = Alias && this.AssetService.getAssetEx(`program/${Alias}/thumbs`, `${Alias}.jpg`);
    return pictureStyle(picture, { MediaBGColor: MediaBGSecondaryColor, MediaPlacement });
  }

  override onNextStep(): void {
    if (this.Track?.PrimaryAction) void this.onClickPrimary();
    else super.onNextStep();
  }

  /** With a single concern the plan would lead right back here, so back leaves it. */
  override onBackStep(): void {
    const { Directors } = this.content.ConfigData;
    if (Directors.length === 1) super.onBackStep();
    else this.onTransition(false, this.ProgramDirectorService.routeOf('summary'));
  }

  /** Records that the person takes the track's action, and leads there. */
  async onClickPrimary(): Promise<void> {
    const { Director, Track } = this;
    const option = Track?.PrimaryAction;
    if (!Director || !Track || !option || this.ContextService.isDisableNavigation()) return;
    this.bSubmitting = true;
    const [confirmed, active] = [Number(option.ConfirmAction), Number(option.TrackActive)];
    const reply = await this.busy(() =>
      this.ProgramDirectorService.SubmitStatus(option.Value, Track.PTDID, Director.PDID, confirmed, active),
    );
    if (reply.Succeeded) {
      Track.Status = option.Value;
      Track.ActionConfirmed = option.ConfirmAction;
      Track.SelectedOption = option;
    }
    if (!this.isOpen) return;
    const isOutside = Track.External && Track.ActionURL !== '';
    if (reply.Succeeded && !isOutside) return this.follow(Director, Track.ActionURL);
    this.bSubmitting = false;
    this.onAnimationIntro();
    if (reply.Succeeded) this.InAppBrowserService.open(Track.ActionURL);
    else this.ContextService.setError('There was an error setting your action, please try again in a few moments.');
  }

  /** Goes to an action of the app, from which back leads on in the plan; without one the plan goes on at once. */
  private follow(director: ProgramDirector, action: string): void {
    const resolve = this.ProgramDirectorService.leadBack(director);
    if (action) this.leaveProgram(action, true);
    else this.onTransition(true, resolve);
  }
}
