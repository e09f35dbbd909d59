import { Routes } from '@angular/router';
import { family } from '../family';
import { PlaceholderPage } from '../placeholder-page';

export const DirectorRoutes: Routes = [
  family('program-director', [
    { path: 'summary', component: PlaceholderPage }, // ProgramDirectorSummaryComponent
    { path: 'track/:trackAlias', component: PlaceholderPage }, // ProgramDirectorTrackComponent
    { path: 'track/:trackAlias/:back', component: PlaceholderPage }, // ProgramDirectorTrackComponent
    { path: 'resolve/track/:trackAlias', component: PlaceholderPage }, // ProgramDirectorResolveTrackComponent
  ]),
];
