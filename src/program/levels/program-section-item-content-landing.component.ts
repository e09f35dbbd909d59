import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramContentPageBase } from '../program-content-page-base';

/** A content without a page. */
@Component({ selector: 'program-section-item-content-landing', template: '', changeDetection: ChangeDetectionStrategy.Eager })
export class ProgramSectionItemContentLandingComponent extends ProgramContentPageBase {}
