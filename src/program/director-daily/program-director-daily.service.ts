import { inject, Injectable } from '@angular/core';
import { LocalNotificationIds } from '../../core/constants/notification-ids';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { PlanService } from '../director/plan.service';
import { DailyDirector, ProgramDirectorDailyContentConfig } from '../models/director-daily';

/** Holds the day's activities that a program shows. */
@Injectable({ providedIn: 'root' })
export class ProgramDirectorDailyService extends PlanService<DailyDirector, ProgramDirectorDailyContentConfig> {
  private readonly NotificationsLocalService = inject(NotificationsLocalService);
  protected readonly path = 'program-director-daily';
  protected readonly resolvePath = 'resolve/day/';

  get ProgramDirectorDailyCollection(): ProgramDirectorDailyContentConfig | null {
    return this.Collection;
  }

  set ProgramDirectorDailyCollection(day: ProgramDirectorDailyContentConfig | null) {
    this.Collection = day;
  }

  /** Has the phone remind of a day that isn't finished, until it is. */
  remind({ CheckinNotification, OnboardComplete }: ProgramDirectorDailyContentConfig): void {
    const name = this.ContextService.user?.FirstName ?? '';
    if (OnboardComplete) this.NotificationsLocalService.clearNotification(LocalNotificationIds.PROGRAM_INCOMPLETE);
    else this.NotificationsLocalService.programIncompleteNotification(name, CheckinNotification);
  }
}
