import { settings } from '../settings';

/** Where assets live: in the app's own folder and in the asset bucket. */
export const AssetPaths = {
  LOCAL_ASSET_PATH: 'assets/',
  get EXTERNAL_ASSET_PATH(): string {
    return settings.externalAssetPath;
  },
};
