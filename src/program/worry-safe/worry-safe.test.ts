import { TestBed } from '@angular/core/testing';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { openContent } from '../../testing/open-content';
import { provideApp } from '../../testing/providers';
import { WorrySafeCloseComponent } from './worry-safe-close.component';
import { WorrySafeOpenComponent } from './worry-safe-open.component';

describe('the worry safe', () => {
  let reminders: string[];

  beforeEach(() => {
    vi.useFakeTimers();
    reminders = [];
    TestBed.configureTestingModule({ providers: provideApp() });
    const service = TestBed.inject(NotificationsLocalService);
    vi.spyOn(service, 'isEnabled').mockReturnValue(true);
    vi.spyOn(service, 'clearNotification').mockImplementation((id) => void reminders.push(`no ${id}`));
    vi.spyOn(service, 'worrySafeNotification').mockImplementation((at) => {
      reminders.push([at.getDate(), at.getHours(), at.getMinutes()].join(' '));
    });
  });
  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  const worry = (WorryReturn = '5:00PM') => ({ safe: ['WORRY_SAFE', { Worry: 'The rent', WorryReturn }] as [string, object] });

  it.each([
    // when it opens again, the hour at which it is locked on the 9th, and when the person is reminded
    ['10:30PM', 21, '9 22 30'],
    ['10:30PM', 23, '10 22 30'],
    ['12:00AM', 21, '10 0 0'],
    ['12:15PM', 9, '9 12 15'],
    ['soon', 9, undefined],
  ])('until %s, locked at %i, is remembered', (until, hour, reminder) => {
    vi.setSystemTime(new Date(2027, 2, 9, hour));
    openContent(WorrySafeCloseComponent, worry(until));
    expect(reminders).toEqual(['no 11', reminder].filter(Boolean));
  });

  it('closes by itself, and lets nobody on before', () => {
    const { look, programs } = openContent(WorrySafeCloseComponent, worry());
    const state = () => [look().querySelector('h1')!.textContent, look().querySelector('img')!.src.match(/safe-(\w+)/)![1], programs.isNextStep()];
    const seen = [state()];
    for (const time of [1000, 2000]) {
      vi.advanceTimersByTime(time);
      seen.push(state());
    }
    const closing = 'Locking away your worry...';
    expect(seen).toEqual([[closing, 'empty', false], [closing, 'open', false], ['Locked away until 5:00PM', 'closed', true]]);
  });

  it('opens once, and stays as it is when somebody leaves', () => {
    const { page, programs, leave } = openContent(WorrySafeOpenComponent, worry());
    const safe = page.WorrySafe!;
    page.onOpen();
    vi.advanceTimersByTime(1000);
    page.onOpen();
    vi.advanceTimersByTime(500);
    expect([safe.WorryDisplayed, programs.isNextStep()]).toEqual([true, true]);

    safe.Open = safe.WorryDisplayed = false;
    page.onOpen();
    leave();
    vi.advanceTimersByTime(5000);
    expect([safe.Open, safe.WorryDisplayed, programs.isNextStep()]).toEqual([true, false, false]);
  });
});
