import { Directive, inject } from '@angular/core';
import { ActionStatuses } from '../../core/constants/enums';
import { elements } from '../../shared/motion';
import { PageBase } from '../../shared/page-base';
import { ActionRemindersService } from './action-reminders.service';
import { HomeAction } from './home-action';

/** A page with suggested actions, which can be followed and swiped away. Each one's element has the class "action-ID". */
@Directive()
export abstract class ActionPageBase extends PageBase {
  protected readonly ActionRemindersService = inject(ActionRemindersService);

  /** The action that was tapped and is about to open. */
  protected following: HomeAction | null = null;

  /** Takes a dismissed action off the page: the first one with this number. */
  protected abstract removeAction(id: number): void;

  /** Swipes an action away and tells the server. */
  async onClickActionDismiss({ ActionId }: HomeAction): Promise<void> {
    if (ActionId === 0) return this.ContextService.setError('This action cannot be dismissed');
    if (this.isNavigationDisabled()) return;
    await this.busy(async () => {
      const card = elements(`action-${ActionId}`).slice(0, 1);
      await Promise.all([
        this.motion.play(card, { translate: ['0', '-105%'], opacity: 0 }, { duration: 300 }),
        this.motion.play(card, { height: 0, marginTop: 'calc(var(--gap) * -1)' }, { duration: 300, delay: 150 }),
      ]);
    });
    const place = elements('swiped').findIndex((card) => card.contains(document.activeElement));
    this.removeAction(ActionId);
    if (place >= 0) this.later(1, () => elements('swiped').slice(0, place + 1).at(-1)?.querySelector('button')?.focus());
    this.ActionRemindersService.remove([ActionId]);
    const reply = await this.whileOpen(this.ContextService.SetUserAction(ActionId, ActionStatuses.DISMISSED));
    if (!reply.Succeeded) this.ContextService.setError(reply.ErrorMessage);
  }

  /** Tells the server that an action is followed; true when it may open now. */
  protected async follow(action: HomeAction): Promise<boolean> {
    if (action.ActionId === 0) return true;
    const status = action.Closure ? ActionStatuses.CLOSED : ActionStatuses.INCOMPLETE;
    const reply = await this.process(() => {
      this.following = action;
      return this.ContextService.SetUserAction(action.ActionId, status);
    });
    this.following = null;
    return !!reply?.Succeeded && this.isOpen;
  }
}
