import { Routes } from '@angular/router';
import { PlaceholderPage } from '../../shared/placeholder-page';
import { family } from '../family';

export const AuditRoutes: Routes = [
  family('tool/audit', [
    { path: ':sectionId', component: PlaceholderPage }, // AuditSectionComponent
    { path: ':sectionId/:categoryId', component: PlaceholderPage }, // AuditCategoryComponent
  ]),
];
