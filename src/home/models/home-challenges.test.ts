import { HomeChallenges } from './home-challenges';

const log = (date_key: string, goal_response = 1) => ({ date_key, goal_response, title: 'Logged', alias: 'logged' });

/** Each day of the history as its date, whether it is today, its outcome or "-", and its goal. */
function history(now: string, data: Record<string, unknown>, programDay = 5): string[] {
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });
  const challenges = new HomeChallenges();
  challenges.populate({ Goal: { Title: 'Present' }, GoalMappings: [], Goals: [], ...data }, programDay);
  vi.useRealTimers();
  return challenges.Goals.map(({ DateLabel, MonthLabel, Today, OutcomeLogged, Outcome, Title }) =>
    [DateLabel, MonthLabel, Today && 'today', OutcomeLogged ? Outcome : '-', Title].filter((part) => part !== false).join(' '),
  );
}

describe('the history of goals', () => {
  const days = ['5 Mar today - Present', '4 Mar - Present', '3 Mar 0 Logged', '2 Mar - Present', '1 Mar 1 Logged'];

  // Neither the hour of the first log nor that of today adds a day or takes one away.
  it.each([
    ['2024-03-01', '2024-03-06T00:30:00'],
    ['2024-03-01', '2024-03-05T23:30:00'],
    ['2024-03-01T10:00:00', '2024-03-05T22:30:00'],
    ['2024-03-01T20:00:00', '2024-03-05T07:00:00'],
  ])('has a row for each day from %s to %s', (first, now) => {
    const Goals = [log(first), log('2024-03-03', 0), log('2024-03-03', 1), log('2024-02-20')];
    expect(history(now, { Goals })).toEqual(days);
  });

  it('has a row for today also when the history begins on a day without a midnight', () => {
    vi.stubEnv('TZ', 'America/Santiago');
    const rows = history('2026-09-08T12:00:00', { Goals: [log('2026-09-06')] });
    vi.unstubAllEnvs();
    expect(rows).toEqual(['8 Sep today - Present', '7 Sep - Present', '6 Sep 1 Logged']);
  });

  it('looks ahead to tomorrow on the first day of the program', () => {
    expect(history('2024-02-29T12:00:00', {}, 1)).toEqual(['1 Mar - Present']);
    expect(history('2024-02-29T12:00:00', {}, 2)).toEqual(['29 Feb today - Present']);
  });

  it('names the goal that applied on a day: the first in the list that had been chosen by then', () => {
    const GoalMappings = [
      { DateCreated: '2024-03-04T18:00:00', Title: 'Second' },
      { DateCreated: '2024-03-02', Title: 'First' },
    ];
    expect(history('2024-03-05T12:00:00', { Goals: [log('2024-03-01')], GoalMappings }).map((day) => day.split(' ').at(-1))).toEqual(
      ['Second', 'Second', 'First', 'First', 'Logged'],
    );
  });
});
