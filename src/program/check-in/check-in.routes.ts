import { Routes } from '@angular/router';
import { PlaceholderPage } from '../placeholder-page';

export const CheckInRoutes: Routes = [
  { path: 'checkin', component: PlaceholderPage }, // CheckinComponent
  { path: 'checkin/read-only', component: PlaceholderPage }, // CheckinReadOnlyComponent
  { path: 'checkin/sleep-detail', component: PlaceholderPage }, // CheckinSleepDetailComponent
  { path: 'checkin/sleep-info', component: PlaceholderPage }, // CheckinSleepInfoComponent
  { path: 'checkin/secondary-info', component: PlaceholderPage }, // CheckinSecondaryInfoComponent
  { path: 'checkin/goal', component: PlaceholderPage }, // CheckinGoalComponent
];
