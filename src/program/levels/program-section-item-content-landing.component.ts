import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramContentPageBase } from '../program-content-page-base';

/** A content without a page. There is nothing to see, but back leads out of it. */
@Component({ selector: 'program-section-item-content-landing', template: '', changeDetection: ChangeDetectionStrategy.Eager })
export class ProgramSectionItemContentLandingComponent extends ProgramContentPageBase {
  override isContentReady(): boolean {
    return this.isReady();
  }
}
