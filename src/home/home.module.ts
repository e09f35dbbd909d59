import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { HomeComponent } from './home.component';

const loadYou = () => import('./you/home-you.component').then((file) => file.HomeYouComponent);

export const HomeRoutes: Routes = [
  { path: 'home', component: HomeComponent },
  { path: 'home/mode/', redirectTo: '/' }, // ":id" would take a missing mode, too
  { path: 'home/mode/:id', component: HomeComponent },
  {
    path: 'home/tools',
    loadComponent: () => import('./tools/home-tools.component').then((file) => file.HomeToolsComponent),
  },
  {
    path: 'home/actions',
    loadComponent: () => import('./actions/home-actions.component').then((file) => file.HomeActionsComponent),
  },
  {
    path: 'home/sleep-reset',
    loadComponent: () => import('./sleep-reset/home-sleep-reset.component').then((file) => file.HomeSleepResetComponent),
  },
  {
    path: 'challenges',
    loadComponent: () => import('./challenges/home-challenges.component').then((file) => file.HomeChallengesComponent),
  },
  { path: 'you', loadComponent: loadYou },
  { path: 'you/settings', loadComponent: loadYou },
  {
    path: 'embargo',
    loadComponent: () => import('./embargo/home-embargo.component').then((file) => file.HomeEmbargoComponent),
  },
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
