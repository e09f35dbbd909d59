import { TestBed } from '@angular/core/testing';
import { DialogsService } from '../../shared/alert-dialog/dialogs.service';
import { VelnoraTrackerService } from './velnora-tracker.service';

it('asks the tracker for the last day, and shows what it answers', () => {
  vi.useFakeTimers({ now: new Date('2024-01-05T21:30:00.000Z') });
  const told = vi.spyOn(TestBed.inject(DialogsService), 'alert').mockResolvedValue(true);
  const service = TestBed.inject(VelnoraTrackerService);
  service.getSleepData();
  const getSleepData = vi.fn((...values: any[]) => values.at(-1)({ error: 'no data' }));
  vi.stubGlobal('plugins', { velnora: { getSleepData } });
  service.getSleepData();
  vi.unstubAllGlobals();
  vi.useRealTimers();
  expect(getSleepData.mock.calls[0].slice(0, -2)).toEqual([
    'natural',
    null,
    '2024-01-05T21:30:00.000Z',
    '2024-01-04T21:30:00.000Z',
  ]);
  expect(told.mock.calls).toEqual([['{"error":"no data"}']]);
});
