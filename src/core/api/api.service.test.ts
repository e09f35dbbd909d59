/*
 * Runs `ApiService` against a fake back end that the tests answer by hand. The pattern is to start
 * a `Call`, take its pending request from the controller, answer it, and only then await the
 * envelope: awaiting first would hang. The addresses and session values are module-wide objects,
 * so they are set anew before each test.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { User } from '../models/user';
import { ApiService } from './api.service';
import { ApiEndpoints, ApiMethod, ApiSession } from './api-session';
import { SignedIn } from './signed-in';

/**
 * The base class is abstract, so the injector needs a concrete one to build.
 */
@Injectable({ providedIn: 'root' })
class AnyService extends ApiService {}

describe('ApiService', () => {
  let service: AnyService;
  let http: HttpTestingController;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
    service = TestBed.inject(AnyService);
    http = TestBed.inject(HttpTestingController);
    Object.assign(ApiEndpoints, { API_1: 'https://one/', API_2: 'https://two/api/' });
    Object.assign(ApiSession, { UUID: 'device', SESSION_TOKEN: '' });
    vi.spyOn(console, 'error').mockReturnValue();
  });

  it('sends headers, body and base as the method and the options ask', async () => {
    // `Call` runs synchronously up to its first await, so the request is already pending when it
    // returns.
    const post = service.Call('A/B', ApiMethod.Post, { b: 1, a: null });
    const request = http.expectOne('https://one/A/B').request;
    expect(request.body).toBe('{"b":1,"a":null}');
    expect(request.headers.get('Content-Type')).toBe('application/json;charset=utf-8');
    expect(request.headers.get('Authorization-Token')).toBe('');
    expect(request.headers.get('UUID')).toBe('device');
    http.expectNone('https://one/A/B');

    // Undefined options fall back to JSON, so here GET alone drops the body. The DELETE below
    // loses body and header because its options name no content type.
    void service.Call('c', ApiMethod.Get, null, undefined, true);
    expect(http.expectOne('https://two/api/c').request.body).toBeNull();
    void service.Call('d', ApiMethod.Delete, {}, {}, true);
    const bare = http.expectOne('https://two/api/d').request;
    expect(bare.body).toBeNull();
    expect(bare.headers.has('Content-Type')).toBe(false);
    void post;
  });

  const generic = { Data: null, ErrorCode: 1, ErrorMessage: 'There was an error processing your request.', Succeeded: false };
  const shown = { ErrorCode: 4, ErrorMessage: 'No such code.', Succeeded: false, DisplayError: true };
  // An empty body makes `JSON.parse` throw, and null throws when `Succeeded` is read; both end in
  // the catch branch. An error's own envelope passes only with `DisplayError` true.
  it.each([
    ['a refusal', 200, '{"Succeeded":false,"ErrorMessage":"No"}', { Succeeded: false, ErrorMessage: 'No' }],
    ['an empty body', 200, '', generic],
    ['the value null', 200, 'null', generic],
    ['a page of markup', 500, '<html>', generic],
    ['an error to show', 400, JSON.stringify(shown), shown],
    ['an error to keep', 400, '{"ErrorMessage":"secret"}', generic],
  ])('resolves %s as an envelope', async (_name, status, body, expected) => {
    const reply = service.Call('x', ApiMethod.Post, {});
    http.expectOne('https://one/x').flush(body, { status, statusText: '-' });
    expect(await reply).toEqual(expected);
  });

  it('resolves a lost connection as the generic failure', async () => {
    const reply = service.Call('x', ApiMethod.Post, {});
    http.expectOne('https://one/x').error(new ProgressEvent('error'));
    expect(await reply).toEqual(generic);
  });

  // Users are compared by identity, so two with equal fields still count as different people.
  const [ana, ben] = [new User(), new User()];
  it.each([
    ['whoever has asked', ana, ana, 200, 1],
    ['a visitor', null, null, 200, 1],
    ['nobody once they have signed out', ana, null, 200, 0],
    ['nobody else who has signed in', ana, ben, 200, 0],
    ['nobody who has signed in after a visitor', null, ben, 200, 0],
    ['nobody else, also when it failed', ana, ben, 500, 0],
  ])('gives a reply, and what it brings along, to %s', async (_name, before, after, status, times) => {
    const signedIn = TestBed.inject(SignedIn);
    const [earned, heard] = [vi.spyOn(service, 'handleSuccess'), vi.fn()];
    // `Call` remembers the user at its start, so the change must come after it and before the
    // answer.
    signedIn.user = before;
    void service.Call('x', ApiMethod.Post, {}).then(heard);
    signedIn.user = after;
    http.expectOne('https://one/x').flush('{"Succeeded":true}', { status, statusText: '-' });
    // A withheld reply leaves its promise pending for good, so the test waits for a timer, which
    // fires after the promise callbacks.
    await new Promise((resolve) => setTimeout(resolve));
    expect([heard.mock.calls.length, earned.mock.calls.length]).toEqual([times, times]);
  });

  it('publishes badges and a changed number of points, and only those', () => {
    const heard: unknown[] = [];
    service.$badgeEarned.subscribe((badges) => heard.push(badges.length));
    service.$velnoraStatus.subscribe((status) => heard.push(status.Points));
    const status = (Points: number, Level = 1) => ({ Points, Level, NextStatus: null, Title: '' });
    const reply = { Data: null, ErrorCode: 0, ErrorMessage: '', Succeeded: true };
    // No status is known yet, so even 0 points count as a change, while the empty badge list is
    // not published.
    service.handleSuccess({ ...reply, Badges: [], VelnoraStatus: status(0) });
    // The points stay at 0, so the new level goes unheard and only the badge count 2 is added.
    service.handleSuccess({ ...reply, Badges: [{}, {}] as any, VelnoraStatus: status(0, 2) });
    service.handleSuccess({ ...reply, VelnoraStatus: status(5) });
    expect(heard).toEqual([0, 2, 5]);
    // The last reply had no badges and leaves the earlier two in place.
    expect(service.badges).toHaveLength(2);
  });
});
