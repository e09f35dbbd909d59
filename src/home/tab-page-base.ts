import { Directive } from '@angular/core';
import { ApiResponse } from '../core/api/api-response';
import { ServerRecord } from '../core/models/record';
import { PageBase } from '../shared/page-base';

/** A tab beside home: it is for people whose assessment is done, and fetches its content whenever it opens. */
@Directive()
export abstract class TabPageBase extends PageBase {
  /** The content's reply has come, good or bad. */
  bReady = false;
  bError = false;

  override ngOnInit(): void {
    super.ngOnInit();
    this.enter();
    this.untilLeft(this.ContextService.$newContext.subscribe((isNewDay) => isNewDay && this.enter()));
  }

  onClickRetry(): void {
    this.enter();
  }

  isReady(): boolean {
    return this.bReady;
  }

  isError(): boolean {
    return this.bError;
  }

  override onBackButton(): void {
    if (this.AppNavigatorService.isEnabled()) this.onTransition(false, 'home');
  }

  protected abstract request(): Promise<ApiResponse>;
  /** Takes over the content. */
  protected abstract show(data: ServerRecord): void;

  private enter(): void {
    const { installation, user } = this.ContextService;
    this.ContextService.setNavigationScreen(true);
    this.bReady = this.bError = false;
    if (!installation || !user) this.RedirectUnauthenticatedUser();
    else if (!user.Onboarded || !user.Questionnaire) this.navigate('platform');
    else void this.load();
  }

  private async load(): Promise<void> {
    const reply = await this.whileOpen(this.request());
    if (reply.Succeeded) this.show(reply.Data);
    else this.bError = true;
    this.bReady = true;
    this.onAnimationIntro();
  }
}
