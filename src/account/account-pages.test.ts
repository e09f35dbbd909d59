import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { ApiResponse } from '../core/api/api-response';
import { StorageKeys } from '../core/constants/storage-keys';
import { Installation } from '../core/models/installation';
import { User } from '../core/models/user';
import { AccountMobileService } from '../core/services/account-mobile.service';
import { ContextMobileService } from '../core/services/context-mobile.service';
import { ContextService } from '../core/services/context.service';
import { provideApp } from '../testing/providers';
import { AccountExpressMobileComponent } from './account-express-mobile.component';
import { AccountLoginMobileComponent } from './account-login-mobile/account-login-mobile.component';
import { AccountRegisterIntroComponent } from './account-register-intro/account-register-intro.component';
import { AccountRegisterLandingMobileComponent } from './account-register-landing-mobile/account-register-landing-mobile.component';
import { AccountVerifyMobileComponent } from './account-verify-mobile/account-verify-mobile.component';
import { PartnerSignOn, PartnerSignOnService } from './partner-sign-on.service';

const reply = (Succeeded: boolean, Data: unknown = {}) => ({ Succeeded, Data }) as ApiResponse;

describe('the account pages', () => {
  let harness: RouterTestingHarness;
  let router: Router;
  let context: ContextService;
  let mobile: ContextMobileService;

  beforeEach(async () => {
    const routes = [
      { path: 'express/:alias', component: AccountExpressMobileComponent },
      { path: 'express/:alias/:token', component: AccountExpressMobileComponent },
      { path: 'account/register-intro/:step', component: AccountRegisterIntroComponent },
      { path: 'account/register-landing/:step', component: AccountRegisterLandingMobileComponent },
      { path: 'account/login/:alias', component: AccountLoginMobileComponent },
      { path: 'account/verify', component: AccountVerifyMobileComponent },
      { path: '**', children: [] },
    ];
    TestBed.configureTestingModule({ providers: provideApp(routes) });
    router = TestBed.inject(Router);
    context = TestBed.inject(ContextService);
    mobile = TestBed.inject(ContextMobileService);
    harness = await RouterTestingHarness.create();
  });
  afterEach(() => vi.useRealTimers());

  const origins = { AskOrigin: true, OriginOptions: [{ Id: 1, Value: 'A poster' }] };

  it.each([
    // what the server knows of the person and the organisation behind a code, and where it leads
    [null, {}, '/account/register/acme/start'],
    [null, origins, '/account/register-landing/choose-origin'],
    [null, { AskOrigin: true, OriginOptions: [] }, '/account/register/acme/start'],
    [{ UID: 7, CID: 3, FirstName: 'Ana', LastName: 'Lee', EmailAddress: 'ana@acme.example' }, {}, '/account/login/password'],
  ])('an organisation code with %o and %o leads to %s', async (user, settings, address) => {
    const installation = { CID: 3, Alias: 'acme', ...settings };
    vi.spyOn(mobile, 'Call').mockResolvedValue(reply(true, { User: user, Installation: installation }));
    const page = await harness.navigateByUrl('/account/register-landing/activate-code', AccountRegisterLandingMobileComponent);
    page.OrganisationCode = 'Acme';
    await page.onClickLookup();
    await vi.waitFor(() => expect(router.url).toBe(address));
    if (user) {
      expect(TestBed.inject(AccountMobileService).User).toMatchObject({ UID: 7, EmailAddress: 'ana@acme.example' });
      expect(context.installation?.CID).toBe(3);
    }
  });

  it('finds an account in either region, also after the last one was found in the other', async () => {
    const accounts: Record<string, string> = { 'june@acme.example': 'US', 'ana@acme.example': 'AU' };
    vi.spyOn(mobile, 'LoginPreflight').mockImplementation(async (_first, _last, email) => {
      const isKnown = accounts[email] === context.getServerRegion();
      return reply(isKnown, { Installation: { CID: 3, Region: accounts[email] } });
    });
    const page = await harness.navigateByUrl('/account/login/start', AccountLoginMobileComponent);
    for (const email of Object.keys(accounts)) {
      page.User.EmailAddress = email;
      await page.onEmailChange();
      expect([page.EntryError, context.getServerRegion()]).toEqual(['', accounts[email]]);
    }
  });

  const signIn = () => context.signIn({ User: { UID: 7, FirstName: 'Anna', LastName: 'Berg' } });

  it.each([
    // whether a visitor opened the sign-in to use their account, what happens there, and whether their answers are kept
    ['a visitor signs in', true, signIn, true],
    ['somebody else opened it', false, signIn, false],
    ['the visitor has left it', true, async () => (await router.navigateByUrl('/elsewhere'), signIn()), false],
    ['an hour has passed', true, () => (vi.advanceTimersByTime(60 * 60_000), signIn()), false],
    ['the partner signs somebody in', true, (page: AccountLoginMobileComponent) => (void page.onClickHY(), signIn()), false],
    ['the partner signs nobody in', true, async (page: AccountLoginMobileComponent) => (await page.onClickHY(), signIn()), true],
    ['the partner signs nobody in for an hour', true, (page: AccountLoginMobileComponent) => {
      const closed = page.onClickHY();
      vi.advanceTimersByTime(60 * 60_000);
      return closed.then(signIn);
    }, false],
  ])('keeps the answers of a visitor only for their own sign-in: %s', async (_, isVisitor, happen, isKept) => {
    vi.useFakeTimers();
    vi.spyOn(TestBed.inject(PartnerSignOnService), 'signOn').mockResolvedValue(PartnerSignOn.CLOSED);
    context.DeviceOwnerService.setOwner(0, 'Anna Silva');
    localStorage.setItem(StorageKeys.ONBOARDING_ANSWERS, '{}');
    await router.navigateByUrl('/account/login/start', { state: { isVisitor } });
    harness.detectChanges();
    expect(context.DeviceOwnerService.isVisitorSigningIn).toBe(isVisitor);
    await happen(harness.routeDebugElement!.componentInstance);
    expect(localStorage.getItem(StorageKeys.ONBOARDING_ANSWERS) !== null).toBe(isKept);
  });

  it('keeps no password where another address can be entered', async () => {
    const page = await harness.navigateByUrl('/account/login/password', AccountLoginMobileComponent);
    page.User.Password = 'good-night';
    await harness.navigateByUrl('/account/login/username');
    expect(page.User.Password).toBe('');
  });

  it('stops asking for a verification when its page is left, also while an answer is on its way', async () => {
    vi.useFakeTimers();
    context.user = new User();
    let answer = (_reply: ApiResponse) => undefined as void;
    const ask = vi.spyOn(context, 'AccountVerified').mockImplementation(() => new Promise((resolve) => (answer = resolve)));
    await harness.navigateByUrl('/account/verify');
    await vi.advanceTimersByTimeAsync(10_000);
    answer(reply(false));
    await vi.advanceTimersByTimeAsync(10_000);
    expect(ask).toHaveBeenCalledTimes(2);
    await harness.navigateByUrl('/elsewhere');
    answer(reply(false));
    await vi.advanceTimersByTimeAsync(60_000);
    expect(ask).toHaveBeenCalledTimes(2);
    expect(router.url).toBe('/elsewhere');
  });

  it("leaves somebody signed in who opens their organisation's link, or an invitation, which says so", async () => {
    context.user = Object.assign(new User(), { FirstName: 'Ivo' });
    const call = vi.spyOn(mobile, 'Call');
    for (const [link, error] of [['acme', ''], ['acme/token', 'You are signed in as Ivo']]) {
      await harness.navigateByUrl(`/express/${link}`);
      await vi.waitFor(() => expect([router.url, context.ErrorReport]).toEqual(['/platform', expect.stringContaining(error)]));
      expect(context.ErrorReport === '').toBe(error === '');
    }
    expect(call).not.toHaveBeenCalled();
  });

  it.each([
    // the organisation of whom the device remembers, where the link leads, and whose address stands there
    [3, '/account/login/password', 'dana@acme.example'],
    [7, '/account/register-intro/start', ''],
  ])('a link without an invitation, where somebody of organisation %i is remembered, leads to %s', async (CID, address, email) => {
    Object.assign(TestBed.inject(AccountMobileService).User, { UID: 12, CID, EmailAddress: 'dana@acme.example' });
    vi.spyOn(mobile, 'Call').mockResolvedValue(reply(true, { User: null, Installation: { CID: 3, Alias: 'acme' } }));
    await harness.navigateByUrl('/express/acme/used');
    await vi.waitFor(() => expect(router.url).toBe(address));
    expect(TestBed.inject(AccountMobileService).User).toMatchObject({ EmailAddress: email, Express: true });
  });

  it.each([
    // what an invitation tells of its person, and what it leads to
    [{ FirstName: 'Tom', LastName: 'Lee', EmailAddress: 'tom@home.example' }, '/account/register/acme/password'],
    [{ FirstName: 'Tom', LastName: 'Lee' }, '/account/register/acme/start'],
    [{ FirstName: 'Tom', EmailAddress: 'tom@home.example' }, '/account/register/start'],
  ])('an invitation of %o asks for the rest', async (User, address) => {
    vi.spyOn(mobile, 'Call').mockResolvedValue(reply(true, { User, Installation: { CID: 3, Alias: 'acme' } }));
    await harness.navigateByUrl('/express/acme/token');
    await vi.waitFor(() => expect(router.url).toBe('/account/register-intro/start'));
    harness.detectChanges();
    (harness.routeDebugElement!.componentInstance as AccountRegisterIntroComponent).onNextButton();
    await vi.waitFor(() => expect(router.url).toBe(address));
  });

  it('frees the other pages when one is left during its request', async () => {
    vi.spyOn(mobile, 'RegisterPreflight').mockReturnValue(new Promise(() => undefined));
    await harness.navigateByUrl('/express/acme/token');
    expect([mobile.Processing, context.isPanelMoving()]).toEqual([true, true]);
    await harness.navigateByUrl('/elsewhere');
    expect([mobile.Processing, context.isPanelMoving()]).toEqual([false, false]);
  });

  it('counts what an earlier person left behind last', () => {
    expect(mobile.currentInstallation).toBeNull();
    const [left, looked] = [(context.installation = new Installation()), new Installation()];
    expect(mobile.currentInstallation).toBe(left);
    mobile.installation = looked;
    expect(mobile.currentInstallation).toBe(looked);
    context.user = new User();
    expect(mobile.currentInstallation).toBe(left);
  });
});
