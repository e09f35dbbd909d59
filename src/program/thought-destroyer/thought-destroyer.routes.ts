import { Routes } from '@angular/router';
import { PlaceholderPage } from '../../shared/placeholder-page';
import { family } from '../family';

export const ThoughtDestroyerRoutes: Routes = [
  family('tool/thought-destroyer', [
    { path: 'list', component: PlaceholderPage }, // ThoughtDestroyerLandingComponent
    { path: 'destroy', component: PlaceholderPage }, // ThoughtDestroyerDestroyComponent
  ]),
];
