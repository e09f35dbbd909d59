import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PlaceholderPage, PlaceholderShell } from '../shared/placeholder-page';

export const LearningRoutes: Routes = [
  {
    path: 'library',
    component: PlaceholderShell, // LearningComponent
    children: [
      { path: '', component: PlaceholderPage }, // LearningLandingComponent
      { path: 'category/:search/:id', component: PlaceholderPage }, // LearningListComponent
      { path: 'category/:id', component: PlaceholderPage }, // LearningListComponent
    ],
  },
];

/** The library: lessons to read, by category. */
@NgModule({ imports: [RouterModule.forChild(LearningRoutes)] })
export class LearningModule {}
