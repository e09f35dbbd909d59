import { Routes } from '@angular/router';

const loadQuiz = () => import('./program-quiz-landing.component').then((file) => file.ProgramQuizLandingComponent);

export const QuizRoutes: Routes = [
  {
    path: 'quiz/:quizId',
    children: [
      { path: '', loadComponent: loadQuiz },
      { path: ':stepId', loadComponent: loadQuiz },
    ],
  },
  {
    path: 'quiz-results/:quizResultId',
    loadComponent: () => import('./program-quiz-result.component').then((file) => file.ProgramQuizResultComponent),
  },
];
