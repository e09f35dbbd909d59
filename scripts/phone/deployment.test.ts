/*
 * Starts from one set of settings without faults and spoils a single value at a time, to pin down
 * which fault is reported and that it comes alone. A last test checks which made-up values would
 * hold up a release.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import sample from '../../phone/sample-deployment.mts';
import { settings as defaults } from '../../src/core/settings.ts';
import { publicKey } from '../update-key.ts';
import { faultsOf, madeUpIn } from './deployment.ts';

/**
 * Later spreads win: the sample covers the defaults, and the key is this machine's own, made if
 * there is none yet.
 */
const complete = { ...defaults, ...sample, updateKey: publicKey() };

for (const [change, fault] of [
  [{}, undefined],
  [{ updateKey: '' }, 'updateKey is not'],
  [{ updateKey: 'MFkw' }, 'updateKey is not'],
  [{ externalAssetPath: 'http://assets.velnora.example/' }, 'externalAssetPath must'],
  [{ serversUS: { API_1: 'https://us.velnora.example/', API_2: 'https://us.velnora.example/api' } }, 'serversUS: both'],
  [{ lessonPages: defaults.lessonPages }, 'lessonPages must'],
  [{ linkHost: 'https://velnora.example/' }, 'linkHost must'],
] as const) {
  test(`a deployment with ${JSON.stringify(change)}`, () => {
    const faults = faultsOf({ ...complete, ...change });
    assert.equal(faults.length, fault ? 1 : 0);
    assert.ok(!fault || faults[0].startsWith(fault));
  });
}

test('a release needs values of its own, also for what the sample leaves out', () => {
  const madeUp: string[] = madeUpIn({ ...complete, website: 'https://velnora.com' });
  const names = ['website', 'linkHost', 'fund', 'androidPackageId', 'appStoreId'];
  // What remains are the names not reported, so one comparison proves both sides.
  assert.deepEqual(names.filter((name) => !madeUp.includes(name)), ['website']);
});
