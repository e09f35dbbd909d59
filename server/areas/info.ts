import { LegacyApiPaths } from '../../src/core/constants/api-paths.ts';
import { topics } from '../content/info.ts';
import { refuse } from '../refusal.ts';
import type { Area } from '../routing.ts';
import { open } from '../routing.ts';

/** The texts behind the information buttons. */
export const info: Area = {
  routes: [
    open.mobile(LegacyApiPaths.REQUEST_INFO, ({ body }) => {
      const topic = topics[body.text('Alias')];
      return topic ? { ...topic, CustomIcon: 1 } : refuse('There is nothing more to say about this yet.');
    }),
  ],
};
