import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AssetService } from '../../../core/services/asset.service';
import { SharedModule } from '../../../shared/shared.module';
import { ComparisionListContentConfig } from '../../models/comparisons';
import { ProgramContentPageBase } from '../../program-content-page-base';

/** What the person puts before their sleep, and what after it. */
@Component({
  selector: 'program-comparision-list',
  templateUrl: './program-comparision-list.component.html',
  styleUrl: './program-comparision-list.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramComparisionListComponent extends ProgramContentPageBase {
  private readonly AssetService = inject(AssetService);

  ProgramComparisionList: ComparisionListContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    this.ProgramComparisionList = this.content.ConfigData;
    this.offerNext('Next');
    this.onAnimationIntro();
  }

  /** The section's icon. */
  getImagePath(): string {
    const { Program, ProgramSection } = this.ProgramService;
    return this.AssetService.getAssetExSVG(`program/${Program?.Alias}/icons`, `${ProgramSection?.Alias}.svg`);
  }
}
