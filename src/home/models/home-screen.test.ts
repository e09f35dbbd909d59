import { HomeScreen } from './home-screen';

const installation = { ReassessmentTimeframe: 42 };

function populated(data: Record<string, unknown>): HomeScreen {
  const home = new HomeScreen();
  home.populate({ Actions: [], ActionsComplete: [], Courses: [], HighRisk: [], ...data }, installation);
  return home;
}

describe('HomeScreen', () => {
  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  it.each([
    [[0, 0, 0, 0, 0, 1, 1, 2], [0, 0, 0, 1, 0, 0, 1, 2]],
    [[1, 1, 2], [1, 1, 2]],
    [[0, 5, 0, 0, 0, 0], [0, 0, 0, 5, 0, 0]],
    [[2, 2, 2, 2, 2, 2, 2, 2, 3], [2, 2, 2, 3, 2, 2, 2, 2, 2]],
    [[1, -1, 0.5, 0], [0, 1]],
    [[], []],
  ])('offers actions of the weights %j in the order %j', (weights, offered) => {
    const home = populated({ Actions: weights.map((Weight, index) => ({ AID: index + 1, Weight })) });
    expect(home.Actions.map((action) => action.Weight)).toEqual(offered);
    expect(new Set(home.Actions.map((action) => action.ActionId)).size).toBe(offered.length);
  });

  it('takes chance within one weight', () => {
    vi.spyOn(Math, 'random').mockReturnValue(0.99);
    const home = populated({ Actions: [1, 2, 3].map((AID) => ({ AID, Weight: 0 })) });
    expect(home.Actions.map((action) => action.ActionId)).toEqual([3, 2, 1]);
  });

  it.each([
    ['2024-02-11T23:59:59Z', false],
    ['2024-02-12T00:00:01Z', true],
  ])('asks for a reassessment at %s: %s', (now, due) => {
    vi.useFakeTimers({ now: new Date(now) });
    expect(populated({ LastQuestionnaire: '2024-01-01T18:30:00' }).ReassessmentAvailable).toBe(due);
    expect(populated({ LastQuestionnaire: null }).ReassessmentAvailable).toBe(false);
  });

  it.each([
    ['04:59', 'night'],
    ['05:00', 'morning'],
    ['12:00', 'afternoon'],
    ['17:59', 'afternoon'],
    ['18:00', 'evening'],
    ['21:00', 'night'],
  ])('greets at %s with the %s', (time, part) => {
    const home = new HomeScreen();
    home.setMoment(new Date(`2024-03-04T${time}`));
    expect(home).toMatchObject({
      HomeActionBG: part,
      Greeting: `Good ${part}`,
      DayFormatted: 'Monday',
      DateValue: 4,
      MonthFormatted: 'March',
    });
  });
});
