import { startAnalytics } from './analytics';
import { TrackService } from './services/track.service';
import { settings } from './settings';

describe('startAnalytics', () => {
  const scripts = () => document.head.querySelectorAll('script[src^="https:"]');

  it('loads nothing without keys, and keeps what is tracked before the libraries are there', () => {
    startAnalytics();
    expect(scripts()).toHaveLength(0);

    Object.assign(settings, { mixpanelToken: 'token', analyticsPropertyId: 'property' });
    startAnalytics();
    new TrackService().track(null, null, 'View', 'Landing', 'view', 1, null, 'device', { iOS: false });
    const { mixpanel, ga } = globalThis as any;
    expect(scripts()).toHaveLength(3);
    expect([...mixpanel]).toEqual([['identify', 'device'], ['track', 'View', expect.anything()]]);
    expect([...mixpanel.people]).toEqual([['set', { iOS: false }]]);
    expect(ga.q.map(([command]: [string]) => command)).toEqual([
      'create', 'require', 'require', 'require', 'send', 'send',
    ]);

    scripts().forEach((script) => script.remove());
    Object.assign(settings, { mixpanelToken: '', analyticsPropertyId: '' });
    delete (globalThis as any).mixpanel;
    delete (globalThis as any).ga;
  });
});
