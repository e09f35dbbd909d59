import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';

/** `id` is a section of the questionnaire, `step` one of its questions. */
export const QuestionnaireRoutes: Routes = [
  {
    path: 'questionnaire-intro',
    loadComponent: () => import('./questionnaire-intro/questionnaire-intro.component').then((file) => file.QuestionnaireIntroComponent),
  },
  {
    path: 'questionnaire-migration',
    loadComponent: () => import('./questionnaire-migration/questionnaire-migration.component').then((file) => file.QuestionnaireMigrationComponent),
  },
  {
    path: 'questionnaire-onboarding',
    loadComponent: () => import('./questionnaire-onboarding/questionnaire-onboarding.component').then((file) => file.QuestionnaireOnboardingComponent),
  },
  {
    path: 'questionnaire/:id/:step',
    loadComponent: () => import('./questionnaire/questionnaire.component').then((file) => file.QuestionnaireComponent),
  },
  {
    path: 'questionnaire-sleep-reset/:id/:step',
    loadComponent: () => import('./questionnaire/questionnaire-sleep-reset.component').then((file) => file.QuestionnaireSleepResetComponent),
  },
  { path: 'questionnaire', pathMatch: 'full', redirectTo: '/questionnaire/you/start' },
  { path: 'questionnaire-closure', pathMatch: 'full', redirectTo: '/questionnaire-sleep-reset/you/cover' },
];

/** The sleep assessment, question by question. */
@NgModule({ imports: [RouterModule.forChild(QuestionnaireRoutes)] })
export class QuestionnaireModule {}
