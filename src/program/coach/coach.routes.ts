import { Routes } from '@angular/router';
import { family } from '../family';
import { PlaceholderPage } from '../placeholder-page';

/** The fixed words stand before the steps' aliases. */
export const CoachRoutes: Routes = [
  family('coach/:coachId', [
    { path: 'start', component: PlaceholderPage }, // ProgramCoachStartComponent
    { path: 'session/end', component: PlaceholderPage }, // ProgramCoachEndComponent
    { path: 'full-questions/continue', component: PlaceholderPage }, // ProgramCoachFullQuestionsContinueComponent
    { path: ':coachAdviceId', component: PlaceholderPage }, // ProgramCoachLandingComponent
  ]),
];
