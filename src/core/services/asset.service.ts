import { Injectable } from '@angular/core';
import { APP_VERSION } from '../constants/app-version';
import { AssetPaths } from '../constants/asset-paths';
import { MediaTypes } from '../constants/enums';

/** The addresses of pictures and media, packaged with the app or in the asset bucket. */
@Injectable({ providedIn: 'root' })
export class AssetService {
  readonly VersionId = APP_VERSION;

  /** A packaged file. */
  getAsset(folder: string, file: string): string {
    return this.address(AssetPaths.LOCAL_ASSET_PATH, folder, file);
  }

  /** A packaged picture in the resolution for this screen. */
  getAssetRes(folder: string, file: string): string {
    return this.address(AssetPaths.LOCAL_ASSET_PATH, folder, this.getImageRes() + file);
  }

  /** A picture of the bucket. */
  getAssetEx(folder: string, file: string): string {
    return this.address(AssetPaths.EXTERNAL_ASSET_PATH, folder, this.getImageRes() + file);
  }

  /** A vector image of the bucket. */
  getAssetExSVG(folder: string, file: string): string {
    return this.address(AssetPaths.EXTERNAL_ASSET_PATH, folder, file);
  }

  /** A small picture of the bucket. */
  getThumbAssetEx(folder: string, file: string): string {
    return this.address(AssetPaths.EXTERNAL_ASSET_PATH, folder, this.getThumbRes() + file);
  }

  /** A video, a sound or a document of the bucket. */
  getMediaAssetEx(folder: string, file: string): string {
    return this.address(AssetPaths.EXTERNAL_ASSET_PATH, folder, file);
  }

  getImageRes(): string {
    return 'high/';
  }

  getThumbRes(): string {
    return 'thumbs-high/';
  }

  isMediaIcon(type: number): boolean {
    return type === MediaTypes.ICON;
  }

  isMediaImage(type: number): boolean {
    return type === MediaTypes.IMAGE;
  }

  isMediaImageCover(type: number): boolean {
    return type === MediaTypes.IMAGE_COVER;
  }

  isMediaImageCoverFull(type: number): boolean {
    return type === MediaTypes.IMAGE_COVER_FULL;
  }

  isMediaVideo(type: number): boolean {
    return type === MediaTypes.VIDEO;
  }

  isMediaAudio(type: number): boolean {
    return type === MediaTypes.AUDIO;
  }

  private address(base: string, folder: string, file: string): string {
    return `${base}${folder}/${file}?v=${this.VersionId}`;
  }
}
