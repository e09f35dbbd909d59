import { execFileSync } from 'node:child_process';
import { createPublicKey } from 'node:crypto';
import { existsSync } from 'node:fs';
import { resolve } from 'node:path';
import type { ServerPair, Settings } from '../../src/core/settings.ts';

/** The values that the phones' packages are released with, when somebody has written them down. */
export async function ownDeployment(): Promise<Partial<Settings> | undefined> {
  const file = resolve('phone/deployment.mts');
  if (!existsSync(file)) return undefined;
  // Also names the line of a slip, which the import wouldn't.
  execFileSync('tsc', ['-p', 'tsconfig.node.json'], { stdio: 'inherit' });
  return (await import(file)).default;
}

/** Why a phone's package can't work with these settings, each in a line that names the setting. */
export function faultsOf(settings: Settings): string[] {
  const { serversAU, serversUS, externalAssetPath, lessonPages, linkHost, contentHosts, updateKey } = settings;
  const faults = [
    isPair(serversAU) || 'serversAU: both addresses must begin with "https://" and end in "/"',
    isPair(serversUS) || 'serversUS: both addresses must begin with "https://" and end in "/"',
    isBase(externalAssetPath) || 'externalAssetPath must begin with "https://" and end in "/"',
    !lessonPages || isBase(lessonPages) || 'lessonPages must begin with "https://" and end in "/", or be empty',
    isHost(linkHost) || 'linkHost must be a host alone, such as "velnora.example"',
    contentHosts.every(isHost) || 'contentHosts must be hosts alone, such as "media.velnora.example"',
    isKey(updateKey) || 'updateKey is not the one that `npm run sign-update` tells',
  ];
  return faults.filter((fault) => typeof fault === 'string');
}

/** The settings that still hold made-up addresses and numbers, which lead the app's people nowhere. */
export function madeUpIn(settings: Settings): string[] {
  const names = Object.keys(settings) as (keyof Settings)[];
  return names.filter((name) => /\bexample\b|^"0+"$/.test(JSON.stringify(settings[name])));
}

function isPair(servers: ServerPair): boolean {
  return isBase(servers.API_1) && isBase(servers.API_2);
}

function isBase(address: string): boolean {
  return address.startsWith('https://') && address.endsWith('/') && URL.canParse(address);
}

function isHost(name: string): boolean {
  return URL.canParse(`https://${name}`) && new URL(`https://${name}`).host === name;
}

function isKey(text: string): boolean {
  try {
    const key = createPublicKey({ key: Buffer.from(text, 'base64'), format: 'der', type: 'spki' });
    return key.asymmetricKeyDetails?.namedCurve === 'prime256v1';
  } catch {
    return false;
  }
}
