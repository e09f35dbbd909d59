declare global {
  /** What the page's script "deployment.js" has set. */
  var VELNORA_DEPLOYMENT: Partial<Settings> | undefined;
}

/** One back end of the app: a first base with area and method paths, and a second with REST paths. Both end in "/". */
export interface ServerPair {
  API_1: string;
  API_2: string;
}

/** Where the page came from; the local back end serves the page, both server pairs and the asset bucket. */
const origin = globalThis.location?.origin ?? '';

/**
 * Everything that a deployment sets, with the values for the local back end. The phone's package has its own in
 * `phone/deployment.json`. Keys of outside services are empty by default, and then nothing of theirs is loaded.
 */
const local = {
  /** The Australian servers, which also serve the regions "EU" and "ASIA". */
  serversAU: { API_1: `${origin}/au/mobile/`, API_2: `${origin}/au/api/` } as ServerPair,
  /** The servers of the United States. */
  serversUS: { API_1: `${origin}/us/mobile/`, API_2: `${origin}/us/api/` } as ServerPair,
  /** The asset bucket: pictures, media and the translation tables. Ends in "/". */
  externalAssetPath: `${origin}/bucket/`,
  /** Further hosts that the server's answers name for pictures, sounds and videos, such as "media.velnora.example". */
  contentHosts: [] as string[],
  /** The public key that application updates are signed for; `npm run sign-update` tells it. */
  updateKey: '',
  /** The product's public web site. Without a "/" at the end. */
  website: 'https://velnora.example',
  /** The host whose web links open the app on a phone. */
  linkHost: 'velnora.example',
  /** Where people write to the coach. */
  supportEmail: 'support@velnora.example',
  /** Where a person reports a problem that keeps the app from starting. */
  problemReportPage: 'mailto:support@velnora.example',
  /** The app's package in the Android store, and its id on an iPhone. */
  androidPackageId: 'io.velnora.app',
  /** The app's number in the iOS store, and the address of that store. */
  appStoreId: '0000000000',
  appStoreAddress: 'https://apps.apple.com',
  /** Hosts, beside the region's own and the sign-on address's, on which a partner's sign-on may end. */
  signOnHosts: [] as string[],
  /** Product analytics: the project's token. */
  mixpanelToken: '',
  /** Web analytics: the property's id. */
  analyticsPropertyId: '',
  /** Problem reports: the app's token. */
  instabugToken: '',
  /** Health data of an iPhone: the publishable key of the aggregator's SDK. */
  vitalPublishableKey: '',
  /** The base address of the appointment scheduler. */
  appointmentScheduler: '',
};

export type Settings = typeof local;

/** What a phone's package cannot do without, as the values above serve nobody but the local back end. */
export const NEEDED_ON_PHONES = [
  'serversAU',
  'serversUS',
  'externalAssetPath',
  'updateKey',
  'website',
  'linkHost',
  'supportEmail',
  'problemReportPage',
  'appStoreId',
] satisfies (keyof Settings)[];

export const settings: Settings = { ...local, ...globalThis.VELNORA_DEPLOYMENT };
