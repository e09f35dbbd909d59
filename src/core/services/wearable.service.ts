import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../api/api-response';
import { ApiMethod } from '../api/api-session';
import { NotifyingApiService } from '../api/notifying-api.service';
import { toPathSegment } from '../api/path-segment';
import { RestApiPaths } from '../constants/api-paths';
import { plugin } from '../plugin';
import { settings } from '../settings';
import { DeviceService } from './device.service';

/** A source of sleep data that an account can be connected to. */
export interface WearableProvider {
  slug: string;
  name: string;
  logo: string;
  auth_type: 'oauth' | 'sdk' | 'password';
  Connected: boolean;
  LastSynced: string | null;
}

/** The iPhone's own health data. */
const HEALTH_KIT = 'apple_health_kit';

type Answered = (result?: unknown) => void;

/** Our plugin for the health data of an iPhone; every operation takes its two callbacks last. */
type VitalPlugin = Record<
  | 'configure'
  | 'setUserId'
  | 'status'
  | 'automaticConfiguration'
  | 'signIn'
  | 'configureHealth'
  | 'connectHealth'
  | 'cleanUp',
  (...args: unknown[]) => void
>;

/** Connects the person's sleep data sources to the server, and the phone to its health data. */
@Injectable({ providedIn: 'root' })
export class WearableService extends NotifyingApiService {
  protected readonly DeviceService = inject(DeviceService);

  loading = false;
  /** Why the providers could not be fetched the last time; "" when they were. */
  LoadError = '';
  /** The providers on offer. */
  wearableProviders: WearableProvider[] = [];
  connectedProviders: WearableProvider[] = [];

  /** Fetches the providers on offer and which of them are connected. A failed reply leaves the lists as they were. */
  async fetchWearableProviders(): Promise<ApiResponse<WearableProvider[]>> {
    this.loading = true;
    const reply = await this.get<WearableProvider[]>(RestApiPaths.GET_WEARABLE_PROVIDERS);
    this.LoadError = reply.Succeeded ? '' : reply.ErrorMessage;
    if (!reply.Data) return reply;
    this.wearableProviders = reply.Data.filter(
      ({ auth_type, slug }) =>
        auth_type === 'oauth' || (auth_type === 'sdk' && slug === HEALTH_KIT && this.pluginActive()),
    );
    this.connectedProviders = this.wearableProviders.filter(({ Connected }) => Connected);
    return reply;
  }

  getWearableProviders(): WearableProvider[] {
    return this.wearableProviders;
  }

  /** The first connected provider. */
  getConnectedProvider(): WearableProvider | undefined {
    return this.connectedProviders[0];
  }

  /** Whether this very provider is connected, as far as the last fetch knows. */
  isConnected(slug: string): boolean {
    return this.connectedProviders.some((provider) => provider.slug === slug);
  }

  isLoading(): boolean {
    return this.loading;
  }

  /** Asks for the provider's sign-in page, `oauth_url`. */
  connectOauthProvider(slug: string): Promise<ApiResponse<{ oauth_url: string }>> {
    return this.get(`${RestApiPaths.CONNECT_OAUTH_WEARABLE}/${toPathSegment(slug)}`);
  }

  deregisterProvider(slug: string): Promise<ApiResponse> {
    return this.rest(`${RestApiPaths.DEREGISTER_WEARABLE}/${toPathSegment(slug)}`, {}, ApiMethod.Delete);
  }

  /** Asks the server to fetch new data; `Data` says whether there was any. */
  syncData(): Promise<ApiResponse<boolean>> {
    return this.get(RestApiPaths.WEARABLE_SYNC);
  }

  /** Whether this is an iPhone with our plugin for its health data. */
  pluginActive(): boolean {
    return !!this.vital();
  }

  /** Starts to sign the phone in, without waiting for it. */
  initialiseVitalSDK(): void {
    void this.signIn();
  }

  /** Signs the phone in and, when its health data is what the account is connected to, asks for access to it. */
  initialiseVitalSDKAndHealth(): void {
    this.initialiseVitalSDK();
    void this.fetchWearableProviders().then(() => {
      if (this.getConnectedProvider()?.slug === HEALTH_KIT) this.configureHealth().catch(console.debug);
    });
  }

  /** Signs the phone in with a fresh token; false when the plugin refuses it. */
  async signIn(): Promise<unknown> {
    if (!this.pluginActive()) return undefined;
    const { Data } = await this.get(RestApiPaths.GET_VITAL_SIGN_IN_TOKEN);
    return this.ask('signIn', Data).catch(() => false);
  }

  async configureVitalSDK(): Promise<void> {
    if (!this.pluginActive()) return;
    void this.checkVitalStatus();
    try {
      await this.ask('configure', settings.vitalPublishableKey, 'production', 'us', false);
      const { Data } = await this.get(RestApiPaths.GET_VITAL_USER_ID);
      if (Data) await this.ask('setUserId', Data);
    } catch (reason) {
      console.debug(reason);
    }
  }

  checkVitalStatus(): Promise<unknown> {
    return this.ask('status').catch(console.debug);
  }

  async automaticConfiguration(): Promise<void> {
    await this.ask('automaticConfiguration').catch(console.debug);
  }

  /** Rejects when the plugin reports a failure, as do the two below. */
  async configureHealth(): Promise<void> {
    await this.ask('configureHealth', true, 90, false);
  }

  /** Asks the person for access to the phone's sleep data. */
  async connectToHealthKit(): Promise<unknown> {
    await this.configureHealth();
    return this.ask('connectHealth', ['sleep'], []);
  }

  /** Signs the phone out of its health data. */
  async cleanup(): Promise<void> {
    await this.ask('cleanUp');
  }

  private async get<T = any>(path: string): Promise<ApiResponse<T>> {
    const reply = await this.rest<T>(path, {}, ApiMethod.Get);
    this.loading = false;
    return reply;
  }

  private vital(): VitalPlugin | undefined {
    return this.DeviceService.isIOS() ? plugin('cordova.plugins.VelnoraVital') : undefined;
  }

  /** Runs one operation of the plugin; done at once, with no result, when it is not active. */
  private ask(operation: keyof VitalPlugin, ...args: unknown[]): Promise<unknown> {
    const vital = this.vital();
    if (!vital) return Promise.resolve();
    return new Promise((done: Answered, failed) => vital[operation](...args, done, failed));
  }
}
