import { inject, Injectable } from '@angular/core';
import { AppNotification } from '../models/app-notification';
import { NotificationsLocalService } from '../services/notifications-local.service';
import { ApiResponse } from './api-response';
import { ApiService } from './api.service';

/** An `ApiService` whose successful replies also bring notifications to schedule on the device. */
@Injectable()
export abstract class NotifyingApiService extends ApiService {
  readonly NotificationsLocalService = inject(NotificationsLocalService);

  override handleSuccess(response: ApiResponse): void {
    super.handleSuccess(response);
    if (response.Notifications) this.handleNotifications(response.Notifications);
  }

  /** Hands the notifications of a reply to the scheduler, all at once. */
  handleNotifications(records: Record<string, unknown>[] | null | undefined): void {
    if (!records?.length) return;
    this.NotificationsLocalService.handleNotifications(
      records.filter(Boolean).map((record) => {
        const notification = new AppNotification();
        notification.populate(record);
        return notification;
      }),
    );
  }
}
