import { ChatInputTypes } from '../../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { ResultSummaryData } from '../../results/models/result-summary-data';
import { ChatNext, ChatScript, Following } from '../../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { createHighRisks, isAtRisk } from '../high-risks';
import { handleHighRisk } from './high-risk';
import { handleShowReport } from './report';

/** What the assessment found, in a sentence. */
export const resultSteps: ChatScript<Page> = {
  // The results could not be fetched.
  ASSESSMENT_RESULTS: {
    says: 'What would you like to do?',
    input: ChatInputTypes.BUTTONS,
    options: [['Try again', 1]],
    next: handleResults,
  },
  CONFIRM_SLEEP_SCORE: {
    says: (page) =>
      isAtRisk(page.ResultsService.Results!)
        ? "For now, I'm going to explain some of your results. I'll focus on the areas where you may be at risk of a " +
          'sleep condition and would really benefit from taking the next step'
        : 'Great news, I didn’t detect any sleep disorders to be concerned about. You can still improve your sleep ' +
          'with a range of sleep hygiene tools and techniques',
    input: ChatInputTypes.BUTTONS,
    options: [['Ok', 1]],
    next: (page) => (page.HighRisk.length ? handleHighRisk(page) : handleShowReport(page)),
  },
};

/** Fetches the results, and goes on with what they are. */
export async function handleResults(page: Page): Promise<ChatNext> {
  if (!page.isHighRiskMode()) {
    page.chat.say("I'll get your data now");
    page.chat.renderMessages();
  }
  const reply = await page.chat.waitFor('One moment...', page.ResultsService.GetUserDashboard(0));
  if (!reply.Succeeded) {
    page.chat.say(reply.ErrorMessage);
    return 'ASSESSMENT_RESULTS';
  }
  if (page.isReassessment() && page.PreviousQuestionnaire) trackChange(page, page.PreviousQuestionnaire);
  return handleSleepScore(page);
}

/** Finds the high risks. Whoever comes back from the action plan goes on with the next one. */
function handleSleepScore(page: Page): Following {
  page.HighRisk = createHighRisks(
    page.ResultsService.Results!,
    page.ContextService.installation,
    page.TranslateConfigService.translate,
  );
  return page.isHighRiskMode() && page.restoreChat() ? handleHighRisk(page) : 'CONFIRM_SLEEP_SCORE';
}

const CATEGORIES = ['SleepApnoea', 'Insomnia', 'RLS', 'PHQ4', 'Anxiety', 'Depression', 'Children'] as const;

/** Tells analytics how the results changed since the previous assessment. */
function trackChange(page: Page, pre: ResultSummaryData): void {
  const post = page.ResultsService.Results!;
  const properties: Record<string, unknown> = {};
  for (const name of [...CATEGORIES, 'Overall'] as const) {
    for (const figure of ['Score', 'Result'] as const) {
      const before = pre[name]?.[figure] ?? 0;
      const after = post[name]?.[figure] ?? 0;
      // Only the overall score is the better the higher it is.
      const change = name === 'Overall' && figure === 'Score' ? after - before : before - after;
      const key = name + figure;
      properties[`${key}Pre`] = before;
      properties[key === 'OverallResult' ? 'OverallnResultPost' : `${key}Post`] = after;
      properties[`${key}Change`] = change;
      properties[key === 'PHQ4Score' ? 'PHQScore' : key] = determineChangeVector(change);
    }
  }
  page.ContextService.track(
    TrackEvents.REASSESS_CHANGE,
    TrackCategories.CHAT,
    TrackActions.SUBMIT,
    1,
    properties,
  );
}

function determineChangeVector(change: number): string {
  if (change === 0) return 'No change';
  return change > 0 ? 'Positive change' : 'Negative change';
}
