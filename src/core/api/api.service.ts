import { HttpClient, HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { EventEmitter, inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ApiResponse, Badge, genericFailure, VelnoraStatus } from './api-response';
import { ApiContentType, ApiEndpoints, ApiMethod, ApiSession } from './api-session';
import { SignedIn } from './signed-in';

/** How a request differs from the usual one. Without a content type it has no body either. */
interface CallOptions {
  ContentType?: string | null;
}

/** What most requests are: JSON both ways. */
const JSON_CALL: CallOptions = { ContentType: ApiContentType.JSON };

/** The base of every service that talks to the back end. */
@Injectable()
export abstract class ApiService {
  protected readonly http = inject(HttpClient);
  protected readonly signedIn = inject(SignedIn);

  /** The badges that were reported last. */
  badges: Badge[] = [];
  readonly $badgeEarned = new EventEmitter<Badge[]>();

  /** The points status that was reported last. */
  velnoraStatus: VelnoraStatus | null = null;
  readonly $velnoraStatus = new EventEmitter<VelnoraStatus>();

  /**
   * Sends one request and always resolves with an envelope, never rejects. Nobody hears the reply once whoever has asked
   * has signed out, or somebody has signed in after a visitor. `useApi2` chooses the second base.
   */
  async Call<T = any>(
    path: string,
    method: ApiMethod,
    body: unknown,
    options: CallOptions | null = JSON_CALL,
    useApi2 = false,
  ): Promise<ApiResponse<T>> {
    const url = (useApi2 ? ApiEndpoints.API_2 : ApiEndpoints.API_1) + path;
    const contentType = options?.ContentType ?? null;
    const token = ApiSession.SESSION_TOKEN;
    const headers: Record<string, string> = {
      ...(contentType !== null && { 'Content-Type': contentType }),
      'Authorization-Token': token,
      UUID: ApiSession.UUID,
    };
    // A body without a content type would get a type of the browser's own.
    const hasBody = method !== ApiMethod.Get && contentType !== null;
    console.log('API: ' + url);
    try {
      const request = this.http.request(method, url, {
        headers,
        body: hasBody ? JSON.stringify(body) : undefined,
        responseType: 'text',
        // What people told must not outlast their sign-out in the web view's files.
        cache: 'no-store',
      });
      const result = JSON.parse(await this.whileSignedIn(firstValueFrom(request))) as ApiResponse<T>;
      if (result.Succeeded) this.handleSuccess(result);
      return result;
    } catch (reason) {
      const isRefused = reason instanceof HttpErrorResponse && reason.status === HttpStatusCode.Unauthorized;
      // An old session that ends late is no news for whoever has signed in since.
      if (isRefused && token !== '' && token === ApiSession.SESSION_TOKEN) this.signedIn.ended.next();
      return this.failureOf(reason);
    }
  }

  /** Posts to the first base, whose paths name an area and a method. */
  protected post<T = any>(path: string, body: unknown): Promise<ApiResponse<T>> {
    return this.Call(path, ApiMethod.Post, body);
  }

  /** Calls the second base, whose paths are REST paths. */
  protected rest<T = any>(path: string, body: unknown, method: ApiMethod = ApiMethod.Post): Promise<ApiResponse<T>> {
    return this.Call(path, method, body, undefined, true);
  }

  /** Publishes what a successful reply brings along, before the caller sees it. */
  handleSuccess(response: ApiResponse): void {
    if (response.Badges?.length) this.badgesEarnedDetected(response.Badges);
    const status = response.VelnoraStatus;
    if (status && this.velnoraStatus?.Points !== status.Points) this.statusChangeDetected(status);
  }

  badgesEarnedDetected(badges: Badge[]): void {
    this.badges = badges;
    this.$badgeEarned.emit(badges);
  }

  statusChangeDetected(status: VelnoraStatus): void {
    this.velnoraStatus = status;
    this.$velnoraStatus.emit(status);
  }

  /** The server's own words when it wants them shown, else the generic failure. */
  private failureOf(reason: unknown): ApiResponse {
    if (!(reason instanceof HttpErrorResponse)) {
      console.error(reason);
      return genericFailure();
    }
    console.error(reason.error);
    try {
      const body = JSON.parse(reason.error);
      if (body?.DisplayError === true) return body;
    } catch {
      // Not JSON: a proxy's page, or no reply at all.
    }
    return genericFailure();
  }

  /**
   * Waits for a reply, and goes on only while whoever has asked is signed in: it is no business of the next person. That
   * holds for visitors, too, since anybody may sign in after them.
   */
  private whileSignedIn<T>(reply: Promise<T>): Promise<T> {
    const { user } = this.signedIn;
    const isHeard = () => user === this.signedIn.user;
    return new Promise((resolve, reject) => {
      reply.then(
        (value) => isHeard() && resolve(value),
        (reason) => isHeard() && reject(reason),
      );
    });
  }
}
