import { Routes } from '@angular/router';
import { PlaceholderPage } from '../../shared/placeholder-page';
import { family } from '../family';

export const WorrySafeRoutes: Routes = [
  family('tool/worry-safe', [
    { path: 'close', component: PlaceholderPage }, // WorrySafeCloseComponent
    { path: 'open', component: PlaceholderPage }, // WorrySafeOpenComponent
  ]),
];
