import { ChatScript } from '../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent } from './account-vosk-onboarding.component';
import { accountSteps } from './steps/account';
import { assessmentSteps } from './steps/assessment';
import { challengeSteps } from './steps/challenge';
import { companySteps } from './steps/company';
import { fundSteps } from './steps/fund';
import { goalSteps } from './steps/goals';
import { highRiskSteps } from './steps/high-risk';
import { nameSteps } from './steps/name';
import { organisationSteps } from './steps/organisation';
import { reminderSteps } from './steps/reminders';
import { reportSteps } from './steps/report';
import { resultSteps } from './steps/results';
import { submissionSteps } from './steps/submission';
import { wearableSteps } from './steps/wearables';

/** Every question of the conversation, from "hello" to home, with what follows its answer. */
export const onboardingScript: ChatScript<AccountVoskOnboardingComponent> = {
  ...organisationSteps,
  ...fundSteps,
  ...nameSteps,
  ...challengeSteps,
  ...reminderSteps,
  ...companySteps,
  ...assessmentSteps,
  ...accountSteps,
  ...submissionSteps,
  ...resultSteps,
  ...highRiskSteps,
  ...reportSteps,
  ...wearableSteps,
  ...goalSteps,
};
