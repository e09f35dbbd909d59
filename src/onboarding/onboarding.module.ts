import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';

const loadOnboarding = () => import('./account-vosk-onboarding.component').then((file) => file.AccountVoskOnboardingComponent);

export const OnboardingRoutes: Routes = [
  { path: 'onboard', loadComponent: loadOnboarding },
  { path: 'onboard/:mode', loadComponent: loadOnboarding },
];

/** The first conversation with the coach, and those that follow it. */
@NgModule({ imports: [RouterModule.forChild(OnboardingRoutes)] })
export class OnboardingModule {}
