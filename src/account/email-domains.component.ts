import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { EmailWhitelistEntry } from '../core/models/installation';
import { ContextMobileService } from '../core/services/context-mobile.service';

/** The domains of the e-mail addresses that the organisation accepts. There is nothing to see when it accepts all. */
@Component({
  selector: 'email-domains',
  template: `
    @if (EmailWhitelist().length) {
      <p>The following emails can be used:</p>
      <ul>
        @for (entry of EmailWhitelist(); track entry) {
          <li>{{ entry.EmailDomain }}</li>
        }
      </ul>
    }
  `,
  styles: `
    :host(:empty) { display: none; }
    p { color: var(--soft); }
    li { margin-top: var(--space-1); font-weight: 700; }
  `,
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class EmailDomainsComponent {
  private readonly ContextMobileService = inject(ContextMobileService);

  EmailWhitelist(): EmailWhitelistEntry[] {
    return this.ContextMobileService.currentInstallation?.EmailWhitelist ?? [];
  }
}
