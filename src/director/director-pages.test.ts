import { Type } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap, ParamMap, Router } from '@angular/router';
import { Observable, of } from 'rxjs';
import { genericFailure } from '../core/api/api-response';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { InAppBrowserService } from '../core/services/in-app-browser.service';
import { PageBase } from '../shared/page-base';
import { provideApp } from '../testing/providers';
import { VelnoraDirectorSummaryComponent } from './velnora-director-summary/velnora-director-summary.component';
import { VelnoraDirectorTrackComponent } from './velnora-director-track/velnora-director-track.component';
import { VelnoraDirectorComponent } from './velnora-director/velnora-director.component';
import { VelnoraDirectorService } from './velnora-director.service';

const reply = (Data: unknown) => ({ ...genericFailure(), Succeeded: true, Data });
const Options = [{ Value: 5, MediaClass: 'complete' }, { Value: 4, PrimaryAction: 1, ConfirmAction: 1, TrackActive: 1 }];
const director = {
  PDID: 2,
  Tracks: [
    { PDTID: 21, Alias: 'course', ActionURL: 'courses/detail/calm', Options },
    { PDTID: 22, Alias: 'clinic', ActionURL: 'https://clinic.example', External: true, Status: 5, ActionConfirmed: 1, Options },
  ],
};

describe('the action plan', () => {
  let context: ContextService;
  let service: VelnoraDirectorService;
  let opened: string[];
  let route: { snapshot: { paramMap: ParamMap }; paramMap: Observable<unknown> };

  beforeEach(() => {
    route = { snapshot: { paramMap: convertToParamMap({}) }, paramMap: of(null) };
    TestBed.configureTestingModule({ providers: [provideApp(), { provide: ActivatedRoute, useValue: route }] });
    context = TestBed.inject(ContextService);
    context.user = new User();
    service = TestBed.inject(VelnoraDirectorService);
    vi.spyOn(service, 'GetDirector').mockResolvedValue(reply(director));
    opened = [];
    vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation(async (address) => !!opened.push(`${address}`));
    vi.spyOn(PageBase.prototype, 'onTransition').mockImplementation((_forward, address) => void opened.push(address));
  });
  afterEach(() => vi.restoreAllMocks());

  async function open<T>(page: Type<T>, address: Record<string, string> = {}): Promise<ComponentFixture<T>> {
    route.snapshot.paramMap = convertToParamMap(address);
    const fixture = TestBed.createComponent(page);
    fixture.detectChanges();
    await new Promise((resolve) => setTimeout(resolve));
    fixture.detectChanges();
    return fixture;
  }

  it('leads from a track into the app, or outside and records that', async () => {
    const submit = vi.spyOn(service, 'SubmitStatus').mockResolvedValue(reply(null));
    const browser = TestBed.inject(InAppBrowserService);
    vi.spyOn(browser, 'isEnabled').mockReturnValue(true);
    vi.spyOn(browser, 'open').mockImplementation((address) => void opened.push(address));

    const inside = await open(VelnoraDirectorTrackComponent, { id: 'insomnia', track: 'course' });
    inside.componentInstance.onClickPrimary('hero');
    expect([opened, submit.mock.calls]).toEqual([['courses/detail/calm'], []]);

    const outside = await open(VelnoraDirectorTrackComponent, { id: 'insomnia', track: 'clinic' });
    outside.componentInstance.onClickPrimary('body');
    expect([opened.at(-1), submit.mock.calls]).toEqual(['https://clinic.example', [[4, 2, 22, 1, 1]]]);
  });

  it.each([
    ['to its director', { id: 'insomnia', track: 'gone' }, 'director/insomnia'],
    ['to the first screen where the page stands alone', { id: 'insomnia', track: 'gone', direct: '1' }, ''],
    ['to the first screen without a track', { id: 'insomnia' }, 'platform'],
  ])('leads from a track that is not there %s', async (_name, address, expected) => {
    await open(VelnoraDirectorTrackComponent, address);
    expect(opened).toEqual([expected]);
  });

  it('tells a refused status at once, and goes home when all are recorded', async () => {
    const submit = vi.spyOn(service, 'SubmitStatus').mockReturnValue(new Promise(() => undefined));
    submit.mockResolvedValueOnce(genericFailure());
    const { componentInstance: page } = await open(VelnoraDirectorComponent, { id: 'insomnia' });
    context.setPanelMoving(false);
    const [option] = page.Director!.Tracks[0].Options;
    await page.onClickOption(option);
    expect([opened, context.ErrorReport]).toEqual([[], expect.stringContaining('There was an error setting your action')]);
    submit.mockResolvedValue(reply(null));
    await page.onClickOption(option);
    expect(opened).toEqual(['home']);
  });

  it('lets suggestions be dismissed to the last one, and opens them when the server knows', async () => {
    const Actions = [{ AID: 1, ActionURL: 'library', Closure: 1 }, { AID: 0, ActionURL: 'courses' }];
    vi.spyOn(service, 'GetPersonalisedProgram').mockResolvedValue(reply({ Directors: [], Actions }));
    const tell = vi.spyOn(context, 'SetUserAction').mockResolvedValue(genericFailure());
    const { componentInstance: page } = await open(VelnoraDirectorSummaryComponent);
    const { Actions: actions, Accordion } = page.VelnoraDirectorCollection!;
    context.setPanelMoving(false);

    const [first, fixed] = actions;
    await page.onClickActionLink(first);
    expect([opened, context.Processing, context.isPanelMoving()]).toEqual([[], false, false]);
    await page.onClickActionLink(fixed);
    await page.onClickActionDismiss(fixed);
    expect([opened, context.ErrorReport]).toEqual([['courses'], 'This action cannot be dismissed']);

    await page.onClickActionDismiss(first);
    expect(Accordion.map(({ Items, Enabled }) => [Items.length, Enabled])).toEqual([[0, false], [1, true]]);
    expect(tell.mock.calls).toEqual([[1, 2], [1, 3]]);
  });
});
