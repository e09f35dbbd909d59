import { Injectable } from '@angular/core';
import { APP_VERSION } from '../constants/app-version';
import { settings } from '../settings';

/** The addresses of pictures and media, packaged with the app or in the asset bucket. */
@Injectable({ providedIn: 'root' })
export class AssetService {
  readonly VersionId = APP_VERSION;

  /** A packaged file. */
  getAsset(folder: string, file: string): string {
    return this.address('assets/', folder, file);
  }

  /** A packaged picture in the resolution for this screen. */
  getAssetRes(folder: string, file: string): string {
    return this.address('assets/', folder, this.getImageRes() + file);
  }

  /** A picture of the bucket. */
  getAssetEx(folder: string, file: string): string {
    return this.address(settings.externalAssetPath, folder, this.getImageRes() + file);
  }

  /** A vector image of the bucket. */
  getAssetExSVG(folder: string, file: string): string {
    return this.address(settings.externalAssetPath, folder, file);
  }

  /** A small picture of the bucket. */
  getThumbAssetEx(folder: string, file: string): string {
    return this.address(settings.externalAssetPath, folder, this.getThumbRes() + file);
  }

  /** A video, a sound or a document of the bucket. */
  getMediaAssetEx(folder: string, file: string): string {
    return this.address(settings.externalAssetPath, folder, file);
  }

  getImageRes(): string {
    return 'high/';
  }

  getThumbRes(): string {
    return 'thumbs-high/';
  }

  private address(base: string, folder: string, file: string): string {
    return `${base}${folder}/${file}?v=${this.VersionId}`;
  }
}
