import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';
import { SwipeHintComponent } from '../swipe-hint/swipe-hint.component';
import { Interlude, interludes } from './interludes';

/** How long the greeting before the first results stays, and how long it then holds still, in milliseconds. */
const GREETING_TIME = 3000;
const PAUSE = 500;

/** One of the short pages that lead into the results and out of them. Its address says which. */
@Component({
  selector: 'result-interlude',
  templateUrl: './result-interlude.component.html',
  styleUrl: './result-interlude.component.css',
  imports: [SharedModule, SwipeHintComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ResultInterludeComponent extends PageBase {
  readonly page = this.route.snapshot.routeConfig?.path ?? '';
  readonly interlude: Interlude = interludes[this.page];
  bReady = false;

  override ngOnInit(): void {
    super.ngOnInit();
    const { user } = this.ContextService;
    const isOutro = this.page === 'results-outro';
    if (!user || (isOutro && !(user.Verified && user.Questionnaire))) this.navigate('platform');
    else if (isOutro && !user.NextSteps) void this.beginNextSteps();
    else this.show();
  }

  isReady(): boolean {
    return this.bReady;
  }

  getFirstName(): string {
    return this.ContextService.user?.FirstName ?? '';
  }

  onSwipeLeft(): void {
    if (this.interlude.hint) this.onTransition(true, this.interlude.forward);
  }

  onSwipeRight(): void {
    if (this.interlude.back) this.onTransition(false, this.interlude.back);
  }

  /** The greeting before the first results is the last chance to leave; the closing flow begins where nothing leads back. */
  override onBackButton(): void {
    if (this.page === 'results-intro') void this.signOut();
    else this.onSwipeRight();
  }

  override onNextButton(): void {
    if (this.page === 'results-outro') this.onSwipeLeft();
  }

  private show(): void {
    this.bReady = true;
    this.onAnimationIntro();
    if (!this.interlude.hint) this.later(GREETING_TIME, () => void this.passOn());
  }

  /** Goes on by itself. */
  private async passOn(): Promise<void> {
    await this.busy(() => this.pause(PAUSE));
    this.onTransition(true, this.interlude.forward);
  }

  private async beginNextSteps(): Promise<void> {
    const reply = await this.whileOpen(this.ContextService.BeginOnboarding());
    if (reply.Succeeded) this.show();
    else this.onSwipeRight();
  }
}
