import { Route, Routes } from '@angular/router';
import { PlaceholderPage, PlaceholderShell } from '../shared/placeholder-page';

/** A frame with no page in it would be an empty screen, so its bare address leads to the first screen. */
const BareFrame: Route = { path: '', pathMatch: 'full', redirectTo: '/' };

const QuizRoutes: Routes = [
  { path: '', component: PlaceholderPage }, // ProgramQuizLandingComponent
  { path: ':stepId', component: PlaceholderPage }, // ProgramQuizLandingComponent
];

const CoachRoutes: Routes = [
  { path: 'start', component: PlaceholderPage },
  { path: 'session/end', component: PlaceholderPage }, // ProgramCoachEndComponent
  { path: 'full-questions/continue', component: PlaceholderPage },
  { path: ':coachAdviceId', component: PlaceholderPage }, // ProgramCoachLandingComponent
  BareFrame,
];

const TeamRoutes: Routes = [
  { path: 'start', component: PlaceholderPage },
  { path: 'select/:teamId', component: PlaceholderPage },
  { path: 'confirm', component: PlaceholderPage },
  BareFrame,
];

const GoalsRoutes: Routes = [
  { path: 'start', component: PlaceholderPage },
  { path: 'select/:goalsId', component: PlaceholderPage },
  { path: 'confirm', component: PlaceholderPage },
  BareFrame,
];

const ThoughtDestroyerRoutes: Routes = [
  { path: 'list', component: PlaceholderPage }, // ThoughtDestroyerLandingComponent
  { path: 'destroy', component: PlaceholderPage },
  BareFrame,
];

const RelaxationRoutes: Routes = [
  { path: 'list', component: PlaceholderPage },
  { path: ':relaxationId', component: PlaceholderPage }, // RelaxationPlayerComponent
  BareFrame,
];

const WorrySafeRoutes: Routes = [
  { path: 'close', component: PlaceholderPage },
  { path: 'open', component: PlaceholderPage },
  BareFrame,
];

const DirectorRoutes: Routes = [
  { path: 'summary', component: PlaceholderPage },
  { path: 'track/:trackAlias', component: PlaceholderPage },
  { path: 'track/:trackAlias/:back', component: PlaceholderPage },
  { path: 'resolve/track/:trackAlias', component: PlaceholderPage },
  BareFrame,
];

const DirectorDailyRoutes: Routes = [
  { path: 'summary', component: PlaceholderPage },
  { path: 'resolve/day/:trackAlias', component: PlaceholderPage },
  BareFrame,
];

const RoutinePlannerRoutes: Routes = [
  { path: 'summary', component: PlaceholderPage },
  { path: 'review', component: PlaceholderPage },
  { path: 'review/:readonly', component: PlaceholderPage },
  { path: 'add/activities', component: PlaceholderPage },
  { path: 'activity/:activityId', component: PlaceholderPage },
  { path: 'activity/:activityId/:readonly', component: PlaceholderPage },
  { path: 'edit/activities', component: PlaceholderPage },
  { path: 'settings/activities', component: PlaceholderPage },
  BareFrame,
];

const AuditRoutes: Routes = [
  { path: ':sectionId', component: PlaceholderPage },
  { path: ':sectionId/:categoryId', component: PlaceholderPage }, // AuditCategoryComponent
  BareFrame,
];

/** The pages that a content can open: the server names one of these addresses with every content it sends. */
export const ContentRoutes: Routes = [
  { path: '', component: PlaceholderPage }, // ProgramSectionItemContentLandingComponent
  { path: 'start', component: PlaceholderPage }, // ProgramSectionItemContentLandingComponent
  { path: 'intro', component: PlaceholderPage },
  { path: 'onboard', component: PlaceholderPage },
  { path: 'checkin', component: PlaceholderPage },
  { path: 'checkin/read-only', component: PlaceholderPage },
  { path: 'checkin/sleep-detail', component: PlaceholderPage },
  { path: 'checkin/sleep-info', component: PlaceholderPage },
  { path: 'checkin/secondary-info', component: PlaceholderPage },
  { path: 'checkin/goal', component: PlaceholderPage },
  { path: 'checkin/report', component: PlaceholderPage },
  { path: 'cover', component: PlaceholderPage },
  { path: 'tip', component: PlaceholderPage }, // ProgramLearningComponent
  { path: 'learning-module', component: PlaceholderPage }, // ProgramLearningComponent
  { path: 'gp-letter', component: PlaceholderPage },
  { path: 'learning-module/:learningId', component: PlaceholderPage }, // ProgramLearningComponent
  { path: 'learning-module/odd/:learningId', component: PlaceholderPage }, // ProgramLearningComponent
  { path: 'learning-module/even/:learningId', component: PlaceholderPage }, // ProgramLearningComponent
  { path: 'quiz/:quizId', component: PlaceholderShell, children: QuizRoutes },
  { path: 'coach/:coachId', component: PlaceholderShell, children: CoachRoutes },
  { path: 'team', component: PlaceholderShell, children: TeamRoutes },
  { path: 'goals', component: PlaceholderShell, children: GoalsRoutes },
  { path: 'quiz-results/:quizResultId', component: PlaceholderPage },
  { path: 'comparision-report/:comparisionReportId', component: PlaceholderPage },
  { path: 'comparision-list/:comparisionListId', component: PlaceholderPage },
  { path: 'tool/thought-destroyer', component: PlaceholderShell, children: ThoughtDestroyerRoutes },
  { path: 'tool/relaxation', component: PlaceholderShell, children: RelaxationRoutes },
  { path: 'tool/worry-safe', component: PlaceholderShell, children: WorrySafeRoutes },
  { path: 'program-director', component: PlaceholderShell, children: DirectorRoutes },
  { path: 'program-director-daily', component: PlaceholderShell, children: DirectorDailyRoutes },
  { path: 'tool/routine-planner', component: PlaceholderShell, children: RoutinePlannerRoutes },
  { path: 'tool/audit', component: PlaceholderShell, children: AuditRoutes },
  { path: 'complete', component: PlaceholderPage },
  { path: 'complete/:short', component: PlaceholderPage },
];
