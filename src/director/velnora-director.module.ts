import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';

const loadSummary = () =>
  import('./velnora-director-summary/velnora-director-summary.component').then((file) => file.VelnoraDirectorSummaryComponent);
const loadCategory = () =>
  import('./velnora-director/velnora-director.component').then((file) => file.VelnoraDirectorComponent);
const loadTrack = () =>
  import('./velnora-director-track/velnora-director-track.component').then((file) => file.VelnoraDirectorTrackComponent);

/** "personalised-program" stands first, so that it is never read as a category. */
export const VelnoraDirectorRoutes: Routes = [
  { path: 'director/personalised-program', loadComponent: loadSummary },
  { path: 'director/:id', loadComponent: loadCategory },
  { path: 'director/:id/:track', loadComponent: loadTrack },
  { path: 'director/:id/:track/:direct', loadComponent: loadTrack },
];

/** The personal action plan: its categories and their tracks. */
@NgModule({ imports: [RouterModule.forChild(VelnoraDirectorRoutes)] })
export class VelnoraDirectorModule {}
