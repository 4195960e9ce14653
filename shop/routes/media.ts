/*
 * Serves pictures and videos from the media folder, and a live stream as both an HLS playlist and
 * a DASH manifest. Every file goes through one function, which checks the path, reads the file,
 * cuts out the part asked for and sets the headers. The playlist and manifest are made anew from
 * the current time at each call, so they must not be cached, while files may be kept for an hour.
 */
import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import type { FastifyReply } from 'fastify';
import { liveManifest, livePlaylist } from '../catalogue/liveStream.ts';
import { smallTwinOf } from '../catalogue/looks.ts';
import { refuse } from '../core/refusal.ts';
import type { Call, Routes } from '../http/router.ts';
import { DASH_FOLDER, STREAM_FOLDER } from '../model/urls.ts';

const MEDIA_FOLDER = 'shop/media';
/**
 * One folder, one name and one extension. Dots are allowed only before the extension, so
 * "../media/a.webp" fails and a path cannot climb out of the media folder.
 */
const SAFE_PATH = /^[\w-]+\/[\w-]+\.\w+$/;
const HAS_SMALL_TWIN = /^(products|reviews)\//;
const SMALL_WIDTH = 400;

/** Chromium's player gives up on a live stream whose segments all arrive before it has started. */
const SEGMENT_DELAY = 200;

const CONTENT_TYPES: Record<string, string> = {
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.mp4': 'video/mp4',
  '.m4s': 'video/iso.segment',
};

/** Video players ask for parts of a file, and Apple's insist on getting them. */
function askedPart(file: Buffer, { headers }: Call, reply: FastifyReply) {
  // Only a single range with a start is understood. Other forms, such as "bytes=-500" or a list of
  // ranges, get the whole file with the usual status.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? [];
  if (from === undefined) return file;
  const first = Number(from);
  // An end that is left out or too high becomes the last byte: of 100 bytes, both "90-" and
  // "90-500" give 90-99.
  const last = Math.min(to ? Number(to) : Infinity, file.length - 1);
  // Holds for a start beyond the end of the file and for a reversed range such as 5-2.
  if (first > last) refuse('The file has no such part.', 416);
  reply.status(206).header('content-range', `bytes ${first}-${last}/${file.length}`);
  // The end of subarray is exclusive while that of a range is inclusive, hence the 1.
  return file.subarray(first, last + 1);
}

async function sendMedia(path: string, call: Call, reply: FastifyReply) {
  const missing = () => refuse('There is no such file.', 404);
  const type = CONTENT_TYPES[extname(path)];
  if (!type || !SAFE_PATH.test(path)) return missing();
  // Any failure to read is answered as a missing file. The media headers follow only after this
  // line, so a refusal does not carry them.
  const part = askedPart(await readFile(join(MEDIA_FOLDER, path)).catch(missing), call, reply);
  reply.type(type).headers({ 'cache-control': 'max-age=3600', 'accept-ranges': 'bytes' });
  return part;
}

export const mediaRoutes: Routes = (_shop, on) => {
  on.plain('GET /media/*', (call, reply) => {
    const path = call.params['*'] ?? '';
    // A missing or unreadable width becomes NaN, which fails the comparison and leaves the full
    // picture.
    const isSmall = HAS_SMALL_TWIN.test(path) && Number(call.query.w) <= SMALL_WIDTH;
    return sendMedia(isSmall ? smallTwinOf(path) : path, call, reply);
  });

  on.plain(`GET ${STREAM_FOLDER}/index.m3u8`, (_call, reply) => {
    reply.type('application/vnd.apple.mpegurl').header('cache-control', 'no-store');
    // Real time: a player stalls when the shop's clock jumps or stands still.
    return livePlaylist(Date.now());
  });

  on.plain(`GET ${STREAM_FOLDER}/:file`, async (call, reply) => {
    await pause(SEGMENT_DELAY);
    // The folder is put in front before the path is checked, so a file name with an encoded slash
    // has one slash too many and is refused.
    return sendMedia(`live/${call.params.file}`, call, reply);
  });

  on.plain(`GET ${DASH_FOLDER}/master.mpd`, (_call, reply) => {
    reply.type('application/dash+xml').header('cache-control', 'no-store');
    return liveManifest(Date.now());
  });

  on.plain(`GET ${DASH_FOLDER}/:file`, (call, reply) =>
    sendMedia(`dash/${call.params.file}`, call, reply),
  );
};
