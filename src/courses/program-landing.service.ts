import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../core/api/api-response';
import { ApiService } from '../core/api/api.service';
import { LegacyApiPaths } from '../core/constants/api-paths';
import { toModels } from '../core/models/record';
import { ContextService } from '../core/services/context.service';
import { ProgramSummary } from '../program/models/program-summary';
import { CourseCategory } from './models/course-category';
import { ProgramLandingDaily } from './models/program-landing-daily';

/** Fetches the catalogue of courses, and what a course's own page shows of it. */
@Injectable({ providedIn: 'root' })
export class ProgramLandingService extends ApiService {
  private readonly ContextService = inject(ContextService);

  /** The catalogue, as the last successful reply brought it. */
  Programs: CourseCategory[] = [];

  async GetPrograms(): Promise<ApiResponse> {
    const reply = await this.post(LegacyApiPaths.GET_PROGRAMS, { CID: this.ContextService.CID });
    if (reply.Succeeded) this.Programs = toModels(reply.Data, CourseCategory);
    return reply;
  }

  GetProgramsDaily(): Promise<ApiResponse<ProgramLandingDaily>> {
    return this.load(LegacyApiPaths.GET_PROGRAMS_DAILY, { CID: this.ContextService.CID }, ProgramLandingDaily);
  }

  GetProgramSummary(Program: string): Promise<ApiResponse<ProgramSummary>> {
    return this.load(LegacyApiPaths.GET_PROGRAM_SUMMARY, { Program, CID: this.ContextService.CID }, ProgramSummary);
  }

  /** Has the reply bring a model in place of the server's record. */
  private async load<T extends { populate(record: unknown): void }>(
    path: string,
    body: object,
    Model: new () => T,
  ): Promise<ApiResponse<T>> {
    const reply = await this.post(path, body);
    if (reply.Succeeded) [reply.Data] = toModels([reply.Data], Model);
    return reply;
  }
}
