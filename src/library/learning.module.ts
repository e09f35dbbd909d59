import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { LearningComponent } from './learning.component';

const loadList = () => import('./learning-list/learning-list.component').then((file) => file.LearningListComponent);

export const LearningRoutes: Routes = [
  {
    path: 'library',
    component: LearningComponent,
    children: [
      {
        path: '',
        loadComponent: () => import('./learning-landing/learning-landing.component').then((file) => file.LearningLandingComponent),
      },
      { path: 'category/:search/:id', loadComponent: loadList },
      { path: 'category/:id', loadComponent: loadList },
      {
        path: 'lesson/:id',
        loadComponent: () => import('./learning-item/learning-item.component').then((file) => file.LearningItemComponent),
      },
      {
        path: 'complete/:id',
        loadComponent: () =>
          import('./learning-complete/learning-complete.component').then((file) => file.LearningCompleteComponent),
      },
    ],
  },
];

/** The library: lessons to read, by category. */
@NgModule({ imports: [RouterModule.forChild(LearningRoutes)] })
export class LearningModule {}
