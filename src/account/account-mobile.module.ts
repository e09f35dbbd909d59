import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { AccountVoskOnboardingComponent } from '../onboarding/account-vosk-onboarding.component';
import { AccountExpressMobileComponent } from './account-express-mobile.component';
import { AccountLandingMobileComponent } from './account-landing-mobile/account-landing-mobile.component';
import { AccountLoginMobileComponent } from './account-login-mobile/account-login-mobile.component';
import { AccountLogoutMobileComponent } from './account-logout-mobile.component';
import { AccountMobileComponent } from './account-mobile.component';
import { AccountNewUserMobileComponent } from './account-new-user-mobile/account-new-user-mobile.component';
import { AccountRegisterIntroComponent } from './account-register-intro/account-register-intro.component';
import { AccountRegisterLandingMobileComponent } from './account-register-landing-mobile/account-register-landing-mobile.component';
import { AccountRegisterMobileComponent } from './account-register-mobile/account-register-mobile.component';
import { AccountRegisterNoCodeComponent } from './account-register-no-code/account-register-no-code.component';
import { AccountRegisterStartComponent } from './account-register-start/account-register-start.component';
import { AccountVerifyIncorrectMobileComponent } from './account-verify-incorrect-mobile/account-verify-incorrect-mobile.component';
import { AccountVerifyMobileComponent } from './account-verify-mobile/account-verify-mobile.component';

/** The account pages inside their frame, and the onboarding conversation beside them. */
export const AccountRoutes: Routes = [
  { path: 'onboard', component: AccountVoskOnboardingComponent },
  { path: 'onboard/:mode', component: AccountVoskOnboardingComponent },
  {
    path: 'account',
    component: AccountMobileComponent,
    children: [
      { path: 'landing', component: AccountLandingMobileComponent },
      { path: 'logout', component: AccountLogoutMobileComponent },
      { path: 'login/:alias', component: AccountLoginMobileComponent },
      { path: 'register-intro/:step', component: AccountRegisterIntroComponent },
      { path: 'register/:step', component: AccountRegisterStartComponent },
      { path: 'register-new-user', component: AccountNewUserMobileComponent },
      { path: 'register-landing/:step', component: AccountRegisterLandingMobileComponent },
      { path: 'register-no-code', component: AccountRegisterNoCodeComponent },
      { path: 'express/:alias', pathMatch: 'full', redirectTo: 'express/:alias/' }, // the same page, without a token
      { path: 'express/:alias/:token', component: AccountExpressMobileComponent },
      { path: 'register/:alias/:step', component: AccountRegisterMobileComponent },
      { path: 'verify', component: AccountVerifyMobileComponent },
      { path: 'verify/incorrect', component: AccountVerifyIncorrectMobileComponent },
      { path: '', pathMatch: 'full', redirectTo: 'landing' },
    ],
  },
];

/** Signing in, registering and the first conversation with the coach. */
@NgModule({ imports: [RouterModule.forChild(AccountRoutes)] })
export class AccountMobileModule {}
