import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { ApiResponse, genericFailure } from '../../core/api/api-response';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { OpenedContent, openContent } from '../../testing/open-content';
import { provideApp } from '../../testing/providers';
import { succeeded } from '../../testing/sample-program';
import { ProgramContentPageBase } from '../program-content-page-base';
import { ProgramGoalsConfirmComponent } from './program-goals-confirm.component';
import { ProgramGoalsSelectComponent } from './program-goals-select.component';
import { ProgramGoalsStartComponent } from './program-goals-start.component';
import { ProgramGoalsService } from './program-goals.service';

const GOALS = [{ Id: 15, Alias: 'caffeine', Title: 'No late coffee', Prompt: 'Did you stop in time?' }, { Id: 16, Alias: 'light' }];

describe('the pages of a goal', () => {
  /** What was scheduled and cancelled. */
  let reminders: unknown[][];

  function open<Page extends ProgramContentPageBase>(page: Type<Page>, Selection = 15, more = {}): OpenedContent<Page> {
    const opened = openContent(page, { goal: ['GOALS', { Selection, Goals: GOALS }, more], after: ['INTRO', {}] });
    opened.context.user!.FirstName = 'Ana';
    return opened;
  }

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: provideApp() });
    reminders = [];
    const service = TestBed.inject(NotificationsLocalService);
    for (const name of ['setLogGoal', 'removeLogGoal', 'setCheckin', 'setWinddown', 'removeCheckin', 'clearNotification'] as const) {
      vi.spyOn(service, name).mockImplementation((...given: unknown[]) => void reminders.push([name, ...given]));
    }
  });
  afterEach(() => vi.restoreAllMocks());

  it.each([
    // the reminder, the part of the day, what is sent, and the hour of the reminder
    [1, 1, '9:00AM', 9],
    [1, 3, '6:00PM', 18],
    [0, 2, '', null],
  ])('sends a goal with the reminder %i at %i, and sets it', async (Notification, NotificationPreference, sent, hour) => {
    const submit = vi.spyOn(TestBed.inject(ProgramGoalsService), 'SubmitGoalsSelection').mockResolvedValue(succeeded(null));
    const { page, led } = open(ProgramGoalsStartComponent);
    Object.assign(page.ProgramGoalsSelection!, { Notification, NotificationPreference });
    await page.onNextStep();
    expect([submit.mock.calls, led]).toEqual([[[15, Notification, sent]], ['after/x']]);
    const [[name, time, title]] = reminders as [string, Date, string][];
    if (hour === null) return expect(name).toBe('removeLogGoal');
    expect([name, time.getHours(), time.getMinutes(), title]).toEqual(['setLogGoal', hour, 0, 'Ana, did you stop in time?']);
  });

  it('comes back to the confirmation from which somebody went to choose anew', async () => {
    vi.spyOn(TestBed.inject(ProgramGoalsService), 'SubmitGoalsSelection').mockResolvedValue(succeeded(null));
    const { page, led } = open(ProgramGoalsStartComponent, 15, { ContentAlias: 'goals/confirm' });
    await page.onNextStep();
    expect(led).toEqual(['goal/goals/confirm']);
  });

  it('asks for a goal first, and keeps the choice when it cannot be sent', async () => {
    const submit = vi.spyOn(TestBed.inject(ProgramGoalsService), 'SubmitGoalsSelection').mockResolvedValue(genericFailure());
    const { page, context, led } = open(ProgramGoalsStartComponent, 0);
    await page.onNextStep();
    expect([context.ErrorReport, submit.mock.calls]).toEqual(['Please select a goal', []]);
    page.onClickGoals(page.ProgramGoalsSelection!.Goals[1]);
    await page.onNextStep();
    expect([context.ErrorReport, page.bSubmiting, page.ProgramGoalsSelection!.Selection]).toEqual(['There was an error setting your goal', false, 16]);
    expect([reminders, led, context.isPanelMoving()]).toEqual([[], [], false]);
  });

  it.each<[bedTime: string, option: string, sent: object, set: unknown[][]]>([
    ['10:30PM', 'Morning', { WindDownTime: '21:30', CheckInTime: '9:00AM', SleepTotal: 510 }, [['setCheckin', 9, 0], ['setWinddown', 20, 30]]],
    ['12:15AM', 'Afternoon', { WindDownTime: '23:15', CheckInTime: '01:00PM' }, [['setCheckin', 13, 0], ['setWinddown', 22, 15]]],
    ['1:00AM', 'Evening', { WindDownTime: '0:0', CheckInTime: '6:00PM' }, [['setCheckin', 18, 0], ['setWinddown', 23, 0]]],
    ['10:00PM', 'Do not disturb', { WindDownTime: '21:0', CheckInTime: '', DoNotDisturb: true }, [['removeCheckin'], ['clearNotification', 501]]],
  ])('sets the reminders of somebody who goes to bed at %s and is asked: %s', async (bedTime, option, sent, set) => {
    const { page, context, programs } = open(ProgramGoalsConfirmComponent);
    const submit = vi.spyOn(programs, 'setSleepSchedule').mockResolvedValue(succeeded(null));
    await page.onNextStep();
    expect([context.ErrorReport, submit.mock.calls]).toEqual(['Please pick a time to log you daily goals.', []]);
    Object.assign(page, { startTime: bedTime, logPreference: option });
    await page.onNextStep();
    expect(submit.mock.calls[0][0]).toMatchObject({ BedTime: bedTime, GetUpTime: '07:00AM', ...sent });
    expect(reminders.map((given) => given.slice(0, 3))).toEqual(set);
  });

  it.each([ProgramGoalsConfirmComponent, ProgramGoalsSelectComponent])('has a goal chosen before a link shows %o', (kind) => {
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    open<ProgramContentPageBase>(kind, 0);
    expect(navigate.mock.calls.map(([address]) => address)).toEqual(['program/p/s/i/goal/goals/start']);
  });

  it('sends a schedule once, however often Next is tapped, and stays when that fails', async () => {
    const { page, context, led, programs } = open(ProgramGoalsConfirmComponent);
    let answer!: (reply: ApiResponse) => void;
    const submit = vi.spyOn(programs, 'setSleepSchedule').mockReturnValue(new Promise((resolve) => (answer = resolve)));
    page.logPreference = 'Morning';
    const taps = [page.onNextStep(), page.onNextStep()];
    answer({ ...genericFailure(), ErrorMessage: 'Not now.' });
    await Promise.all(taps);
    expect([submit.mock.calls.length, context.ErrorReport, reminders, led]).toEqual([1, 'Not now.', [], []]);
    expect(context.isDisableNavigation()).toBe(false);
  });
});
