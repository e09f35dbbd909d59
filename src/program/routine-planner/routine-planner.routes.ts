import { Routes } from '@angular/router';
import { family } from '../family';
import { PlaceholderPage } from '../placeholder-page';

export const RoutinePlannerRoutes: Routes = [
  family('tool/routine-planner', [
    { path: 'summary', component: PlaceholderPage }, // RoutinePlannerSummaryComponent
    { path: 'review', component: PlaceholderPage }, // RoutinePlannerReviewComponent
    { path: 'review/:readonly', component: PlaceholderPage }, // RoutinePlannerReviewComponent
    { path: 'add/activities', component: PlaceholderPage }, // RoutinePlannerAddActivitiesComponent
    { path: 'activity/:activityId', component: PlaceholderPage }, // RoutinePlannerActivityComponent
    { path: 'activity/:activityId/:readonly', component: PlaceholderPage }, // RoutinePlannerActivityComponent
    { path: 'edit/activities', component: PlaceholderPage }, // RoutinePlannerEditComponent
    { path: 'settings/activities', component: PlaceholderPage }, // RoutinePlannerSettingsComponent
  ]),
];
