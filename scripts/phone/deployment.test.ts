import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import { publicKey } from '../update-key.ts';
import { faultsOf } from './deployment.ts';

const sample = JSON.parse(readFileSync('phone/sample-deployment.json', 'utf8'));
const complete = { ...sample, updateKey: publicKey() };

for (const [change, faults] of [
  [{}, []],
  [{ updateKey: '' }, ['updateKey is missing']],
  [{ updateKey: 'MFkw' }, ['updateKey is not the key that `npm run sign-update` tells']],
  [{ externalAssetPath: 'http://assets.velnora.example/' }, ['externalAssetPath must be an https address that ends in "/"']],
  [{ serversUS: { API_1: 'https://us.velnora.example/' } }, ['serversUS needs API_1 and API_2, each an https address that ends in "/"']],
  [{ signOnHosts: 'fund.example', mixpanelTokn: 'a' }, ['signOnHosts must be a list of texts', 'mixpanelTokn is no setting']],
] as const) {
  test(`a deployment with ${JSON.stringify(change)}`, () => {
    assert.deepEqual(faultsOf({ ...complete, ...change }), faults);
  });
}
