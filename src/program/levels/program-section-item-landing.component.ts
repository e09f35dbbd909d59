import { ChangeDetectionStrategy, Component, inject, OnInit } from '@angular/core';
import { PageLife } from '../../shared/page-life';
import { ProgramService } from '../program.service';

/**
 * The way into an item. Its start leads to where the person stopped in a lesson that isn't finished, everything else to
 * the first content, and back where there is none.
 */
@Component({
  selector: 'program-section-item-landing',
  template: '<div class="loader" role="status"><span class="spinner"></span><span class="unseen">Loading your place</span></div>',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramSectionItemLandingComponent extends PageLife implements OnInit {
  private readonly ProgramService = inject(ProgramService);

  ngOnInit(): void {
    this.ProgramService.ProgramSectionItemContentReset();
    this.untilLeft(this.ProgramService.$programSectionItemNotify.subscribe(() => void this.open()));
    if (this.ProgramService.isProgramSectionItemActive()) void this.open();
  }

  private async open(): Promise<void> {
    const { ProgramService } = this;
    const { ProgramSection, ProgramSectionItem: item } = ProgramService;
    const first = item?.SectionItemsContentData[0];
    if (!first) return this.navigate(this.ContextService.getBackRoute('home'));
    const beginning = ProgramService.getRouteProgramSectionItemContent(first.Alias, first.ContentAlias);
    const isStart = this.route.snapshot.url[0]?.path === 'start';
    // Tools have no order in which they are done.
    if (!isStart || !ProgramService.isNavigationTypeProgress()) return this.navigate(beginning);
    const reply = await this.whileOpen(ProgramService.GetProgramCurrentContent());
    // To open the beginning instead would lose the person's place.
    if (!reply.Succeeded) return this.leaveWith(reply.ErrorMessage, 'home');
    const isHere = reply.Data?.startsWith(`${ProgramService.getRouteProgramSectionItem(ProgramSection!.Alias, item.Alias)}/`);
    this.navigate(isHere ? reply.Data : beginning);
  }
}
