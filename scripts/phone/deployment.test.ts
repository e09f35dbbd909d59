import assert from 'node:assert/strict';
import { test } from 'node:test';
import sample from '../../phone/sample-deployment.mts';
import { publicKey } from '../update-key.ts';
import { faultsOf } from './deployment.ts';

const complete = { ...sample, updateKey: publicKey() };

for (const [change, fault] of [
  [{}, undefined],
  [{ updateKey: '' }, 'updateKey is missing'],
  [{ updateKey: 'MFkw' }, 'updateKey is not'],
  [{ externalAssetPath: 'http://assets.velnora.example/' }, 'externalAssetPath must'],
  [{ serversUS: { API_1: 'https://us.velnora.example/', API_2: 'https://us.velnora.example/api' } }, 'serversUS: both'],
] as const) {
  test(`a deployment with ${JSON.stringify(change)}`, () => {
    const faults = faultsOf({ ...complete, ...change });
    assert.equal(faults.length, fault ? 1 : 0);
    assert.ok(!fault || faults[0].startsWith(fault));
  });
}
