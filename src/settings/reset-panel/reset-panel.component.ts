/*
 * Edits the time and channel of the sleep reset reminder, sends them, and then brings the
 * reminders on the device into line. The picker and the channel list change only the copy in
 * `Settings`. The local notifications are touched after the server has accepted the change, so a
 * failed request leaves them as they were.
 */
import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { LocalNotificationIds, NotificationChannels } from '../../core/constants/notification-ids';
import { SelectOption } from '../../core/models/select-option';
import { AppNavigatorService } from '../../core/services/app-navigator.service';
import { ContextService } from '../../core/services/context.service';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { FormControls } from '../../shared/form-controls/form-controls';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';
import { NotificationSettings } from '../models/notification-settings';
import { UserSettings } from '../models/user-settings';
import { SettingsService } from '../settings.service';

const { PUSH, EMAIL, BOTH, NONE } = NotificationChannels;

/** When and how the person is reminded of the 28 day reset. */
@Component({
  selector: 'reset-panel',
  templateUrl: './reset-panel.component.html',
  styleUrl: '../panel.css',
  imports: [SharedModule, FormControls],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ResetPanelComponent {
  private readonly AppNavigatorService = inject(AppNavigatorService);
  private readonly ContextService = inject(ContextService);
  private readonly NotificationsLocalService = inject(NotificationsLocalService);
  /**
   * The panel doesn't provide this itself, so something above it has to.
   */
  private readonly page = inject(PageBase);
  private readonly SettingsService = inject(SettingsService);

  @Input({ required: true }) Settings!: UserSettings;
  /** Good news for the page to show. */
  @Output() readonly saved = new EventEmitter<string>();

  readonly NotificationOptions = [
    new SelectOption('Push Notification', PUSH),
    new SelectOption('Email', EMAIL),
    new SelectOption('Push & Email', BOTH),
    new SelectOption('No reminder, thanks', NONE),
  ];

  get reminder(): NotificationSettings {
    // Expects `Settings` to hold a sleep reset reminder; the methods below read and write it
    // without a check.
    return this.Settings.SleepReset!;
  }

  onClickEnrolSleepReset(): void {
    this.AppNavigatorService.requestTransition('home/sleep-reset');
  }

  /** The person has turned the picker, which keeps its text in step. */
  onTimeChange(): void {
    // The text is what gets sent, not the picker, so without this copy the old time would go to
    // the server.
    this.reminder.NotificationTimeValue = this.reminder.NotificationTime.TimeFormat;
    this.reminder.Update = true;
  }

  onNotificationTypeChange(): void {
    this.reminder.Update = true;
  }

  async onClickUpdateSleepReset(): Promise<void> {
    // Read before the wait, so the server and the device get the same time and channel, even if
    // the person changes them meanwhile.
    const { NotificationTimeValue: time, NotificationType: channel } = this.reminder;
    const reply = await this.page.process(() => this.SettingsService.UpdateSleepResetSettings(time, channel));
    // No reply means that nothing is known to have been saved, so neither a message nor a change
    // to the reminders follows.
    if (!reply) return;
    if (!reply.Succeeded) return this.ContextService.setError('Failed to update settings.');
    this.saved.emit('Your settings have been updated.');
    const reminders = LocalNotificationIds.SLEEP_RESET_CONTENT;
    // Email and no reminder need nothing from the device, so its set is removed. Push, alone or
    // with email, moves the set to the new time.
    if (channel === EMAIL || channel === NONE) this.NotificationsLocalService.removeNotificationSet(reminders);
    else this.NotificationsLocalService.updateNotificationTime(time, reminders);
  }
}
