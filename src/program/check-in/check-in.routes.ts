import { Routes } from '@angular/router';

export const CheckInRoutes: Routes = [
  { path: 'checkin', loadComponent: () => import('./daily-log/checkin.component').then((file) => file.CheckinComponent) },
  {
    path: 'checkin/sleep-detail',
    loadComponent: () => import('./sleep-detail/checkin-sleep-detail.component').then((file) => file.CheckinSleepDetailComponent),
  },
  {
    path: 'checkin/sleep-info',
    loadComponent: () => import('./sleep-info/checkin-sleep-info.component').then((file) => file.CheckinSleepInfoComponent),
  },
  {
    path: 'checkin/secondary-info',
    loadComponent: () =>
      import('./secondary-info/checkin-secondary-info.component').then((file) => file.CheckinSecondaryInfoComponent),
  },
  {
    path: 'checkin/goal',
    loadComponent: () => import('./goal/checkin-goal.component').then((file) => file.CheckinGoalComponent),
  },
  {
    path: 'checkin/read-only',
    loadComponent: () => import('./read-only/checkin-read-only.component').then((file) => file.CheckinReadOnlyComponent),
  },
];
