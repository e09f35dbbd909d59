import { APP_VERSION } from '../core/constants/app-version';
import { settings } from '../core/settings';

const APPLICATION = 'app/main.js';
const VERSION = `?v=${APP_VERSION}`;
const PACKAGED = `./${APPLICATION}${VERSION}`;

/** How long the download of an update may take, in milliseconds. There is a working application to go on with. */
const DOWNLOAD_TIME = 10_000;

/** Reads the application that came with the app, so that it can begin at once. */
export function readPackaged(): Promise<{ begin(): void }> {
  return import(PACKAGED);
}

/** Runs the application that came with the app. */
export async function runPackaged(): Promise<void> {
  const { begin } = await readPackaged();
  begin();
}

/** Runs the application that the server offers, if it is signed by its makers; otherwise the packaged one. */
export async function runUpdate(server: string): Promise<void> {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), DOWNLOAD_TIME);
  try {
    const [file, signature] = await Promise.all([
      download(server + APPLICATION + VERSION, limit.signal),
      download(server + APPLICATION + '.sig' + VERSION, limit.signal),
    ]);
    if (!(await isSigned(file, signature))) throw new Error('The signature of the update does not fit.');
    // These very bytes were verified, so nothing is fetched again. An update begins by itself.
    await import(URL.createObjectURL(new Blob([file], { type: 'text/javascript' })));
  } catch (reason) {
    console.error(reason);
    await runPackaged();
  } finally {
    clearTimeout(timer);
  }
}

async function download(address: string, signal: AbortSignal): Promise<ArrayBuffer> {
  const reply = await fetch(address, { signal });
  if (!reply.ok) throw new Error(`${address}: ${reply.status}`);
  return reply.arrayBuffer();
}

/** The signature is ECDSA over P-256 with SHA-256; the key is packaged as base64 of its SPKI form. */
async function isSigned(file: ArrayBuffer, signature: ArrayBuffer): Promise<boolean> {
  const algorithm = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' };
  const bytes = Uint8Array.from(atob(settings.updateKey), (character) => character.charCodeAt(0));
  const key = await crypto.subtle.importKey('spki', bytes, algorithm, false, ['verify']);
  return crypto.subtle.verify(algorithm, key, signature, file);
}
