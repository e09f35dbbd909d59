import { NgZone } from '@angular/core';
import { TestBed } from '@angular/core/testing';

it('stays in the zone after an await, so that the screen is redrawn', async () => {
  const inZone = await TestBed.inject(NgZone).run(async () => {
    await Promise.resolve();
    return NgZone.isInAngularZone();
  });
  expect(inZone).toBe(true);
});
