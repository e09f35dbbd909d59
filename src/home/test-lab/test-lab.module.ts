import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';

export const TestLabRoutes: Routes = [
  {
    path: 'test-lab',
    loadComponent: () => import('./test-lab.component').then((file) => file.TestLabComponent),
    children: [
      { path: 'alarm', loadComponent: () => import('./test-lab-alarm.component').then((file) => file.TestLabAlarmComponent) },
    ],
  },
];

/** Pages for developers, reached by links only. */
@NgModule({ imports: [RouterModule.forChild(TestLabRoutes)] })
export class TestLabModule {}
