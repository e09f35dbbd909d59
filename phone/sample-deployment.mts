import type { Settings } from '../src/core/settings.ts';

/** What a release must set, and whatever else differs from src/core/settings.ts. Copy this to deployment.mts. */
export default {
  serversAU: { API_1: 'https://au.velnora.example/mobile/', API_2: 'https://au.velnora.example/api/' },
  serversUS: { API_1: 'https://us.velnora.example/mobile/', API_2: 'https://us.velnora.example/api/' },
  externalAssetPath: 'https://assets.velnora.example/',
  // `npm run sign-update` tells it.
  updateKey: '',
  website: 'https://velnora.example',
  linkHost: 'velnora.example',
  supportEmail: 'support@velnora.example',
  problemReportPage: 'mailto:support@velnora.example',
  appStoreId: '0000000000',
  lessonPages: 'https://lessons.velnora.example/share/',
} satisfies Partial<Settings>;
