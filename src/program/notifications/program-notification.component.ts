import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ApiResponse } from '../../core/api/api-response';
import { SharedModule } from '../../shared/shared.module';
import { ProgramNotificationPage } from './program-notification-page';

/** Follows a notification of the program. */
@Component({
  selector: 'program-notification',
  templateUrl: './program-notification-page.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramNotificationComponent extends ProgramNotificationPage {
  protected action(source: string, contentId: string): Promise<ApiResponse<string>> | null {
    return source && contentId ? this.ProgramService.ActionNotification(contentId, source) : null;
  }
}
