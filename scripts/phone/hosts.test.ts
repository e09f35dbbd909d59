/*
 * Checks that the page's content policy follows the settings: a lesson address opens frames to its
 * origin, and a service's key admits its scripts.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import sample from '../../phone/sample-deployment.mts';
import { settings as defaults } from '../../src/core/settings.ts';
import { allHosts, contentPolicy } from './hosts.ts';

const settings = { ...defaults, ...sample };

test('the page may frame the lessons, and load the outside services that have a key', () => {
  // Builds a fresh policy with the change applied and captures one directive's sources, up to the
  // next semicolon.
  const part = (name: string, change = {}) => contentPolicy({ ...settings, ...change }).match(`${name} ([^;]*)`)?.[1];
  assert.equal(part('frame-src'), 'https://lessons.velnora.example');
  assert.equal(part('frame-src', { lessonPages: '' }), "'none'");
  assert.equal(part('script-src'), "'self' blob:");
  assert.equal(part('script-src', { placesKey: 'k' }), "'self' blob: https://maps.googleapis.com");
  assert.ok(allHosts(settings).includes('https://lessons.velnora.example'));
});
