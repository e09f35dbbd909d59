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
    const first = this.ProgramService.ProgramSectionItem?.SectionItemsContentData[0];
    if (!first) return this.navigate(this.ContextService.getBackRoute('home'));
    const isStart = this.route.snapshot.url[0]?.path === 'start';
    // Tools have no order in which they are done.
    const stopped = isStart && this.ProgramService.isNavigationTypeProgress() && (await this.getStoppedAt());
    this.navigate(stopped || this.ProgramService.getRouteProgramSectionItemContent(first.Alias, first.ContentAlias));
  }

  /** The route of the content of this item at which the person stopped; "" when they stand elsewhere in the program. */
  private async getStoppedAt(): Promise<string> {
    const { ProgramSection, ProgramSectionItem } = this.ProgramService;
    const item = this.ProgramService.getRouteProgramSectionItem(ProgramSection!.Alias, ProgramSectionItem!.Alias);
    const reply = await this.whileOpen(this.ProgramService.GetProgramCurrentContent());
    return reply.Succeeded && reply.Data?.startsWith(`${item}/`) ? reply.Data : '';
  }
}
