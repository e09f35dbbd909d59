import { reportTimeZone } from './time-zone';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

it('tells with each call where the clock stands, also after a flight', () => {
  vi.useFakeTimers({ now: new Date('2027-01-01T00:00Z') });
  const heard: string[] = [];
  vi.stubGlobal('fetch', () => heard.push(document.cookie));
  reportTimeZone();
  for (const zone of ['Australia/Sydney', 'America/St_Johns', 'UTC']) {
    vi.stubEnv('TZ', zone);
    void fetch('/');
  }
  expect(heard).toEqual(['time-zone=+11:00', 'time-zone=-03:30', 'time-zone=+00:00']);
});
