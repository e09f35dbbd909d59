import { settings } from './settings';
import { suggestAddresses } from './places';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Stands in for the service. */
function stubPlaces(): { choose(address: string): void } {
  const service = { choose: (_address: string) => undefined as void };
  class Autocomplete {
    constructor(private readonly field: HTMLInputElement) {}
    addListener(_event: string, heard: () => void) {
      service.choose = (address) => {
        this.field.value = address;
        heard();
      };
    }
  }
  vi.stubGlobal('google', { maps: { places: { Autocomplete } } });
  return service;
}

it('loads the service only with a key, and tells the page what was chosen', async () => {
  const field = document.createElement('input');
  const heard: string[] = [];
  field.addEventListener('input', () => heard.push(field.value));
  const scripts = () => document.head.querySelectorAll<HTMLScriptElement>('script[src*=places]');
  await suggestAddresses(field);
  expect(scripts().length).toBe(0);

  vi.spyOn(settings, 'placesKey', 'get').mockReturnValue('a key');
  const suggested = suggestAddresses(field);
  expect(new URL(scripts()[0].src).searchParams.get('key')).toBe('a key');
  const service = stubPlaces();
  (globalThis as any).velnoraPlacesReady();
  scripts()[0].dispatchEvent(new Event('load'));
  await suggested;
  service.choose('1 Harbour Street, Sydney');
  expect(heard).toEqual(['1 Harbour Street, Sydney']);
});
