import { ChangeDetectionStrategy, Component, inject, OnInit } from '@angular/core';
import { ProgramService } from '../program.service';

/** A section without an item. */
@Component({ selector: 'program-section-landing', template: '', changeDetection: ChangeDetectionStrategy.Eager })
export class ProgramSectionLandingComponent implements OnInit {
  private readonly ProgramService = inject(ProgramService);

  ngOnInit(): void {
    this.ProgramService.ProgramSectionItemReset();
  }
}
