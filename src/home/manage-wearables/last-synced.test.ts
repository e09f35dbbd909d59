import dayjs from 'dayjs';
import { formatSyncTime } from './last-synced';

it.each([
  ['2024-03-07T21:30:30', 'now'],
  ['2024-03-07T22:00:00', 'now'],
  ['2024-03-07T21:29:59', '1 minutes ago'],
  ['2024-03-07T20:31:10', '59 minutes ago'],
  ['2024-03-07T09:05:00', 'this morning at 9:05 am'],
  ['2024-03-07T12:00:00', 'this afternoon at 12:00 pm'],
  ['2024-03-06T22:30:00', 'yesterday at 10:30 pm'],
  ['2023-03-05T15:07:00', 'March 5th at 3:07 pm'],
])('says of %s that it was synced %s', (time, text) => {
  expect(formatSyncTime(time, dayjs('2024-03-07T21:31:00'))).toBe(text);
});
