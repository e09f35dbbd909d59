import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ApiResponse } from '../core/api/api-response';
import { User } from '../core/models/user';
import { ContextMobileService } from '../core/services/context-mobile.service';
import { ContextService } from '../core/services/context.service';
import { InAppBrowserService } from '../core/services/in-app-browser.service';
import { provideApp } from '../testing/providers';
import { PartnerSignOnService } from './partner-sign-on.service';

const PAGE = 'https://partner.example/sign-in';
const SUCCESS = 'https://partner.example/oauth/success/';
const reply = (Succeeded: boolean, Data: unknown = null) => ({ Succeeded, Data }) as ApiResponse;

describe('PartnerSignOnService', () => {
  let context: ContextService;
  let mobile: ContextMobileService;
  let browser: InAppBrowserService;
  let leaving: AbortController;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: provideApp() });
    context = TestBed.inject(ContextService);
    mobile = TestBed.inject(ContextMobileService);
    browser = TestBed.inject(InAppBrowserService);
    leaving = new AbortController();
    vi.spyOn(context, 'SSO').mockResolvedValue(reply(true, PAGE));
  });
  afterEach(() => vi.useRealTimers());

  const signOn = () => TestBed.inject(PartnerSignOnService).signOn('Ana', '', leaving.signal);

  it.each([
    // the address that the partner's page ended on, what the account's request brings, and how it ends
    [`${SUCCESS}?token=abc#more`, 'user', 'signed-in'],
    [`${SUCCESS}?token=abc`, 'nobody', 'no-user'],
    [`${SUCCESS}?token=abc`, 'failure', 'no-account'],
    [`${SUCCESS}?state=1`, 'user', 'no-account'],
    ['https://elsewhere.example/oauth/success/?token=abc', 'user', 'closed'],
    [PAGE, 'user', 'closed'],
  ])('ends at %s with %s as "%s"', async (address, account, outcome) => {
    vi.spyOn(browser, 'isEnabled').mockReturnValue(true);
    vi.spyOn(browser, 'open').mockImplementation(() => {
      browser.$closed.emit(false);
      browser.ClosedURL = address;
      setTimeout(() => browser.$closed.emit(true));
    });
    const fetch = vi.spyOn(context, 'GetContext').mockImplementation(async () => {
      if (account === 'user') context.user = new User();
      return reply(account !== 'failure');
    });

    expect(await signOn()).toBe(outcome);
    expect(fetch.mock.calls).toEqual(address.startsWith(SUCCESS) && address.includes('token') ? [['abc']] : []);
    expect(context.getServerRegion()).toBe(outcome === 'signed-in' ? 'US' : 'AU');
    expect(mobile.Processing).toBe(false);
  });

  it('watches a window of its own where there is no in-app browser', async () => {
    vi.useFakeTimers();
    const view = { closed: false, close: vi.fn() };
    vi.spyOn(window, 'open').mockReturnValue(view as unknown as Window);
    const end = signOn();
    await vi.advanceTimersByTimeAsync(2500);
    expect(mobile.Processing).toBe(true);
    expect(await signOn()).toBe('busy');
    view.closed = true;
    await vi.advanceTimersByTimeAsync(1000);
    expect(await end).toBe('closed');
  });

  it('is given up when its page is left', async () => {
    vi.spyOn(browser, 'isEnabled').mockReturnValue(true);
    vi.spyOn(browser, 'open').mockReturnValue();
    const close = vi.spyOn(browser, 'close');
    const end = signOn();
    await new Promise((resolve) => setTimeout(resolve));
    leaving.abort();
    expect(await end).toBe('closed');
    expect(close).toHaveBeenCalledOnce();
    expect(mobile.Processing).toBe(false);
  });

  it('signs nobody in whose page is left before their account is there', async () => {
    vi.spyOn(browser, 'visit').mockResolvedValue(`${SUCCESS}?token=abc`);
    const end = signOn();
    await new Promise((resolve) => setTimeout(resolve));
    leaving.abort();
    expect([await end, mobile.Processing]).toEqual(['closed', false]);
    const call = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('GetContext'));
    call.flush(JSON.stringify({ Succeeded: true, Data: { User: { UID: 9 }, Token: 'abc' } }));
    await new Promise((resolve) => setTimeout(resolve));
    expect(context.isUserAuthenticated()).toBe(false);
  });
});
