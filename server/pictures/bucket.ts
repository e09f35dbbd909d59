import { extname, join } from 'node:path';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { ErrorCodes } from '../refusal.ts';
import { failure } from '../routing.ts';
import { sendFile, sendRepeated } from '../files.ts';
import { drawPicture } from './draw.ts';

const bucket = join(import.meta.dirname, '../bucket');
/** The app's own pictures stand in the bucket too, under "assets/". */
const packaged = join(import.meta.dirname, '../../src/assets');
/** Sounds without an end are kept as one round of about 40 seconds, and last for half an hour. */
const rounds = 45;
const photos = ['.png', '.jpg', '.jpeg', '.webp', '.gif'];
const pictures = ['.svg', ...photos, ''];
const resolution = /(^|\/)(thumbs-)?high\//;

/**
 * Sends a file of the asset bucket. Photos lie in a folder for each resolution, which share one file here: "x/a.jpg" is
 * sent for "x/high/a.jpg". A picture that nobody drew is drawn, always the same for the same name.
 */
export async function sendFromBucket(request: FastifyRequest, reply: FastifyReply): Promise<FastifyReply> {
  const address = (request.params as { '*': string })['*'];
  if (isInWrongFolder(address)) {
    return reply.code(404).send(failure(`The bucket has ${address} in another folder.`, ErrorCodes.UNKNOWN_CALL));
  }
  const path = address.replace(resolution, '$1');
  if (await sendFile(request, reply, bucket, path)) return reply;
  const round = path.replace(/\.mp3$/, '.loop.mp3');
  if (round !== path && (await sendRepeated(request, reply, bucket, round, rounds))) return reply;
  if (path.startsWith('assets/') && (await sendFile(request, reply, packaged, path.slice(7)))) return reply;
  const kind = extname(path).toLowerCase();
  // An SVG drawing may stand under any picture's name, since browsers go by the type that is sent.
  if (pictures.includes(kind)) {
    return reply.type('image/svg+xml').header('cache-control', 'max-age=600').send(drawPicture(path));
  }
  return reply.code(404).send(failure(`The bucket has no ${path}.`, ErrorCodes.UNKNOWN_CALL));
}

/** Only photos come in resolutions, and the app's own pictures don't. */
function isInWrongFolder(address: string): boolean {
  const kind = extname(address).toLowerCase();
  if (!kind || address.startsWith('assets/')) return false;
  return resolution.test(address) !== photos.includes(kind);
}
