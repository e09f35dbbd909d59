import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { SharedModule } from '../../shared/shared.module';
import { GpLetterContentConfig } from '../models/simple-contents';
import { ProgramContentPageBase } from '../program-content-page-base';

/** Tells what became of the letter to the person's doctor, which the server has written and sent. */
@Component({
  selector: 'program-gp-letter',
  templateUrl: './program-gp-letter.component.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramGpLetterComponent extends ProgramContentPageBase {
  ProgramGPLetter: GpLetterContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    this.ProgramGPLetter = this.content.ConfigData;
    this.offerNext('Done');
    const ShortComplete = { ShortComplete: 0 };
    this.ProgramService.trackItem(TrackEvents.PROGRAM_ITEM_COMPLETE, TrackActions.SUBMIT, ShortComplete);
    this.ProgramService.trackItem(TrackEvents.GP_LETTER, TrackActions.SUBMIT, ShortComplete, TrackCategories.GPLetter);
    this.onAnimationIntro();
  }

  isEmail(): boolean {
    return [1, 3].includes(this.ProgramGPLetter?.Receive ?? 0);
  }

  isDownload(): boolean {
    return [2, 3].includes(this.ProgramGPLetter?.Receive ?? 0);
  }

  /** Opens the letter outside the app. */
  onClickView(): void {
    window.open(this.ProgramGPLetter?.URL, '_system');
  }

  /** Whatever the program holds after the letter, the person goes on with their results. */
  override onNextStep(): void {
    if (this.isContentReady()) this.onTransition(false, 'results/first-time');
  }
}
