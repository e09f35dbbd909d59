import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../core/api/api-response';
import { ApiMethod } from '../core/api/api-session';
import { NotifyingApiService } from '../core/api/notifying-api.service';
import { LegacyApiPaths, RestApiPaths } from '../core/constants/api-paths';
import { AppConstants } from '../core/constants/app-constants';
import { TrackActions, TrackCategories, TrackEvents } from '../core/constants/track-names';
import { ServerRecord } from '../core/models/record';
import { User } from '../core/models/user';
import { AssetService } from '../core/services/asset.service';
import { ContextService } from '../core/services/context.service';
import { ResultCategory } from './models/result-category';
import { ResultItem } from './models/result-item';
import { ResultSummaryData } from './models/result-summary-data';

const { ResultCategories } = AppConstants;

/** `VersionNo` of the results of a lite assessment. */
const LITE = 100;

/** The number of women in the profile. */
const FEMALE = 0;

/** Who shows a way to the report: its address, "" until it has been fetched, and whether that is under way. */
interface ReportHolder {
  ReportUrl: string;
  LoadingReport: boolean;
}

/** Fetches the results of the person's assessments and keeps the latest for every page that shows them. */
@Injectable({ providedIn: 'root' })
export class ResultsService extends NotifyingApiService {
  readonly ContextService = inject(ContextService);
  private readonly AssetService = inject(AssetService);

  /** The results are shown straight after an assessment or through a results link. */
  FirstTime = false;
  /** The compared categories in three groups, by `ResultChangeGroups`, while the change page is open. */
  ResultChangeData: ResultCategory[][] = [];

  /** Whether `Results` came with the scores of the previous assessment. */
  private bWithPrevious = false;
  /** What is held, and who was signed in when it came. */
  private held: ResultSummaryData | null = null;
  private owner: User | null = null;

  /** The latest results. Those of somebody who has signed out are nobody else's. */
  get Results(): ResultSummaryData | null {
    return this.owner === this.ContextService.user ? this.held : null;
  }

  set Results(results: ResultSummaryData | null) {
    this.held = results;
    this.owner = this.ContextService.user;
  }

  /** Fetches the results; with change data 1 the scores of the previous assessment come along. */
  async GetUserDashboard(changeData: number, token?: string | null): Promise<ApiResponse> {
    const reply = await this.post(LegacyApiPaths.GET_USER_DASHBOARD, {
      // Whoever comes by a link to their results may be known to no organisation here.
      CID: this.ContextService.CID ?? 0,
      Token: token ?? '',
      ChangeData: changeData,
    });
    if (reply.Succeeded) this.generateResults(reply.Data['Result'], changeData === 1);
    return reply;
  }

  /** Takes over a result of the server as the person's latest one. */
  generateResults(result: ServerRecord, withPrevious = false): void {
    const results = new ResultSummaryData();
    results.populate(result);
    this.Results = results;
    this.bWithPrevious = withPrevious;
  }

  /** Whether the results held will do for a page that fetches them with this change data. */
  hasResults(changeData: number): boolean {
    return this.Results !== null && (changeData !== 1 || this.bWithPrevious);
  }

  /** Whether the results held are those of a lite assessment. */
  isLite(): boolean {
    return this.Results?.VersionNo === LITE;
  }

  /** The category with this slug, or none. */
  getResultCategory(slug: string): ResultCategory | undefined {
    const categories = Object.values(this.Results ?? {}).filter((value) => value instanceof ResultCategory);
    return categories.find((category) => category.Id === slug);
  }

  /** The words on the category with this slug, or none. The mental health score has no page of its own. */
  getResultDetail(slug: string): ResultItem | null {
    return slug === ResultCategories.PHQ4 ? null : (this.getResultCategory(slug)?.Detail ?? null);
  }

  /** Asks for the address (`url`) of the person's wellness report. */
  getWellnessReport(): Promise<ApiResponse> {
    return this.get(RestApiPaths.WELLNESS_REPORT);
  }

  /** Asks for the address (`url`) of the person's wellness report in its present form. */
  getWellnessReportNew(): Promise<ApiResponse> {
    return this.get(RestApiPaths.WELLNESS_REPORT_NEW);
  }

  /** The picture beside the way to the report. */
  getReportPicture(): string {
    const isWoman = this.ContextService.user?.UserData?.Gender === FEMALE;
    return this.AssetService.getAssetEx('chat/pdf', `velnora-report-${isWoman ? 'female' : 'male'}.jpg`);
  }

  /** Opens the report outside the app, if it is still wanted once its address is there. */
  async openReport(report: ReportHolder, isWanted: () => boolean): Promise<void> {
    if (report.ReportUrl === '') {
      report.LoadingReport = true;
      const reply: ApiResponse<{ url: string }> = await this.getWellnessReportNew();
      report.LoadingReport = false;
      if (reply.Succeeded) report.ReportUrl = reply.Data.url;
      else this.ContextService.ErrorReport = reply.ErrorMessage;
      if (!reply.Succeeded || !isWanted()) return;
    }
    const { RESULTS_DOWNLOAD_REPORT } = TrackEvents;
    this.ContextService.track(RESULTS_DOWNLOAD_REPORT, TrackCategories.RESULTS, TrackActions.DOWNLOAD, 1);
    window.open(report.ReportUrl, '_system', 'location=yes');
  }

  /** Asks for what the person does well (`Good`) and finds hard (`Bad`). */
  getResultSummary(): Promise<ApiResponse> {
    return this.get(RestApiPaths.RESULT_SUMMARY);
  }

  getSuggestedTips(): Promise<ApiResponse> {
    return this.get(RestApiPaths.RESULT_TIPS);
  }

  getSponsoredContent(): Promise<ApiResponse> {
    return this.get(RestApiPaths.RESULT_SPONSORED_CONTENT);
  }

  private get(path: string): Promise<ApiResponse> {
    return this.rest(path, null, ApiMethod.Get);
  }
}
