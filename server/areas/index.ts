import type { Area } from '../routing.ts';
import { challenges } from './challenges.ts';
import { checkIns } from './check-ins.ts';
import { context } from './context.ts';
import { directors } from './directors.ts';
import { fund } from './fund.ts';
import { goals } from './goals.ts';
import { home } from './home.ts';
import { info } from './info.ts';
import { library } from './library.ts';
import { programCheckIns } from './program-check-ins.ts';
import { programs } from './programs.ts';
import { questionnaires } from './questionnaires.ts';
import { quizzes } from './quizzes.ts';
import { registration } from './registration.ts';
import { reports } from './reports.ts';
import { results } from './results.ts';
import { routine } from './routine.ts';
import { samples } from './samples.ts';
import { settings } from './settings.ts';
import { signInArea } from './sign-in.ts';
import { signOn } from './sign-on.ts';
import { user } from './user.ts';
import { wearablesArea } from './wearables.ts';

/** Everything that the back end answers. A new area is a file beside this one and a line here. */
export const areas: Area[] = [
  context,
  signInArea,
  signOn,
  registration,
  fund,
  user,
  settings,
  info,
  wearablesArea,
  questionnaires,
  results,
  reports,
  directors,
  goals,
  checkIns,
  challenges,
  programs,
  library,
  quizzes,
  routine,
  programCheckIns,
  home,
  samples,
];
