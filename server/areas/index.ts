import type { Area } from '../routing.ts';
import { context } from './context.ts';

/** Everything that the back end answers. A new area is a file beside this one and a line here. */
export const areas: Area[] = [context];
