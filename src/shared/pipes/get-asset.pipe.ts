import { inject, Pipe, PipeTransform } from '@angular/core';
import { AssetService } from '../../core/services/asset.service';

/** The address of a packaged file: `'close.svg' | getAsset: 'icons'`. */
@Pipe({ name: 'getAsset' })
export class GetAssetPipe implements PipeTransform {
  protected readonly AssetService = inject(AssetService);

  transform(file: string, folder: string): string {
    return this.AssetService.getAsset(folder, file);
  }
}
