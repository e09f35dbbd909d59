/*
 * Pins the scoring rules to worked numbers, so that a changed limit, weight or rounding shows up
 * as a failure. The cases follow an answer's way through the scales: raw answers become scores,
 * scores fall into bands, and the overall score weighs how far each lies through its bands. No
 * case needs a store or a server.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { MeasureName } from '../content/results.ts';
import { bandOf, scoreApnoea, scoreEfficiency, scoreInsomnia, scoreMood, scoreOverall } from './scales.ts';

test('every band begins and ends where its scale says', () => {
  // Both sides of a border are listed, since a band includes its end. Sleep efficiency gets worse
  // downwards, so 90 is still band 1 and 89.9 already band 2.
  const borders: Partial<Record<MeasureName, [score: number, band: number][]>> = {
    Insomnia: [[0, 1], [7, 1], [8, 2], [10, 2], [11, 3], [14, 3], [15, 4], [21, 4], [22, 5], [28, 5]],
    SleepApnoea: [[0, 1], [2, 1], [3, 2], [4, 2], [5, 3], [8, 3]],
    PHQ4: [[0, 1], [2, 1], [3, 2], [5, 2], [6, 3], [8, 3], [9, 4], [12, 4]],
    Anxiety: [[2, 1], [3, 2], [4, 2], [5, 3], [6, 3]],
    Depression: [[2, 1], [3, 2], [4, 2], [5, 3], [6, 3]],
    RLS: [[1, 1], [2, 2], [3, 3], [4, 3]],
    SleepEfficiency: [[100, 1], [90, 1], [89.9, 2], [80, 2], [79.9, 3], [0, 3]],
    Sleep: [[0, 1], [1, 1], [1.1, 2], [3, 2], [3.1, 3], [4.5, 3], [4.6, 4], [6.5, 4], [6.6, 5], [8, 5]],
  };
  for (const [name, cases] of Object.entries(borders)) {
    for (const [score, band] of cases) assert.equal(bandOf(name as MeasureName, score), band, `${name} ${score}`);
  }
});

test('answers are counted as the scales count them', () => {
  // Spreads a total over ten answers of at most 4 each: 13 becomes 4, 4, 4, 1 and six zeros.
  const ten = (total: number) => Array.from({ length: 10 }, (_, index) => Math.min(4, Math.max(0, total - 4 * index)));
  // The limits of the ten questions, 13 and 25 points, stay limits.
  const insomnia = [0, 12, 13, 25, 40].map((total) => scoreInsomnia(ten(total)));
  // 25 of 40 points come to exactly 17.5 of 28, which rounds up to 18.
  assert.deepEqual(insomnia, [0, 8, 9, 18, 28]);

  // Both figures sit on their limits, which must be exceeded to count.
  const none = {
    ...{ snores: false, tired: false, stopsBreathing: false, highBloodPressure: false, wideNeck: false, male: false },
    ...{ bmi: 35, age: 50 },
  };
  assert.deepEqual(
    [none, { ...none, bmi: 35.1 }, { ...none, age: 51, snores: true, male: true }].map(scoreApnoea),
    [0, 1, 3],
  );
  assert.deepEqual(scoreMood([3, 2, 1, 0]), { PHQ4: 6, Anxiety: 5, Depression: 1 });
  // No time in bed gives 0 instead of a division by zero.
  assert.deepEqual([scoreEfficiency(450, 500), scoreEfficiency(0, 0)], [90, 0]);
});

test('the sleep score runs from 100 to 0 over whatever was measured', () => {
  const best = { Insomnia: 0, Sleep: 0, SleepEfficiency: 100, SleepApnoea: 0, PHQ4: 0, RLS: 0, Environment: 0 };
  const worst = { Insomnia: 28, Sleep: 8, SleepEfficiency: 0, SleepApnoea: 8, PHQ4: 12, RLS: 4, Environment: 16 };
  assert.deepEqual([scoreOverall(best), scoreOverall(worst), scoreOverall({ Insomnia: 0 })], [100, 0, 100]);
  // These scores end bands 1, 3 and 4 of five, so they lose 5, 15 and 20 of 95 weight points,
  // giving 95, 84 and 79.
  const scores = [7, 14, 21].map((Insomnia) => scoreOverall({ ...best, Insomnia }));
  assert.ok(scores[0] > scores[1] && scores[1] > scores[2], String(scores));
});
