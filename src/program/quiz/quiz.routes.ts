import { Routes } from '@angular/router';
import { PlaceholderPage } from '../placeholder-page';

export const QuizRoutes: Routes = [
  {
    path: 'quiz/:quizId',
    children: [
      { path: '', component: PlaceholderPage }, // ProgramQuizLandingComponent
      { path: ':stepId', component: PlaceholderPage }, // ProgramQuizLandingComponent
    ],
  },
  { path: 'quiz-results/:quizResultId', component: PlaceholderPage }, // ProgramQuizResultComponent
];
