import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PlaceholderPage, PlaceholderShell } from '../shared/placeholder-page';

/** "report" stands before ":id", which takes any word. */
export const ResultsRoutes: Routes = [
  {
    path: 'results',
    component: PlaceholderShell, // ResultsParentComponent
    children: [
      { path: '', component: PlaceholderPage }, // ResultsComponent
      { path: 'detail/:id', component: PlaceholderPage },
      { path: 'detail/:id/:firsttime', component: PlaceholderPage },
      { path: 'report', component: PlaceholderPage },
      { path: ':id', component: PlaceholderPage }, // ResultsComponent
    ],
  },
  { path: 'results-intro', component: PlaceholderPage },
  { path: 'results-post-intro', component: PlaceholderPage },
  { path: 'results-post-outro', component: PlaceholderPage },
  { path: 'results-post-complete', component: PlaceholderPage },
  { path: 'results-post', component: PlaceholderPage },
  { path: 'results-change/:id', component: PlaceholderPage },
  { path: 'results-outro', component: PlaceholderPage },
];

/** What the assessment found, and how it changed since the last one. */
@NgModule({ imports: [RouterModule.forChild(ResultsRoutes)] })
export class ResultsModule {}
