import { Injectable } from '@angular/core';
import { plugin } from '../plugin';
import { settings } from '../settings';

/** What the phone shell tells about the device. */
interface DevicePlugin {
  model: string;
  platform: string;
  uuid: string;
  version: string;
  manufacturer: string;
  serial: string;
}

/** The device as the account calls report it. */
export interface DeviceInfo {
  Model: string;
  Platform: string;
  UUID: string;
  Version: string;
  Manufacturer: string;
  Serial: string;
}

/** Screens with a notch, in physical pixels, upright. */
const NOTCHED_SCREENS = ['1125x2436', '1242x2688', '828x1792', '703x1520'];
const NOTCHED_MODELS = /iPhone1[012]/;

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** Facts about the device, the app's pages in the stores, and the variants that this device tries out. */
@Injectable({ providedIn: 'root' })
export class DeviceService {
  readonly AndroidGooglePlayId = settings.androidPackageId;
  readonly AndroidGooglePlayLink = `market://details?id=${this.AndroidGooglePlayId}`;
  readonly AppStoreId = settings.appStoreId;
  readonly AppStoreLink = `${settings.appStoreAddress}/au/app/velnora/id${this.AppStoreId}`;

  /** The platform's name where no plugin tells it. */
  PLATFORM = '';

  /** The variant of each experiment that runs on this device. */
  readonly TestCase: Record<string, string> = {};

  isEnabled(): boolean {
    return this.device !== undefined;
  }

  model(): string {
    return this.device?.model ?? '';
  }

  platform(): string {
    return this.device ? this.device.platform : this.PLATFORM;
  }

  /** The id of the device, which every request carries. */
  uuid(): string {
    return this.device?.uuid ?? '';
  }

  version(): string {
    return this.device?.version ?? '';
  }

  manufacturer(): string {
    return this.device?.manufacturer ?? '';
  }

  serial(): string {
    return this.device?.serial ?? '';
  }

  isIOS(): boolean {
    return this.device?.platform?.toUpperCase() === 'IOS';
  }

  isAndroid(): boolean {
    return this.device?.platform?.toUpperCase() === 'ANDROID';
  }

  /** Whether this is an iPhone with a notch. */
  isIOSX(): boolean {
    const ratio = window.devicePixelRatio || 1;
    const size = `${screen.width * ratio}x${screen.height * ratio}`;
    return this.isIOS() && (NOTCHED_SCREENS.includes(size) || NOTCHED_MODELS.test(this.model()));
  }

  /** Whether the page runs in an old web view that needs styles of its own. */
  isIE(): boolean {
    return /MSIE |Trident\/|Edge\//.test(navigator.userAgent);
  }

  getDeviceInfo(): DeviceInfo {
    return {
      Model: this.model(),
      Platform: this.platform(),
      UUID: this.uuid(),
      Version: this.version(),
      Manufacturer: this.manufacturer(),
      Serial: this.serial(),
    };
  }

  /** The variant of an experiment, "" when it does not run here. */
  getTestCase(key: string): string {
    return this.TestCase[key] ?? '';
  }

  setTestCase(key: string, letter: string): void {
    this.TestCase[key] = letter;
  }

  /** Draws one of `count` variants. */
  generateTestCase(count: number): string {
    return LETTERS.charAt(Math.floor(Math.random() * count));
  }

  /** Adds the variants of all experiments to the properties of an analytics event. */
  generateTestCaseTracking<T extends Record<string, unknown>>(properties: T): T {
    for (const [key, letter] of Object.entries(this.TestCase)) Object.assign(properties, { [`TEST_${key}`]: letter });
    return properties;
  }

  private get device(): DevicePlugin | undefined {
    return plugin<DevicePlugin>('device');
  }
}
