import { StorageKeys } from '../core/constants/storage-keys';
import type { AccountVoskOnboardingComponent as Page } from './account-vosk-onboarding.component';
import { KeptPerson, StepAnswers } from './kept-answers';

/** Whose answers these are. */
export function getPerson(page: Page): KeptPerson {
  return {
    firstName: page.User.FirstName,
    lastName: page.User.LastName,
    code: page.getInstallation()?.Alias ?? '',
    uid: page.ContextService.user?.UID ?? 0,
    reassessment: page.isReassessment(),
  };
}

/** The answers from before the app was closed, when they are this person's. */
export function getKeptAnswers(page: Page): StepAnswers {
  return page.KeptAnswers.getAnswers(getPerson(page));
}

/** Begins the assessment, or goes on with the one that was interrupted. */
export function startAssessment(page: Page): void {
  page.VelnoraAssessmentService.startAssessment();
  const { TimeStart } = page.VelnoraAssessmentService.getAssessment();
  TimeStart.setTime(TimeStart.getTime() - page.KeptAnswers.getTimeSpent(getPerson(page)));
}

/** Lets somebody without an account go on later, also after the app was closed. */
export function setResume(page: Page): void {
  if (page.isUserAuthenticated()) return;
  const { firstName, lastName, code } = getPerson(page);
  const data = JSON.stringify({ firstname: firstName, lastname: lastName, code, set: 1 });
  page.LocalStorageService.setStorageByKey(StorageKeys.RESUME_DATA, data);
}
