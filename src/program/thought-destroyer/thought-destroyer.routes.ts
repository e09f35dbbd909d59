import { Routes } from '@angular/router';
import { family } from '../family';
import { PlaceholderPage } from '../placeholder-page';

export const ThoughtDestroyerRoutes: Routes = [
  family('tool/thought-destroyer', [
    { path: 'list', component: PlaceholderPage }, // ThoughtDestroyerLandingComponent
    { path: 'destroy', component: PlaceholderPage }, // ThoughtDestroyerDestroyComponent
  ]),
];
