import { createHash, randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

const derive = promisify<string, Buffer, number, object, Buffer>(scrypt);
const cost = { N: 2 ** 15, r: 8, p: 3, maxmem: 64 * 2 ** 20 };

/** Hashes that are made at once. Node.js has four threads for them and for reading files, and files must not wait. */
const HASHES = 3;
let running = 0;
const waiting: (() => void)[] = [];

/** Takes its turn, so that many who sign in at once don't keep the app's files from everybody else. */
async function inTurn<T>(work: () => Promise<T>): Promise<T> {
  if (running === HASHES) await new Promise<void>((next) => waiting.push(next));
  else running++;
  try {
    return await work();
  } finally {
    const next = waiting.shift();
    if (next) next();
    else running--;
  }
}

/** What the app sends in place of a typed password. */
export function digestPassword(typed: string): string {
  return createHash('md5').update(typed, 'utf8').digest('hex');
}

/** A salted slow hash over what the app sends, to be kept. */
export async function hashPassword(sent: string): Promise<string> {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}:${(await inTurn(() => derive(sent, salt, 32, cost))).toString('hex')}`;
}

/** Whether the app sent the password that was kept. It takes as long for a person whom nobody knows (""). */
export async function isPassword(sent: string, kept: string): Promise<boolean> {
  const [salt = '', hash = ''] = kept.split(':');
  const expected = hash ? Buffer.from(hash, 'hex') : randomBytes(32);
  return timingSafeEqual(await inTurn(() => derive(sent, Buffer.from(salt, 'hex'), 32, cost)), expected);
}
