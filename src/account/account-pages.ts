/** The account pages and their frame. They come in one file: whoever opens one mostly goes on to the next. */
export { AccountExpressMobileComponent } from './account-express-mobile.component';
export { AccountLandingMobileComponent } from './account-landing-mobile/account-landing-mobile.component';
export { AccountLoginMobileComponent } from './account-login-mobile/account-login-mobile.component';
export { AccountLogoutMobileComponent } from './account-logout-mobile.component';
export { AccountMobileComponent } from './account-mobile.component';
export { AccountNewUserMobileComponent } from './account-new-user-mobile/account-new-user-mobile.component';
export { AccountRegisterIntroComponent } from './account-register-intro/account-register-intro.component';
export { AccountRegisterLandingMobileComponent } from './account-register-landing-mobile/account-register-landing-mobile.component';
export { AccountRegisterMobileComponent } from './account-register-mobile/account-register-mobile.component';
export { AccountRegisterNoCodeComponent } from './account-register-no-code/account-register-no-code.component';
export { AccountRegisterStartComponent } from './account-register-start/account-register-start.component';
export { AccountVerifyIncorrectMobileComponent } from './account-verify-incorrect-mobile/account-verify-incorrect-mobile.component';
export { AccountVerifyMobileComponent } from './account-verify-mobile/account-verify-mobile.component';
