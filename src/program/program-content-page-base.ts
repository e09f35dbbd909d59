import { Directive, inject, OnDestroy, OnInit } from '@angular/core';
import { NavigationBehaviorOptions } from '@angular/router';
import { Subscription } from 'rxjs';
import { TrackActions, TrackEvents } from '../core/constants/track-names';
import { PageLife } from '../shared/page-life';
import { SectionItemContent } from './models/program';
import { ProgramService } from './program.service';

/**
 * The base of every page that shows a content of a program. One more kind of content takes:
 *
 * 1. Its model, a table of its fields in `models/`, and a line with it in `models/content-configs.ts`.
 * 2. A folder with the page, which shows the present content once `isReady()`:
 *
 *      export class ProgramIntroComponent extends ProgramContentPageBase {
 *        ProgramIntro: IntroContentConfig | null = null;
 *
 *        override onReady(): void {
 *          super.onReady();
 *          this.ProgramIntro = this.content.ConfigData;
 *          this.offerNext('Next');
 *          this.onAnimationIntro();
 *        }
 *      }
 *
 *      @if (isReady() && ProgramIntro; as intro) {
 *        <div class="content-body">
 *          <h1 class="content-body-item">{{ intro.Title }}</h1>
 *        </div>
 *      }
 *
 * 3. A line in the routes of its family, such as `quiz/quiz.routes.ts`.
 *
 * The frame around the page shows the buttons that the page offers and scrolls it; `onNextStep` and `onBackStep` answer
 * them, and lead to the neighbouring contents unless the page has steps of its own. `onReady` runs again when the same
 * page shows another content. What the person enters is kept in the content's model, which outlives the page.
 */
@Directive()
export abstract class ProgramContentPageBase extends PageLife implements OnInit, OnDestroy {
  readonly ProgramService = inject(ProgramService);
  protected override readonly slideDistance = '64%';

  /** The page waits for the server. */
  bLoading = false;

  /** The content's configuration, once the page has taken it over. */
  private config: unknown = null;
  private steps = new Subscription();
  private leavingTo = '';

  // Opening and leaving

  ngOnInit(): void {
    this.clearLinks();
    this.onTransitionReset();
    const { $programSectionItemContentNotify } = this.ProgramService;
    this.untilLeft($programSectionItemContentNotify.subscribe(() => this.onProgramSectionItemContentChange()));
    this.onProgramSectionItemContentChange();
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.steps.unsubscribe();
    this.clearLinks();
    this.ProgramService.ProgramSectionItemContentReset();
  }

  onProgramSectionItemContentChange(): void {
    if (this.isProgramReady()) this.onReady();
  }

  /** The content is there. Pages take it over, offer their next button and fade in. */
  override onReady(): void {
    super.onReady();
    this.config = this.content.ConfigData;
    this.steps.unsubscribe();
    this.steps = new Subscription();
    this.steps.add(this.ProgramService.$programNextStepNotify.subscribe(() => this.onNextStep()));
    // A page that stays for a content which can't be had leaves back to the frame around it.
    this.steps.add(this.ProgramService.$programBackStepNotify.subscribe(() => this.isProgramReady() && this.onBackStep()));
    if (this.ProgramService.isBackButtonDefaultVisible()) this.offerBack('Back');
  }

  /** Program, section, item and content are loaded. */
  isReady(): boolean {
    return this.isProgramReady();
  }

  isProgramReady(): boolean {
    return this.ProgramService.isProgramSectionItemContentActive();
  }

  /** The page has taken the content over; until then next and back do nothing. */
  isContentReady(): boolean {
    return this.config !== null;
  }

  isLoading(): boolean {
    return this.bLoading;
  }

  /** The present content. */
  protected get content(): SectionItemContent {
    return this.ProgramService.ProgramSectionItemContent!;
  }

  /** Has the frame show a next button; an empty label becomes the fallback. */
  protected offerNext(label: string, fallback = ''): void {
    this.ProgramService.setNextStep(this.content.PSICID, label, fallback);
  }

  protected offerBack(label: string): void {
    this.ProgramService.setBackStep(this.content.PSICID, label);
  }

  // Next and back

  /** Goes on to what follows in the program, or leaves the item that is finished. */
  onNextStep(): void {
    if (!this.isContentReady() || this.ContextService.isPanelMoving()) return;
    const next = this.ProgramService.nextStep();
    if (next) return this.onTransition(true, next);
    this.ProgramService.trackItem(TrackEvents.PROGRAM_ITEM_COMPLETE, TrackActions.SUBMIT, { ShortComplete: 0 });
    this.onTransition(false, this.ContextService.getBackRoute('home'));
  }

  /** Where next would lead. */
  getNextStep(): string {
    if (!this.isContentReady()) return '';
    return this.ProgramService.nextStep() || this.ContextService.getBackRoute('home');
  }

  onBackStep(): void {
    this.backStep();
  }

  /** Goes back to the item's previous content, or leaves the item from its first one. */
  backStep(): void {
    if (!this.isContentReady()) return;
    const item = this.ProgramService.ProgramSectionItem;
    const back = this.ProgramService.backStep() || item?.BackPath || this.ContextService.getBackRoute('home');
    this.onTransition(false, back);
  }

  /** Goes back to the content that this one was opened from. */
  onBackButtonRoot(): void {
    const root = this.ProgramService.getProgramSectionItemContentById(this.content.RootPSICID);
    if (!root) return this.backStep();
    this.onTransition(false, this.ProgramService.getRouteProgramSectionItemContent(root.Alias, root.ContentAlias));
  }

  /** Slides out of the whole program, back or forward. Whatever follows in a program loads it afresh. */
  protected leaveProgram(route: string, forward = false): void {
    this.leavingTo = route;
    this.onTransition(forward, route);
  }

  override onTransitionComplete(route: string, extras?: NavigationBehaviorOptions): void {
    if (route === this.leavingTo) this.ProgramService.ProgramReset();
    super.onTransitionComplete(route, extras);
  }

  private clearLinks(): void {
    const program = this.ProgramService.Program;
    if (program) program.InfoURL = program.SettingsURL = '';
  }
}
