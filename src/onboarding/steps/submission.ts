import { ApiResponse } from '../../core/api/api-response';
import { ChatInputTypes } from '../../core/constants/enums';
import { StorageKeys } from '../../core/constants/storage-keys';
import { TrackActions, TrackCategories } from '../../core/constants/track-names';
import { ChatNext, ChatScript } from '../../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { createAssessmentBody } from '../assessment-body';
import { prepareAssessmentSubmission } from './assessment';
import { getReassessmentTimeframe } from './goals';
import { areRemindersWanted, getReminderTime } from './reminders';
import { handleResults } from './results';

const LABEL = 'Checking your responses...';

export const submissionSteps: ChatScript<Page> = {
  VOSK_ASSESSMENT_FAILURE: {
    says: ['Something went wrong trying to submit your assesssment', 'What would you like to do?'],
    input: ChatInputTypes.BUTTONS,
    options: [['Try again', 1]],
    next: handleSubmit,
  },
};

/** Sends the answers of the assessment, unless they are on their way. */
export async function handleSubmit(page: Page): Promise<ChatNext> {
  const session = page.VelnoraAssessmentService.getAssessment();
  if (session.bAssessmentSubmitting) return false;
  session.bAssessmentSubmitting = true;
  if (page.isReassessment()) {
    const reply = await page.chat.waitFor(LABEL, page.ResultsService.GetUserDashboard(0));
    page.PreviousQuestionnaire = reply.Succeeded ? page.ResultsService.Results : null;
  }
  return handleQuestionnaireSubmission(page);
}

async function handleQuestionnaireSubmission(page: Page): Promise<ChatNext> {
  const service = page.VelnoraAssessmentService;
  const body = createAssessmentBody(page);
  // The exact birthday of a fund's member proves the membership, and stays between the two.
  const tracked = { ...body, User: { ...body.User, DOB: body.STOPBANG.DOB } };
  page.ContextService.track(
    page.getTrackSubmission(),
    TrackCategories.QUESTIONNAIRE,
    TrackActions.SUBMIT,
    1,
    tracked,
  );
  // What is settled then holds also when the person has left the page meanwhile.
  const submission = service.SubmitAssessmentVersion5(body).then((reply) => {
    if (reply.Succeeded) settle(page, reply);
    return reply;
  });
  void service.SubmitAwareness(prepareAssessmentSubmission(page, 'VOSK_NEW_RATE_SLEEP_AWARENESS'));

  const reply = await page.chat.waitFor(LABEL, submission);
  if (!reply.Succeeded) return 'VOSK_ASSESSMENT_FAILURE';
  return page.isReassessment() ? handleResults(page) : page.handleUserPathway();
}

/** The assessment is done: reminds of what comes next in place of it. */
function settle(page: Page, reply: ApiResponse): void {
  const reminders = page.NotificationsLocalService;
  reminders.clearIncompleteSleepAssessment();
  reminders.clearSleepAssessmentReminder();
  page.LocalStorageService.removeStorageByKey(StorageKeys.RESUME_DATA);
  page.KeptAnswers.clear();
  page.ResultsService.generateResults(reply.Data['Result']);
  if (!areRemindersWanted(page)) return;
  reminders.incompleteSleepAssessmentReport(page.User.FirstName, getReminderTime(page));
  const { installation, user } = page.ContextService;
  const next = new Date();
  next.setDate(next.getDate() + (installation?.ReassessmentTimeframe ?? 42));
  reminders.reassessment(next, getReassessmentTimeframe(page), user?.FirstName ?? '');
}
