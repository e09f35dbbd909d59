import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { extname, join, normalize, sep } from 'node:path';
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
export async function sendFile(
  request: FastifyRequest,
  reply: FastifyReply,
  folder: string,
  path: string,
  type?: string,
): Promise<boolean> {
  const file = inside(folder, path);
  const facts = file ? await stat(file).catch(() => null) : null;
  if (!file || !facts?.isFile()) return false;

  const tag = `"${facts.size.toString(36)}-${Math.floor(facts.mtimeMs).toString(36)}"`;
  reply
    .type(type ?? types[extname(file).toLowerCase()] ?? 'application/octet-stream')
    .header('cache-control', 'no-cache')
    .header('etag', tag)
    .header('accept-ranges', 'bytes');
  if (request.headers['if-none-match'] === tag) {
    await reply.code(304).send();
    return true;
  }
  const range = partOf(request.headers.range, facts.size);
  if (range) reply.code(206).header('content-range', `bytes ${range.start}-${range.end}/${facts.size}`);
  reply.header('content-length', range ? range.end - range.start + 1 : facts.size);
  await reply.send(createReadStream(file, range ?? {}));
  return true;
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
