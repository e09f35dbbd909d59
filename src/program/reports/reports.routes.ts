import { Routes } from '@angular/router';

export const ReportRoutes: Routes = [
  {
    path: 'checkin/report',
    loadComponent: () => import('./checkin-report/checkin-report.component').then((file) => file.CheckinReportComponent),
  },
  {
    path: 'comparision-report/:comparisionReportId',
    loadComponent: () =>
      import('./comparision-report/program-comparision-report.component').then((file) => file.ProgramComparisionReportComponent),
  },
  {
    path: 'comparision-list/:comparisionListId',
    loadComponent: () =>
      import('./comparision-list/program-comparision-list.component').then((file) => file.ProgramComparisionListComponent),
  },
];
