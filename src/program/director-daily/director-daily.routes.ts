import { Routes } from '@angular/router';
import { PlaceholderPage } from '../../shared/placeholder-page';
import { family } from '../family';

export const DirectorDailyRoutes: Routes = [
  family('program-director-daily', [
    { path: 'summary', component: PlaceholderPage }, // ProgramDirectorDailySummaryComponent
    { path: 'resolve/day/:trackAlias', component: PlaceholderPage }, // ProgramDirectorDailyResolveComponent
  ]),
];
