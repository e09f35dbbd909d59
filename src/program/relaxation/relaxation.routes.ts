import { Routes } from '@angular/router';
import { family } from '../family';

/** "list" stands before the tracks' aliases. */
export const RelaxationRoutes: Routes = [
  family('tool/relaxation', [
    { path: 'list', loadComponent: () => import('./relaxation-list.component').then((file) => file.RelaxationListComponent) },
    {
      path: ':relaxationId',
      loadComponent: () => import('./relaxation-player.component').then((file) => file.RelaxationPlayerComponent),
    },
  ]),
];
