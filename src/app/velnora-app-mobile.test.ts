import { Dialog } from '@angular/cdk/dialog';
import { HttpTestingController } from '@angular/common/http/testing';
import { ChangeDetectionStrategy, Component, inject, OnInit } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { User } from '../core/models/user';
import { AppNavigatorService } from '../core/services/app-navigator.service';
import { ContextService } from '../core/services/context.service';
import { SelectorService } from '../shared/wheel-picker/selector.service';
import { provideApp } from '../testing/providers';
import { VelnoraAppMobileComponent } from './velnora-app-mobile.component';

/** Longer than the app waits before it shows an overlay. */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

describe('what lies over the pages', () => {
  let fixture: ComponentFixture<VelnoraAppMobileComponent>;
  let app: VelnoraAppMobileComponent;
  let http: HttpTestingController;

  beforeEach(() => {
    vi.stubGlobal('navigator', { app: { exitApp: vi.fn() } });
    TestBed.configureTestingModule({ providers: provideApp() });
    fixture = TestBed.createComponent(VelnoraAppMobileComponent);
    app = fixture.componentInstance;
    app.ngOnInit();
    http = TestBed.inject(HttpTestingController);
  });

  afterEach(() => vi.unstubAllGlobals());

  const asked = () => http.match((request) => request.url.endsWith('RequestInfo'));
  const pressBack = () => document.dispatchEvent(new Event('backbutton'));

  it('asks for no information when its screen is closed while it fades in', async () => {
    app.ContextService.requestInfo('password');
    app.info.onCloseInfo();
    await settle();
    expect(asked()).toHaveLength(0);
    expect(app.ContextService.isDisableNavigation()).toBe(false);
  });

  it('gives late information to the screen that asked for it', async () => {
    app.ContextService.requestInfo('password');
    await settle();
    const [first] = asked();
    app.info.onCloseInfo();
    app.ContextService.requestInfo('wearable');
    first.flush(JSON.stringify({ Succeeded: true, Data: { Title: 'Passwords', Description: '' } }));
    await settle();
    expect(app.info.CurrentInfo).toMatchObject({ Alias: 'wearable', Title: '', Loading: true });
  });

  it('closes the information screen by the back button once it is shown, although it keeps the app busy', async () => {
    app.ContextService.requestInfo('password');
    pressBack();
    expect(app.info.CurrentInfo).not.toBeNull();
    await settle();
    pressBack();
    expect(app.info.CurrentInfo).toBeNull();
  });

  it('keeps the back button from the page below a lost connection, whatever animation ends', () => {
    const back = vi.spyOn(TestBed.inject(AppNavigatorService), 'onBackButton');
    app.offline.setNetworkOffline();
    app.ContextService.setPanelMoving(false);
    pressBack();
    expect(back).not.toHaveBeenCalled();
  });

  it('shows an error as long as it takes to read, unless its reader has seen it and goes on', async () => {
    vi.useFakeTimers();
    const error = 'You are asleep longer than you are in bed. Please go back and check your data.';
    const lasts = async (time: number, step?: () => unknown) => {
      app.ContextService.setError(error);
      await vi.advanceTimersByTimeAsync(time);
      step?.();
      return app.ContextService.ErrorReport !== '';
    };
    expect(await lasts(4500)).toBe(true);
    expect(await lasts(1000)).toBe(false);
    expect(await lasts(400, () => document.body.click())).toBe(true);
    expect(await lasts(200, () => document.body.click())).toBe(false);
    expect(await lasts(600, pressBack)).toBe(false);
    vi.useRealTimers();
  });

  it('shows the way to a sleep report only as long as its person is signed in', () => {
    const isShown = (user: User | null) => {
      app.ContextService.user = user;
      fixture.detectChanges();
      return fixture.nativeElement.textContent.includes('personal sleep report');
    };
    app.ContextService.resultsSummary({ ReportUrl: 'https://reports.example/ana' });
    expect([new User(), null, new User(), null].map(isShown)).toEqual([true, false, false, false]);
  });

  it('closes a picker and an information screen when their page goes', async () => {
    app.ContextService.requestInfo('password');
    const picker = vi.fn();
    TestBed.inject(SelectorService).show({ wheels: [['1', '2']], callback: picker });
    const { openDialogs } = TestBed.inject(Dialog);
    expect(openDialogs).toHaveLength(1);
    await TestBed.inject(Router).navigateByUrl('daily-checkin');
    expect([openDialogs.length, picker.mock.calls]).toEqual([0, []]);
    expect([app.info.CurrentInfo, app.ContextService.isDisableNavigation()]).toEqual([null, false]);
  });
});

