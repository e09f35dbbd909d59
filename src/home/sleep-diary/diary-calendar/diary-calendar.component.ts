import {
  afterNextRender,
  AfterViewInit,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Injector,
  Input,
  NgZone,
  OnDestroy,
  Output,
  ViewChild,
} from '@angular/core';
import { SharedBasics } from '../../../shared/shared-basics';
import { DailyCheckinEntry, FEELINGS, NOT_RECORDED } from '../../models/daily-checkin-entry';
import { DiaryWeek } from '../diary-weeks';

/** How long the calendar has to stand still until the week in view is the one that counts, in milliseconds. */
const STANDSTILL = 150;

/** How many weeks lie ready beyond the one in view, so that a quick thumb finds them there. */
const AHEAD = 2;

/**
 * Weeks that are leafed through sideways. They run from right to left, the newest first, so that what is in view keeps
 * its place when older ones are added.
 */
@Component({
  selector: 'diary-calendar',
  templateUrl: './diary-calendar.component.html',
  styleUrl: './diary-calendar.component.css',
  imports: [SharedBasics],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class DiaryCalendarComponent implements AfterViewInit, OnDestroy {
  /** The oldest week first. When another one is the newest, a new day has begun, and the calendar stands there. */
  @Input({ required: true }) set weeks(weeks: DiaryWeek[]) {
    const isNewDay = weeks.at(-1) !== this.newestFirst[0];
    this.newestFirst = [...weeks].reverse();
    if (this.shown && isNewDay) this.turn(-this.shown);
  }
  @Input({ required: true }) checkins!: Map<string, DailyCheckinEntry>;
  /** The chosen day and today, written YYYY-MM-DD. */
  @Input({ required: true }) selected = '';
  @Input({ required: true }) today = '';
  @Output() readonly selectedChange = new EventEmitter<string>();
  /** The person has come close to the oldest week. */
  @Output() readonly olderWanted = new EventEmitter<void>();

  protected newestFirst: DiaryWeek[] = [];
  /** The week in view, counted from the newest. */
  protected shown = 0;

  @ViewChild('container') private readonly container!: ElementRef<HTMLElement>;
  private readonly zone = inject(NgZone);
  private readonly injector = inject(Injector);
  private standstill: ReturnType<typeof setTimeout> | undefined;

  /** The screen has to follow only when another week is in view, not on every step of the way. */
  ngAfterViewInit(): void {
    const onScroll = () => this.onCalendarScroll();
    this.zone.runOutsideAngular(() => this.container.nativeElement.addEventListener('scroll', onScroll, { passive: true }));
  }

  ngOnDestroy(): void {
    clearTimeout(this.standstill);
  }

  /** Leafs to an older week, or with -1 to a newer one. */
  protected turn(weeks: number): void {
    const { nativeElement } = this.container;
    const week = Math.min(Math.max(this.shown + weeks, 0), this.newestFirst.length - 1);
    nativeElement.scrollLeft = -week * nativeElement.clientWidth;
    this.show(week);
  }

  /** How the person felt on a day, from 0 to 3; no value when that was not told. */
  protected feelingOf(day: string): number | undefined {
    const checkin = this.checkins.get(day);
    return checkin && checkin.feelFormatted !== NOT_RECORDED ? checkin.feel : undefined;
  }

  protected nameFeeling(feel: number): string {
    return FEELINGS[feel];
  }

  /** Weeks are never added while the calendar moves: some browsers would then move on and on. */
  private onCalendarScroll(): void {
    clearTimeout(this.standstill);
    this.standstill = setTimeout(() => {
      const { scrollLeft, clientWidth } = this.container.nativeElement;
      const inView = Math.round(Math.abs(scrollLeft) / clientWidth);
      if (inView !== this.shown) this.zone.run(() => this.show(inView));
    }, STANDSTILL);
  }

  private show(week: number): void {
    this.shown = week;
    if (week > 0 && week + AHEAD >= this.newestFirst.length) this.wantOlder();
  }

  /** An iPhone counts the weeks from the oldest, and goes back by as many as are added. No other may be moved: a finger may rest on it. */
  private wantOlder(): void {
    const { nativeElement } = this.container;
    const { scrollLeft } = nativeElement;
    const stay = () => {
      if (nativeElement.scrollLeft !== scrollLeft) nativeElement.scrollLeft = scrollLeft;
    };
    afterNextRender(stay, { injector: this.injector });
    this.olderWanted.emit();
  }
}
