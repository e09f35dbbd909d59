import { DailyCheckinEntry } from './daily-checkin-entry';
import { SleepDiaryEntry } from './sleep-diary-entry';

const nap = (startTime: string, endTime: string) => ({ startTime, endTime });

it.each([
  // bed, wake, awake before and during the night, naps, hours
  ['23:00', '07:00', 15, 30, [], '7.3h'],
  ['22:30', '07:00', 10, 0, [nap('13:00', '13:45')], '9.1h'],
  ['01:00', '07:00', 0, 0, [], '6h'],
  ['07:00', '07:00', 20, 0, [], '-0.3h'],
  ['23:00', '07:00', '15 mins', '30', [20, 30], '8.1h'],
  ['23:00', '07:00', 0, 0, [nap('14:00', '13:30')], '7.5h'],
  ['23:00', '07:00', null, '', null, '8h'],
  [null, '07:00', 0, 0, [], '--'],
])('counts a night from %s to %s, awake for %s and %s minutes, with the naps %j as %s', (...night) => {
  const [SdBedTime, SdWakeTime, SdTimeToSleep, SdTimeDisturbances, SdNaps, hours] = night;
  const entry = new SleepDiaryEntry('2024-05-02');
  entry.populate({ SdBedTime, SdWakeTime, SdTimeToSleep, SdTimeDisturbances, SdNaps });
  expect(entry).toMatchObject({ date: '2024-05-02', hoursSlept: hours, wakeTimeFormatted: '07:00AM' });
});

it.each([
  [8, 2, 'Good', 'Tired'],
  ['8', '0', 'Good', 'Energetic'],
  [0, 3, 'Terrible', 'Exhausted'],
  [9, 4, 'Excellent', '--'],
  [4.5, 1, 'Fair', 'Moderate'],
  [null, null, '--', '--'],
  ['', '', '--', '--'],
])('calls a rating of %j and a feeling of %j "%s" and "%s"', (RateSleepLast24, HowDoYouFeelToday, quality, feeling) => {
  const entry = new DailyCheckinEntry();
  entry.populate({ RateSleepLast24, HowDoYouFeelToday });
  expect(entry).toMatchObject({ sleepQualityFormatted: quality, feelFormatted: feeling });
});
