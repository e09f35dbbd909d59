import { createPublicKey } from 'node:crypto';
import { NEEDED_ON_PHONES, type ServerPair, type Settings } from '../../src/core/settings.ts';

/** What a phone's package lacks with these settings, each in a line that names the setting. */
export function faultsOf(values: Partial<Settings>): string[] {
  const missing = NEEDED_ON_PHONES.filter((name) => !values[name]).map((name) => `${name} is missing`);
  const { serversAU, serversUS, externalAssetPath, updateKey } = values;
  const wrong = [
    isPair(serversAU) || 'serversAU: both addresses must begin with "https://" and end in "/"',
    isPair(serversUS) || 'serversUS: both addresses must begin with "https://" and end in "/"',
    isBase(externalAssetPath) || 'externalAssetPath must begin with "https://" and end in "/"',
    isKey(updateKey) || 'updateKey is not the one that `npm run sign-update` tells',
  ];
  return [...missing, ...wrong.filter((fault) => typeof fault === 'string')];
}

function isPair(servers?: ServerPair): boolean {
  return !servers || (isBase(servers.API_1) && isBase(servers.API_2));
}

function isBase(address?: string): boolean {
  return !address || (address.startsWith('https://') && address.endsWith('/') && URL.canParse(address));
}

function isKey(text?: string): boolean {
  if (!text) return true;
  try {
    const key = createPublicKey({ key: Buffer.from(text, 'base64'), format: 'der', type: 'spki' });
    return key.asymmetricKeyDetails?.namedCurve === 'prime256v1';
  } catch {
    return false;
  }
}
