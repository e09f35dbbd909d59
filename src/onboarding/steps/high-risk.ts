import { ChatInputTypes } from '../../core/constants/enums';
import { settings } from '../../core/settings';
import { ChatNext, ChatScript, ChatStep, Following } from '../../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { HighRiskAnswers, HighRiskPrompt } from '../high-risks';
import { OnboardingModes } from '../onboarding-modes';
import { handleShowReport } from './report';

const question: ChatStep<Page> = {
  says: (page) => {
    const { Desc, Help, Prompt } = page.CurrentHighRisk!;
    return [Desc, ...(Help ? [Help] : []), Prompt];
  },
  input: ChatInputTypes.BUTTONS,
  options: (page) => page.CurrentHighRisk!.Options,
  next: takeAnswer,
};

/** Each high risk, with a way to the action plan. */
export const highRiskSteps: ChatScript<Page> = {
  HIGH_RISK_SLEEP_APNOEA: question,
  HIGH_RISK_INSOMNIA: question,
  HIGH_RISK_MENTAL_HEALTH: question,
};

/** Goes on with the next high risk that was not spoken of, and after the last one with the report. */
export function handleHighRisk(page: Page): Following {
  const prompt = page.HighRisk.find(({ Question }) => !page.chat.getResponse(Question));
  if (!prompt) return handleShowReport(page);
  page.CurrentHighRisk = prompt;
  return loadDirector(page, prompt);
}

async function loadDirector(page: Page, prompt: HighRiskPrompt): Promise<ChatNext> {
  await page.chat.waitFor('One moment...', fetchDirector(page, prompt));
  return prompt.step;
}

async function fetchDirector({ VelnoraDirectorService: service }: Page, prompt: HighRiskPrompt): Promise<void> {
  const reply = await service.GetDirector(prompt.Alias);
  if (reply.Succeeded) prompt.Director = service.createDirector(reply.Data);
}

function takeAnswer(page: Page, answer: number): Following {
  // After an answer was taken back this is not the one that was asked last.
  const prompt = page.HighRisk.find(({ Question }) => Question === page.chat.LatestMessage?.Response?.PQFID);
  if (!prompt) return handleHighRisk(page);
  page.CurrentHighRisk = prompt;
  if (answer === HighRiskAnswers.SHOW) return openActionPlan(page, prompt);
  const support = Object.values(settings.clientSupport).find((client) => client.page?.answer === answer);
  if (support?.page) page.InAppBrowserService.open(support.page.address);
  else if (answer !== HighRiskAnswers.LATER) void recordStatus(page, prompt, answer);
  return handleHighRisk(page);
}

/** Leaves for the action plan; its way back leads to where the conversation stood. */
function openActionPlan(page: Page, { Alias }: HighRiskPrompt): false {
  const isAgain = page.isAgain();
  const mode = isAgain ? OnboardingModes.HIGH_RISK_REASSESSMENT : OnboardingModes.HIGH_RISK;
  page.ContextService.ForceHighRisk = true;
  page.ContextService.ReassessActive = isAgain;
  page.ContextService.setBackRoute(`onboard/${mode}`);
  return page.leave(true, `director/${Alias}`);
}

/** Records the answer for every way of acting on the risk. */
async function recordStatus(page: Page, prompt: HighRiskPrompt, answer: number): Promise<void> {
  // An answer from before a look at the action plan may be corrected after it.
  if (!prompt.Director) await fetchDirector(page, prompt);
  const { Director: director } = prompt;
  const option = director?.Options.find(({ Value }) => Value === answer);
  for (const { PTDID } of director?.Tracks ?? []) {
    void page.VelnoraDirectorService.SubmitStatus(
      answer,
      director!.PDID,
      PTDID,
      option?.ConfirmAction ? 1 : 0,
      option?.TrackActive ? 1 : 0,
    );
  }
}
