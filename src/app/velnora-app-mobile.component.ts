import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterOutlet } from '@angular/router';

/** The root of the app: the current page, and everything that may lie over it. */
@Component({
  selector: 'velnora-app',
  templateUrl: './partials/velnora-app-mobile.html',
  imports: [RouterOutlet],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VelnoraAppMobileComponent {}
