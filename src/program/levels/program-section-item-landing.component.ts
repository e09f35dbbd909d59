import { ChangeDetectionStrategy, Component, inject, OnInit } from '@angular/core';
import { PageLife } from '../../shared/page-life';
import { ProgramService } from '../program.service';

/** The start of an item: it leads to the item's first content, and back where there is none. */
@Component({ selector: 'program-section-item-landing', template: '', changeDetection: ChangeDetectionStrategy.Eager })
export class ProgramSectionItemLandingComponent extends PageLife implements OnInit {
  private readonly ProgramService = inject(ProgramService);

  ngOnInit(): void {
    this.ProgramService.ProgramSectionItemContentReset();
    this.untilLeft(this.ProgramService.$programSectionItemNotify.subscribe(() => this.openFirst()));
    if (this.ProgramService.isProgramSectionItemActive()) this.openFirst();
  }

  private openFirst(): void {
    const first = this.ProgramService.ProgramSectionItem?.SectionItemsContentData[0];
    const route = first && this.ProgramService.getRouteProgramSectionItemContent(first.Alias, first.ContentAlias);
    this.navigate(route ?? this.ContextService.getBackRoute('home'));
  }
}
