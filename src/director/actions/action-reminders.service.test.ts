import { TestBed } from '@angular/core/testing';
import { ContextService } from '../../core/services/context.service';
import { LocalStorageService } from '../../core/services/local-storage.service';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { ActionRemindersService } from './action-reminders.service';
import { HomeAction } from './home-action';

const KEY = 'ACTION_LIST_5';

function actions(...titles: string[]): HomeAction[] {
  return titles.map((Title) => {
    const action = new HomeAction();
    action.populate({ AID: Title.charCodeAt(0), Title, ActionURL: `read/${Title}` });
    return action;
  });
}

describe('ActionRemindersService', () => {
  const stored: Record<string, string> = {};
  const phone = { setActionList: vi.fn(), clearNotification: vi.fn() };
  let service: ActionRemindersService;

  beforeEach(() => {
    for (const key of Object.keys(stored)) delete stored[key];
    phone.setActionList.mockReset();
    phone.clearNotification.mockReset();
    const storage = {
      getStorageByKey: (key: string, missing: string) => stored[key] || missing,
      setStorageByKey: (key: string, value: string) => (stored[key] = value),
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: ContextService, useValue: { user: { UID: 5 } } },
        { provide: LocalStorageService, useValue: storage },
        { provide: NotificationsLocalService, useValue: phone },
      ],
    });
    service = TestBed.inject(ActionRemindersService);
  });

  function update(open: HomeAction[], completed: HomeAction[] = []): void {
    service.update({ Actions: open, ActionsComplete: completed });
  }

  it('makes the list once, and takes completed and dismissed actions out with their reminders', () => {
    // Nothing finishes an action without a number.
    const tools = new HomeAction();
    update([tools, ...actions('A', 'B', 'C')]);
    const list = JSON.parse(stored[KEY]);
    expect(list[1]).toEqual({ nid: 601, id: 66, url: 'read/B', title: 'B' });
    expect(phone.setActionList).toHaveBeenCalledWith('9:00', list);

    update(actions('A', 'C', 'D'));
    expect(phone.setActionList).toHaveBeenCalledTimes(1);

    stored['NOTIFICATION_TIME'] = '7:30';
    update(actions('A', 'C', 'D'), actions('B'));
    expect(phone.clearNotification.mock.calls).toEqual([[601]]);
    expect(phone.setActionList).toHaveBeenLastCalledWith('7:30', [list[0], list[2]]);
    expect(JSON.parse(stored[KEY])).toEqual([list[0], list[2]]);

    service.remove([list[0].id]);
    expect(phone.clearNotification).toHaveBeenLastCalledWith(600);
    expect(phone.setActionList).toHaveBeenLastCalledWith('7:30', [list[2]]);
  });

  it('makes a new list in place of one that it cannot read, with no more reminders than there are ids', () => {
    stored[KEY] = '[{"nid":';
    update(actions(...'x'.repeat(120)));
    expect(JSON.parse(stored[KEY]).at(-1).nid).toBe(699);
  });

  it('keeps its hands off while reminders are turned off', () => {
    stored['NOTIFICATION_ENABLED'] = 'NO';
    update(actions('A'));
    expect(stored[KEY]).toBeUndefined();
    expect(phone.setActionList).not.toHaveBeenCalled();
  });
});
