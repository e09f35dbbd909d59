import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PlaceholderPage } from '../shared/placeholder-page';
import { HomeComponent } from './home.component';

export const HomeRoutes: Routes = [
  { path: 'home', component: HomeComponent },
  { path: 'home/mode/:id', component: HomeComponent },
  { path: 'home/tools', component: PlaceholderPage },
  { path: 'home/actions', component: PlaceholderPage },
  { path: 'home/sleep-reset', component: PlaceholderPage },
  { path: 'challenges', component: PlaceholderPage },
  { path: 'you', component: PlaceholderPage },
  { path: 'you/settings', component: PlaceholderPage }, // HomeYouComponent
  { path: 'embargo', component: PlaceholderPage },
  {
    path: 'daily-checkin',
    loadComponent: () => import('./daily-checkin/home-daily-checkin.component').then((file) => file.HomeDailyCheckinComponent),
  },
  {
    path: 'closure',
    loadComponent: () => import('./closure/home-closure.component').then((file) => file.HomeClosureComponent),
  },
  {
    path: 'sleep-diary',
    loadComponent: () => import('./sleep-diary/home-sleep-diary.component').then((file) => file.HomeSleepDiaryComponent),
  },
  {
    path: 'manage-wearables',
    loadComponent: () =>
      import('./manage-wearables/home-manage-wearables.component').then((file) => file.HomeManageWearablesComponent),
  },
];

/** The tabs of everyday use, and the daily conversations that start from them. */
@NgModule({ imports: [RouterModule.forChild(HomeRoutes)] })
export class HomeModule {}
