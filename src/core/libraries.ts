import type { Chart } from 'chart.js';
import type { parsePhoneNumberWithError } from 'libphonenumber-js';
import type localforage from 'localforage';

/** Libraries that the first screen can do without. They are packaged beside the application, which is light without. */
interface Libraries {
  'phone-numbers': { parsePhoneNumberWithError: typeof parsePhoneNumberWithError };
  charts: { Chart: typeof Chart };
  storage: { localforage: typeof localforage };
}

const loading = new Map<keyof Libraries, Promise<unknown>>();

/** The library, if it has been loaded. */
export function library<Name extends keyof Libraries>(name: Name): Libraries[Name] | undefined {
  return (globalThis as { velnoraLibraries?: Partial<Libraries> }).velnoraLibraries?.[name];
}

/** Loads the library once; rejects when it cannot be had. */
export async function loadLibrary<Name extends keyof Libraries>(name: Name): Promise<Libraries[Name]> {
  if (!library(name)) {
    if (!loading.has(name)) {
      loading.set(name, loadScript(`libraries/${name}.js`).finally(() => loading.delete(name)));
    }
    await loading.get(name);
  }
  return library(name)!;
}

/** Runs a script of the package or of an outside service. */
export function loadScript(src: string): Promise<void> {
  return new Promise((resolve, reject) => {
    const script = Object.assign(document.createElement('script'), { src });
    script.addEventListener('load', () => resolve());
    script.addEventListener('error', () => {
      script.remove();
      reject(new Error(`The script "${script.src.split('?')[0]}" could not be loaded.`));
    });
    document.head.append(script);
  });
}
