import { NgModule } from '@angular/core';
import { Route, RouterModule, Routes } from '@angular/router';

const account = (page: keyof typeof import('./account-pages')): Route['loadComponent'] => {
  return () => import('./account-pages').then((file) => file[page]);
};

/** The account pages inside their frame. */
export const AccountRoutes: Routes = [
  {
    path: 'account',
    loadComponent: account('AccountMobileComponent'),
    children: [
      { path: 'landing', loadComponent: account('AccountLandingMobileComponent') },
      { path: 'logout', loadComponent: account('AccountLogoutMobileComponent') },
      { path: 'login/:alias', loadComponent: account('AccountLoginMobileComponent') },
      { path: 'register-intro/:step', loadComponent: account('AccountRegisterIntroComponent') },
      { path: 'register/:step', loadComponent: account('AccountRegisterStartComponent') },
      { path: 'register-new-user', loadComponent: account('AccountNewUserMobileComponent') },
      { path: 'register-landing/:step', loadComponent: account('AccountRegisterLandingMobileComponent') },
      { path: 'register-no-code', loadComponent: account('AccountRegisterNoCodeComponent') },
      { path: 'express/:alias', pathMatch: 'full', redirectTo: 'express/:alias/' }, // the same page, without a token
      { path: 'express/:alias/:token', loadComponent: account('AccountExpressMobileComponent') },
      { path: 'register/:alias/:step', loadComponent: account('AccountRegisterMobileComponent') },
      { path: 'verify', loadComponent: account('AccountVerifyMobileComponent') },
      { path: 'verify/incorrect', loadComponent: account('AccountVerifyIncorrectMobileComponent') },
      { path: '', pathMatch: 'full', redirectTo: 'landing' },
    ],
  },
];

/** Signing in and registering. */
@NgModule({ imports: [RouterModule.forChild(AccountRoutes)] })
export class AccountMobileModule {}
