import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toModels } from '../../core/models/record';
import { InAppBrowserService } from '../../core/services/in-app-browser.service';
import { ActionCardComponent } from '../../director/actions/action-card/action-card.component';
import { ActionPageBase } from '../../director/actions/action-page-base';
import { HomeAction } from '../../director/actions/home-action';
import { SharedModule } from '../../shared/shared.module';

/** Everything that is suggested to the person, to follow or to swipe away. */
@Component({
  selector: 'home-actions',
  templateUrl: './home-actions.component.html',
  imports: [SharedModule, ActionCardComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class HomeActionsComponent extends ActionPageBase {
  private readonly InAppBrowserService = inject(InAppBrowserService);

  Actions: HomeAction[] = [];
  /** False while the list loads, and while the server hears of an action that was tapped. */
  bReady = false;

  override ngOnInit(): void {
    super.ngOnInit();
    if (this.ContextService.isValidSignIn() && this.ContextService.user?.Onboarded) void this.load();
    else this.navigate('platform');
    // Yesterday's lesson is no longer on offer.
    this.untilLeft(this.ContextService.$newContext.subscribe((isNewDay) => isNewDay && void this.load()));
  }

  isReady(): boolean {
    return this.bReady;
  }

  override onBackButton(): void {
    this.onTransition(false, this.ContextService.getBackRoute('home'));
  }

  async onClickActionLink(action: HomeAction): Promise<void> {
    if (this.isNavigationDisabled()) return;
    this.bReady = false;
    const mayOpen = await this.follow(action);
    this.bReady = true;
    if (mayOpen) this.executeAction(action);
  }

  executeAction({ ActionURL, ExternalURL }: HomeAction): void {
    if (ExternalURL) {
      this.InAppBrowserService.open(ActionURL);
      return;
    }
    this.setBackRoute();
    this.onTransition(true, ActionURL);
  }

  protected removeAction(id: number): void {
    const index = this.Actions.findIndex(({ ActionId }) => ActionId === id);
    if (index >= 0) this.Actions.splice(index, 1);
    if (!this.Actions.length) this.onAnimationIntro();
  }

  async load(): Promise<void> {
    this.Actions = toModels(await this.fetch(this.ContextService.GetUserHomeActionsScreen()), HomeAction);
    this.bReady = true;
    this.onAnimationIntro();
  }
}
