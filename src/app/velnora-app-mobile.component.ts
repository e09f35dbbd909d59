import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router, RouterOutlet } from '@angular/router';

/** The root of the app: the current page, and everything that may lie over it. */
@Component({
  selector: 'velnora-app',
  templateUrl: './partials/velnora-app-mobile.html',
  imports: [RouterOutlet],
  // Navigation leaves the address bar alone, so the address stands here for whoever looks from outside.
  host: { '[attr.data-route]': 'router.url' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VelnoraAppMobileComponent {
  protected readonly router = inject(Router);
}
