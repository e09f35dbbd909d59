import { ChatInputTypes, ChatMediaTypes } from '../../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { ChatDisplay, ChatPdfData } from '../../core/models/chat/chat-display';
import { ChatNext, ChatScript } from '../../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { getReassessmentTimeframe } from './goals';

const FEMALE = 0;

/** The report of the assessment, and the farewell after a reassessment. */
export const reportSteps: ChatScript<Page> = {
  CONFIRM_SLEEP_REPORT: {
    says: (page) =>
      'You can download it here. I have also sent it to your email' +
      (page.isInstallationOnclaim()
        ? '. Your insurer and/or rehab consultant will also have access to this report. A reassessment will be ' +
          'conducted every 6 weeks to track your progress and recovery. We will continue to provide resources and ' +
          'education to support you achieving your goals to improve your sleep and overall health and wellbeing.'
        : ''),
    input: ChatInputTypes.BUTTONS,
    options: [['Thanks!', 1]],
    next: 'HANDLE_WEARABLES_INTEGRATION',
  },
  VOSK_REASSESSMENT_CLOSEOUT: {
    says: (page) =>
      `Well done! We will check-in in ${getReassessmentTimeframe(page)} time. ` +
      'In the meantime good luck with your sleep!',
    input: ChatInputTypes.BUTTONS,
    options: [['Ok', 1]],
    next: (page) => page.endChat('home'),
  },
};

/** Hands out the report. */
export function handleShowReport(page: Page): ChatNext {
  page.NotificationsLocalService.clearIncompleteSleepAssessmentReport();
  page.chat.say('I have complied all my findings into a report for you');
  const user = page.ContextService.user!;
  const report = new ChatPdfData();
  report.Title = `${user.FullName}'s Velnora Report`;
  report.Alias = user.UserData.Gender === FEMALE ? 'velnora-report-female' : 'velnora-report-male';
  page.chat.createMessage('', true, null, new ChatDisplay(ChatMediaTypes.PDF, report));
  return 'CONFIRM_SLEEP_REPORT';
}

/** Opens the report; its address is fetched once. */
export async function openReport(page: Page, report: ChatPdfData): Promise<void> {
  report.Error = false;
  if (!report.URL) {
    report.Loading = true;
    const reply = await page.ResultsService.getWellnessReportNew();
    report.Loading = false;
    report.Error = !reply.Succeeded;
    if (!reply.Succeeded || !page.isOpen) return;
    report.URL = reply.Data['url'];
  }
  const { RESULTS_DOWNLOAD_REPORT } = TrackEvents;
  page.ContextService.track(RESULTS_DOWNLOAD_REPORT, TrackCategories.RESULTS, TrackActions.DOWNLOAD, 1);
  window.open(report.URL, '_blank', 'noopener');
}
