import { Routes } from '@angular/router';
import { PlaceholderPage } from '../../shared/placeholder-page';
import { family } from '../family';

export const GoalsRoutes: Routes = [
  family('goals', [
    { path: 'start', component: PlaceholderPage }, // ProgramGoalsStartComponent
    { path: 'select/:goalsId', component: PlaceholderPage }, // ProgramGoalsSelectComponent
    { path: 'confirm', component: PlaceholderPage }, // ProgramGoalsConfirmComponent
  ]),
];
