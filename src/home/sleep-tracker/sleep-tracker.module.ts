import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';

export const SleepTrackerRoutes: Routes = [
  {
    path: 'velnora-tracker',
    loadComponent: () => import('./sleep-tracker.component').then((file) => file.SleepTrackerComponent),
  },
];

/** Drives the phone's sleep tracker by hand; reached by links only. */
@NgModule({ imports: [RouterModule.forChild(SleepTrackerRoutes)] })
export class SleepTrackerModule {}
