import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { AccountVoskOnboardingComponent } from '../onboarding/account-vosk-onboarding.component';
import { PlaceholderPage, PlaceholderShell } from '../shared/placeholder-page';

/** The account pages inside their frame, and the onboarding conversation beside them. */
export const AccountRoutes: Routes = [
  { path: 'onboard', component: AccountVoskOnboardingComponent },
  { path: 'onboard/:mode', component: AccountVoskOnboardingComponent },
  {
    path: 'account',
    component: PlaceholderShell, // AccountMobileComponent
    children: [
      { path: 'landing', component: PlaceholderPage },
      { path: 'logout', component: PlaceholderPage },
      { path: 'login/:alias', component: PlaceholderPage },
      { path: 'register-intro/:step', component: PlaceholderPage },
      { path: 'register/:step', component: PlaceholderPage }, // AccountRegisterStartComponent
      { path: 'register-new-user', component: PlaceholderPage }, // AccountNewUserMobileComponent
      { path: 'register-landing/:step', component: PlaceholderPage },
      { path: 'register-no-code', component: PlaceholderPage },
      { path: 'express/:alias', pathMatch: 'full', redirectTo: 'express/:alias/' }, // the same page, without a token
      { path: 'express/:alias/:token', component: PlaceholderPage },
      { path: 'register/:alias/:step', component: PlaceholderPage }, // AccountRegisterMobileComponent
      { path: 'verify', component: PlaceholderPage },
      { path: 'verify/incorrect', component: PlaceholderPage },
      { path: '', pathMatch: 'full', redirectTo: 'landing' },
    ],
  },
];

/** Signing in, registering and the first conversation with the coach. */
@NgModule({ imports: [RouterModule.forChild(AccountRoutes)] })
export class AccountMobileModule {}
