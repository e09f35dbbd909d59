declare global {
  /** What the page's script "deployment.js" has set. */
  var VELNORA_DEPLOYMENT: Partial<Settings> | undefined;
}

/** One back end of the app: a first base with area and method paths, and a second with REST paths. Both end in "/". */
export interface ServerPair {
  API_1: string;
  API_2: string;
}

/** What a client offers its people for their mental health, beside or in place of the app's own words. */
interface ClientSupport {
  description?: string;
  prompt?: string;
  /** A page of the client as a further answer, which has a number of its own. */
  page?: { label: string; address: string; answer: number };
}

/** Where the page came from; the local back end serves the page, both server pairs and the asset bucket. */
const origin = globalThis.location?.origin ?? '';

/**
 * Everything that a deployment sets, with the values for the local back end. The phone's package has its own in
 * `phone/deployment.mts`. Keys of outside services are empty by default, and then nothing of theirs is loaded.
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
  /** The domain of the cookies that the maker's web pages read as well; without one they stay with the app. */
  webDomain: '',
  /** The host whose web links open the app on a phone. */
  linkHost: 'velnora.example',
  /** Where people write to the coach. */
  supportEmail: 'support@velnora.example',
  /** Where a person reports a problem that keeps the app from starting. */
  problemReportPage: 'mailto:support@velnora.example',
  /** The code with which members of the partner's wellbeing platform come. */
  partnerMembersCode: 'HALCYRA',
  /** The partner health fund. */
  fund: {
    /** The code that its staff come with. */
    staffCode: 'NWHSTAFF',
    /** A code that its staff no longer use. */
    retiredStaffCode: 'NWHTEAM',
    email: 'velnora@nwh.example',
    privacyPage: 'https://nwh.example/privacy',
    callCentre: '1800 555 010',
  },
  /** What the partners say about the privacy of people who are on a claim. */
  claimsPrivacy: { label: 'Privacy and your claim', address: 'https://claims.example/privacy.pdf' },
  /** What the aggregator of the sleep trackers' data says about privacy. */
  vitalPrivacyPage: 'https://vital.example/privacy',
  /** The support of single clients, by their alias. */
  clientSupport: {
    lantern: {
      prompt:
        'I recommend that you contact the Lantern Studios employee assistance provider, Clearwell, on 1800 555 020, or ' +
        'your doctor. Would you like to see what else can help?',
    },
    daybreak: { description: 'You can also use the mental fitness app that Daybreak Airlines offers you.' },
    copperfield: {
      prompt:
        'Copperfield Bank offers confidential counselling on 1800 555 030, and more on its wellbeing page. Would you ' +
        'like to see what can help?',
      page: { label: 'Copperfield wellbeing', address: 'https://copperfield.example/wellbeing', answer: 50 },
    },
    'orchard-transport': {
      prompt:
        'Orchard Transport offers confidential counselling on 1800 555 040, and more on its wellbeing page. Would you ' +
        'like to see what can help?',
      page: { label: 'Orchard wellbeing', address: 'https://orchard.example/wellbeing', answer: 51 },
    },
  } as Record<string, ClientSupport>,
  /** The app's package in the Android store, and its id on an iPhone. */
  androidPackageId: 'example.velnora.app',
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
  /** Suggestions while somebody types an address: the key of the places service. */
  placesKey: '',
  /** The lessons of the outside learning service, which the library shows in a frame. Ends in "share/". */
  lessonPages: `${origin}/lessons/share/`,
  /** The base address of the appointment scheduler. */
  appointmentScheduler: '',
};

export type Settings = typeof local;

export const settings: Settings = { ...local, ...globalThis.VELNORA_DEPLOYMENT };
