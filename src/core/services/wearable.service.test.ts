/*
 * Checks the wearable service against HTTP replies flushed by hand and a phone made of stubbed
 * globals. The first test follows the provider lists through a good reply, a failed one and the
 * arrival of the plugin; the second follows the plugin's callbacks into the promises of the
 * service.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { WearableService } from './wearable.service';

describe('WearableService', () => {
  let service: WearableService;
  let http: HttpTestingController;

  beforeEach(() => {
    vi.spyOn(console, 'error').mockReturnValue();
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
    service = TestBed.inject(WearableService);
    http = TestBed.inject(HttpTestingController);
  });

  // The stubbed phone would otherwise stay for the next test, which starts without a plugin.
  afterEach(() => vi.unstubAllGlobals());

  // The fetch can't be awaited before the flush, since it waits for that reply. Null `Data` also
  // makes the reply a failed one.
  async function fetch(Data: unknown): Promise<void> {
    const reply = service.fetchWearableProviders();
    expect(service.isLoading()).toBe(true);
    http.expectOne((request) => request.url.endsWith('wearables/providers')).flush(JSON.stringify({ Succeeded: !!Data, Data }));
    await reply;
    expect(service.isLoading()).toBe(false);
  }

  // "other" and "secret" are connected but must still be left out, because the connected list is
  // drawn from the filtered one.
  const providers = [
    { slug: 'apple_health_kit', auth_type: 'sdk', Connected: false },
    { slug: 'other', auth_type: 'sdk', Connected: true },
    { slug: 'secret', auth_type: 'password', Connected: true },
    { slug: 'ring', auth_type: 'oauth', Connected: true },
    { slug: 'watch', auth_type: 'oauth', Connected: true },
    { slug: 'band', auth_type: 'oauth', Connected: false },
  ];

  it('offers what this phone can connect, and knows each that is connected', async () => {
    await fetch(providers);
    expect(service.getWearableProviders().map(({ slug }) => slug)).toEqual(['ring', 'watch', 'band']);
    expect(service.getConnectedProvider()?.slug).toBe('ring');
    expect(['ring', 'watch', 'band'].map((slug) => service.isConnected(slug))).toEqual([true, true, false]);

    // A reply without data keeps the former lists, so "watch" still counts as connected.
    await fetch(null);
    expect(service.isConnected('watch')).toBe(true);

    vi.stubGlobal('device', { platform: 'iOS' });
    vi.stubGlobal('cordova', { plugins: { VelnoraVital: {} } });
    await fetch(providers);
    expect(service.getWearableProviders()[0].slug).toBe('apple_health_kit');
  });

  it('signs the phone in and out, and says when the plugin refuses', async () => {
    // Without a plugin this resolves at once.
    await service.cleanup();
    // The service appends its two callbacks after the arguments, so the failure callback comes
    // third for `signIn` and second for `cleanUp`.
    const vital = {
      signIn: vi.fn((_token, _done, failed) => failed('refused')),
      cleanUp: vi.fn((_done, failed) => failed('busy')),
    };
    vi.stubGlobal('device', { platform: 'iOS' });
    vi.stubGlobal('cordova', { plugins: { VelnoraVital: vital } });
    const signedIn = service.signIn();
    http.expectOne((request) => request.url.endsWith('wearables/token')).flush('{"Succeeded":true,"Data":"token"}');
    // `signIn` turns the refusal into false, while `cleanup` passes its rejection on.
    expect(await signedIn).toBe(false);
    expect(vital.signIn.mock.calls[0][0]).toBe('token');
    await expect(service.cleanup()).rejects.toBe('busy');
  });
});
