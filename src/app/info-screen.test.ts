import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideApp } from '../testing/providers';
import { VelnoraAppMobileComponent } from './velnora-app-mobile.component';

/** Longer than the app waits before it shows an overlay. */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

describe('the information screen', () => {
  let app: VelnoraAppMobileComponent;
  let http: HttpTestingController;

  beforeEach(() => {
    vi.spyOn(console, 'log').mockReturnValue();
    vi.stubGlobal('navigator', { app: { exitApp: vi.fn() } });
    TestBed.configureTestingModule({ providers: provideApp() });
    app = TestBed.createComponent(VelnoraAppMobileComponent).componentInstance;
    app.ngOnInit();
    http = TestBed.inject(HttpTestingController);
  });

  afterEach(() => vi.unstubAllGlobals());

  const asked = () => http.match((request) => request.url.endsWith('RequestInfo'));
  const pressBack = () => document.dispatchEvent(new Event('backbutton'));

  it('asks nothing when it is closed while it fades in', async () => {
    app.ContextService.requestInfo('password');
    app.onCloseInfo();
    await settle();
    expect(asked()).toHaveLength(0);
    expect(app.ContextService.isDisableNavigation()).toBe(false);
  });

  it('gives a late reply to the screen that asked for it', async () => {
    app.ContextService.requestInfo('password');
    await settle();
    const [first] = asked();
    app.onCloseInfo();
    app.ContextService.requestInfo('wearable');
    first.flush(JSON.stringify({ Succeeded: true, Data: { Title: 'Passwords', Description: '' } }));
    await settle();
    expect(app.CurrentInfo).toMatchObject({ Alias: 'wearable', Title: '', Loading: true });
  });

  it('closes by the back button once it is shown, although it keeps the app busy', async () => {
    app.ContextService.requestInfo('password');
    pressBack();
    expect(app.CurrentInfo).not.toBeNull();
    await settle();
    pressBack();
    expect(app.CurrentInfo).toBeNull();
  });
});
