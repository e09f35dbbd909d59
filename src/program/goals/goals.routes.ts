import { Routes } from '@angular/router';
import { family } from '../family';
import { PlaceholderPage } from '../placeholder-page';

export const GoalsRoutes: Routes = [
  family('goals', [
    { path: 'start', component: PlaceholderPage }, // ProgramGoalsStartComponent
    { path: 'select/:goalsId', component: PlaceholderPage }, // ProgramGoalsSelectComponent
    { path: 'confirm', component: PlaceholderPage }, // ProgramGoalsConfirmComponent
  ]),
];
