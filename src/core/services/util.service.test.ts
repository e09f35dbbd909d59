/*
 * Checks the helpers for e-mail addresses, names, phone numbers, weeks and ordinals, and at the
 * end how heights and weights are matched to the options on offer. One instance of the helper
 * service serves all its tests, as it is injected while they are being collected. The lists of
 * good and bad texts are judged as a whole: each good one must pass and no bad one may.
 */
import { TestBed } from '@angular/core/testing';
import { parsePhoneNumberWithError } from 'libphonenumber-js/max';
import { ClincalService } from './clincal.service';
import { UtilService } from './util.service';

describe('UtilService', () => {
  const service = TestBed.inject(UtilService);

  it('tells e-mail addresses', () => {
    const good = ['ann@example.com', 'ann.b-c@mail.example.co', '"ann b"@example.com', 'ann@[10.0.0.1]', 'Ann@Example.COM'];
    const bad = ['', 'ann', 'ann@example', 'ann@example.c', 'ann@example.c0m', 'ann..b@example.com', 'a b@example.com', ' ann@example.com'];
    expect([good.every((text) => service.validateEmail(text)), bad.some((text) => service.validateEmail(text))]).toEqual([true, false]);
  });

  it('tells names, and does not hang on long ones', () => {
    const good = ['', 'Anna-Maria', "O'Neil", 'J. R.', 'de la Cruz'];
    // A name can't end in a hyphen or a space, and "é" lies outside the range from "A" to "z". The
    // long text fails only at its last sign, which makes the pattern backtrack through all of it.
    const bad = ['Ann-', 'Ann ', 'Ann!', 'René', 'a'.repeat(5000) + '!'];
    expect([good.every((text) => service.validateTextEntry(text)), bad.some((text) => service.validateTextEntry(text))]).toEqual([true, false]);
  });

  it('formats phone numbers for Australia unless they name a country', () => {
    // The library isn't there yet, so any text comes back as typed and counts as valid. This has
    // to stand before the stub.
    expect([service.formatPhoneNumber('soon'), service.valdiatePhoneNumber('soon')]).toEqual(['soon', true]);
    vi.stubGlobal('velnoraLibraries', { 'phone-numbers': { parsePhoneNumberWithError } });
    expect(service.formatPhoneNumber('0412 345 678')).toBe('+61412345678');
    expect(service.formatPhoneNumber('+44 20 7946 0958')).toBe('+442079460958');
    expect(['0412345678', '0012345678'].map((text) => service.valdiatePhoneNumber(text))).toEqual([true, false]);
    // With the library present, the same text that passed above throws.
    expect(() => service.valdiatePhoneNumber('soon')).toThrow();
    vi.unstubAllGlobals();
  });

  it('cuts a span of days into weeks', () => {
    // Weeks run from the start date, so the second begins on 11 March and ends on the 17th, or on
    // the 13th when clipped.
    const weeks = (clip: boolean) => service.getWeeks('2024-03-04', '2024-03-13', clip).map((week) => week.displayTitle);
    expect(weeks(false)).toEqual(['4 Mar - 10 Mar', '11 Mar - 17 Mar']);
    expect(weeks(true)).toEqual(['4 Mar - 10 Mar', '11 Mar - 13 Mar']);
    // The first of these days has no midnight.
    vi.stubEnv('TZ', 'America/Santiago');
    // The 6th starts at 1:00, and adding seven days keeps that hour. The 13th still gets its week
    // because the loop compares days, not moments.
    expect(service.getWeeks('2026-09-06', '2026-09-13', true)).toHaveLength(2);
    vi.unstubAllEnvs();
  });

  it('ends numbers as English does', () => {
    // 11, 12 and 13 take "th" also after a hundred; otherwise the last digit decides.
    const texts = [1, 2, 3, 4, 11, 12, 13, 21, 101, 111, 112, 122].map((number) => service.getNumberWithOrdinal(number));
    expect(texts.join(' ')).toBe('1st 2nd 3rd 4th 11th 12th 13th 21st 101st 111th 112th 122nd');
  });
});

it('finds the nearest height and weight on offer', () => {
  const service = TestBed.inject(ClincalService);
  const { CM, FOOT, KG, POUND } = { CM: 0, FOOT: 1, KG: 0, POUND: 1 };
  // Sizes go in and come out in centimetres, and the unit only picks the list: 67 inches are
  // 170.18. NaN gives the same 90 as 90.5 does.
  expect([service.parseHeight(170, FOOT), service.parseHeight(90.5, CM), service.parseHeight(NaN, CM)]).toEqual([170.18, 90, 90]);
  expect([service.parseWeight(70, POUND), service.parseWeight(70, KG)]).toEqual([154 * 0.453592, 70]);
  // From 35 to 108 inches are 73 steps, so the filter keeps the first and the last label.
  expect(service.HeightFootOptions.map((option) => option.Label).filter((_, index) => index % 73 === 0)).toEqual(['2\'11"', '9\'0"']);
});
