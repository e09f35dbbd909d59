import { ChangeDetectionStrategy, Component, inject, OnInit } from '@angular/core';
import { PageLife } from '../../shared/page-life';
import { ProgramService } from '../program.service';

/** A section without an item. There is nothing to see, but a way back. */
@Component({ selector: 'program-section-landing', template: '', changeDetection: ChangeDetectionStrategy.Eager })
export class ProgramSectionLandingComponent extends PageLife implements OnInit {
  private readonly ProgramService = inject(ProgramService);

  ngOnInit(): void {
    this.ProgramService.ProgramSectionItemReset();
    this.untilLeft(this.ProgramService.$programSectionNotify.subscribe(() => this.offerBack()));
    this.untilLeft(this.ProgramService.$programBackStepNotify.subscribe(() => this.navigate(this.ContextService.getBackRoute('home'))));
    if (this.ProgramService.isProgramSectionActive()) this.offerBack();
  }

  private offerBack(): void {
    this.ProgramService.setBackStep(0, 'Back');
  }
}
