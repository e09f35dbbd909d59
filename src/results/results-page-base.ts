import { Directive, inject } from '@angular/core';
import { AppConstants } from '../core/constants/app-constants';
import { TrackActions, TrackCategories, TrackEvents } from '../core/constants/track-names';
import { User } from '../core/models/user';
import { settings } from '../core/settings';
import { PageBase } from '../shared/page-base';
import { bandClass, bandLabel } from './bands';
import { ResultCategory } from './models/result-category';
import { ResultsService } from './results.service';

/** A page that shows the results of the person's assessment, and has them loaded when it opens. */
@Directive()
export abstract class ResultsPageBase extends PageBase {
  readonly ResultsService = inject(ResultsService);

  /** The results are not there yet. */
  bLoadingResults = true;
  ResultsNotFound = false;
  /** 1 on pages that compare with the previous assessment. */
  ChangeData = 0;
  /** The sleep-coach edition of the app is open to the person. */
  bVoskEnabled = false;
  User: User | null = null;

  /** The address of the full report, "" until it has been fetched. */
  reportUrl = '';
  loadingReport = false;

  // Opening

  override ngOnInit(): void {
    super.ngOnInit();
    const { user } = this.ContextService;
    if (!user) this.RedirectUnauthenticatedUser();
    else if (!user.Verified || !user.Questionnaire) this.navigate('platform');
    else this.enter();
  }

  /** Begins the page for somebody who has results. */
  protected enter(): void {
    void this.loadResults();
  }

  /** Takes the results that are held, or fetches them. */
  async loadResults(isFirstTime = this.route.snapshot.paramMap.get('id') === 'first-time'): Promise<void> {
    const service = this.ResultsService;
    this.ResultsNotFound = false;
    service.FirstTime = isFirstTime;
    if (!service.hasResults(this.ChangeData)) {
      this.bLoadingResults = true;
      const reply = await this.whileOpen(service.GetUserDashboard(this.ChangeData));
      if (!reply.Succeeded) {
        this.ResultsNotFound = true;
        this.bLoadingResults = false;
        return;
      }
      this.bVoskEnabled = Number(reply.Data['VoskEnabled']) === 1;
      service.FirstTime = isFirstTime;
    }
    this.processResults();
  }

  processResults(): void {
    this.track(TrackEvents.RESULTS, TrackActions.VIEW);
    this.User = this.ContextService.user;
    this.bLoadingResults = false;
    this.onAnimationIntro();
  }

  // What the page shows

  isReadOnly(): boolean {
    return false;
  }

  isClosure(): boolean {
    return false;
  }

  isResultsFirstTime(): boolean {
    return this.ResultsService.FirstTime;
  }

  isResultsNotFound(): boolean {
    return this.ResultsNotFound;
  }

  isVoskEnabled(): boolean {
    return this.bVoskEnabled;
  }

  isQuestionnaireLite(): boolean {
    return this.ResultsService.isLite();
  }

  isUserAuthenticated(): boolean {
    return this.ContextService.isUserAuthenticated();
  }

  getNextLabel(): string {
    if (this.isQuestionnaireLite()) return 'Go to Velnora';
    return this.isResultsFirstTime() ? 'Personalised Program' : 'Next';
  }

  getBackLabel(): string {
    if (this.isQuestionnaireLite()) return 'Home';
    return this.isResultsFirstTime() ? 'Logout' : 'Back';
  }

  getFirstName(): string {
    return this.ResultsService.Results?.Name ?? '';
  }

  /** The style class of a band on one of the scales of `ResultType`. */
  getResultItemProgressClass(scale: number, value: number | undefined): string {
    return bandClass(scale, value);
  }

  /** The style class of the sleep score's band. */
  getOverallClass(): string {
    return bandClass(AppConstants.ResultType.Risk, this.ResultsService.Results?.Overall?.Result);
  }

  getResultLabel(category: ResultCategory, old = false): string {
    return bandLabel(category, old);
  }

  // Moving on

  override onBackButton(): void {
    if (!this.isResultsFirstTime()) this.onTransition(false, this.ContextService.getBackRoute('home'));
  }

  onSwipeRight(): void {
    this.onBackButton();
  }

  onSwipeLeft(): void {
    if (this.isResultsFirstTime()) this.onNextSteps();
    else this.onClickRetakeQuestionnaire();
  }

  onNextSteps(): void {
    if (this.isQuestionnaireLite()) this.onClickVelnora();
    else if (!this.isResultsFirstTime()) this.onTransition(true, 'home');
  }

  onClickRetakeQuestionnaire(): void {
    // Pages from which an assessment follows replace it.
  }

  onClickVelnora(): void {
    window.open(`${settings.website}/workplaces`, '_blank');
  }

  onMoreQuestions(): void {
    this.track(TrackEvents.RESULTS_HELP, TrackActions.CLICK);
  }

  // The full report

  /** Opens the report. An address that could not be had earlier is asked for again. */
  async onClickReportDownload(address: string): Promise<void> {
    const url = address || (await this.loadReport());
    if (!url) return;
    this.track(TrackEvents.RESULTS_DOWNLOAD_REPORT, TrackActions.DOWNLOAD);
    window.open(url, '_blank');
  }

  /** Asks for the address of the report, and says why when there is none. */
  protected async loadReport(): Promise<string> {
    this.loadingReport = true;
    const reply = await this.whileOpen(this.ResultsService.getWellnessReport());
    this.loadingReport = false;
    if (reply.Succeeded) this.reportUrl = reply.Data['url'];
    else this.ContextService.ErrorReport = reply.ErrorMessage;
    return this.reportUrl;
  }

  private track(event: string, action: string): void {
    this.ContextService.track(event, TrackCategories.RESULTS, action, 1);
  }
}
