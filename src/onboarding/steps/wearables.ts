import { ChatInputTypes } from '../../core/constants/enums';
import { StorageKeys } from '../../core/constants/storage-keys';
import { ChatScript } from '../../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { OnboardingModes } from '../onboarding-modes';
import { handleGoals } from './goals';

export const wearableSteps: ChatScript<Page> = {
  HANDLE_WEARABLES_INTEGRATION: {
    says: [
      'Velnora connects directly to most health and fitness tracking devices. Connecting your device to Velnora ' +
        'ensures your data is accurate and frequent. Best of all, it is automatically filled in for you, making ' +
        'tracking your sleep easier than ever.',
      'Would you like to connect your sleep tracking device to Velnora?',
    ],
    input: ChatInputTypes.BUTTONS,
    options: [['Yes please', 1], ['No thanks', 0]],
    next: (page, answer) => (answer === 0 ? handleGoals(page) : manageWearableIntegration(page)),
  },
};

/** Opens the page of the wearables. Back from there the conversation goes on with the goals, or says goodbye. */
function manageWearableIntegration(page: Page): false {
  const isAgain = page.isAgain();
  if (!isAgain) page.LocalStorageService.setStorageByKey(StorageKeys.MANAGE_WEARABLES, 'YES');
  // A detour to the action plan may have left its own way back.
  page.ContextService.setBackRoute(isAgain ? `onboard/${OnboardingModes.REASSESSED}` : '');
  return page.leave(true, 'manage-wearables');
}
