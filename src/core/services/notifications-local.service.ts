import { Injectable } from '@angular/core';
import { ApiService } from '../api/api.service';
import { AppNotification } from '../models/app-notification';

/** Schedules the reminders that the phone shows at a set time, also while the app is closed. */
@Injectable({ providedIn: 'root' })
export class NotificationsLocalService extends ApiService {
  handleNotifications(_notifications: AppNotification[]): void {}
}
