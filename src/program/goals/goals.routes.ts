import { Routes } from '@angular/router';
import { family } from '../family';

export const GoalsRoutes: Routes = [
  family('goals', [
    {
      path: 'start',
      loadComponent: () => import('./program-goals-start.component').then((file) => file.ProgramGoalsStartComponent),
    },
    {
      path: 'select/:goalsId',
      loadComponent: () => import('./program-goals-select.component').then((file) => file.ProgramGoalsSelectComponent),
    },
    {
      path: 'confirm',
      loadComponent: () => import('./program-goals-confirm.component').then((file) => file.ProgramGoalsConfirmComponent),
    },
  ]),
];
