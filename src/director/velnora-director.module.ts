import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { VelnoraDirectorSummaryComponent } from './velnora-director-summary/velnora-director-summary.component';
import { VelnoraDirectorTrackComponent } from './velnora-director-track/velnora-director-track.component';
import { VelnoraDirectorComponent } from './velnora-director/velnora-director.component';

/** "personalised-program" stands first, so that it is never read as a category. */
export const VelnoraDirectorRoutes: Routes = [
  { path: 'director/personalised-program', component: VelnoraDirectorSummaryComponent },
  { path: 'director/:id', component: VelnoraDirectorComponent },
  { path: 'director/:id/:track', component: VelnoraDirectorTrackComponent },
  { path: 'director/:id/:track/:direct', component: VelnoraDirectorTrackComponent },
];

/** The personal action plan: its categories and their tracks. */
@NgModule({ imports: [RouterModule.forChild(VelnoraDirectorRoutes)] })
export class VelnoraDirectorModule {}
