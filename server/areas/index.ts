import type { Area } from '../routing.ts';
import { challenges } from './challenges.ts';
import { context } from './context.ts';
import { directors } from './directors.ts';
import { home } from './home.ts';
import { results } from './results.ts';

/** Everything that the back end answers. A new area is a file beside this one and a line here. */
export const areas: Area[] = [context, results, directors, challenges, home];
