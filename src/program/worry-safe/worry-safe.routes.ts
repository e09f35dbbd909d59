import { Routes } from '@angular/router';
import { family } from '../family';

export const WorrySafeRoutes: Routes = [
  family('tool/worry-safe', [
    { path: 'close', loadComponent: () => import('./worry-safe-close.component').then((file) => file.WorrySafeCloseComponent) },
    { path: 'open', loadComponent: () => import('./worry-safe-open.component').then((file) => file.WorrySafeOpenComponent) },
  ]),
];
