import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PlaceholderPage, PlaceholderShell } from '../shared/placeholder-page';

export const TestLabRoutes: Routes = [
  {
    path: 'test-lab',
    component: PlaceholderShell, // TestLabComponent
    children: [
      { path: '', component: PlaceholderPage }, // only until the frame has a way back of its own
      { path: 'alarm', component: PlaceholderPage },
    ],
  },
];

/** Pages for developers, reached by links only. */
@NgModule({ imports: [RouterModule.forChild(TestLabRoutes)] })
export class TestLabModule {}
