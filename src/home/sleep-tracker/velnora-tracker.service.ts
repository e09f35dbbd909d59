import { inject, Injectable } from '@angular/core';
import { plugin } from '../../core/plugin';
import { DialogsService } from '../../shared/alert-dialog/dialogs.service';

/** Our plugin that tracks sleep on the phone; every operation takes its two callbacks last. */
type TrackerPlugin = Record<
  | 'connectApp'
  | 'start'
  | 'stop'
  | 'getSleepData'
  | 'saveSleepDataToFitness'
  | 'getSleepDataFromFitness'
  | 'getRawData'
  | 'setAutoSaveSleepData'
  | 'clearRawDataTillDate',
  (...values: unknown[]) => void
>;

/** Hands everything to the phone's sleep tracker, and shows what it answers. Without the plugin nothing happens. */
@Injectable({ providedIn: 'root' })
export class VelnoraTrackerService {
  private readonly DialogsService = inject(DialogsService);

  isEnabled(): boolean {
    return this.tracker() !== undefined;
  }

  connectApp(): void {
    this.call('connectApp');
  }

  start(): void {
    this.call('start');
  }

  stop(): void {
    this.call('stop');
  }

  getSleepData(): void {
    this.call('getSleepData', 'natural', null, ...lastDay());
  }

  saveSleepDataToFitness(): void {
    this.call('saveSleepDataToFitness', ...lastDay());
  }

  getSleepDataFromFitness(): void {
    this.call('getSleepDataFromFitness', ...lastDay());
  }

  velnoraData(): void {
    this.call('getRawData');
  }

  setAutoSaveSleepData(): void {
    this.call('setAutoSaveSleepData', true);
  }

  clearRawDataTillDate(): void {
    this.call('clearRawDataTillDate', '2019-11-10T18:00:00+05:00');
  }

  private call(operation: keyof TrackerPlugin, ...values: unknown[]): void {
    const show = (answer: unknown) => void this.DialogsService.alert(JSON.stringify(answer) ?? '');
    this.tracker()?.[operation](...values, show, show);
  }

  private tracker(): TrackerPlugin | undefined {
    return plugin('plugins.velnora');
  }
}

/** Now, and the same time of the day before. */
function lastDay(): [string, string] {
  const now = new Date();
  const dayBefore = new Date(now);
  dayBefore.setDate(now.getDate() - 1);
  return [now.toISOString(), dayBefore.toISOString()];
}
