import { Routes } from '@angular/router';
import { family } from '../family';

const loadContinue = () =>
  import('./program-coach-full-questions-continue.component').then((file) => file.ProgramCoachFullQuestionsContinueComponent);

/** The fixed words stand before the steps' aliases. */
export const CoachRoutes: Routes = [
  family('coach/:coachId', [
    { path: 'start', loadComponent: () => import('./program-coach-start.component').then((file) => file.ProgramCoachStartComponent) },
    { path: 'session/end', loadComponent: () => import('./program-coach-end.component').then((file) => file.ProgramCoachEndComponent) },
    { path: 'full-questions/continue', loadComponent: loadContinue },
    {
      path: ':coachAdviceId',
      loadComponent: () => import('./program-coach-landing.component').then((file) => file.ProgramCoachLandingComponent),
    },
  ]),
];
