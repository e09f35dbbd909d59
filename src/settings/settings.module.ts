import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PlaceholderPage } from '../shared/placeholder-page';

/** All settings, or the one entry that `id` names. */
export const SettingsRoutes: Routes = [
  { path: 'settings', component: PlaceholderPage },
  { path: 'settings/:id', component: PlaceholderPage },
];

/** Account, profile, reminders and the sleep tracker, set by the person. */
@NgModule({ imports: [RouterModule.forChild(SettingsRoutes)] })
export class SettingsModule {}
