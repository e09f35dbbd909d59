import { Routes } from '@angular/router';
import { AuditRoutes } from './audit/audit.routes';
import { CheckInRoutes } from './check-in/check-in.routes';
import { CoachRoutes } from './coach/coach.routes';
import { DirectorDailyRoutes } from './director-daily/director-daily.routes';
import { DirectorRoutes } from './director/director.routes';
import { GoalsRoutes } from './goals/goals.routes';
import { QuizRoutes } from './quiz/quiz.routes';
import { RelaxationRoutes } from './relaxation/relaxation.routes';
import { ReportRoutes } from './reports/reports.routes';
import { RoutinePlannerRoutes } from './routine-planner/routine-planner.routes';
import { TeamRoutes } from './team/team.routes';
import { ThoughtDestroyerRoutes } from './thought-destroyer/thought-destroyer.routes';
import { WorrySafeRoutes } from './worry-safe/worry-safe.routes';

const loadLearning = () => import('./learning/program-learning.component').then((file) => file.ProgramLearningComponent);
const loadComplete = () => import('./complete/program-complete.component').then((file) => file.ProgramCompleteComponent);

/**
 * The pages that a content can open: the server names one of these addresses with every content it sends. Each kind of
 * content keeps its own in its folder.
 */
export const ContentRoutes: Routes = [
  { path: 'intro', loadComponent: () => import('./intro/program-intro.component').then((file) => file.ProgramIntroComponent) },
  { path: 'onboard', loadComponent: () => import('./onboard/program-onboard.component').then((file) => file.ProgramOnboardComponent) },
  { path: 'cover', loadComponent: () => import('./cover/program-cover.component').then((file) => file.ProgramCoverComponent) },
  { path: 'tip', loadComponent: loadLearning },
  { path: 'learning-module', loadComponent: loadLearning },
  { path: 'learning-module/:learningId', loadComponent: loadLearning },
  { path: 'learning-module/odd/:learningId', loadComponent: loadLearning },
  { path: 'learning-module/even/:learningId', loadComponent: loadLearning },
  { path: 'gp-letter', loadComponent: () => import('./gp-letter/program-gp-letter.component').then((file) => file.ProgramGpLetterComponent) },
  { path: 'complete', loadComponent: loadComplete },
  { path: 'complete/:short', loadComponent: loadComplete },
  ...CheckInRoutes,
  ...ReportRoutes,
  ...QuizRoutes,
  ...CoachRoutes,
  ...TeamRoutes,
  ...GoalsRoutes,
  ...ThoughtDestroyerRoutes,
  ...RelaxationRoutes,
  ...WorrySafeRoutes,
  ...RoutinePlannerRoutes,
  ...AuditRoutes,
  ...DirectorRoutes,
  ...DirectorDailyRoutes,
];
