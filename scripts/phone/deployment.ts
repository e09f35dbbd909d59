import { createPublicKey } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { NEEDED_ON_PHONES, settings, type Settings } from '../../src/core/settings.ts';

/** Reads what a deployment sets. Throws with everything that is missing or wrong. */
export function readDeployment(file: string): Partial<Settings> {
  const values = JSON.parse(readFileSync(file, 'utf8'));
  const faults = faultsOf(values);
  if (faults.length) {
    const list = faults.map((fault) => `\n- ${fault}`).join('');
    throw new Error(`${file} does not do. src/core/settings.ts explains each setting.${list}`);
  }
  return values;
}

/** What is missing or wrong, each in a line that names the setting. */
export function faultsOf(values: Record<string, unknown>): string[] {
  const missing = NEEDED_ON_PHONES.filter((name) => !values[name]).map((name) => `${name} is missing`);
  const wrong = Object.entries(values).flatMap(([name, value]) => {
    const fault = value === '' ? '' : faultOf(name, value);
    return fault ? [`${name} ${fault}`] : [];
  });
  return [...missing, ...wrong];
}

function faultOf(name: string, value: unknown): string {
  const isText = (part: unknown) => typeof part === 'string';
  switch (name) {
    case 'serversAU':
    case 'serversUS': {
      const { API_1, API_2 } = Object(value);
      return isBase(API_1) && isBase(API_2) ? '' : 'needs API_1 and API_2, each an https address that ends in "/"';
    }
    case 'externalAssetPath':
      return isBase(value) ? '' : 'must be an https address that ends in "/"';
    case 'updateKey':
      return isKey(value) ? '' : 'is not the key that `npm run sign-update` tells';
  }
  if (!(name in settings)) return 'is no setting';
  if (Array.isArray(settings[name as keyof Settings])) {
    return Array.isArray(value) && value.every(isText) ? '' : 'must be a list of texts';
  }
  return isText(value) ? '' : 'must be a text';
}

function isBase(value: unknown): boolean {
  return typeof value === 'string' && value.startsWith('https://') && value.endsWith('/') && URL.canParse(value);
}

function isKey(value: unknown): boolean {
  try {
    const key = createPublicKey({ key: Buffer.from(String(value), 'base64'), format: 'der', type: 'spki' });
    return key.asymmetricKeyDetails?.namedCurve === 'prime256v1';
  } catch {
    return false;
  }
}
