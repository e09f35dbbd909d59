import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideApp } from '../../testing/providers';
import { ApiEndpoints, ApiSession } from '../api/api-session';
import { ContextMobileService } from './context-mobile.service';
import { ContextService } from './context.service';
import { WearableProvider, WearableService } from './wearable.service';

const settle = () => new Promise((resolve) => setTimeout(resolve));

/** Starts the context as the start-up script leaves the page. */
function start(left: Record<string, unknown> = {}): ContextService {
  Object.assign(globalThis, { VN_USER: undefined, VN_USER_NOTIFICATIONS: undefined, VN_INIT_URL: undefined }, left);
  TestBed.resetTestingModule();
  TestBed.configureTestingModule({ providers: provideApp() });
  return TestBed.inject(ContextService);
}

describe('ContextService', () => {
  beforeEach(() => {
    localStorage.clear();
    vi.spyOn(console, 'error').mockReturnValue();
  });

  const anna = { UID: 1, FirstName: 'Anna', Status: 1 };
  it.each([
    ['a person with an empty token', { User: anna, Token: '' }, 'old'],
    ['a person with a new token', { User: anna, Token: 'new' }, 'new'],
    ['nobody', { User: null, Token: '' }, ''],
  ])('keeps the right session for %s', (_name, context, token) => {
    localStorage.setItem('SESSION_TOKEN', 'old');
    const service = start({ VN_USER: { Installation: null, AppAccess: 2, ...context } });
    expect(ApiSession.SESSION_TOKEN).toBe(token);
    expect(localStorage.getItem('SESSION_TOKEN')).toBe(token);
    expect(service.isUserAuthenticated()).toBe(context.User !== null);
  });

  it("follows the installation's region, and knows every region", () => {
    localStorage.setItem('REGION_ID', 'AU');
    const service = start({ VN_USER: { User: null, Installation: { CID: 7, Region: 'US' }, Token: '', AppAccess: 2 } });
    expect(ApiEndpoints.API_1).toContain('/us/');
    expect(localStorage.getItem('REGION_ID')).toBe('US');
    expect(service.TranslateConfigService.getLanguage()).toBe('en-US');
    service.setServer('XX');
    expect(ApiEndpoints.API_1).toContain('/au/');
    expect(service.getServerRegion()).toBe('XX');
  });

  it('queues badges that come while others wait, without a second announcement', () => {
    const service = start();
    let announced = 0;
    service.$badgeEarned.subscribe(() => announced++);
    const badge = (BID: number) => ({ BID }) as any;
    service.badgesEarnedDetected([badge(1)]);
    service.badgesEarnedDetected([badge(2), badge(3)]);
    expect(service.badges.map(({ BID }) => BID)).toEqual([1, 2, 3]);
    service.badges.length = 0;
    service.badgesEarnedDetected([badge(4)]);
    expect(announced).toBe(2);
  });

  it('keeps the session when the sign-out fails, and clears it when it succeeds', async () => {
    const service = start({ VN_USER: { User: anna, Installation: { CID: 7 }, Token: 'mine', AppAccess: 2 } });
    const http = TestBed.inject(HttpTestingController);
    const signOut = async (reply: object) => {
      const done = service.Logout();
      expect(service.isLoggingOut()).toBe(true);
      http.expectOne((request) => request.url.endsWith('AccountAPI/Logout')).flush(JSON.stringify(reply));
      await done;
      expect([service.isLoggingOut(), service.Processing]).toEqual([false, false]);
    };
    await signOut({ Succeeded: false });
    expect([service.user?.FirstName, ApiSession.SESSION_TOKEN]).toEqual(['Anna', 'mine']);
    localStorage.setItem('RESUME_DATA', '{"set":1}');
    const trackers = TestBed.inject(WearableService);
    trackers.connectedProviders = [{ slug: 'ring' } as WearableProvider];
    await signOut({ Succeeded: true });
    expect([localStorage.getItem('RESUME_DATA'), trackers.getConnectedProvider()]).toEqual([null, undefined]);
    expect([service.user, ApiSession.SESSION_TOKEN, service.installation?.CID]).toEqual([null, '', 7]);
  });

  it('forgets a session that the server knows no longer, but not the one that followed it', async () => {
    const service = start({ VN_USER: { User: anna, Installation: null, Token: 'old', AppAccess: 2 } });
    const http = TestBed.inject(HttpTestingController);
    const ask = async (meanwhile: () => void) => {
      const reply = service.GetUserHomeScreen();
      meanwhile();
      http.expectOne(({ url }) => url.endsWith('GetUserHomeScreen')).flush('{}', { status: 401, statusText: '-' });
      await reply;
      await settle();
    };
    await ask(() => service.initInstallation(anna, null, 'new'));
    expect([service.user?.FirstName, ApiSession.SESSION_TOKEN]).toEqual(['Anna', 'new']);
    void service.Logout();
    await ask(() => undefined);
    expect([service.user, ApiSession.SESSION_TOKEN, service.isLoggingOut()]).toEqual([null, '', false]);
    expect(TestBed.inject(Router).url).toBe('/platform');
    expect(service.ErrorReport).toBe('You are not signed in any more. Please sign in again.');
  });

  it('renews the context of whoever asked, with their points and what they did meanwhile, or ends their session', async () => {
    const service = start({ VN_USER: { User: anna, Installation: null, Token: 'mine', AppAccess: 2 } });
    service.$velnoraStatus.subscribe((status) => service.setPoints(status));
    const { user } = service;
    const renew = async (reply: object, meanwhile = () => {}) => {
      void service.renewContext(true);
      meanwhile();
      const call = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('AccountAPI/GetContext'));
      call.flush(JSON.stringify({ Succeeded: true, ...reply }));
      await settle();
    };
    const context = { Data: { User: { ...anna, ProgramDay: 5 }, Token: 'mine' }, VelnoraStatus: { Points: 690 } };
    await renew(context);
    expect(service.user).toBe(user);
    expect(user).toMatchObject({ Points: 690, ProgramDay: 5 });
    for (const step of ['DailyLogComplete', 'Onboarded', 'Verified'] as const) {
      await renew(context, () => (user![step] = true));
      expect(user?.[step]).toBe(true);
    }
    await renew(context, () => service.initInstallation({ UID: 2, FirstName: 'Ben' }, null, 'his'));
    expect([service.user?.FirstName, ApiSession.SESSION_TOKEN]).toEqual(['Ben', 'his']);
    await renew({ Data: { User: null, Token: '' } });
    expect([service.user, TestBed.inject(Router).url]).toEqual([null, '/platform']);
  });

  it('knows the points of somebody who has signed on elsewhere', async () => {
    const service = start();
    service.$velnoraStatus.subscribe((status) => service.setPoints(status));
    void service.GetContext('slip');
    const call = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('AccountAPI/GetContext'));
    call.flush(JSON.stringify({ Succeeded: true, Data: { User: anna, Token: 'mine' }, VelnoraStatus: { Points: 690 } }));
    await settle();
    expect(service.getTotalPoints()).toBe(690);
  });

  it.each([
    ['ann.lee@mail.example.com', true],
    ['"ann lee"@example.com', true],
    ['ann@[10.0.0.1]', true],
    ['ann,lee@example.com', false],
    ['ann@example.c', false],
    ['ann@', false],
  ])('takes %s for an e-mail address: %s', (email, valid) => {
    expect(start().validateEmail(email)).toBe(valid);
  });
});

