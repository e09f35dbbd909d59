/*
 * Checks that times as texts and minutes since midnight convert into each other, and what happens
 * outside the usual forms.
 */
import { readTime, writeTime, writeTimecode } from './time-text';

it.each([
  ['12:00AM', '00:00', 0],
  ['12:45AM', '00:45', 45],
  ['9:05AM', '09:05', 545],
  ['12:00PM', '12:00', 720],
  ['12:30PM', '12:30', 750],
  ['1:05PM', '13:05', 785],
  ['11:59PM', '23:59', 1439],
])('reads and writes %s and %s', (text, timecode, minutes) => {
  expect([readTime(text), readTime(timecode)]).toEqual([minutes, minutes]);
  expect([writeTime(minutes), writeTimecode(minutes)]).toEqual([text, timecode]);
});

it('reads what people and old records write, and tells what is no time', () => {
  expect(['9:00', '1:05pm', '01:05 PM'].map(readTime)).toEqual([540, 785, 785]);
  expect(['', '9', 'soon', '9:xxAM'].map(readTime)).toEqual([NaN, NaN, NaN, NaN]);
});

// Minutes wrap by whole days of 1440: -30 becomes 1410, and 1470 becomes 30.
it('goes round midnight', () => {
  expect([writeTime(-30), writeTimecode(1470)]).toEqual(['11:30PM', '00:30']);
});
