import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PlaceholderPage } from '../shared/placeholder-page';

export const SleepTrackerRoutes: Routes = [
  { path: 'velnora-tracker', component: PlaceholderPage }, // SleepTrackerComponent
];

/** Drives the phone's sleep tracker by hand; reached by links only. */
@NgModule({ imports: [RouterModule.forChild(SleepTrackerRoutes)] })
export class SleepTrackerModule {}
