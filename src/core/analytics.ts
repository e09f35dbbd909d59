import { settings } from './settings';

const PRODUCT_ANALYTICS = 'https://cdn.mxpnl.com/libs/mixpanel-2-latest.min.js';
const WEB_ANALYTICS = 'https://www.google-analytics.com/analytics.js';
const WEB_ANALYTICS_PLUGINS = 'https://cdnjs.cloudflare.com/ajax/libs/autotrack/2.4.1/autotrack.js';

/**
 * Loads the analytics services that have a key, before anything is tracked. Until a library is there, its commands
 * wait in a queue of the form that the library expects.
 */
export function startAnalytics(): void {
  if (settings.mixpanelToken) startProductAnalytics(settings.mixpanelToken);
  if (settings.analyticsPropertyId) startWebAnalytics(settings.analyticsPropertyId);
}

function startProductAnalytics(token: string): void {
  const queue = (...commands: string[]) => {
    const list: unknown[] = [];
    const methods = commands.map((name) => [name, (...args: unknown[]) => void list.push([name, ...args])]);
    return Object.assign(list, Object.fromEntries(methods));
  };
  const mixpanel = Object.assign(queue('identify', 'track'), {
    people: queue('set'),
    _i: [[token, {}, 'mixpanel']],
    __SV: 1.2,
  });
  Object.assign(globalThis, { mixpanel });
  load(PRODUCT_ANALYTICS);
}

function startWebAnalytics(property: string): void {
  const q: unknown[] = [];
  const ga = Object.assign((...command: unknown[]) => void q.push(command), { q, l: Date.now() });
  Object.assign(globalThis, { ga });
  ga('create', property, 'auto');
  for (const plugin of ['eventTracker', 'outboundLinkTracker', 'urlChangeTracker']) ga('require', plugin);
  ga('send', 'pageview');
  load(WEB_ANALYTICS);
  load(WEB_ANALYTICS_PLUGINS);
}

function load(src: string): void {
  document.head.append(Object.assign(document.createElement('script'), { src, async: true }));
}
