import { Routes } from '@angular/router';
import { family } from '../family';
import { PlaceholderPage } from '../placeholder-page';

export const AuditRoutes: Routes = [
  family('tool/audit', [
    { path: ':sectionId', component: PlaceholderPage }, // AuditSectionComponent
    { path: ':sectionId/:categoryId', component: PlaceholderPage }, // AuditCategoryComponent
  ]),
];
