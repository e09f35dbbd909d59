import { Directive, inject, OnInit } from '@angular/core';
import { ApiResponse } from '../../core/api/api-response';
import { PageLife } from '../../shared/page-life';
import { ProgramService } from '../program.service';

/** Where a notification leads into a program: it tells the server, which answers with the place to open. */
@Directive()
export abstract class ProgramNotificationPage extends PageLife implements OnInit {
  protected readonly ProgramService = inject(ProgramService);

  /** The server has nothing for this notification. */
  ShowScreen = false;

  /** Tells the server, unless the address makes no sense. */
  protected abstract action(source: string, contentId: string): Promise<ApiResponse<string>> | null;

  ngOnInit(): void {
    this.untilLeft(this.ProgramService.$programNotify.subscribe(() => void this.follow()));
    this.ProgramService.ProgramSectionReset();
    if (this.ProgramService.isProgramActive()) void this.follow();
  }

  isReady(): boolean {
    return this.ProgramService.isProgramActive() && this.ShowScreen;
  }

  onClickBack(): void {
    this.navigate(this.ContextService.getBackRoute('home'));
  }

  private async follow(): Promise<void> {
    const [source, contentId] = ['notificationSource', 'notificationContentId'].map(
      (name) => this.route.snapshot.paramMap.get(name) ?? '',
    );
    const request = this.ContextService.isUserAuthenticated() ? this.action(source, contentId) : null;
    if (!request) return this.navigate('platform');
    const reply = await this.whileOpen(request);
    if (reply.Succeeded && reply.Data) this.navigate(reply.Data);
    else this.ShowScreen = true;
  }
}
