declare global {
  /** The build writes the key's text in place of this name. */
  var VELNORA_UPDATE_KEY: string | undefined;
}

/** One back end of the app: a first base with area and method paths, and a second with REST paths. Both end in "/". */
export interface ServerPair {
  API_1: string;
  API_2: string;
}

/** Where the page came from; the local back end serves the page, both server pairs and the asset bucket. */
const origin = globalThis.location?.origin ?? '';

/** Everything that a deployment sets. Keys of outside services are empty by default, and then nothing of theirs is loaded. */
export const settings = {
  /** The Australian servers, which also serve the regions "EU" and "ASIA". */
  serversAU: { API_1: `${origin}/au/mobile/`, API_2: `${origin}/au/api/` } as ServerPair,
  /** The servers of the United States. */
  serversUS: { API_1: `${origin}/us/mobile/`, API_2: `${origin}/us/api/` } as ServerPair,
  /** The asset bucket: pictures, media and the translation tables. Ends in "/". */
  externalAssetPath: `${origin}/bucket/`,
  /** The public key that application updates are signed for; the build puts in the one of this machine when it is empty. */
  updateKey: globalThis.VELNORA_UPDATE_KEY ?? '',
  /** The product's public web site. Without a "/" at the end. */
  website: 'https://velnora.example',
  /** Where people write to the coach. */
  supportEmail: 'support@velnora.example',
  /** Where a person reports a problem that keeps the app from starting. */
  problemReportPage: 'mailto:support@velnora.example',
  /** The app's package in the Android store. */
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
