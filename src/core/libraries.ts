import type { Chart } from 'chart.js';
import type { parsePhoneNumberWithError } from 'libphonenumber-js';

/** Large libraries that few pages need. They are packaged beside the application, which stays light without them. */
export interface Libraries {
  'phone-numbers': { parsePhoneNumberWithError: typeof parsePhoneNumberWithError };
  charts: { Chart: typeof Chart };
}

const loading = new Map<keyof Libraries, Promise<unknown>>();

/** The library, if it has been loaded. */
export function library<Name extends keyof Libraries>(name: Name): Libraries[Name] | undefined {
  return (globalThis as { velnoraLibraries?: Partial<Libraries> }).velnoraLibraries?.[name];
}

/** Loads the library once; rejects when it cannot be had. */
export function loadLibrary<Name extends keyof Libraries>(name: Name): Promise<Libraries[Name]> {
  let library = loading.get(name) as Promise<Libraries[Name]> | undefined;
  if (!library) loading.set(name, (library = append(name)));
  return library;
}

function append<Name extends keyof Libraries>(name: Name): Promise<Libraries[Name]> {
  return new Promise((resolve, reject) => {
    const script = Object.assign(document.createElement('script'), { src: `libraries/${name}.js` });
    script.onload = () => resolve(library(name)!);
    script.onerror = () => {
      loading.delete(name);
      script.remove();
      reject(new Error(`The library "${name}" could not be loaded.`));
    };
    document.head.append(script);
  });
}
