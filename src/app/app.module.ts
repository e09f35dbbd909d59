import { ViewportScroller } from '@angular/common';
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { ApplicationRef, DoBootstrap, NgModule } from '@angular/core';
import { BrowserModule } from '@angular/platform-browser';
import { RouterModule, Routes } from '@angular/router';
import { AccountMobileModule } from '../account/account-mobile.module';
import { drawFirst } from '../core/api/draw-first';
import { VelnoraDirectorModule } from '../director/velnora-director.module';
import { HomeModule } from '../home/home.module';
import { SleepTrackerModule } from '../home/sleep-tracker/sleep-tracker.module';
import { TestLabModule } from '../home/test-lab/test-lab.module';
import { LearningModule } from '../library/learning.module';
import { ProgramLandingModule } from '../courses/program-landing.module';
import { OnboardingModule } from '../onboarding/onboarding.module';
import { ProgramModule } from '../program/program.module';
import { QuestionnaireModule } from '../questionnaire/questionnaire.module';
import { ResultsModule } from '../results/results.module';
import { SettingsModule } from '../settings/settings.module';
import { MobileSharedModule } from '../shared/mobile-shared.module';
import { provideShared } from '../shared/provide-shared';
import { PlatformMobileComponent } from './platform-mobile.component';
import { PreloadWhenIdle } from './preload-when-idle';
import { VelnoraAppMobileComponent } from './velnora-app-mobile.component';
import { VoskIntroComponent } from './vosk-intro/vosk-intro.component';

/** They follow the features' routes, so the last one takes only what no feature knows. */
const RootRoutes: Routes = [
  { path: '', pathMatch: 'full', component: PlatformMobileComponent },
  { path: 'intro/:id', component: VoskIntroComponent },
  { path: 'landing', pathMatch: 'full', redirectTo: 'account/landing' },
  { path: 'platform', pathMatch: 'full', redirectTo: '' },
  { path: 'dashboard', pathMatch: 'full', redirectTo: '' },
  { path: '**', redirectTo: '/' }, // not by way of "platform": the router follows one redirect only
];

/** The whole app: every feature with its routes, and the root component in the page. */
@NgModule({
  imports: [
    BrowserModule,
    AccountMobileModule,
    OnboardingModule,
    QuestionnaireModule,
    ResultsModule,
    HomeModule,
    LearningModule,
    ProgramModule,
    ProgramLandingModule,
    SettingsModule,
    TestLabModule,
    MobileSharedModule,
    SleepTrackerModule,
    VelnoraDirectorModule,
    RouterModule.forRoot(RootRoutes, {
      useHash: true,
      preloadingStrategy: PreloadWhenIdle,
      resolveNavigationPromiseOnError: true, // the root component tells of a page that can't be opened
    }),
  ],
  providers: [
    provideShared(),
    provideHttpClient(withInterceptors([drawFirst])),
    // The router asks at each navigation, which has the page laid out once more. Only pages' own areas scroll.
    { provide: ViewportScroller, useValue: { getScrollPosition: () => [0, 0] } },
  ],
})
export class AppModule implements DoBootstrap {
  ngDoBootstrap(app: ApplicationRef): void {
    app.bootstrap(VelnoraAppMobileComponent);
  }
}
