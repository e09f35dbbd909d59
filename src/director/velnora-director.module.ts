import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PlaceholderPage } from '../shared/placeholder-page';

/** "personalised-program" stands first, so that it is never read as a category. */
export const VelnoraDirectorRoutes: Routes = [
  { path: 'director/personalised-program', component: PlaceholderPage }, // VelnoraDirectorSummaryComponent
  { path: 'director/:id', component: PlaceholderPage },
  { path: 'director/:id/:track', component: PlaceholderPage },
  { path: 'director/:id/:track/:direct', component: PlaceholderPage }, // VelnoraDirectorTrackComponent
];

/** The personal action plan: its categories and their tracks. */
@NgModule({ imports: [RouterModule.forChild(VelnoraDirectorRoutes)] })
export class VelnoraDirectorModule {}