it('follows a page that becomes busy as it opens', async () => {
  @Component({ template: '', changeDetection: ChangeDetectionStrategy.Eager })
  class BusyPage implements OnInit {
    private readonly context = inject(ContextService);
    ngOnInit(): void {
      this.context.keepBusy();
    }
  }
  TestBed.configureTestingModule({ providers: provideApp([{ path: 'busy', component: BusyPage }]) });
  const root = TestBed.createComponent(VelnoraAppMobileComponent);
  root.detectChanges();
  await TestBed.inject(Router).navigateByUrl('busy');
  root.detectChanges();
  expect(root.nativeElement.querySelector('.touch-blocker')).not.toBeNull();
});

it('begins the new day when the night is over, and asks the server until it answers', async () => {
  vi.useFakeTimers({ now: new Date(2024, 2, 4, 23, 50) });
  TestBed.configureTestingModule({ providers: provideApp() });
  const context = TestBed.inject(ContextService);
  context.user = new User();
  const begin = vi.spyOn(context, 'beginDay');
  const renew = vi.spyOn(context, 'renewContext').mockResolvedValueOnce(false).mockResolvedValue(true);
  TestBed.createComponent(VelnoraAppMobileComponent).componentInstance.ngOnInit();
  await vi.advanceTimersByTimeAsync((4 * 60 + 9) * 60_000);
  document.dispatchEvent(new Event('pointerdown'));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(begin).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(60_000);
  expect([begin.mock.calls.length, renew.mock.calls.length]).toEqual([1, 1]);
  document.dispatchEvent(new Event('online'));
  await vi.advanceTimersByTimeAsync(60 * 60_000);
  expect([begin.mock.calls.length, renew.mock.calls.length]).toEqual([1, 2]);
  vi.useRealTimers();
});

it('asks the server what somebody has done elsewhere who comes back after a while', async () => {
  vi.useFakeTimers({ now: new Date(2024, 2, 4, 9) });
  TestBed.configureTestingModule({ providers: provideApp() });
  const context = TestBed.inject(ContextService);
  context.user = new User();
  const renew = vi.spyOn(context, 'renewContext').mockResolvedValue(true);
  TestBed.createComponent(VelnoraAppMobileComponent).componentInstance.ngOnInit();
  const hidden = vi.spyOn(document, 'hidden', 'get');
  for (const minutes of [4, 6]) {
    for (const isHidden of [true, false]) {
      hidden.mockReturnValue(isHidden);
      document.dispatchEvent(new Event('visibilitychange'));
      await vi.advanceTimersByTimeAsync(minutes * 60_000);
    }
    expect(renew).toHaveBeenCalledTimes(minutes === 4 ? 0 : 1);
  }
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it('offers to try again where a page cannot be had and there is none to stay on', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  @Component({ template: 'Here at last', changeDetection: ChangeDetectionStrategy.Eager })
  class LatePage {}
  const loadComponent = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(LatePage);
  TestBed.configureTestingModule({ providers: provideApp([{ path: 'late', loadComponent }]) });
  const root = TestBed.createComponent(VelnoraAppMobileComponent);
  root.detectChanges();
  await TestBed.inject(Router).navigateByUrl('late').catch(() => undefined);
  root.detectChanges();
  root.nativeElement.querySelector('.failed button').click();
  await vi.waitFor(() => expect(root.nativeElement.textContent).toContain('Here at last'));
  root.detectChanges();
  expect(root.nativeElement.querySelector('.failed')).toBeNull();
});
