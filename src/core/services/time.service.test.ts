/*
 * Checks the time service as Angular's injector hands it out: filling pickers, turning texts into
 * dates and back, month lengths, greetings, ages and the wording of durations. Pickers are changed
 * in place, so the tests read their results from the model they passed in. The last table feeds
 * two filled pickers to the sleep service. Tests that depend on the present moment set a fake
 * clock.
 */
import { TestBed } from '@angular/core/testing';
import { DurationPickerModel } from '../models/duration-picker-model';
import { TimePickerModel } from '../models/time-picker-model';
import { SleepService } from './sleep.service';
import { TimeService } from './time.service';

describe('TimeService', () => {
  let service: TimeService;
  beforeEach(() => (service = TestBed.inject(TimeService)));
  // Without this, the fixed clock of the greeting and age tests would stay on for the tests after
  // them.
  afterEach(() => vi.useRealTimers());

  const picker = (TimeFormat: string) => {
    const model = Object.assign(new TimePickerModel(), { TimeFormat });
    service.calculateTimePickerFormat(model);
    return model;
  };

  it('fills a time picker from its text and from what a drop-down gave', () => {
    // 12:45AM is minute 45 of the day, so Hours is 0. The clock's 12 is the last option and has
    // the value 0, hence the neighbours 11 and, going round, 1.
    const model = picker('12:45AM');
    expect(model).toMatchObject({ Hours: 0, Minutes: 45, Period: 0, Hours24: 0, TimeFormat: '12:45AM' });
    expect([model.HourPrevLabel, model.HourLabel, model.HourNextLabel]).toEqual(['11', '12', '1']);
    // Texts, as a drop-down gives them. They must come back as numbers, and 3:05 in the afternoon
    // is minute 905, so Hours24 is 15.
    Object.assign(model, { Hours: '3', Minutes: '5', Period: '1' });
    service.calculateTimePicker(model);
    expect(model).toMatchObject({ Hours24: 15, TimeFormat: '3:05PM', Hours: 3, Minutes: 5, Period: 1, HourLabel: '3', MinuteLabel: '05' });
  });

  it('fills a duration picker, and keeps the labels of a value that is not offered', () => {
    // The limited list ends at 10, so the next label goes round to 0. Minutes come in steps of
    // five by default; 7 is not among them, which leaves its label untouched.
    const model = Object.assign(new DurationPickerModel(), { Hours: 10, Minutes: 7, HoursSource: 'LIMITED' });
    service.calculateTimeDuration(model);
    expect(model).toMatchObject({ MinutesAsleep: 607, HourPrevLabel: '9', HourNextLabel: '0', MinuteLabel: '' });
    Object.assign(model, { Hours: '1', Minutes: '30' });
    service.calculateTimeDuration(model);
    expect(model).toMatchObject({ Hours: 1, Minutes: 30, MinutesAsleep: 90 });
  });

  it('turns texts into dates and back', () => {
    const times = ['12:30AM', '12:30PM', '1:05pm'].map((text) => service.getDateFromTimeFormat(text));
    expect(times.map((time) => [time.getHours(), time.getMinutes()])).toEqual([[0, 30], [12, 30], [13, 5]]);
    expect(times.map((time) => service.getTimeFormatFromDate(time))).toEqual(['12:30AM', '12:30PM', '1:05PM']);
    const today = service.getTimeFromTimecode('9:00');
    expect([today.toDateString(), today.getHours(), today.getMinutes()]).toEqual([new Date().toDateString(), 9, 0]);
  });

  it('offers the days of each month', () => {
    // Months count from 1 here. Day 0 of the following month is the last day of the one asked for.
    const last = (year: number, month: number) => service.createDateOptions(year, month).at(-1)?.Label;
    expect([last(2024, 2), last(2023, 2), last(2024, 1), last(2024, 4)]).toEqual(['29th', '28th', '31st', '30th']);
    // Reads the list left by the last call above, April 2024.
    expect(service.getDateOptions()[11].Label).toBe('12th');
  });

  it.each([
    ['04:59', 'Good night'],
    ['05:00', 'Good morning'],
    ['12:00', 'Good afternoon'],
    ['18:00', 'Good evening'],
    ['21:00', 'Good night'],
  ])('greets at %s with "%s"', (time, greeting) => {
    // A date and time without a zone is read as local time.
    vi.useFakeTimers({ now: new Date(`2024-03-05T${time}`) });
    expect(service.getGreeting()).toBe(greeting);
  });

  it('counts ages in years and in months of thirty days', () => {
    vi.useFakeTimers({ now: new Date('2024-03-05T10:00') });
    expect([service.calculateAge(1984, 3, 1), service.calculateAge(1984, 3, 20), service.calculateAge()]).toEqual([40, 39, 0]);
    // From 5 January to 5 March 2024 are 60 days, two months. Five weeks later, on 9 February,
    // only 25 days are left, which makes 0.
    expect([service.calculateAgeMonths(2024, 1, 5), service.calculateAgeMonths(2024, 1, 5, 5)]).toEqual([2, 0]);
    const day = 86_400_000;
    // One millisecond more begins the sixtieth day, and a day begun counts.
    expect([59 * day, 59 * day + 1].map((span) => service.monthDiff(new Date(0), new Date(span)))).toEqual([1, 2]);
  });

  it('words durations', () => {
    const texts = [[1, 0], [2, 30], [0, 1], [7, 1], [0, 0]].map(([hours, minutes]) => service.formatDuration(hours, minutes));
    expect(texts).toEqual(['1 hr', '2 hrs 30 mins', '1 min', '7 hrs 1 min', '0 mins']);
  });

  it.each([
    ['11:00PM', '7:00AM', 30, { SleepGetUpSameDay: 0, TimeInBed: 480, TimeAsleepHours: 7, SleepEfficiencyValue: 94, SleepEfficiencyResult: 1 }],
    ['11:00PM', '7:00AM', 60, { SleepEfficiency: 87.5, SleepEfficiencyValue: 88, SleepEfficiencyResult: 2 }],
    ['10:40PM', '7:00AM', 102, { SleepEfficiencyValue: 80, SleepEfficiencyResult: 3 }],
    ['1:00AM', '7:00AM', 0, { SleepGetUpSameDay: 1, TimeInBed: 360, SleepEfficiencyResult: 1 }],
    ['10:15PM', '10:45PM', 0, { SleepGetUpSameDay: 0, TimeInBed: 1470 }],
  ])('works out a night from %s to %s with %i minutes awake', (bed, getUp, awake, expected) => {
    // 11:00PM to 7:00AM is 480 minutes; 30 awake leave 450, and 450 / 480 = 93.75 % is rounded to
    // 94. Getting up at 10:45PM after going to bed at 10:15PM counts as the next day: 1440 + 30 =
    // 1470.
    expect(TestBed.inject(SleepService).generateSleep(picker(bed), picker(getUp), awake)).toMatchObject(expected);
  });
});
