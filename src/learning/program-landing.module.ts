import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PlaceholderPage, PlaceholderShell } from '../shared/placeholder-page';

export const ProgramLandingRoutes: Routes = [
  {
    path: 'courses',
    component: PlaceholderShell, // ProgramLandingCoursesComponent
    children: [
      { path: '', component: PlaceholderPage }, // ProgramLandingOverviewComponent
      { path: 'search/:search', component: PlaceholderPage }, // ProgramLandingOverviewComponent
      { path: 'detail/:id', component: PlaceholderPage }, // ProgramLandingDetailComponent
    ],
  },
];

/** The catalogue of courses. */
@NgModule({ imports: [RouterModule.forChild(ProgramLandingRoutes)] })
export class ProgramLandingModule {}
