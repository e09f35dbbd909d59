/*
 * Answers an information button with the text kept under the alias it sends.
 */
import { LegacyApiPaths } from '../../src/core/constants/api-paths.ts';
import { topics } from '../content/info.ts';
import { refuse } from '../refusal.ts';
import type { Area } from '../routing.ts';
import { open } from '../routing.ts';

/** The texts behind the information buttons. */
export const info: Area = {
  routes: [
    open.mobile(LegacyApiPaths.REQUEST_INFO, ({ body }) => {
      const alias = body.text('Alias');
      // Asks for own keys only, since a name such as "constructor" is found on ordinary objects by
      // inheritance and would pass as a topic.
      if (!Object.hasOwn(topics, alias)) return refuse('There is nothing more to say about this yet.');
      return { ...topics[alias], CustomIcon: 1 };
    }),
  ],
};
