import { Routes } from '@angular/router';
import { PlaceholderPage } from '../placeholder-page';

export const ReportRoutes: Routes = [
  { path: 'checkin/report', component: PlaceholderPage }, // CheckinReportComponent
  { path: 'comparision-report/:comparisionReportId', component: PlaceholderPage }, // ProgramComparisionReportComponent
  { path: 'comparision-list/:comparisionListId', component: PlaceholderPage }, // ProgramComparisionListComponent
];
