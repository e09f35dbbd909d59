import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../core/api/api-response';
import { ApiMethod } from '../core/api/api-session';
import { NotifyingApiService } from '../core/api/notifying-api.service';
import { LegacyApiPaths, RestApiPaths } from '../core/constants/api-paths';
import { AppConstants } from '../core/constants/app-constants';
import { ServerRecord } from '../core/models/record';
import { ContextService } from '../core/services/context.service';
import { ResultCategory } from './models/result-category';
import { ResultItem } from './models/result-item';
import { ResultSummaryData } from './models/result-summary-data';

const { ResultCategories } = AppConstants;

/** Fetches the results of the person's assessments and keeps the latest for every page that shows them. */
@Injectable({ providedIn: 'root' })
export class ResultsService extends NotifyingApiService {
  readonly ContextService = inject(ContextService);

  Results: ResultSummaryData | null = null;
  /** The results are shown straight after an assessment or through a results link. */
  FirstTime = false;
  /** The compared categories in three groups, by `ResultChangeGroups`, while the change page is open. */
  ResultChangeData: ResultCategory[][] = [];

  /** Whether `Results` came with the scores of the previous assessment. */
  private bWithPrevious = false;

  /** Fetches the results; with change data 1 the scores of the previous assessment come along. */
  async GetUserDashboard(changeData: number, token?: string | null): Promise<ApiResponse> {
    const reply = await this.post(LegacyApiPaths.GET_USER_DASHBOARD, {
      CID: this.ContextService.installation?.CID ?? 0,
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

  /** The words on the category with this slug, or none. The mental health score has no page of its own. */
  getResultDetail(slug: string): ResultItem | null {
    if (!this.Results || slug === ResultCategories.PHQ4) return null;
    const categories = Object.values(this.Results).filter((value) => value instanceof ResultCategory);
    return categories.find((category) => category.Id === slug)?.Detail ?? null;
  }

  /** Asks for the address (`url`) of the person's wellness report. */
  getWellnessReport(): Promise<ApiResponse> {
    return this.get(RestApiPaths.WELLNESS_REPORT);
  }

  /** Asks for the address (`url`) of the person's wellness report in its present form. */
  getWellnessReportNew(): Promise<ApiResponse> {
    return this.get(RestApiPaths.WELLNESS_REPORT_NEW);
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
