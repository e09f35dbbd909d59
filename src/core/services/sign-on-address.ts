import { ApiEndpoints } from '../api/api-session';
import { settings } from '../settings';

/** What the address of a finished sign-on holds; a browser that opens a sign-on closes itself there. */
export const SIGN_ON_SUCCESS = '/oauth/success/';

/**
 * Reads the address at which a partner's sign-on ended. Null when it is not the end of a sign-on, or on a host that
 * we do not trust: its token would sign the person in to somebody else's account. The token is "" when it is missing.
 */
export function readSignOn(address: string, signOnPage: string): { token: string } | null {
  const url = parse(address);
  if (!url?.pathname.includes(SIGN_ON_SUCCESS)) return null;
  if (url.protocol !== 'https:' && !(url.protocol === 'http:' && url.hostname === 'localhost')) return null;
  const trusted = [ApiEndpoints.API_1, ApiEndpoints.API_2, signOnPage].map((known) => parse(known)?.host);
  if (![...trusted, ...settings.signOnHosts].includes(url.host)) return null;
  const [query] = url.search.slice(1).split('?');
  const [token] = (new URLSearchParams(query).get('token') ?? '').split('#');
  return { token };
}

function parse(address: string): URL | undefined {
  // `URL.canParse` is missing on phones that the app still runs on.
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}
