import { ServerRecord, toModels } from '../../core/models/record';
import { HomeAction } from '../actions/home-action';
import { Director } from './director';
import { DirectorAccordionGroup } from './director-accordion-group';

/** The whole action plan: the concerns that were found, and further suggestions. */
export class DirectorSummary {
  Directors: Director[] = [];
  Actions: HomeAction[] = [];
  Accordion: DirectorAccordionGroup[] = [];

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.Directors = toModels(record['Directors'], Director);
    this.Actions = toModels(record['Actions'], HomeAction);
    this.Accordion = [
      new DirectorAccordionGroup('Immediate actions', 'immediate-plan', this.Directors),
      new DirectorAccordionGroup('Suggested actions', 'suggested-actions', this.Actions),
    ];
  }
}
