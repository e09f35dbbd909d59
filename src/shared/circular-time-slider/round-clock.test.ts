import { quarterAt, RoundClock } from './round-clock';

function clock(value: string): RoundClock {
  const made = new RoundClock();
  made.setValue(value);
  return made;
}

describe('RoundClock', () => {
  it.each([
    ['22.50, 7.00', '10:30 PM', '7:00 AM', 8.5],
    ['23.75, 0', '11:45 PM', '12:00 AM', 0.25],
    ['20, 9', '8:00 PM', '9:00 AM', 13],
    ['7.25, 7.25', '7:15 AM', '7:15 AM', 0],
  ])('reads %s', (value, bed, wake, total) => {
    const night = clock(value);
    expect([night.startTime, night.endTime, night.total]).toEqual([bed, wake, total]);
  });

  it('forgets the half of the day when a value is set again', () => {
    const night = clock('22.50, 19');
    night.setValue('1, 7.00');
    expect([night.startTime, night.endTime]).toEqual(['1:00 AM', '7:00 AM']);
  });

  it('changes the half of the day at the 12, in both directions', () => {
    const night = clock('22.50, 11.75');
    night.move(night.wake, 0.25);
    expect(night.endTime).toBe('12:15 PM');
    night.move(night.wake, 11.75);
    expect(night.endTime).toBe('11:45 AM');
  });

  it.each([
    ['22.50, 7.00', 2, 'across the 12'],
    ['1, 8', 4, 'within one half'],
  ])('keeps the length of the night %s while it is dragged round (%s, %s)', (value, start) => {
    const night = clock(value);
    const total = night.total;
    expect(night.grab(start)).toBe(true);
    for (let at = start; at <= start + 24; at += 0.5) {
      night.drag(at % 12);
      expect(night.total).toBe(total);
    }
    expect([night.startTime, night.endTime]).toEqual([clock(value).startTime, clock(value).endTime]);
  });

  it('cannot be grabbed beside the night', () => {
    expect(clock('22.50, 7.00').grab(9)).toBe(false);
    expect(clock('1, 8').grab(10)).toBe(false);
  });

  it('cuts a place down to the quarter hour', () => {
    expect(quarterAt(10.7 * 30)).toBe(10.5);
  });
});
