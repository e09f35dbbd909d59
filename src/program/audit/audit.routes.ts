import { Routes } from '@angular/router';
import { family } from '../family';

export const AuditRoutes: Routes = [
  family('tool/audit', [
    { path: ':sectionId', loadComponent: () => import('./audit-section.component').then((file) => file.AuditSectionComponent) },
    {
      path: ':sectionId/:categoryId',
      loadComponent: () => import('./audit-category.component').then((file) => file.AuditCategoryComponent),
    },
  ]),
];
