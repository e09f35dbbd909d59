/** The sleep trackers that can be connected. "oauth" ones have a sign-in page, "sdk" ones live on the phone. */
export const wearables = [
  { slug: 'fitbit', name: 'Fitbit', auth_type: 'oauth' },
  { slug: 'lumen_ring', name: 'Lumen Ring', auth_type: 'oauth' },
  { slug: 'tideband', name: 'Tideband', auth_type: 'oauth' },
  { slug: 'northstar_watch', name: 'Northstar Watch', auth_type: 'oauth' },
  { slug: 'stillness_mat', name: 'Stillness Mat', auth_type: 'oauth' },
  { slug: 'apple_health_kit', name: 'Apple HealthKit', auth_type: 'sdk' },
];
