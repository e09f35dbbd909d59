import { Routes } from '@angular/router';
import { family } from '../family';

export const DirectorDailyRoutes: Routes = [
  family('program-director-daily', [
    {
      path: 'summary',
      loadComponent: () =>
        import('./program-director-daily-summary.component').then((file) => file.ProgramDirectorDailySummaryComponent),
    },
    {
      path: 'resolve/day/:trackAlias',
      loadComponent: () =>
        import('./program-director-daily-resolve.component').then((file) => file.ProgramDirectorDailyResolveComponent),
    },
  ]),
];
