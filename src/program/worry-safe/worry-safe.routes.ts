import { Routes } from '@angular/router';
import { family } from '../family';
import { PlaceholderPage } from '../placeholder-page';

export const WorrySafeRoutes: Routes = [
  family('tool/worry-safe', [
    { path: 'close', component: PlaceholderPage }, // WorrySafeCloseComponent
    { path: 'open', component: PlaceholderPage }, // WorrySafeOpenComponent
  ]),
];
