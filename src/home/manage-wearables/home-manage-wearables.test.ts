import { ComponentFixture, TestBed } from '@angular/core/testing';
import { genericFailure } from '../../core/api/api-response';
import { User } from '../../core/models/user';
import { ContextService } from '../../core/services/context.service';
import { WearableProvider, WearableService } from '../../core/services/wearable.service';
import { provideApp } from '../../testing/providers';
import { HomeManageWearablesComponent } from './home-manage-wearables.component';

const reply = (Succeeded: boolean, Data: any = null) => ({ ...genericFailure(), Succeeded, Data });
const tracker = (slug: string, auth_type: 'oauth' | 'sdk'): WearableProvider => {
  return { slug, name: slug, logo: '', auth_type, Connected: true, LastSynced: null };
};
const ring = tracker('ring', 'oauth');
const phone = tracker('apple_health_kit', 'sdk');

describe('HomeManageWearablesComponent', () => {
  let context: ContextService;
  let service: WearableService;
  let fixture: ComponentFixture<HomeManageWearablesComponent>;
  let page: HomeManageWearablesComponent;
  let tracked: string[];

  beforeEach(async () => {
    TestBed.configureTestingModule({ providers: provideApp() });
    context = TestBed.inject(ContextService);
    context.user = Object.assign(new User(), { VitalUserCreated: true });
    tracked = [];
    vi.spyOn(context, 'track').mockImplementation((event) => void tracked.push(event));
    service = TestBed.inject(WearableService);
    service.connectedProviders = [phone];
    vi.spyOn(service, 'fetchWearableProviders').mockResolvedValue(reply(true));
    vi.spyOn(service, 'syncData').mockResolvedValue(reply(true, true));
    fixture = TestBed.createComponent(HomeManageWearablesComponent);
    page = fixture.componentInstance;
    fixture.detectChanges();
    await vi.waitFor(() => expect(page.isReady()).toBe(true));
  });
  afterEach(() => vi.restoreAllMocks());

  const connect = (provider: WearableProvider) => {
    page.onClickConnectWearable(provider);
    return page.onClickConsent();
  };
  const expectFree = () => {
    expect([context.Processing, context.ConnectingWearable, context.isPanelMoving()]).toEqual([false, false, false]);
  };

  it.each([
    // whether the phone and the server agree, what the person is told, and how often the phone signs in again
    ['connect', true, true, 'Your wearable has been connected.', ['Wearable Start', 'Wearable Connected'], 0],
    ['connect', false, true, 'Failed to connect wearable', ['Wearable Start', 'Wearable Connection Error'], 0],
    ['remove', true, true, 'Your wearable has been removed.', ['Wearable Removed'], 1],
    ['remove', true, false, 'Failed to remove wearable', ['Wearable Removed Error'], 1],
    ['remove', false, true, 'Failed to remove wearable', ['Wearable Removed Error'], 0],
  ])("can %s the phone's own data (phone %s, server %s): %s", async (what, allowed, agreed, told, events, again) => {
    const answer = () => (allowed ? Promise.resolve() : Promise.reject(new Error('refused')));
    vi.spyOn(service, 'connectToHealthKit').mockImplementation(answer);
    vi.spyOn(service, 'cleanup').mockImplementation(answer);
    vi.spyOn(service, 'deregisterProvider').mockResolvedValue(reply(agreed));
    const signIn = vi.spyOn(service, 'initialiseVitalSDK').mockReturnValue();
    await (what === 'connect' ? connect(phone) : page.onClickRemoveWearable());
    expect(context.SuccessReport + context.ErrorReport).toBe(told);
    expect(tracked).toEqual(events);
    expect(signIn).toHaveBeenCalledTimes(again);
    expectFree();
  });

  it('holds the app for one connection at a time, and lets go of it when it is left', async () => {
    const signIn = reply(true, { oauth_url: 'https://ring.example' });
    const ask = vi.spyOn(service, 'connectOauthProvider').mockResolvedValue(signIn);
    const view = { closed: false, close: vi.fn() };
    vi.spyOn(window, 'open').mockReturnValue(view as unknown as Window);
    void connect(ring);
    await vi.waitFor(() => expect(window.open).toHaveBeenCalledOnce());
    void connect(ring);
    void page.onClickRemoveWearable();
    expect(context.isDisableNavigation()).toBe(true);
    expect(ask).toHaveBeenCalledOnce();

    fixture.destroy();
    expectFree();
    await vi.waitFor(() => expect(view.close).toHaveBeenCalledOnce());
    expect(tracked).toEqual(['Wearable Start']);
  });
});
