import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../core/api/api-response';
import { ApiService } from '../core/api/api.service';
import { LegacyApiPaths } from '../core/constants/api-paths';
import { LearningItemTypes, MediaTypes } from '../core/constants/enums';
import { toModels } from '../core/models/record';
import { ContextService } from '../core/services/context.service';
import { LocalStorageService } from '../core/services/local-storage.service';
import { settings } from '../core/settings';
import { SuggestedPath } from '../results/models/suggested-path';
import { LearningCategory } from './models/learning-category';
import type { LearningContentConfig } from './models/learning-content';

const HALF_A_DAY = 12 * 60 * 60 * 1000;

/** The library of lessons: fetches them, reports a finished one, and knows from where the library was opened. */
@Injectable({ providedIn: 'root' })
export class LearningService extends ApiService {
  private readonly ContextService = inject(ContextService);
  private readonly LocalStorageService = inject(LocalStorageService);

  /** The pages of the lessons read this cookie too. */
  readonly LEARNING_ORIGIN_COOKIE = 'learning_origin';

  categories: LearningCategory[] = [];
  /** The lessons of the last request. */
  courses: SuggestedPath[] = [];
  /** The lesson that was fetched last. */
  currentCourse: SuggestedPath | null = null;
  /** The route from which the library was opened. */
  LearningOrigin = '';
  /** A lesson has just been finished; the next list of lessons says so. */
  bFromComplete = false;
  /** The lesson of a program that is on the screen, or was there last. */
  ProgramLearning: LearningContentConfig | null = null;

  // The lessons

  async GetLearningCategories(): Promise<ApiResponse> {
    this.categories = [];
    const reply = await this.post(LegacyApiPaths.GET_LEARNING_CATEGORIES, { CID: this.ContextService.CID });
    if (reply.Succeeded) this.categories = toModels(reply.Data, LearningCategory);
    return reply;
  }

  async GetLearningModules(Recommended: boolean, Category: string, Search: string): Promise<ApiResponse> {
    this.courses = [];
    const body = { CID: this.ContextService.CID, Recommended, Category, Search };
    const reply = await this.post(LegacyApiPaths.GET_LEARNING_MODULES, body);
    if (reply.Succeeded) this.courses = toModels(reply.Data, SuggestedPath);
    return reply;
  }

  async GetLearningModule(Alias: string): Promise<ApiResponse> {
    const reply = await this.post(LegacyApiPaths.GET_LEARNING_MODULE, { Alias, CID: this.ContextService.CID });
    if (reply.Succeeded) [this.currentCourse] = toModels([reply.Data], SuggestedPath);
    return reply;
  }

  /** Reports a lesson as finished, with the token that its page gave. */
  CompleteLesson(Token: string): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.COMPLETE_LESSON, { Token });
  }

  getCategory(alias: string): LearningCategory | undefined {
    return this.categories.find(({ Alias }) => Alias === alias);
  }

  // From where the library was opened

  setLearningOrigin(route: string): void {
    this.LearningOrigin = route;
  }

  setLearningOriginCookie(): void {
    const expiry = new Date(Date.now() + HALF_A_DAY);
    const origin = this.LearningOrigin || 'library';
    this.LocalStorageService.setCookie(this.LEARNING_ORIGIN_COOKIE, origin, expiry, settings.webDomain);
  }

  getLearningOriginCookie(): string | null {
    return this.readCookie(this.LEARNING_ORIGIN_COOKIE);
  }

  readCookie(name: string): string | null {
    return this.LocalStorageService.getCookie(name, '') || null;
  }

  // The lesson of a program

  isLearningTip(): boolean {
    return this.ProgramLearning?.Type === LearningItemTypes.TIP;
  }

  isLearningModule(): boolean {
    return this.ProgramLearning?.Type === LearningItemTypes.MODULE;
  }

  isMediaIcon(): boolean {
    return this.isMedia(MediaTypes.ICON);
  }

  isMediaImage(): boolean {
    return this.isMedia(MediaTypes.IMAGE);
  }

  isMediaImageCover(): boolean {
    return this.isMedia(MediaTypes.IMAGE_COVER);
  }

  isMediaImageCoverFull(): boolean {
    return this.isMedia(MediaTypes.IMAGE_COVER_FULL);
  }

  isMediaVideo(): boolean {
    return this.isMedia(MediaTypes.VIDEO);
  }

  isMediaAudio(): boolean {
    return this.isMedia(MediaTypes.AUDIO);
  }

  isLearningTitle(): boolean {
    return !!this.ProgramLearning?.Title;
  }

  isLearningBulletPointHeading(): boolean {
    return !!this.ProgramLearning?.BulletPointHeading;
  }

  private isMedia(type: MediaTypes): boolean {
    return this.ProgramLearning?.MediaType === type;
  }
}
