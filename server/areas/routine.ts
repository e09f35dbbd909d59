import { LegacyApiPaths } from '../../src/core/constants/api-paths.ts';
import { windDownActivities } from '../content/wind-down.ts';
import { refuse } from '../refusal.ts';
import type { Area } from '../routing.ts';
import { mobile } from '../routing.ts';
import { finishActions } from '../rules/actions.ts';
import { dropActivity, planActivity } from '../rules/routine.ts';

/** What somebody does before they go to bed. When it begins follows from it, so what the app says of that isn't kept. */
export const routine: Area = {
  routes: [
    mobile(LegacyApiPaths.UPDATE_ACTIVITY, (call) => {
      const id = call.body.number('RPAID');
      const minutes = call.body.whole('TimeValue', 0, 24 * 60);
      if (!call.body.answer('AddOperation')) return dropActivity(call, id);
      if (!windDownActivities.some(({ RPAID }) => RPAID === id)) refuse('This activity is no longer on offer.');
      planActivity(call, id, minutes);
      finishActions(call, 'routine-planner');
    }),
  ],
};
