import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { ProgramLandingCoursesComponent } from './program-landing-courses.component';

const loadOverview = () =>
  import('./program-landing-overview/program-landing-overview.component').then((file) => file.ProgramLandingOverviewComponent);

export const ProgramLandingRoutes: Routes = [
  {
    path: 'courses',
    component: ProgramLandingCoursesComponent,
    children: [
      { path: '', loadComponent: loadOverview },
      { path: 'search/:search', loadComponent: loadOverview },
      {
        path: 'detail/:id',
        loadComponent: () =>
          import('./program-landing-detail/program-landing-detail.component').then((file) => file.ProgramLandingDetailComponent),
      },
    ],
  },
];

/** The catalogue of courses. */
@NgModule({ imports: [RouterModule.forChild(ProgramLandingRoutes)] })
export class ProgramLandingModule {}
