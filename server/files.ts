import { createHash } from 'node:crypto';
import { createReadStream } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import { extname, join, normalize, sep } from 'node:path';
import { Readable } from 'node:stream';
import type { FastifyReply, FastifyRequest } from 'fastify';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
  '.wav': 'audio/wav',
  '.mp4': 'video/mp4',
  '.webm': 'video/webm',
  '.pdf': 'application/pdf',
};

/** Sends a file of a folder, or a part of it; false when the folder has no such file. */
export async function sendFile(request: FastifyRequest, reply: FastifyReply, folder: string, path: string): Promise<boolean> {
  const file = inside(folder, path);
  const facts = file ? await stat(file).catch(() => null) : null;
  if (!file || !facts?.isFile()) return false;
  const tag = `${facts.size.toString(36)}-${Math.floor(facts.mtimeMs).toString(36)}`;
  await sendParts(request, reply, typeOf(file), tag, facts.size, (range) => createReadStream(file, range));
  return true;
}

/** Sends a file so many times in a row, as if it were one long file; false when the folder has no such file. */
export async function sendRepeated(
  request: FastifyRequest,
  reply: FastifyReply,
  folder: string,
  path: string,
  times: number,
): Promise<boolean> {
  const file = inside(folder, path);
  const round = file ? await readFile(file).catch(() => null) : null;
  if (!file || !round) return false;
  const size = round.length * times;
  const tag = createHash('sha256').update(round).digest('base64url').slice(0, 16);
  await sendParts(request, reply, typeOf(file), tag, size, ({ start = 0, end = size - 1 }) =>
    Readable.from(pieces(round, start, end)),
  );
  return true;
}

function* pieces(round: Buffer, start: number, end: number): Generator<Buffer> {
  for (let at = start; at <= end; ) {
    const from = at % round.length;
    const piece = round.subarray(from, from + end + 1 - at);
    yield piece;
    at += piece.length;
  }
}

interface Range {
  start?: number;
  end?: number;
}

/** Answers with all of something or the part that was asked for, or with nothing if the browser has it. */
async function sendParts(
  request: FastifyRequest,
  reply: FastifyReply,
  type: string,
  tag: string,
  size: number,
  read: (range: Range) => Readable,
): Promise<void> {
  reply.type(type).header('cache-control', 'no-cache').header('etag', `"${tag}"`).header('accept-ranges', 'bytes');
  if (request.headers['if-none-match'] === `"${tag}"`) {
    await reply.code(304).send();
    return;
  }
  const range = partOf(request.headers.range, size);
  if (range) reply.code(206).header('content-range', `bytes ${range.start}-${range.end}/${size}`);
  reply.header('content-length', range ? range.end - range.start + 1 : size);
  await reply.send(read(range ?? {}));
}

function typeOf(file: string): string {
  return types[extname(file).toLowerCase()] ?? 'application/octet-stream';
}

/** The path of an address below a folder, or null when it leads out of it. */
function inside(folder: string, path: string): string | null {
  let plain: string;
  try {
    plain = decodeURIComponent(path);
  } catch {
    return null;
  }
  const file = normalize(join(folder, plain));
  return plain.includes('\0') || !file.startsWith(normalize(folder + sep)) ? null : file;
}

function partOf(header: string | undefined, size: number): { start: number; end: number } | null {
  const [, from = '', to = ''] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  if (!from && !to) return null;
  const start = from ? Number(from) : Math.max(0, size - Number(to));
  const end = from && to ? Math.min(Number(to), size - 1) : size - 1;
  return start <= end ? { start, end } : null;
}
