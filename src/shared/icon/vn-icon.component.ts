import { ChangeDetectionStrategy, Component, inject, Input } from '@angular/core';
import { AssetService } from '../../core/services/asset.service';

/**
 * A packaged line icon in the colour of the text around it: `<vn-icon name="close.svg" />`.
 * Nobody hears of it, so the text or the button's label says what it means.
 */
@Component({
  selector: 'vn-icon',
  template: '',
  host: { class: 'glyph', 'aria-hidden': 'true', '[style.-webkit-mask-image]': 'getPicture()' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VnIconComponent {
  @Input({ required: true }) name = '';
  /** The packaged folder that it lies in. */
  @Input() folder = 'icons';

  private readonly AssetService = inject(AssetService);

  protected getPicture(): string {
    return `url("${this.AssetService.getAsset(this.folder, this.name)}")`;
  }
}
