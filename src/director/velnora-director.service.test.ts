import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ApiEndpoints } from '../core/api/api-session';
import { toModels } from '../core/models/record';
import { ContextService } from '../core/services/context.service';
import { ProgramSummary } from '../program/models/program-summary';
import { Director } from './models/director';
import { DirectorTrack } from './models/director-track';
import { VelnoraDirectorService } from './velnora-director.service';

const OPTIONS = [
  { Value: 2, MediaClass: 'declined' },
  { Value: 4, MediaClass: 'later' },
  { Value: 5, MediaClass: 'complete' },
  { Value: 105, MediaClass: 'partial-complete' },
];
const track = (Status: number, ActionConfirmed = 1) => ({ Status, ActionConfirmed, Options: OPTIONS });

describe('VelnoraDirectorService', () => {
  let service: VelnoraDirectorService;
  let http: HttpTestingController;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: ContextService, useValue: { CID: 7 } },
      ],
    });
    service = TestBed.inject(VelnoraDirectorService);
    http = TestBed.inject(HttpTestingController);
    Object.assign(ApiEndpoints, { API_1: '/1/', API_2: '/2/' });
  });
  afterEach(() => vi.restoreAllMocks());

  it.each([
    ['done on one track and put off on another', [track(4), track(5)], 'complete', 'Action taken'],
    ['partly done', [track(105)], 'partial-complete', 'Action pending'],
    ['declined', [track(2)], 'no-action', 'No proceed'],
    ['chosen but not confirmed', [track(5, 0)], 'no-action', 'Take action'],
    ['of a status that no option has', [track(9)], 'no-action', 'Take action'],
  ])('sums up a director that is %s', (_name, Tracks, status, label) => {
    const director = new Director();
    director.populate({ Tracks });
    service.calculateStatusDirector(director);
    expect([service.getDirectorStatusClass(director), director.ValueLabel]).toEqual([status, label]);
  });

  it('keeps the directors of the last successful fetch', async () => {
    const fetch = async (reply: unknown) => {
      const pending = service.getDirectorsAction();
      http.expectOne('/2/user/directors').flush(JSON.stringify(reply));
      await pending;
    };
    await fetch({ Succeeded: true, Data: [{ PDID: 1, Tracks: [track(5)] }] });
    await fetch({ Succeeded: false });
    expect(service.DirectorTracks).toMatchObject([{ PDID: 1, Status: 2 }]);
  });

  it.each([
    ['insomnia', 'insomnia'],
    ['../account?x=1', '..%2Faccount%3Fx%3D1'],
    ['..', '%252E%252E'],
  ])('asks for the director %s within its own part of the address', (alias, segment) => {
    void service.GetDirector(alias);
    http.expectOne(`/2/user/directors/${segment}`);
  });

  const risk = (PDID: number, ActionConfirmed = 0) => ({ PDID, ActionConfirmed });
  const course = (PID: number, StatusComplete = 0) => ({ PID, StatusComplete, Title: `Course ${PID}`, Alias: `c${PID}` });
  it.each([
    ['an open high risk', [risk(3), risk(2)], [course(6)], 0, 'director/insomnia'],
    ['one of several', [risk(1), risk(2)], [], 0.9, 'director/insomnia'],
    ['a course once something was done about each risk', [risk(1), risk(1, 1), risk(3)], [course(5), course(7)], 0, 'courses/detail/c7'],
    ['a tool when the courses are finished', [], [course(6, 1)], 0, 'program/velnora/tools/soothing-sounds/start'],
  ])('suggests %s', (_name, risks, courses, chance, url) => {
    vi.spyOn(Math, 'random').mockReturnValue(chance);
    const home = { HighRisk: toModels(risks, DirectorTrack), Programs: toModels(courses, ProgramSummary) };
    expect(service.calculateDirection(home).URL).toBe(url);
  });
});
