import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { ApiResponse } from '../../core/api/api-response';
import { SectionItemContent } from '../models/program';
import { ProgramLevelPage } from './program-level-page';

/** Has the content that the address names present, and fetches it unless it was here before. */
@Component({
  selector: 'program-section-item-content',
  templateUrl: './program-level-page.html',
  imports: [RouterOutlet],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramSectionItemContentComponent extends ProgramLevelPage {
  protected readonly parameter = 'contentId';

  override ngOnInit(): void {
    this.untilLeft(this.ProgramService.$programSectionItemNotify.subscribe(() => this.check()));
    super.ngOnInit();
  }

  protected isDue(): boolean {
    return this.ProgramService.isProgramSectionItemActive();
  }

  protected isActive(): boolean {
    return this.ProgramService.isProgramSectionItemContentActive();
  }

  protected isMatch(alias: string): boolean {
    return this.ProgramService.isProgramSectionItemContentMatch(alias);
  }

  protected open(alias: string): void {
    const { ProgramService } = this;
    ProgramService.ProgramSectionItemContentReset();
    const content = ProgramService.getProgramSectionItemContent(alias);
    if (!content) {
      this.navigate(this.routeOfItem());
    } else if (!this.isPageOf(content)) {
      this.navigate(ProgramService.getRouteProgramSectionItemContent(alias, content.ContentAlias));
    } else if (!content.ConfigData || content.AlwaysRefresh) {
      void this.fetchLevel(
        ProgramService.GetProgramSectionItemContent(alias),
        () => ProgramService.ProgramSectionItemContentNotify(),
        (reply) => this.onFailed(content, reply),
      );
    } else {
      ProgramService.setProgramSectionItemContent(alias);
      ProgramService.ProgramSectionItemContentNotify();
    }
  }

  /**
   * Goes back to where the person stood in the item, or to its first content; when that is the one that failed, it would
   * fail for ever.
   */
  private onFailed(content: SectionItemContent, reply: ApiResponse): void {
    const isFirst = content === this.ProgramService.ProgramSectionItem!.SectionItemsContentData[0];
    void this.leaveWith(reply.ErrorMessage, this.getPlaceBefore() || (isFirst ? 'home' : this.routeOfItem()));
  }

  /** The address before this one, if it shows a content of the item that need not be fetched; "" otherwise. */
  private getPlaceBefore(): string {
    const address = this.router.lastSuccessfulNavigation()?.previousNavigation?.finalUrl?.toString() ?? '';
    if (!address.startsWith(`/${this.routeOfItem()}/`)) return '';
    const content = this.ProgramService.getProgramSectionItemContent(address.split('/')[5]);
    return content?.ConfigData && !content.AlwaysRefresh ? address : '';
  }

  /** Whether the address names a page that can show the content, or none; a link may name any. */
  private isPageOf({ ContentAlias }: SectionItemContent): boolean {
    const page = this.route.snapshot.firstChild?.url.join('/');
    return !page || page === 'start' || familyOf(page) === familyOf(ContentAlias);
  }

  private routeOfItem(): string {
    const { ProgramSection, ProgramSectionItem } = this.ProgramService;
    return this.ProgramService.getRouteProgramSectionItem(ProgramSection!.Alias, ProgramSectionItem!.Alias);
  }
}

/** The part of an address that the pages of one kind of content share. */
function familyOf(page: string): string {
  return /^(checkin\/report|tool\/[^/]+|[^/]+)/.exec(page)![0];
}
