import { inject, Injectable } from '@angular/core';
import { filter, firstValueFrom, fromEvent, interval, map, merge } from 'rxjs';
import { BrowserContexts } from '../core/constants/enums';
import { ContextMobileService } from '../core/services/context-mobile.service';
import { ContextService } from '../core/services/context.service';
import { InAppBrowserService } from '../core/services/in-app-browser.service';
import { readSignOn, SIGN_ON_SUCCESS } from '../core/services/sign-on-address';

/** How a partner sign-on ended. */
export const PartnerSignOn = {
  SIGNED_IN: 'signed-in',
  /** The person closed the partner's page, or it ended somewhere that we don't trust. */
  CLOSED: 'closed',
  /** The partner's page could not be asked for. */
  NO_CONNECTION: 'no-connection',
  /** The partner let the person in, and nobody came with it. */
  NO_USER: 'no-user',
  /** The partner let the person in, and the account could not be fetched. */
  NO_ACCOUNT: 'no-account',
  /** Another request of the account pages is running; nothing was started. */
  BUSY: 'busy',
} as const;
export type PartnerSignOn = (typeof PartnerSignOn)[keyof typeof PartnerSignOn];

/** The partner as the server knows it. */
const METHOD = 'halcyraVelnora';

/**
 * Signing in with an account of the partner's wellbeing platform, from the first request to the fetched account.
 * Callers say in their own words how it ended.
 */
@Injectable({ providedIn: 'root' })
export class PartnerSignOnService {
  private readonly ContextService = inject(ContextService);
  private readonly ContextMobileService = inject(ContextMobileService);
  private readonly InAppBrowserService = inject(InAppBrowserService);

  /**
   * Keeps the account pages busy until it has ended. A page that is left before the partner's page has closed aborts
   * `leaving`, which gives the sign-on up.
   */
  async signOn(firstName: string, lastName: string, leaving: AbortSignal): Promise<PartnerSignOn> {
    if (this.ContextMobileService.Processing) return PartnerSignOn.BUSY;
    this.ContextMobileService.Processing = true;
    this.ContextService.setServer('US');
    const outcome = await this.run(firstName, lastName, leaving);
    if (outcome !== PartnerSignOn.SIGNED_IN) this.ContextService.setServer('AU');
    this.ContextMobileService.Processing = false;
    return outcome;
  }

  private async run(firstName: string, lastName: string, leaving: AbortSignal): Promise<PartnerSignOn> {
    const left = firstValueFrom(fromEvent(leaving, 'abort').pipe(map(() => null)));
    const page = await Promise.race([this.ContextService.SSO(0, METHOD, firstName, lastName), left]);
    if (!page || leaving.aborted) return PartnerSignOn.CLOSED;
    if (!page.Succeeded) return PartnerSignOn.NO_CONNECTION;

    const end = readSignOn(await this.browse(page.Data, leaving), page.Data);
    if (!end) return PartnerSignOn.CLOSED;
    if (!end.token) return PartnerSignOn.NO_ACCOUNT;
    const context = await this.ContextService.GetContext(end.token);
    if (!context.Succeeded) return PartnerSignOn.NO_ACCOUNT;
    return this.ContextService.isUserAuthenticated() ? PartnerSignOn.SIGNED_IN : PartnerSignOn.NO_USER;
  }

  /** Shows the partner's page and waits until it is closed. Only the in-app browser tells the address it ended on. */
  private async browse(address: string, leaving: AbortSignal): Promise<string> {
    const browser = this.InAppBrowserService;
    browser.context = BrowserContexts.OAUTH;
    const left = fromEvent(leaving, 'abort');
    if (!browser.isEnabled()) {
      const view = window.open(address, '_blank');
      if (view) view.opener = null;
      await firstValueFrom(merge(interval(1000).pipe(filter(() => !view || view.closed)), left));
      view?.close();
      return '';
    }
    const closed = firstValueFrom(merge(browser.$closed.pipe(filter(Boolean)), left));
    browser.open(address, true, SIGN_ON_SUCCESS);
    await closed;
    if (leaving.aborted) browser.close();
    const end = leaving.aborted ? '' : browser.ClosedURL;
    browser.ClosedURL = '';
    return end;
  }
}
