import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { PageStateComponent } from '../../shared/page-state/page-state.component';
import { SectionItemContent } from '../models/program';
import { ProgramLevelPage } from './program-level-page';

/** Has the content that the address names present, and fetches it unless it was here before. */
@Component({
  selector: 'program-section-item-content',
  templateUrl: './program-level-page.html',
  imports: [RouterOutlet, PageStateComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramSectionItemContentComponent extends ProgramLevelPage {
  protected readonly parameter = 'contentId';

  override ngOnInit(): void {
    this.untilLeft(this.ProgramService.$programSectionItemNotify.subscribe(() => this.check()));
    this.untilLeft(this.ProgramService.$programBackStepNotify.subscribe(() => this.isActive() || this.leave()));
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
      const { ProgramSection, ProgramSectionItem } = ProgramService;
      this.navigate(ProgramService.getRouteProgramSectionItem(ProgramSection!.Alias, ProgramSectionItem!.Alias));
    } else if (!this.isPageOf(content)) {
      this.navigate(ProgramService.getRouteProgramSectionItemContent(alias, content.ContentAlias));
    } else if (!content.ConfigData || content.AlwaysRefresh) {
      void this.fetchLevel(
        ProgramService.GetProgramSectionItemContent(alias),
        () => ProgramService.ProgramSectionItemContentNotify(),
        ({ ErrorMessage }) => this.onFailed(ErrorMessage),
      );
    } else {
      ProgramService.setProgramSectionItemContent(alias);
      ProgramService.ProgramSectionItemContentNotify();
    }
  }

  /** Stays, so that the person keeps their place in the item. */
  private onFailed(message: string): void {
    this.LoadError = message;
    this.ProgramService.setBackStep(0, 'Back');
  }

  /** Whether the address names a page that can show the content, or none; a link may name any. */
  private isPageOf({ ContentAlias }: SectionItemContent): boolean {
    const page = this.route.snapshot.firstChild?.url.join('/');
    return !page || page === 'start' || familyOf(page) === familyOf(ContentAlias);
  }

  /** Back from a content that can't be had leads to the one before it, or out of the item. */
  private leave(): void {
    const back = this.ProgramService.backStep(this.alias()) || this.ProgramService.ProgramSectionItem?.BackPath;
    this.navigate(back || this.ContextService.getBackRoute('home'));
  }
}

/** The part of an address that the pages of one kind of content share. */
function familyOf(page: string): string {
  return /^(checkin\/report|tool\/[^/]+|[^/]+)/.exec(page)![0];
}
