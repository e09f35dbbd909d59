import { Routes } from '@angular/router';
import { family } from '../family';
import { PlaceholderPage } from '../placeholder-page';

export const TeamRoutes: Routes = [
  family('team', [
    { path: 'start', component: PlaceholderPage }, // ProgramTeamStartComponent
    { path: 'select/:teamId', component: PlaceholderPage }, // ProgramTeamSelectComponent
    { path: 'confirm', component: PlaceholderPage }, // ProgramTeamConfirmComponent
  ]),
];
