import { Routes } from '@angular/router';
import { PlaceholderPage } from '../../shared/placeholder-page';
import { family } from '../family';

export const TeamRoutes: Routes = [
  family('team', [
    { path: 'start', component: PlaceholderPage }, // ProgramTeamStartComponent
    { path: 'select/:teamId', component: PlaceholderPage }, // ProgramTeamSelectComponent
    { path: 'confirm', component: PlaceholderPage }, // ProgramTeamConfirmComponent
  ]),
];
