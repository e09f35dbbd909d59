import { Routes } from '@angular/router';
import { family } from '../family';
import { PlaceholderPage } from '../placeholder-page';

export const DirectorDailyRoutes: Routes = [
  family('program-director-daily', [
    { path: 'summary', component: PlaceholderPage }, // ProgramDirectorDailySummaryComponent
    { path: 'resolve/day/:trackAlias', component: PlaceholderPage }, // ProgramDirectorDailyResolveComponent
  ]),
];
