import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';
import type { Nap } from '../../../core/time-text';
import { SharedBasics } from '../../../shared/shared-basics';
import { DailyCheckinEntry, NOT_RECORDED } from '../../models/daily-checkin-entry';
import { formatTime, SleepDiaryEntry } from '../../models/sleep-diary-entry';

/** Everything that was told about one day, and the ways to tell more. */
@Component({
  selector: 'diary-day',
  templateUrl: './diary-day.component.html',
  styleUrl: './diary-day.component.css',
  imports: [SharedBasics],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class DiaryDayComponent {
  @Input({ required: true }) diary!: SleepDiaryEntry;
  @Input({ required: true }) checkin!: DailyCheckinEntry;
  /** Today, written YYYY-MM-DD. */
  @Input({ required: true }) today = '';
  /** The night is known, but not how the person felt about it. */
  @Input() incomplete = false;
  /** What was picked for a further nap so far. */
  @Input() nap: Partial<Nap> = {};

  @Output() readonly edited = new EventEmitter<void>();
  @Output() readonly written = new EventEmitter<void>();
  @Output() readonly entered = new EventEmitter<void>();
  @Output() readonly napTimeAsked = new EventEmitter<'start' | 'end'>();

  protected readonly napTimes = [
    ['startTime', 'Nap start time', 'start'],
    ['endTime', 'Nap end time', 'end'],
  ] as const;

  protected readonly formatTime = formatTime;

  protected isEditable(): boolean {
    return this.diary.date <= this.today;
  }

  protected isUnwrittenToday(): boolean {
    const { PQUSID, date, hoursSlept } = this.diary;
    return PQUSID === 0 && date === this.today && hoursSlept === NOT_RECORDED;
  }

  protected hasFeeling(): boolean {
    return this.checkin.feelFormatted !== NOT_RECORDED;
  }
}
