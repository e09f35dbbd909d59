import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramViewTypes } from '../../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { pictureStyle } from '../../core/picture-style';
import { ProgramSummary, SectionItemSummary, SectionSummary } from '../../program/models/program-summary';
import { SharedModule } from '../../shared/shared.module';
import { PointsBadgeComponent } from '../points-badge.component';
import { ProgramLandingBase } from '../program-landing-base';

/** It has a page of its own, which opens its days one by one. */
const SLEEP_RESET = 'sleep-reset';

/** One course: its picture or film, what it is about, and its lessons. A course of a single lesson begins at once. */
@Component({
  selector: 'program-landing-detail',
  templateUrl: './program-landing-detail.component.html',
  styleUrl: './program-landing-detail.component.css',
  imports: [SharedModule, PointsBadgeComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramLandingDetailComponent extends ProgramLandingBase {
  Program: ProgramSummary | null = null;

  // Opening and leaving

  override ngOnInit(): void {
    super.ngOnInit();
    this.ContextService.setNavigationScreen(true);
    if (!this.ContextService.isUserAuthenticated()) this.RedirectUnauthenticatedUser();
    // The page stays when a link names another course.
    else this.untilLeft(this.route.paramMap.subscribe(() => void this.load()));
  }

  async load(): Promise<void> {
    this.bLoadingProgramLanding = true;
    this.bVideoMedia = false;
    this.onTransitionReset();
    const alias = this.route.snapshot.paramMap.get('id');
    if (!alias) return this.navigate('courses');
    if (alias === SLEEP_RESET) return this.navigate('home/sleep-reset');
    const program = await this.fetch(this.ProgramLandingService.GetProgramSummary(alias));
    this.Program = program;
    const [section] = program.Sections;
    if (program.Sections.length === 1 && section.SectionItemsData.length === 1) {
      this.onClickProgramItem(section, section.SectionItemsData[0], true);
    } else {
      this.showProgram(program);
    }
  }

  override onBackButton(): void {
    this.onTransition(false, 'courses');
  }

  private showProgram({ Alias, Title, MediaName, MediaType }: ProgramSummary): void {
    const { MENU_COURSES_DETAIL } = TrackEvents;
    this.bLoadingProgramLanding = false;
    this.ContextService.track(MENU_COURSES_DETAIL, TrackCategories.MENU, TrackActions.VIEW, 1, {
      ProgramAlias: Alias,
      ProgramTitle: Title,
    });
    if (this.AssetService.isMediaVideo(MediaType)) {
      this.createVideo(MediaName, this.getRootAssetPathFeature(), MediaName, MENU_COURSES_DETAIL, TrackCategories.MENU);
    }
    this.onAnimationIntro();
  }

  // What the page shows

  getTitle(): string {
    return this.Program?.Title ?? '';
  }

  isViewEngineLinear(): boolean {
    return this.Program?.ViewEngine === ProgramViewTypes.LINEAR;
  }

  isViewEngineOpen(): boolean {
    return this.Program?.ViewEngine === ProgramViewTypes.OPEN;
  }

  isLastItem(items: SectionItemSummary[], index: number): boolean {
    return index + 1 === items.length;
  }

  /** The program's folder in the asset bucket. */
  getRootAssetPathFeature(): string {
    return `program/${this.Program?.Alias}`;
  }

  /** The picture of the course, which is also the poster of its film. */
  getPosterPath(): Record<string, string> {
    const { MediaName = '', MediaType = 0 } = this.Program ?? {};
    const folder = this.getRootAssetPathFeature();
    const picture = this.AssetService.isMediaVideo(MediaType)
      ? this.AssetService.getAssetEx(`${folder}/poster`, `${MediaName}.jpg`)
      : this.AssetService.getAssetEx(`${folder}/cover`, MediaName);
    return cover(picture);
  }

  getProgramItemThumb({ Alias, MediaBGColor }: ProgramSummary, item: SectionItemSummary): Record<string, string> {
    const picture = this.AssetService.getAssetEx(`program/${Alias}/thumbs`, `${item.Alias}.jpg`);
    return { ...cover(picture), 'background-color': MediaBGColor };
  }

  // Starting a lesson

  /** Opens a lesson in the player, whether or not it is its turn. From one that began by itself, the way back leads past here. */
  onClickProgramItem(section: SectionSummary, item: SectionItemSummary, direct = false): void {
    const aliases = [this.Program!.Alias, section.Alias, item.Alias].map(encodeURIComponent);
    const route = ['program', ...aliases, 'start'].join('/');
    if (direct) this.ContextService.setBackRoute('courses');
    else this.setBackRoute();
    this.ContextService.setNavigationScreen(false);
    if (direct) this.navigate(route);
    else this.onTransition(true, route);
  }
}

function cover(picture: string): Record<string, string> {
  return { ...pictureStyle(picture, { MediaPlacement: '50% 50%' }), 'background-size': 'cover' };
}
