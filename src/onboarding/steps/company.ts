import { ChatStepIds } from '../../core/constants/chat-steps';
import { ChatInputTypes } from '../../core/constants/enums';
import { Installation, WorkOption } from '../../core/models/installation';
import { ChatScript, ChatStep, Following } from '../../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { getKeptAnswers } from '../unfinished';
import { handleShift } from './assessment';

type CompanyList = 'Divisions' | 'Departments' | 'Offices' | 'Roles';

/** Where in the organisation the person works, as far as it wants to know. */
export const companySteps = {
  USER_DIVISION: question('Divisions', 'what division do you work in?'),
  USER_DEPARTMENT: question('Departments', 'what department do you work in?'),
  USER_OFFICE: question('Offices', 'what office do you work at?'),
  USER_ROLE: question('Roles', 'what is your role?'),
} satisfies ChatScript<Page>;

/** Asks the next of these questions, and after the last one begins the assessment. */
export function handleCompanyMetadata(page: Page): Following {
  const profile = page.ContextService.user?.UserData;
  const kept = getKeptAnswers(page);
  const steps: [key: keyof typeof companySteps, list: CompanyList, known?: string][] = [
    ['USER_DIVISION', 'Divisions'],
    ['USER_DEPARTMENT', 'Departments', profile?.Company],
    ['USER_OFFICE', 'Offices', profile?.Office],
    ['USER_ROLE', 'Roles'],
  ];
  for (const [key, list, known] of steps) {
    if (!listOf(page, list).length || page.chat.getResponse(ChatStepIds[key])) continue;
    const answer = known || kept[key];
    if (!answer) return key;
    page.chat.record(key, answer);
  }
  return handleShift(page);
}

function question(list: CompanyList, text: string): ChatStep<Page> {
  return {
    says: (page) => `At ${page.getInstallation()?.Title}, ${text}`,
    input: ChatInputTypes.OPTIONS,
    options: (page) => listOf(page, list).map(({ Title }) => [Title, Title] as const),
    next: handleCompanyMetadata,
  };
}

function listOf(page: Page, list: CompanyList): WorkOption[] {
  const installation: Installation | null = page.getInstallation();
  return installation?.[list] ?? [];
}
