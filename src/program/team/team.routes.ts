import { Routes } from '@angular/router';
import { family } from '../family';

export const TeamRoutes: Routes = [
  family('team', [
    { path: 'start', loadComponent: () => import('./program-team-start.component').then((file) => file.ProgramTeamStartComponent) },
    {
      path: 'select/:teamId',
      loadComponent: () => import('./program-team-select.component').then((file) => file.ProgramTeamSelectComponent),
    },
    { path: 'confirm', loadComponent: () => import('./program-team-confirm.component').then((file) => file.ProgramTeamConfirmComponent) },
  ]),
];
