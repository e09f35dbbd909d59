import { inject, Injectable } from '@angular/core';
import { firstValueFrom, fromEvent, map } from 'rxjs';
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
   * Keeps the account pages busy until it has ended. A page that is left before that aborts `leaving`, which gives the
   * sign-on up.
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

    this.InAppBrowserService.context = BrowserContexts.OAUTH;
    const address = await this.InAppBrowserService.visit(page.Data, SIGN_ON_SUCCESS, leaving);
    const end = readSignOn(address, page.Data);
    if (!end) return PartnerSignOn.CLOSED;
    if (!end.token) return PartnerSignOn.NO_ACCOUNT;
    const context = await Promise.race([this.ContextService.GetContext(end.token), left]);
    if (!context) {
      // Without its session, the account that still comes signs nobody in.
      this.ContextService.initInstallation(null, null, '');
      return PartnerSignOn.CLOSED;
    }
    if (!context.Succeeded) return PartnerSignOn.NO_ACCOUNT;
    return this.ContextService.isUserAuthenticated() ? PartnerSignOn.SIGNED_IN : PartnerSignOn.NO_USER;
  }
}
