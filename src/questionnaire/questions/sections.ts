import { QuestionnaireSection } from '../models/questionnaire-section';
import { QuestionnaireSession } from '../models/questionnaire-session';
import type { QuestionnaireService } from '../questionnaire.service';
import { createAfterBedQuestions, createInBedQuestions } from './night';
import { createAccountQuestions, createCompanyInformationQuestions, createYouQuestions } from './person';
import {
  createBeforeBedQuestions,
  createEnvironmentQuestions,
  createHabitsQuestions,
  createSADQuestions,
  createSleepResetQuestions,
} from './same-for-everybody';

/** The sections of a run, with what is known of the person. */
export function createSections(run: QuestionnaireService): Partial<QuestionnaireSession> {
  const lite = run.isQuestionnaireLite();
  return {
    You: createYouQuestions(run),
    BeforeBed: createBeforeBedQuestions(),
    InBed: createInBedQuestions(run),
    AfterBed: createAfterBedQuestions(run),
    Habits: createHabitsQuestions(run.installation.AskTip, lite),
    ...(lite
      ? { Account: createAccountQuestions(run) }
      : {
          CompanyInformation: createCompanyInformationQuestions(run),
          SAD: createSADQuestions(),
          Environment: createEnvironmentQuestions(),
        }),
    ...(run.bClosure && { SleepReset: createSleepResetQuestions() }),
  };
}

/** Those that are asked, in their order. One without a question to ask is sent all the same. */
export function chooseSteps(session: QuestionnaireSession): QuestionnaireSection[] {
  const { You, CompanyInformation: work, BeforeBed, InBed, AfterBed, SAD, Environment, Habits } = session;
  const { Account, SleepReset } = session;
  const asked = work?.TotalQuestions ? work : undefined;
  const steps = [You, asked, BeforeBed, InBed, AfterBed, SAD, Environment, Habits, Account, SleepReset];
  return steps.filter((section) => section !== undefined);
}
