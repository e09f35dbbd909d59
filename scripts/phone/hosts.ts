import type { Settings } from '../../src/core/settings.ts';

/** The outside services, by the setting without which they are not loaded. */
const SERVICES = {
  mixpanelToken: { scripts: ['https://cdn.mxpnl.com'], reports: ['https://api-js.mixpanel.com'] },
  analyticsPropertyId: {
    scripts: ['https://www.google-analytics.com', 'https://cdnjs.cloudflare.com'],
    reports: ['https://www.google-analytics.com'],
  },
  placesKey: {
    scripts: ['https://maps.googleapis.com'],
    reports: ['https://maps.googleapis.com', 'https://places.googleapis.com', 'https://maps.gstatic.com'],
  },
} satisfies Partial<Record<keyof Settings, object>>;

/** The hosts that the page needs, by what it needs them for. */
function hostsOf(settings: Settings) {
  const { serversAU: au, serversUS: us } = settings;
  const servers = [au.API_1, au.API_2, us.API_1, us.API_2];
  const services = Object.entries(SERVICES).filter(([name]) => settings[name as keyof typeof SERVICES]);
  return {
    scripts: services.flatMap(([, { scripts }]) => scripts),
    calls: origins([...servers, settings.externalAssetPath, ...services.flatMap(([, { reports }]) => reports)]),
    content: origins([settings.externalAssetPath, ...servers, ...settings.contentHosts.map((host) => `https://${host}`)]),
    reports: services.flatMap(([, { reports }]) => reports),
    frames: origins([settings.lessonPages].filter((address) => URL.canParse(address))),
  };
}

/** Every host that the page may load anything from. */
export function allHosts(settings: Settings): string[] {
  return origins(Object.values(hostsOf(settings)).flat());
}

/**
 * What the page may load, and from where. An update of the application runs as a "blob:" script, once its signature was
 * verified. Components bring their styles along, hence those within the page; they can't reach any further host either.
 */
export function contentPolicy(settings: Settings): string {
  const { scripts, calls, content, reports, frames } = hostsOf(settings);
  const policy = {
    'default-src': ["'none'"],
    'script-src': ["'self'", 'blob:', ...scripts],
    'style-src': ["'self'", "'unsafe-inline'"],
    'font-src': ["'self'"],
    'img-src': ["'self'", 'data:', ...content, ...reports],
    'media-src': ["'self'", ...content],
    'connect-src': ["'self'", ...calls],
    'frame-src': frames.length ? frames : ["'none'"],
    'base-uri': ["'self'"],
    'form-action': ["'none'"],
  };
  return Object.entries(policy)
    .map(([kind, sources]) => [kind, ...new Set(sources)].join(' '))
    .join('; ');
}

function origins(addresses: string[]): string[] {
  return [...new Set(addresses.map((address) => new URL(address).origin))];
}
