import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';

const loadSettings = () => import('./settings.component').then((file) => file.SettingsComponent);

/** All settings, or the one entry that `id` names. */
export const SettingsRoutes: Routes = [
  { path: 'settings', loadComponent: loadSettings },
  { path: 'settings/:id', loadComponent: loadSettings },
];

/** Account, profile, reminders and the sleep tracker, set by the person. */
@NgModule({ imports: [RouterModule.forChild(SettingsRoutes)] })
export class SettingsModule {}
