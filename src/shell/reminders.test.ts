import { createReminders } from './reminders';

const HOUR = 60 * 60_000;

beforeEach(() => {
  vi.spyOn(CSSStyleSheet.prototype, 'replaceSync').mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
  localStorage.clear();
});

it.each([
  ['Australia/Sydney', '2026-10-03T12:00+10:00', '2:30', ['4 03:30', '5 02:30', '6 02:30']],
  ['Australia/Sydney', '2026-04-04T12:00+11:00', '2:30', ['5 02:30', '6 02:30', '7 02:30']],
  ['America/Santiago', '2026-09-05T12:00-04:00', '0:15', ['6 01:15', '7 00:15', '8 00:15']],
  ['Europe/Berlin', '2026-03-28T12:00+01:00', '21:00', ['28 21:00', '29 21:00', '30 21:00']],
])('reminds once a day in %s from %s on at %s, whatever is done to the clocks', (zone, start, time, expected) => {
  expect(firesOf(zone, start, time, () => vi.advanceTimersByTime(72 * HOUR))).toEqual(expected);
});

it.each([
  ['Australia/Sydney', 'Europe/Berlin', '2026-12-02T12:00+11:00', ['2 21:00', '3 21:00', '4 21:00']],
  ['Australia/Sydney', 'America/Los_Angeles', '2026-12-02T12:00+11:00', ['2 21:00', '2 21:00', '3 21:00']],
  ['America/Los_Angeles', 'Australia/Sydney', '2026-12-02T12:00-08:00', ['2 21:00', '4 21:00', '5 21:00']],
])('keeps to the hour on a flight from %s to %s', (from, to, start, expected) => {
  const fly = () => {
    vi.advanceTimersByTime(24 * HOUR);
    vi.stubEnv('TZ', to);
    vi.advanceTimersByTime(48 * HOUR);
  };
  expect(firesOf(from, start, '21:00', fly)).toEqual(expected);
});

/** Day and time, as the clock shows them, of all that a daily reminder brings meanwhile. */
function firesOf(zone: string, start: string, time: string, wait: () => void): string[] {
  vi.stubEnv('TZ', zone);
  vi.useFakeTimers({ now: new Date(start) });
  const fires: string[] = [];
  const reminders = createReminders();
  reminders.on('trigger', () => fires.push(`${new Date().getDate()} ${new Date().toTimeString().slice(0, 5)}`));
  const [hour, minute] = time.split(':').map(Number);
  reminders.schedule({ id: 30, trigger: { every: { hour, minute, second: 1 } } });
  wait();
  return fires;
}
