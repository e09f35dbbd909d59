import { Routes } from '@angular/router';
import { PlaceholderPage } from '../../shared/placeholder-page';
import { family } from '../family';

/** "list" stands before the tracks' aliases. */
export const RelaxationRoutes: Routes = [
  family('tool/relaxation', [
    { path: 'list', component: PlaceholderPage }, // RelaxationListComponent
    { path: ':relaxationId', component: PlaceholderPage }, // RelaxationPlayerComponent
  ]),
];
