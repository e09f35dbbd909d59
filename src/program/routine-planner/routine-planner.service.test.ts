import { TestBed } from '@angular/core/testing';
import { ApiResponse, genericFailure } from '../../core/api/api-response';
import { ContextService } from '../../core/services/context.service';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { provideApp } from '../../testing/providers';
import { succeeded } from '../../testing/sample-program';
import { RoutineActivity, RoutinePlannerContentConfig } from '../models/routine-planner';
import { RoutinePlannerService } from './routine-planner.service';

describe('RoutinePlannerService', () => {
  let service: RoutinePlannerService;
  let sent: { RPAID: number; TimeValue: number; AddOperation: number; WindDownTotal: number }[];
  let replies: ((reply: ApiResponse) => void)[];
  let reminder: string;

  const reminders = {
    isEnabled: () => true,
    scheduleRoutinePlanner: (hour: number, minute: number) => (reminder = `${hour}:${minute}`),
    removeRoutinePlanner: () => (reminder = ''),
    ifRoutinePlanner: (work: () => void) => reminder && work(),
  };

  beforeEach(() => {
    [sent, replies, reminder] = [[], [], ''];
    TestBed.configureTestingModule({ providers: [provideApp(), { provide: NotificationsLocalService, useValue: reminders }] });
    service = TestBed.inject(RoutinePlannerService);
    vi.spyOn(TestBed.inject(ContextService), 'track').mockReturnValue(undefined);
    vi.spyOn(service, 'Call').mockImplementation((_path, _method, body: any) => {
      sent.push(body);
      return new Promise((resolve) => replies.push(resolve));
    });
    load({});
  });
  afterEach(() => localStorage.clear());

  const Activities = [{ RPAID: 5, Alias: 'read', DefaultTime: 15 }, { RPAID: 6, Alias: 'bath', DefaultTime: 20 }];
  function load(record: object): RoutinePlannerContentConfig {
    const plan = new RoutinePlannerContentConfig();
    plan.populate({ BedTimeFormat: '10:30PM', WindDownTimeFormat: '9:30PM', Activities, ...record });
    return (service.RoutinePlanner = plan);
  }
  const activity = (alias: string): RoutineActivity => service.getActivityByAlias(alias)!;
  const reply = async (response = succeeded(null)) => {
    replies.shift()!(response);
    await new Promise((resolve) => setTimeout(resolve));
  };
  const lastSent = () => {
    const { RPAID, TimeValue, AddOperation } = sent.at(-1)!;
    return [sent.length, RPAID, TimeValue, AddOperation];
  };

  it.each([
    ['10:30PM', [], '9:30PM', 60],
    ['10:30PM', [45], '9:30PM', 60],
    ['10:30PM', [45, '30'], '9:15PM', 75],
    ['12:30AM', [90], '11:00PM', 90],
    ['whenever', [90], '9:30PM', 90],
  ])('has the way to bed at %s with %j minutes begin at %s', (BedTimeFormat, minutes, start, total) => {
    const plan = load({ BedTimeFormat, SelectedActivities: minutes.map((TimeValue) => ({ RPAID: 5, TimeValue })) });
    service.calculateTime();
    expect([plan.WindDownTimeFormat, plan.WindDownTotal]).toEqual([start, total]);
  });

  it('sends a change at once, and what changed on its way after it', async () => {
    service.activitySelection(activity('read'));
    expect(lastSent()).toEqual([1, 5, 15, 1]);
    for (const minutes of [30, 40]) {
      activity('read').TimeValue = minutes;
      service.UpdateTimeForActivity(activity('read'));
    }
    service.activitySelection(activity('bath'));
    expect(lastSent()).toEqual([2, 6, 20, 1]);

    await reply();
    expect(lastSent()).toEqual([3, 5, 40, 1]);
    await reply();
    service.activitySelection(activity('read'));
    expect([sent.length, activity('read').Processing]).toEqual([3, true]);
    await reply();
    expect(lastSent()).toEqual([4, 5, 40, 0]);
    await reply();
    expect([sent.length, activity('read').Processing, service.RoutinePlanner.SelectedActivities.length]).toEqual([4, false, 1]);
  });

  it('says when a change could not be kept, leaves it on the screen, and sends it with the next one', async () => {
    service.activitySelection(activity('read'));
    await reply({ ...genericFailure(), ErrorMessage: 'This activity is no longer on offer.' });
    expect(TestBed.inject(ContextService).ErrorReport).toBe('This activity is no longer on offer.');
    expect([sent.length, activity('read').Processing, activity('read').Selected]).toEqual([1, false, true]);
    service.activitySelection(activity('bath'));
    expect(lastSent()).toEqual([3, 5, 15, 1]);
    await reply();
    await reply();
    service.sendAgain();
    expect(sent.length).toBe(3);
  });

  it.each([
    // the routine as it was when there was no connection, the minutes that were chosen, and the routine when the planner is opened again
    ['an addition', [], [15], [], [5, 15, 1], ['read']],
    ['a removal', [30], [0], [30], [5, 30, 0], []],
    ['other minutes', [30], [45], [30], [5, 45, 1], ['read']],
    ['other minutes after some that have arrived', [30], [45, 50], [45], [5, 50, 1], ['read']],
    ['nothing that another phone changed since', [30], [45], [20], null, ['read']],
    ['nothing that has arrived', [], [15], [15], null, ['read']],
  ])('keeps a change that got no reply until the planner is opened again, and then sends %s', async (_, before, chosen, after, expected, routine) => {
    const routineOf = (minutes: number[]) => ({ SelectedActivities: minutes.map((TimeValue) => ({ RPAID: 5, TimeValue })) });
    load(routineOf(before));
    for (const minutes of chosen) {
      if (before.length && minutes) service.UpdateTimeForActivity(Object.assign(activity('read'), { TimeValue: minutes }));
      else service.activitySelection(activity('read'));
      await reply(genericFailure());
    }

    const plan = load(routineOf(after));
    service.sendAgain();
    expect(sent.length > chosen.length ? lastSent().slice(1) : null).toEqual(expected);
    expect(plan.SelectedActivities.map(({ Activity }) => Activity.Alias)).toEqual(routine);
    if (expected) await reply();
    expect(localStorage['UNSENT_ANSWERS']).toBe('{}');
  });

  it('keeps what was chosen last while an earlier change is on its way, for a planner that is opened meanwhile', async () => {
    const choose = (TimeValue: number) => service.UpdateTimeForActivity(Object.assign(activity('read'), { TimeValue }));
    service.activitySelection(activity('read'));
    choose(45);
    load({});
    service.sendAgain();
    expect([lastSent(), activity('read').TimeValue]).toEqual([[2, 5, 45, 1], 45]);
    choose(20);
    // The first planner doesn't come back to its 45 minutes.
    await reply();
    expect(sent.length).toBe(2);
    await reply();
    expect(lastSent()).toEqual([3, 5, 20, 1]);
    await reply();
    expect(localStorage['UNSENT_ANSWERS']).toBe('{}');
  });

  it('has the phone remind when the way to bed begins, wherever that moves', () => {
    const plan = load({ SelectedActivities: [{ RPAID: 5, TimeValue: 75 }] });
    service.calculateTime();
    plan.Notifications = 1;
    service.onNotificationsChange();
    expect(reminder).toBe('21:15');
    service.activitySelection(activity('bath'));
    expect(reminder).toBe('20:55');

    // The next day the plan is loaded anew, with an earlier bedtime.
    const next = load({ WindDownTimeFormat: '8:00PM', SelectedActivities: [{ RPAID: 5, TimeValue: 15 }] });
    service.checkReminder();
    expect([next.Notifications, reminder]).toEqual([1, '20:0']);
    // Another item of the program has a plan of its own.
    load({ BedTimeFormat: '10:30PM', SelectedActivities: [{ RPAID: 5, TimeValue: 60 }] });
    service.activitySelection(activity('bath'));
    expect(reminder).toBe('21:10');
    service.activitySelection(activity('bath'));
    service.activitySelection(activity('read'));
    expect(reminder).toBe('');
  });
});
