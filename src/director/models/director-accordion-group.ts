import { HomeAction } from '../actions/home-action';
import { Director } from './director';

/** A folding part of the action plan. */
export class DirectorAccordionGroup {
  DetailOpen = false;
  /** Whether it opens: it had something to show when the plan was loaded. */
  readonly Enabled: boolean;

  constructor(
    readonly Title: string,
    readonly Alias: 'immediate-plan' | 'suggested-actions',
    /** The plan's own list, so that what leaves the plan leaves the group. */
    readonly Items: Director[] | HomeAction[],
  ) {
    this.Enabled = Items.length > 0;
  }
}
