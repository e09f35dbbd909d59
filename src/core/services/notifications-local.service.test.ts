/*
 * Checks which reminders the service hands to the phone, with a stubbed Cordova plugin in place of
 * the real one and a clock that stands still. A test calls the service and then compares what
 * reached the plugin's schedule and cancel. Permission is granted at once unless a test takes that
 * answer away, and getScheduled answers only where a test gives it a list. The report to the
 * server goes to Angular's HTTP testing controller.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { OnboardingReminderSteps } from '../constants/notification-ids';
import { AppNotification } from '../models/app-notification';
import { NotificationsLocalService } from './notifications-local.service';

/** Scheduled reminders as one line each: id, when, title, buttons. */
function line({ id, trigger, title, actions }: any): string {
  const two = (value: number) => String(value).padStart(2, '0');
  // A trigger has either `at`, a single moment, or `every`, a time of day that comes back daily.
  const { at, every } = trigger;
  const when = at
    ? `${at.getMonth() + 1}/${at.getDate()} ${two(at.getHours())}:${two(at.getMinutes())}:${two(at.getSeconds())}`
    : `daily ${every.hour}:${two(every.minute)}:${two(every.second)}`;
  return [id, when, title, actions].join(' | ');
}

describe('NotificationsLocalService', () => {
  const plugin = {
    addActions: vi.fn(),
    schedule: vi.fn(),
    cancel: vi.fn(),
    getScheduled: vi.fn(),
    requestPermission: vi.fn(),
  };
  let service: NotificationsLocalService;
  let http: HttpTestingController;

  beforeEach(() => {
    // The last day of a month at 10:00, so that "tomorrow" must carry over into February. Just
    // Date is faked; timers stay real.
    vi.useFakeTimers({ now: new Date(2024, 0, 31, 10, 0, 0), toFake: ['Date'] });
    // Answers within the call, so schedule has already run when the service method returns. It is
    // set anew for each test because afterEach resets the mocks.
    plugin.requestPermission.mockImplementation((answered) => answered(true));
    vi.stubGlobal('cordova', { plugins: { notification: { local: plugin } } });
    vi.spyOn(console, 'error').mockReturnValue();
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
    service = TestBed.inject(NotificationsLocalService);
    http = TestBed.inject(HttpTestingController);
  });

  // The plugin object is shared by all tests, and local storage outlasts them, so calls and
  // entries would otherwise leak into the next one.
  afterEach(() => {
    localStorage.clear();
    vi.useRealTimers();
    vi.unstubAllGlobals();
    vi.resetAllMocks();
  });

  const at = new Date(2024, 1, 2, 8, 30);
  // Each row holds a name, the call and the lines expected. Times built from an hour and a minute
  // end in second 01, while a Date that is passed in or counted from now keeps its own seconds:
  // 8:30:00 less 20 minutes is 08:10:00. With the clock at 10:00, "10:05" is still today but
  // "09:59" falls on 2/1. The onboarding days add up, one and then two more, which gives 2/1 and
  // 2/3.
  it.each<[string, (service: NotificationsLocalService) => void, string[]]>([
    ['the assessment', (s) => s.incompleteSleepAssessment('Ann', '9:00'), [
      '502 | daily 9:00:01 | Ann you have not completed your sleep assessment | start=Resume']],
    ['a later time today', (s) => s.setSleepAssessementReminder('Ann', '10:05'), [
      '505 | 1/31 10:05:01 | Ann are you now ready to take the sleep assessment? | start=Resume']],
    ['a time that has passed today', (s) => s.setSleepAssessementReminder('Ann', '09:59'), [
      '505 | 2/1 09:59:01 | Ann are you now ready to take the sleep assessment? | start=Resume']],
    ['the next assessment', (s) => s.reassessment(at, '6 weeks', 'Ann'), [
      '31 | 2/2 08:30:00 | Time to check-in | yes=Check-in now']],
    ['the goal', (s) => s.setLogGoal(at, 'Did you?'), ['30 | daily 8:30:01 | Did you? | actionclick=Log goal']],
    ['a check-in', (s) => s.setCheckin(13, 0, 'Did you?', 4), ['500 | 1/31 13:00:01 | Did you? | yes=Yes,no=No']],
    ['the wind-down', (s) => s.setWinddown(21, 5, 'Ann', 3), [
      '501 | 1/31 21:05:01 | Ann, sleep wind-down is now available! | actionclick=Start']],
    ['the day content', (s) => s.programIncompleteNotification('Ann', 1), [
      '12 | 1/31 12:00:00 | Ann, you have not finished your daily content. | actionclick=Complete']],
    ['daily actions', (s) => s.setActionList('7:15', [{ nid: 600, title: 'Walk' }, { nid: 602, title: 'Read' }]), [
      '600 | 2/1 07:15:01 | Todays action: Walk | actionclick=View',
      '602 | 2/2 07:15:01 | Todays action: Read | actionclick=View']],
    ['a coaching session', (s) => s.coachingNotification('Ann', 'sleep', at), [
      '19 | 2/2 08:10:00 | Coaching appointment | yes=View', '18 | 2/2 08:25:00 | Coaching appointment | yes=View']],
    ['a step of the onboarding', (s) => s.setOnboardNotification('Ann', OnboardingReminderSteps.VERIFY), [
      '20 | 2/1 10:00:00 | Ann, you need to confirm your results. | actionclick=Complete',
      "21 | 2/3 10:00:00 | Ann, you still haven't confirmed your results. | actionclick=Complete"]],
  ])('reminds of %s', (_name, schedule, expected) => {
    schedule(service);
    expect(plugin.schedule.mock.calls.map(([reminder]) => line(reminder))).toEqual(expected);
  });

  it('keeps to an hour that is missing on the day on which it is chosen', () => {
    vi.stubEnv('TZ', 'Australia/Sydney');
    // In Sydney the clocks jump from 2:00 to 3:00 on this day, so 2:30 does not exist. The daily
    // trigger must still say hour 2, minute 30, which it does as long as the text is not turned
    // into a Date of today on the way.
    vi.setSystemTime(new Date('2026-10-04T12:00+11:00'));
    service.incompleteSleepAssessment('Ann', '2:30');
    // Put back before the check, as afterEach does not do it and a failed expectation would leave
    // the zone to later tests.
    vi.unstubAllEnvs();
    expect(plugin.schedule.mock.calls[0][0].trigger).toEqual({ every: { hour: 2, minute: 30, second: 1 } });
  });

  it('asks once for all reminders, and forgets those cancelled meanwhile', () => {
    // Takes away the answer from beforeEach, so permission stays open until the test calls the
    // callbacks itself. Until then the second goal replaces the first, and the cleared 11 drops
    // out.
    plugin.requestPermission.mockReset();
    service.setLogGoal(at, 'Did you?');
    service.worrySafeNotification(at);
    service.setLogGoal(at, 'Did you walk?');
    service.clearNotification(11);
    expect(plugin.schedule).not.toHaveBeenCalled();
    plugin.requestPermission.mock.calls.forEach(([answered]) => answered(true));
    expect(plugin.schedule.mock.calls.map(([reminder]) => reminder.title)).toEqual(['Did you walk?']);
  });

  it('leaves out the first day of the baby program when asked', () => {
    service.babyProgramNotifications(9, 0, 'Ann', 'Bo', true);
    const ids = plugin.schedule.mock.calls.map(([reminder]) => reminder.id);
    // The first entry is cut by its position in the series; the gaps between these ids belong to
    // the series itself.
    expect(ids).toEqual([302, 303, 304, 305, 306, 307, 308, 310, 313]);
  });

  it('cancels the reminder of somebody who wants none on the phone', () => {
    // Channels 2 and 4 don't reach the phone, so instead of scheduling, both calls cancel what may
    // still stand under their id. Neither undefined nor "none" leads to a cancel.
    service.setWinddown(21, 0, 'Ann', 2);
    service.programIncompleteNotification('Ann', 4);
    service.clearNotification(undefined);
    service.clearNotification('none');
    expect(plugin.cancel.mock.calls).toEqual([[501], [12]]);
    expect(plugin.schedule).not.toHaveBeenCalled();
  });

  it('moves only the reminders of a set, each on its own date', () => {
    const date = (day: number, hour: number) => new Date(2024, 1, day, hour, 30, 1).getTime();
    // The set from 100 ends at 199, so 99 and 200 lie just outside. 12:15AM is 0:15, and the day
    // and the second of each reminder stay as they were.
    plugin.getScheduled.mockImplementation((found) =>
      found([99, 100, 199, 200].map((id, index) => ({ id, trigger: { at: date(index + 1, 9) } }))),
    );
    service.updateNotificationTime('12:15AM', 100);
    expect(plugin.schedule.mock.calls.map(([moved]) => [moved.id, moved.trigger.at])).toEqual([
      [100, new Date(2024, 1, 2, 0, 15, 1)],
      [199, new Date(2024, 1, 3, 0, 15, 1)],
    ]);
    service.removeNotificationSet(100);
    expect(plugin.cancel.mock.calls).toEqual([[100], [199]]);
  });

  it('keeps to the time of day where the person has travelled', () => {
    const every = { hour: 18, minute: 0, second: 1 };
    // Sydney times, to be shown at the same clock time in Berlin. For 600, 9:00:01 there becomes
    // 9:00:01 at UTC+1, or 08:00:01Z; 601 and 602 fall after Berlin's change to UTC+2 and become
    // 07:00:01Z.
    const found = [
      { id: 30, trigger: { every, after: Date.parse('2026-03-28T05:00:01+11:00') } },
      // Clocks go forward in Berlin on the 29th, and back in Sydney on the 5th.
      ...['2026-03-28T09:00:01+11:00', '2026-04-04T09:00:01+11:00', '2026-04-06T09:00:01+10:00'].map((at, index) => {
        return { id: 600 + index, trigger: { at: Date.parse(at) } };
      }),
    ];
    plugin.getScheduled.mockImplementation((list) => list(found));
    // The first call moves nothing and gives the zone to compare with, the second moves
    // everything. The stub keeps returning the old list, so if the third call moved anything,
    // duplicates would show.
    for (const zone of ['Australia/Sydney', 'Europe/Berlin', 'Europe/Berlin']) {
      vi.stubEnv('TZ', zone);
      service.followTimeZone();
    }
    vi.unstubAllEnvs();
    const moved = plugin.schedule.mock.calls.map(([{ id, trigger }]) => [id, new Date(trigger.at ?? trigger.after).toISOString()]);
    expect(moved).toEqual([
      [30, '2026-03-28T04:00:01.000Z'],
      [600, '2026-03-28T08:00:01.000Z'],
      [601, '2026-04-04T07:00:01.000Z'],
      [602, '2026-04-06T07:00:01.000Z'],
    ]);
  });

  it('keeps the time that is chosen when the phone notices the journey only then', () => {
    const lists: ((found: object[]) => void)[] = [];
    plugin.getScheduled.mockImplementation((list) => lists.push(list));
    vi.stubEnv('TZ', 'Australia/Sydney');
    service.followTimeZone();
    vi.stubEnv('TZ', 'Europe/Berlin');
    service.updateNotificationTime('8:00PM', 100);
    // The lists are answered only after the new time is chosen. The reminder's moment is 23:00:01
    // on 5 February in Berlin, so 8:00PM gives 19:00:01Z that day. Two lists are asked for, yet
    // one reschedule is expected: the journey must not overwrite the choice.
    for (const list of lists) list([{ id: 100, trigger: { at: Date.parse('2026-02-06T09:00:01+11:00') } }]);
    vi.unstubAllEnvs();
    const moved = plugin.schedule.mock.calls.map(([{ trigger }]) => trigger.at.toISOString());
    expect([lists.length, moved]).toEqual([2, ['2026-02-05T19:00:01.000Z']]);
  });

  it('asks no more today for a check-in that is made', () => {
    const every = { hour: 18, minute: 0, second: 1 };
    const today = new Date(2024, 0, 31, 18, 0, 1).getTime();
    // The day turns at 4:00:01, not at midnight. 101 lies before that and is cancelled, 102 lies
    // one millisecond after it and stays, and the daily question is put off until then.
    const tomorrow = new Date(2024, 1, 1, 4, 0, 1).getTime();
    const found = [{ id: 30, trigger: { every } }, { id: 101, trigger: { at: today } }, { id: 102, trigger: { at: tomorrow + 1 } }];
    plugin.getScheduled.mockImplementation((list) => list(found));
    service.skipCheckinToday();
    expect(plugin.schedule.mock.calls.map(([{ id, trigger }]) => [id, trigger])).toEqual([[30, { every, after: tomorrow }]]);
    expect(plugin.cancel.mock.calls).toEqual([[101]]);
  });

  it('cancels what the person before left, and not what has come since', () => {
    let list!: (found: { id: number }[]) => void;
    // Holds the answer back, so that something can be scheduled between the request and the list.
    plugin.getScheduled.mockImplementation((found) => (list = found));
    for (const id of [30, 150, 600]) service.scheduleRoutinePlannerItem(id, 9, 0);
    vi.setSystemTime(Date.now() + 60_000);
    service.scheduleRoutinePlannerItem(150, 9, 0);
    service.clearPrevious();
    service.scheduleRoutinePlannerItem(600, 9, 0);
    // 30 is a minute old and 502 was not scheduled here, so both go. 150 was renewed just before
    // clearPrevious and 600 after it but before the list came, so both stay.
    list([{ id: 30 }, { id: 150 }, { id: 502 }, { id: 600 }]);
    expect(plugin.cancel.mock.calls).toEqual([[30], [502]]);
  });

  it('cancels what the person before left also when it has just been taken along on a journey', () => {
    const found = [{ id: 30, trigger: { every: { hour: 18, minute: 0, second: 1 } } }];
    plugin.getScheduled.mockImplementation((list) => list(found));
    vi.stubEnv('TZ', 'Australia/Sydney');
    service.followTimeZone();
    vi.stubEnv('TZ', 'Europe/Berlin');
    // Scheduled after the change of zone and at the same frozen instant as clearPrevious. That 30
    // was moved along must not make it count as newly scheduled.
    service.scheduleRoutinePlannerItem(150, 9, 0);
    vi.unstubAllEnvs();
    service.clearPrevious();
    expect(plugin.cancel.mock.calls).toEqual([[30]]);
  });

  it('schedules what the server sent and reports each, the unreadable too', () => {
    const sent = (NSID: number, NotificationDateTime: any) =>
      Object.assign(new AppNotification(), { NSID, NotificationDateTime, CID: 3, ID: '150', Message: 'Hello', ButtonLabel: 'Go' });
    // Only the second can be scheduled, and its seconds are replaced by 01. The null throws and is
    // caught, the third is a minute past, and "soon" gives an invalid date, which is never later
    // than now.
    service.handleNotifications([
      sent(1, null),
      sent(2, '2024-02-10 08:30:59'),
      sent(3, '2024-01-31 09:59'),
      sent(4, 'soon'),
    ]);
    expect(plugin.schedule.mock.calls.map(([reminder]) => line(reminder))).toEqual([
      '150 | 2/10 08:30:01 | Hello | actionclick=Go',
    ]);
    const { body } = http.expectOne((request) => request.url.endsWith('UserAPI/UpdateUserNotifications')).request;
    expect(JSON.parse(body)).toEqual({
      Notifications: [4, 2, 4, 4].map((Value, index) => ({ Label: String(index + 1), Value })),
      CID: 3,
      Version: 1,
    });

    // An empty list must send no report; verify fails if a request is left over.
    service.handleNotifications([]);
    http.verify();
  });
});
