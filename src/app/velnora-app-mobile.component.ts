import { ChangeDetectionStrategy, Component } from '@angular/core';

/** The root of the app: the current page, and everything that may lie over it. */
@Component({
  selector: 'velnora-app',
  templateUrl: './partials/velnora-app-mobile.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VelnoraAppMobileComponent {}