describe('ContextMobileService', () => {
  let service: ContextMobileService;
  let http: HttpTestingController;

  beforeEach(() => {
    localStorage.clear();
    start();
    service = TestBed.inject(ContextMobileService);
    http = TestBed.inject(HttpTestingController);
  });

  it('keeps a typed organisation code one segment of the address', async () => {
    void service.LookupCompany('Acme /x ');
    await settle();
    expect(http.expectOne((request) => request.url.endsWith('/account/lookup-company/acme%20%2Fx%20')).request.body).toBeNull();
  });

  it('keeps what was looked up last, also when an earlier lookup replies after it', async () => {
    const lookUp = (code: string) => {
      void service.LookupCompany(code);
      return http.expectOne((request) => request.url.endsWith(code));
    };
    const find = async (call: TestRequest, Installation: object) => {
      call.flush(JSON.stringify({ Succeeded: true, Data: { Installation } }));
      await settle();
      return [service.installation?.CID, service.ContextService.getServerRegion()];
    };
    const [early, late] = [lookUp('early'), lookUp('late')];
    expect(await find(late, { CID: 2, Region: 'US' })).toEqual([2, 'US']);
    expect(await find(early, { CID: 3, Region: 'AU' })).toEqual([2, 'US']);
  });

  it.each([
    [0, true],
    [1, false],
  ])('signs in at once only without a second factor (%i)', async (TwoFactorAuth, signedIn) => {
    service.initInstallation(null, { CID: 3, TwoFactorAuth });
    const login = service.Login('a@b.co', 'digest', 3, {});
    const Data = signedIn ? { User: { UID: 9 }, Installation: { CID: 3 }, Token: 't' } : { UID: 9 };
    http.expectOne((request) => request.url.endsWith('account/login')).flush(JSON.stringify({ Succeeded: true, Data }));
    await login;
    expect(service.ContextService.isUserAuthenticated()).toBe(signedIn);
  });

  it('verifies a new person where no verification is asked for', async () => {
    service.initInstallation(null, { CID: 3, VerificationEnabled: 0 });
    const register = service.Register('Ann Lee', 'a@b.co', 'digest', null, null, {}, false, 0);
    const call = http.expectOne((request) => request.url.endsWith('account/register'));
    expect(JSON.parse(call.request.body)).toMatchObject({ Mobile: '', CID: 3 });
    expect(JSON.parse(call.request.body)).not.toHaveProperty('Token');
    call.flush(JSON.stringify({ Succeeded: true, Data: { UID: 9, Token: 't', Status: 0 } }));
    await register;
    expect(service.ContextService.user).toMatchObject({ Status: 1, Verified: true });
    expect(service.installation).toBeNull();
  });
});
