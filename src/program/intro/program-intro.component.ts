import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AssetService } from '../../core/services/asset.service';
import { SharedModule } from '../../shared/shared.module';
import { IntroContentConfig } from '../models/simple-contents';
import { ProgramContentPageBase } from '../program-content-page-base';

/** Opens a section with its icon, a title and a few words. */
@Component({
  selector: 'program-intro',
  templateUrl: './program-intro.component.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramIntroComponent extends ProgramContentPageBase {
  private readonly AssetService = inject(AssetService);

  ProgramIntro: IntroContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    const intro: IntroContentConfig = this.content.ConfigData;
    this.ProgramIntro = intro;
    this.offerNext(intro.ButtonLabel, 'Start');
    this.onAnimationIntro();
  }

  /** The section's icon. */
  getImagePath(): string {
    const { Program, ProgramSection } = this.ProgramService;
    return this.AssetService.getAssetExSVG(`program/${Program?.Alias}/icons`, `${ProgramSection?.Alias}.svg`);
  }
}
