import { inject, Injectable } from '@angular/core';
import { ApiService } from '../../core/api/api.service';
import { ContextService } from '../../core/services/context.service';
import { ProgramService } from '../program.service';

/** What a plan is made of: a concern to decide about, or an activity to do. */
export interface PlanStep {
  Title: string;
  Alias: string;
  ParentAlias: string;
  MediaBGSecondaryColor: string;
  /** Nothing is left to do about it. */
  ActionConfirmed: boolean;
  /** The next one to act on. */
  NextStepActive: boolean;
}

export interface Plan<Step extends PlanStep> {
  Directors: Step[];
  /** Nothing was left to do when the plan was loaded. */
  OnboardComplete: boolean;
}

/** Holds a plan that a program shows, and knows the way through it. */
@Injectable()
export abstract class PlanService<Step extends PlanStep, Shown extends Plan<Step> = Plan<Step>> extends ApiService {
  protected readonly ContextService = inject(ContextService);
  private readonly ProgramService = inject(ProgramService);

  /** The plan of the content on show. */
  Collection: Shown | null = null;
  /** Where back led before the person was sent to a step. */
  BackPathRemember = '';

  /** The paths of the plan's pages, and of the one that comes after a step. */
  protected abstract readonly path: string;
  protected abstract readonly resolvePath: string;

  getDirectorByAlias(alias: string): Step | undefined {
    return this.Collection?.Directors.find(({ Alias }) => Alias === alias);
  }

  /** The first step that something is left to do about. */
  getNextDirector(): Step | undefined {
    return this.Collection?.Directors.find(({ ActionConfirmed }) => !ActionConfirmed);
  }

  resetNextSteps(): void {
    for (const director of this.Collection?.Directors ?? []) director.NextStepActive = false;
  }

  /** The address of one of the plan's pages. */
  routeOf(page: string, alias = ''): string {
    return `${this.ProgramService.getCurrentProgramSectionItemBaseURL()}${this.path}/${page}${encodeURIComponent(alias)}`;
  }

  /** Takes the plan out of its item, since nothing is left to do: back from what follows must not lead here, and on again. */
  finish(): void {
    const { ProgramSectionItem: item, ProgramSectionItemContent: content } = this.ProgramService;
    if (item) item.SectionItemsContentData = item.SectionItemsContentData.filter((each) => each !== content);
  }

  /** Has back lead on in the plan from the step that opens now, and gives the address for that. */
  leadBack({ Alias }: Step): string {
    const present = this.ContextService.getBackRoute();
    // One into the plan itself is left over from a step that nobody came back from.
    if (!present.startsWith(this.routeOf(this.resolvePath))) this.BackPathRemember = present;
    const resolve = this.routeOf(this.resolvePath, Alias);
    this.ContextService.setBackRoute(resolve);
    return resolve;
  }
}
