/*
 * Builds the addresses of the legal pages on the website and opens them in the in-app browser.
 * Each address goes through `getPage`, which adds the organisation's alias if its flag for that
 * page is set.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ContextService } from '../../core/services/context.service';
import { InAppBrowserService } from '../../core/services/in-app-browser.service';
import { settings } from '../../core/settings';
import { SharedModule } from '../../shared/shared.module';

/** The ways to the terms and policies. An organisation may have its own version of each. */
@Component({
  selector: 'legal-panel',
  templateUrl: './legal-panel.component.html',
  styleUrl: '../panel.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class LegalPanelComponent {
  private readonly ContextService = inject(ContextService);
  private readonly InAppBrowserService = inject(InAppBrowserService);

  getTermsConditionsLink(): string {
    return this.getPage('terms-and-conditions', '-', this.installation?.CustomTerms);
  }

  getPrivacyPolicyLink(): string {
    return this.getPage('privacy-policy', '-', this.installation?.CustomPrivacyPolicy);
  }

  /**
   * The slash belongs to the path and replaces the hyphen: an alias "acme" gives
   * `collection-notice/acme` here, but `privacy-policy-acme` for the privacy policy.
   */
  getCollectionNoticeLink(): string {
    return this.getPage('collection-notice/', '', this.installation?.CustomCollectionNotice);
  }

  getPrizeTermsConditionsLink(): string {
    return this.getPage('prize-terms-conditions', '-', this.installation?.CustomPrizeTerms);
  }

  isPrizeDraw(): boolean {
    return this.installation?.PrizeDraw ?? false;
  }

  onClickLink(address: string): void {
    this.InAppBrowserService.open(address);
  }

  /**
   * Without an installation the flag is undefined and falls back to false, so the general page is
   * shown and "undefined" never ends up in an address.
   */
  private getPage(path: string, hyphen: string, isOwn = false): string {
    return `${settings.website}/${path}${isOwn ? hyphen + this.installation?.Alias : ''}`;
  }

  private get installation() {
    return this.ContextService.installation;
  }
}
