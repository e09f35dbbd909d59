/*
 * Checks what the tracking service sends, with mocks standing as globals in place of the two
 * analytics libraries. Both keys are set before each test, since the service sends nothing to a
 * library whose key is missing. The tests differ in who is known: a user, only a device, or
 * nobody.
 */
import { APP_VERSION } from '../constants/app-version';
import { Installation } from '../models/installation';
import { User } from '../models/user';
import { settings } from '../settings';
import { TrackService } from './track.service';

describe('TrackService', () => {
  const mixpanel = { identify: vi.fn(), people: { set: vi.fn() }, track: vi.fn() };
  const ga = vi.fn();
  const service = new TrackService();
  const user = Object.assign(new User(), { TrackId: 'device', FirstName: 'Ann', LastName: 'Lee', UID: 7, CUID: 8 });
  // The number varies, because 0 counts as having none.
  const installation = (CID: number) => Object.assign(new Installation(), { CID, Alias: 'acme', Region: 'AU' });

  beforeEach(() => {
    vi.stubGlobal('mixpanel', mixpanel);
    vi.stubGlobal('ga', ga);
    Object.assign(settings, { mixpanelToken: 'token', analyticsPropertyId: 'property' });
  });

  afterEach(() => {
    vi.unstubAllGlobals();
    vi.clearAllMocks();
    // The settings are one object shared with the service, so the keys are taken out again after
    // each test.
    Object.assign(settings, { mixpanelToken: '', analyticsPropertyId: '' });
  });

  it('describes the person, the installation and the event', () => {
    // The value 0 must arrive as 0; the default of 1 is only for undefined, as in the next test.
    service.track(user, installation(5), 'Results', 'Results page', 'view', 0, { Own: 1 }, 'device', { iOS: true });
    expect(mixpanel.identify).toHaveBeenCalledWith('device');
    expect(mixpanel.people.set.mock.calls[0][0]).toMatchObject({
      iOS: true, $name: 'Ann Lee', CID: 'acme', CIDValue: 5, Region: 'AU', UID: 7, CUID: 8,
    });
    // In this object EventCategory is the event's name. The category "Results page" appears only
    // in the web hit.
    const event = {
      Own: 1, AppOrigin: 'Vosk', Version: APP_VERSION, EventCategory: 'Results', EventAction: 'view', EventValue: 0,
      CID: 5, CIDAlias: 'acme', Region: 'AU',
    };
    expect(mixpanel.track).toHaveBeenCalledWith('Results', event);
    expect(ga).toHaveBeenCalledWith('send', {
      ...event,
      hitType: 'event', eventCategory: 'Results page', eventAction: 'view', eventLabel: 'Results', eventValue: 0,
    });
  });

  it('knows a device without a person, and sends nothing of an installation that has no number', () => {
    // The final 1 skips the person, so the track id "other" identifies and not the user's own
    // "device".
    service.track(user, installation(0), 'View', 'Landing', 'view', undefined, '', 'other', { iOS: false }, 1);
    expect(mixpanel.identify).toHaveBeenCalledWith('other');
    expect(mixpanel.people.set).toHaveBeenCalledWith({ iOS: false, CID: 'acme' });
    expect(mixpanel.track.mock.calls[0][1]).toMatchObject({ EventValue: 1, CIDAlias: 'acme' });
    expect(mixpanel.track.mock.calls[0][1]).not.toHaveProperty('CID');
  });

  it('tells only web analytics of somebody unknown, and nobody without keys', () => {
    service.track(null, null, 'View', 'Landing', 'view');
    Object.assign(settings, { mixpanelToken: '', analyticsPropertyId: '' });
    // The keys are gone by now, so the count of web hits stays at the one from the first call.
    service.track(user, null, 'View', 'Landing', 'view');
    expect(mixpanel.track).not.toHaveBeenCalled();
    expect(ga).toHaveBeenCalledTimes(1);
  });
});
