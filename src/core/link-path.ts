const SCHEME = 'velnora-io-app://';

/**
 * The path that a link from outside asks for: what follows the app's own scheme, or the path of a web address that the
 * phone has handed to the app.
 */
export function pathOfLink(link: string): string {
  // An app that is running already gets its links from Android encoded as a whole.
  const address = link.includes('://') ? link : decodeURIComponent(link.replaceAll('+', ' '));
  if (!/^https?:/.test(address)) return address.slice(SCHEME.length);
  const { pathname, search } = new URL(address);
  return pathname.slice(1) + search;
}
