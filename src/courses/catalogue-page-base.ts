import { Directive, OnDestroy, OnInit } from '@angular/core';
import { ProgramViewTypes } from '../core/constants/enums';
import { searchAddress } from '../library/search-address';
import { ProgramSummary } from '../program/models/program-summary';
import { CourseCategory } from './models/course-category';
import { ProgramLandingBase } from './program-landing-base';

/** A page with the tiles of many courses, and a panel over it that asks for a word to search for. */
@Directive()
export abstract class CataloguePageBase extends ProgramLandingBase implements OnInit, OnDestroy {
  /** The search panel is open. */
  bSearch = false;
  /** What was typed there. */
  SearchPrograms = '';

  override ngOnInit(): void {
    super.ngOnInit();
    this.untilLeft(this.ContextService.$requestSearch.subscribe((open) => this.onHandleSearch(open)));
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.ProgramLandingService.Programs = [];
  }

  override onBackButton(): void {
    this.onTransition(false, this.ContextService.getBackRoute('home'));
  }

  // The courses

  getProgramTracks(): CourseCategory[] {
    return this.ProgramLandingService.Programs;
  }

  isViewRisk(view: number): boolean {
    return view === ProgramViewTypes.RISK;
  }

  isViewLinear(view: number): boolean {
    return view === ProgramViewTypes.LINEAR;
  }

  isViewOpen(view: number): boolean {
    return view === ProgramViewTypes.OPEN;
  }

  onClickProgram({ Alias }: ProgramSummary): void {
    this.onTransition(true, `courses/detail/${encodeURIComponent(Alias)}`);
  }

  // The search panel

  isSearch(): boolean {
    return this.bSearch;
  }

  getSearchIconPath(): string {
    return this.AssetService.getAsset('icons', 'search.svg');
  }

  /** Shows the panel, or takes it away. */
  onHandleSearch(open: boolean): void {
    this.bSearch = open;
    if (open) this.later(1, () => void this.fadeSearchIn());
  }

  onClickSearch(): void {
    void this.onClickCloseSearch(true);
  }

  /** Closes the panel, and then looks for what was typed if that is asked for. */
  async onClickCloseSearch(search = false): Promise<void> {
    if (this.ContextService.isPanelMoving()) return;
    await this.busy(() => this.animate('search-panel', { opacity: 0 }, { duration: 1000 }));
    this.ContextService.closeSearch();
    const text = this.SearchPrograms.trim();
    if (search && text) this.onTransition(true, searchAddress(this.router, 'courses/search', text));
  }

  private async fadeSearchIn(): Promise<void> {
    await this.animate('search-panel', { opacity: [0, 1] }, { duration: 1000 });
    await this.animate('search-panel-item', { opacity: [0, 1] }, { duration: 200, stagger: 100 });
  }
}
