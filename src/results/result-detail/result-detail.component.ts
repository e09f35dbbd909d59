import { ChangeDetectionStrategy, Component, ElementRef, inject, ViewChild } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { InAppBrowserService } from '../../core/services/in-app-browser.service';
import { DialogsService } from '../../shared/alert-dialog/dialogs.service';
import { PageBase } from '../../shared/page-base';
import { scrollToTop } from '../../shared/motion';
import { SharedModule } from '../../shared/shared.module';
import { ResultCategory } from '../models/result-category';
import { ResultItem } from '../models/result-item';
import { ResultLink } from '../models/result-link';
import { ResultGaugeComponent } from '../result-gauge/result-gauge.component';
import { ResultIconComponent } from '../result-icon/result-icon.component';
import { ResultsService } from '../results.service';

const FIRST_TIME = 'first-time';
const NO_RESULTS =
  'There was an error getting your results - please try again in a few moments and if the problem continues please ' +
  'contact our support.';

/** One result category: what the person's result means, and what helps. */
@Component({
  selector: 'result-detail',
  templateUrl: './result-detail.component.html',
  styleUrl: './result-detail.component.css',
  imports: [SharedModule, ResultGaugeComponent, ResultIconComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ResultDetailComponent extends PageBase {
  private readonly DialogsService = inject(DialogsService);
  private readonly InAppBrowserService = inject(InAppBrowserService);
  readonly ResultsService = inject(ResultsService);

  Result: ResultItem | null = null;
  /** What the result was read from. */
  category: ResultCategory | undefined;

  @ViewChild('scroller') private scroller?: ElementRef<HTMLElement>;

  // Opening

  override ngOnInit(): void {
    super.ngOnInit();
    // The page stays when only the category in its address changes.
    this.untilLeft(this.route.paramMap.subscribe(() => this.enter()));
  }

  private enter(): void {
    this.Result = null;
    scrollToTop(this.scroller?.nativeElement);
    const token = this.route.snapshot.paramMap.get('firsttime');
    if (this.ResultsService.Results) {
      this.handleResults();
    } else if (this.ContextService.isUserAuthenticated()) {
      void this.load();
    } else if (token && token !== FIRST_TIME) {
      // A link to somebody's results, opened where nobody is signed in.
      this.ResultsService.FirstTime = true;
      void this.load(token);
    } else {
      this.navigate('platform');
    }
  }

  private async load(token?: string): Promise<void> {
    const reply = await this.whileOpen(this.ResultsService.GetUserDashboard(0, token));
    if (reply.Succeeded) return this.handleResults();
    await this.whileOpen(this.DialogsService.alert(NO_RESULTS, 'Velnora'));
    this.navigate('account/login?redirect=results');
  }

  /** Shows the category of the address, or leaves when there is nothing to say about it. */
  handleResults(): void {
    const { paramMap } = this.route.snapshot;
    if (paramMap.get('firsttime') === FIRST_TIME) this.ResultsService.FirstTime = true;
    const result = this.ResultsService.getResultDetail(paramMap.get('id') ?? '');
    if (!result) return this.onClickBack();
    this.Result = result;
    this.category = this.ResultsService.getResultCategory(paramMap.get('id') ?? '');
    this.track(TrackEvents.RESULTS_DETAIL, TrackActions.VIEW, {
      Title: result.Title,
      Alias: result.Alias,
      ResultValue: result.Result,
      ResultScore: result.Score,
    });
    this.onAnimationIntro();
  }

  // What the page shows

  isReady(): boolean {
    return this.Result !== null;
  }

  isFirstTime(): boolean {
    return this.ResultsService.FirstTime;
  }

  isAccordionBodyOpen(option: ResultLink): boolean {
    return option.DetailOpen;
  }

  getInstallationTitle(): string {
    return this.ContextService.installation?.Title ?? '';
  }

  // Moving on

  onClickBack(): void {
    const service = this.ResultsService;
    if (service.isLite()) this.onTransition(false, `results/${encodeURIComponent(service.Results?.ID)}`);
    else this.onTransition(false, service.FirstTime ? 'results/first-time' : 'results');
  }

  override onBackButton(): void {
    this.onClickBack();
  }

  onSwipeRight(): void {
    this.onClickBack();
  }

  /** Opens and closes what is said about an action; where nothing is said, the action itself follows. */
  onClickToogleAccordion(option: ResultLink): void {
    if (option.Description) option.DetailOpen = !option.DetailOpen;
    else this.onClickResultAction(option);
  }

  onClickResultAction(option: ResultLink): void {
    this.setBackRoute();
    if (!option.Enabled) return;
    const { Title, Alias, ButtonLabel, ExternalLink, Track } = option;
    this.track(Track, TrackActions.CLICK, {
      Title,
      Alias,
      Action: ButtonLabel,
      ResultTitle: this.Result?.Title,
      ResultAlias: this.Result?.Alias,
      ResultValue: this.Result?.Result,
      ResultScore: this.Result?.Score,
    });
    if (ExternalLink) this.InAppBrowserService.open(Alias);
    else this.onTransition(true, Alias);
  }

  private track(event: string, action: string, properties: Record<string, unknown>): void {
    this.ContextService.track(event, TrackCategories.RESULTS, action, 1, properties);
  }
}
