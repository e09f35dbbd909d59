import { Routes } from '@angular/router';
import { family } from '../family';

export const ThoughtDestroyerRoutes: Routes = [
  family('tool/thought-destroyer', [
    {
      path: 'list',
      loadComponent: () => import('./thought-destroyer-landing.component').then((file) => file.ThoughtDestroyerLandingComponent),
    },
    {
      path: 'destroy',
      loadComponent: () => import('./thought-destroyer-destroy.component').then((file) => file.ThoughtDestroyerDestroyComponent),
    },
  ]),
];
