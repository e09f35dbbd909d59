import { createReminders } from './reminders';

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
  vi.stubEnv('TZ', zone);
  vi.useFakeTimers({ now: new Date(start) });
  const fires: string[] = [];
  const reminders = createReminders();
  reminders.on('trigger', () => fires.push(`${new Date().getDate()} ${new Date().toTimeString().slice(0, 5)}`));
  const [hour, minute] = time.split(':').map(Number);
  reminders.schedule({ id: 30, trigger: { every: { hour, minute, second: 1 } } });
  vi.advanceTimersByTime(72 * 60 * 60_000);
  expect(fires).toEqual(expected);
});

it.each(['{}', '7', '[null]'])('still reminds where %s is kept in place of a list', (kept) => {
  vi.useFakeTimers();
  localStorage['velnora-shell-reminders'] = kept;
  const reminders = createReminders();
  const heard = vi.fn();
  reminders.on('trigger', heard);
  reminders.schedule({ id: 30, trigger: { at: Date.now() + 1000 } });
  vi.advanceTimersByTime(1000);
  expect(heard).toHaveBeenCalledOnce();
});
