import { createPrivateKey, createPublicKey, generateKeyPairSync, sign, type KeyObject } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

/** The key that signs application updates; it is made when it is first asked for. An installed app accepts no other. */
const file = 'phone/update-key.pem';

function privateKey(): KeyObject {
  if (!existsSync(file)) {
    const { privateKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
    writeFileSync(file, privateKey.export({ type: 'pkcs8', format: 'pem' }), { mode: 0o600 });
  }
  return createPrivateKey(readFileSync(file));
}

/** The public half in the form that the start-up script reads. */
export function publicKey(): string {
  return createPublicKey(privateKey()).export({ type: 'spki', format: 'der' }).toString('base64');
}

/** The signature of an application file, to be published beside it with ".sig" added to its name. */
export function signature(application: Buffer): Buffer {
  return sign('sha256', application, { key: privateKey(), dsaEncoding: 'ieee-p1363' });
}
