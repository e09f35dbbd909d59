import { Route, Routes } from '@angular/router';
import { family } from '../family';

const loadSummary = () => import('./routine-planner-summary.component').then((file) => file.RoutinePlannerSummaryComponent);
const loadReview = () => import('./routine-planner-review.component').then((file) => file.RoutinePlannerReviewComponent);
const loadActivities = () =>
  import('./routine-planner-add-activities.component').then((file) => file.RoutinePlannerAddActivitiesComponent);
const loadActivity = () => import('./routine-planner-activity.component').then((file) => file.RoutinePlannerActivityComponent);
const empty = (page: keyof typeof import('./routine-planner-empty-pages')): Route['loadComponent'] => {
  return () => import('./routine-planner-empty-pages').then((file) => file[page]);
};

export const RoutinePlannerRoutes: Routes = [
  family('tool/routine-planner', [
    { path: 'summary', loadComponent: loadSummary },
    { path: 'review', loadComponent: loadReview },
    { path: 'review/:readonly', loadComponent: loadReview },
    { path: 'add/activities', loadComponent: loadActivities },
    { path: 'activity/:activityId', loadComponent: loadActivity },
    { path: 'activity/:activityId/:readonly', loadComponent: loadActivity },
    { path: 'edit/activities', loadComponent: empty('RoutinePlannerEditComponent') },
    { path: 'settings/activities', loadComponent: empty('RoutinePlannerSettingsComponent') },
  ]),
];
