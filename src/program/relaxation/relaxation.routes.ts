import { Routes } from '@angular/router';
import { family } from '../family';
import { PlaceholderPage } from '../placeholder-page';

/** "list" stands before the tracks' aliases. */
export const RelaxationRoutes: Routes = [
  family('tool/relaxation', [
    { path: 'list', component: PlaceholderPage }, // RelaxationListComponent
    { path: ':relaxationId', component: PlaceholderPage }, // RelaxationPlayerComponent
  ]),
];
