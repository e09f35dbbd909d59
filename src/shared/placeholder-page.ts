import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router, RouterOutlet } from '@angular/router';
import { ContextService } from '../core/services/context.service';
import { samePlace } from './page-life';
import { PlatformBackgroundComponent } from './platform-background/platform-background.component';

/** Stands behind every address whose page is still being made. */
@Component({
  selector: 'placeholder-page',
  template: `
    <div class="stepContainer light" data-placeholder>
      <platform-background />
      <div class="stepContainerInner">
        <section class="core-container content-body state">
          <h1>This page is still on its way</h1>
          <p>We're taking the time to get it right. There's nothing you need to do here.</p>
          <button class="pill solid" type="button" (click)="onClickLeave()">Take me back</button>
        </section>
      </div>
    </div>
  `,
  styles: '.state { align-content: center; }',
  imports: [PlatformBackgroundComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class PlaceholderPage {
  private readonly ContextService = inject(ContextService);
  private readonly router = inject(Router);

  /** Goes back to the page that led here, else to the screen where this person belongs now. */
  onClickLeave(): void {
    const back = this.ContextService.getBackRoute();
    void this.router.navigateByUrl(samePlace(back, this.router.url) ? 'platform' : back);
  }
}

/** Stands in for a page that frames others: it shows the child page of the address and nothing else. */
@Component({
  selector: 'placeholder-shell',
  template: '<router-outlet />',
  imports: [RouterOutlet],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class PlaceholderShell {}
