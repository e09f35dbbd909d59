import { loadScript } from './libraries';
import { plugin } from './plugin';
import { settings } from './settings';

/** What the app uses of the places service. */
interface Places {
  Autocomplete: new (
    field: HTMLInputElement,
    options: { types: string[]; fields: string[] },
  ) => { addListener(event: 'place_changed', heard: () => void): void };
}

let loading: Promise<void> | undefined;

/** Suggests addresses while somebody types one. Without the service, or its key, the field is one like any other. */
export async function suggestAddresses(field: HTMLInputElement): Promise<void> {
  if (!places() && settings.placesKey) await (loading ??= load().finally(() => (loading = undefined)));
  const service = places();
  if (!service) return;
  const suggestions = new service.Autocomplete(field, { types: ['geocode'], fields: ['address_component'] });
  // The service writes the chosen address into the field, where the page hears only of what is typed.
  suggestions.addListener('place_changed', () => field.dispatchEvent(new Event('input', { bubbles: true })));
}

function places(): Places | undefined {
  return plugin('google.maps.places');
}

/** The service says by a call that it is ready, some time after its script has run. */
async function load(): Promise<void> {
  const ready = new Promise<void>((resolve) => Object.assign(globalThis, { velnoraPlacesReady: resolve }));
  const query = new URLSearchParams({ key: settings.placesKey, libraries: 'places', callback: 'velnoraPlacesReady' });
  try {
    await loadScript(`https://maps.googleapis.com/maps/api/js?${query}`);
    await ready;
  } catch (reason) {
    console.error(reason);
  }
}
