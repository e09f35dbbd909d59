import { Directive, inject, OnInit } from '@angular/core';
import { NavigationEnd } from '@angular/router';
import { ApiResponse } from '../../core/api/api-response';
import { PageLife } from '../../shared/page-life';
import { ProgramService } from '../program.service';

/**
 * The frame of one level of a program: it has `ProgramService` hold what its part of the address names, and then lets
 * the pages below it show. It stays while that part changes.
 *
 * Within one navigation, frames that stay hear of its end first, the outer ones before the inner. Only then do the new
 * pages begin, so that they find the levels above them as the address says.
 */
@Directive()
export abstract class ProgramLevelPage extends PageLife implements OnInit {
  protected readonly ProgramService = inject(ProgramService);
  /** The level is being fetched. */
  private loading = false;

  /** The part of the address that names the level. */
  protected abstract readonly parameter: string;
  /** Everything above the level is loaded. */
  protected abstract isDue(): boolean;
  protected abstract isActive(): boolean;
  protected abstract isMatch(alias: string): boolean;
  /** Empties the level and loads it anew. */
  protected abstract open(alias: string): void;

  ngOnInit(): void {
    this.untilLeft(this.router.events.subscribe((event) => event instanceof NavigationEnd && this.check()));
    this.check();
  }

  /** Loads the level when the address names another one than is loaded. */
  protected check(): void {
    if (this.loading || !this.isDue()) return;
    const alias = this.alias();
    if (!this.ContextService.isUserAuthenticated()) this.onVisitor();
    else if (!alias) this.navigate('platform');
    else if (!this.isMatch(alias)) this.open(alias);
  }

  /** Fetches the level. By the time of the reply the address may name something else, which is then loaded instead. */
  protected async fetchLevel(request: Promise<ApiResponse>, loaded: () => void, failed: (reply: ApiResponse) => void): Promise<void> {
    const place = this.place();
    this.LoadError = '';
    this.loading = true;
    const reply = await this.whileOpen(request);
    this.loading = false;
    if (this.place() !== place || (reply.Succeeded && !this.isActive())) this.check();
    else if (reply.Succeeded) loaded();
    else failed(reply);
  }

  protected onVisitor(): void {
    this.navigate('platform');
  }

  /** The address down to this level; names repeat below different ones. */
  private place(): string {
    return this.route.snapshot.pathFromRoot.flatMap(({ url }) => url).join('/');
  }

  protected alias(): string {
    return this.route.snapshot.paramMap.get(this.parameter) ?? '';
  }
}
