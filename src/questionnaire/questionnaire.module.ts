import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PlaceholderPage } from '../shared/placeholder-page';

/** `id` is a section of the questionnaire, `step` one of its questions. */
export const QuestionnaireRoutes: Routes = [
  { path: 'questionnaire-intro', component: PlaceholderPage },
  { path: 'questionnaire-migration', component: PlaceholderPage },
  { path: 'questionnaire-onboarding', component: PlaceholderPage },
  { path: 'questionnaire/:id/:step', component: PlaceholderPage },
  { path: 'questionnaire-sleep-reset/:id/:step', component: PlaceholderPage },
  { path: 'questionnaire', pathMatch: 'full', redirectTo: '/questionnaire/you/start' },
  { path: 'questionnaire-closure', pathMatch: 'full', redirectTo: '/questionnaire-sleep-reset/you/cover' },
];

/** The sleep assessment, question by question. */
@NgModule({ imports: [RouterModule.forChild(QuestionnaireRoutes)] })
export class QuestionnaireModule {}
