/*
 * Maps the addresses of the results pages to components, each fetched by a dynamic import when its
 * route is opened. The addresses under `results/` are children of one parent component, while
 * those such as `results-post` stand beside it with no parent. Angular takes the first route that
 * matches, so the order of the children decides which page an address gets.
 */
import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';

/**
 * Serves both the bare `results` address and `results/:id`, so either one opens the same
 * component.
 */
const loadResults = () => import('./results/results.component').then((file) => file.ResultsComponent);
/**
 * With or without its last part a detail address opens the same page: `results/detail/rls` as well
 * as `results/detail/rls/1`.
 */
const loadDetail = () => import('./result-detail/result-detail.component').then((file) => file.ResultDetailComponent);
const loadInterlude = () =>
  import('./result-interlude/result-interlude.component').then((file) => file.ResultInterludeComponent);

/** "report" stands before ":id", which takes any word. */
export const ResultsRoutes: Routes = [
  {
    path: 'results',
    loadComponent: () => import('./results-parent/results-parent.component').then((file) => file.ResultsParentComponent),
    children: [
      { path: '', loadComponent: loadResults },
      { path: 'detail/:id', loadComponent: loadDetail },
      { path: 'detail/:id/:firsttime', loadComponent: loadDetail },
      {
        path: 'report',
        loadComponent: () => import('./results-report/results-report.component').then((file) => file.ResultsReportComponent),
      },
      { path: ':id', loadComponent: loadResults },
    ],
  },
  { path: 'results-intro', loadComponent: loadInterlude },
  { path: 'results-post-intro', loadComponent: loadInterlude },
  { path: 'results-post-outro', loadComponent: loadInterlude },
  { path: 'results-post-complete', loadComponent: loadInterlude },
  {
    path: 'results-post',
    loadComponent: () => import('./results-post/results-post.component').then((file) => file.ResultsPostComponent),
  },
  {
    path: 'results-change/:id',
    loadComponent: () => import('./results-change/results-change.component').then((file) => file.ResultsChangeComponent),
  },
  { path: 'results-outro', loadComponent: loadInterlude },
];

/** What the assessment found, and how it changed since the last one. */
@NgModule({ imports: [RouterModule.forChild(ResultsRoutes)] })
export class ResultsModule {}
