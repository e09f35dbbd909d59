import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AppConstants } from '../../core/constants/app-constants';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { AccordionSection } from '../../core/models/accordion-section';
import { SharedModule } from '../../shared/shared.module';
import { RelaxationTrack } from '../models/relaxation';
import { RoutinePlannerContentConfig } from '../models/routine-planner';
import { RelaxationTileComponent } from '../relaxation/relaxation-tile.component';
import { RoutinePlannerPage } from './routine-planner-page';

/** The exercises beside the routine: title, address below the program's item, picture and colour. */
const TOOLS = [
  ['Mindful Breathing', 'mindful-breathing/tool/relaxation/mindful-breathing', 'mindful-breathing-1', '#b3dc5e'],
  [
    'Progressive Muscle Relaxation',
    'progressive-muscle-relaxation/tool/relaxation/progressive-muscle-relaxation',
    'mindful-breathing-2',
    '#4cb8e6',
  ],
  ['Autogenic Training', 'autogenic-training/tool/relaxation/autogenic-training', 'autogenic-training', '#e0ab22'],
  ['Visualisation', 'visualisation/tool/relaxation/visualisation', 'visualisation', '#edcaaf'],
  ['Soothing Sounds', 'soothing-sounds/tool/relaxation/list', 'serenity-summit', '#6b85a6'],
];

/** The evening at a glance: something to relax with, and the person's routine. */
@Component({
  selector: 'routine-planner-summary',
  templateUrl: './routine-planner-summary.component.html',
  styleUrls: ['./routine-planner.css', './routine-planner-summary.component.css'],
  imports: [SharedModule, RelaxationTileComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class RoutinePlannerSummaryComponent extends RoutinePlannerPage {
  protected readonly WindDownOptions = AppConstants.WindDownOptions;

  Accordion: AccordionSection[] = [];
  Tools: RelaxationTrack[] = [];

  override onReady(): void {
    if (!this.ContextService.isUserAuthenticated()) return this.navigate('platform');
    super.onReady();
    // The reminder leads here; the bedtime may have moved since it was set.
    this.RoutinePlannerService.checkReminder();
    this.Accordion = [
      new AccordionSection('Relax', this.WindDownOptions.TOOLS, false),
      new AccordionSection('Routine', this.WindDownOptions.ROUTINE, false),
    ];
    this.Tools = this.createTools();
    this.ProgramService.removeNextStep();
    this.ContextService.track(TrackEvents.WIND_DOWN, TrackCategories.WINDDOWN, TrackActions.VIEW, 1);
    this.onAnimationIntro();
  }

  /** What waits in a section. */
  protected getHint({ Alias }: AccordionSection, { SelectedActivities }: RoutinePlannerContentConfig): string {
    if (Alias === this.WindDownOptions.TOOLS) return 'Breathe, let go, or listen to the rain';
    if (!SelectedActivities.length) return 'Choose what makes your last hour calm';
    const minutes = SelectedActivities.reduce((total, { TimeValue }) => total + Number(TimeValue), 0);
    return `${SelectedActivities.length === 1 ? 'One calm thing' : `${SelectedActivities.length} calm things`}, ${minutes} minutes`;
  }

  createTools(): RelaxationTrack[] {
    return TOOLS.map(([Title, Alias, MediaName, MediaBGColor]) =>
      Object.assign(new RelaxationTrack(), { Title, Alias, MediaName, MediaBGColor }),
    );
  }

  onClickToogleAccordion(section: AccordionSection): void {
    section.DetailOpen = !section.DetailOpen;
  }

  onManageRoutinePlanner(): void {
    this.openPage('add/activities');
  }

  onClickTool({ Alias }: RelaxationTrack): void {
    const { ProgramSection, ProgramSectionItem } = this.ProgramService;
    const item = this.ProgramService.getRouteProgramSectionItem(ProgramSection!.Alias, ProgramSectionItem!.Alias);
    this.onTransition(true, `${item}/${Alias}`);
  }
}
