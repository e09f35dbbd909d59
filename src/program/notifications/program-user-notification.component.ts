import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ApiResponse } from '../../core/api/api-response';
import { SharedModule } from '../../shared/shared.module';
import { ProgramNotificationPage } from './program-notification-page';

/** Follows a notification that is the person's own, such as a reminder; both parts of its address are numbers. */
@Component({
  selector: 'program-user-notification',
  templateUrl: './program-notification-page.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramUserNotificationComponent extends ProgramNotificationPage {
  protected action(source: string, contentId: string): Promise<ApiResponse<string>> | null {
    const isValid = Number(source) > 0 && Number(contentId) > 0;
    return isValid ? this.ProgramService.ActionUserNotification(source, contentId) : null;
  }
}
