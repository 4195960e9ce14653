/*
 * Checks the media routes against the real files in the media folder: pictures by width, parts of
 * a video, and both kinds of live stream. One shop serves all the tests, as they only read. The
 * stream tests first fetch the playlist or manifest and then follow the names found in it, as a
 * player would.
 */
import { readFileSync } from 'node:fs';
import { LIVE_RECORDING } from '../catalogue/liveStream.ts';
import { smallTwinOf } from '../catalogue/looks.ts';
import { notable } from '../catalogue/notable.ts';
import { DASH_FOLDER, STREAM_FOLDER } from '../model/urls.ts';
import { stillShop } from '../testing/visit.ts';

const { api } = stillShop();
const [picture] = notable.plain.pictures;

// The widths lie on either side of the route's limit of 400. Without a query the width is NaN,
// which is not below any limit, so the full picture comes.
it.each([
  ['?w=46&h=46', smallTwinOf(picture)],
  ['?w=1024&h=1024', picture],
  ['', picture],
])('answers "%s" with the picture that is large enough', async (query, file) => {
  const { rawPayload } = await api.inject(`/media/${picture}${query}`);

  expect(rawPayload.equals(readFileSync(`shop/media/${file}`))).toBe(true);
});

it('serves a part of a video', async () => {
  const url = `/media/${notable.withVideo.video}`;
  // Both ends of a range count, so 4-7 is four bytes: the type of an MP4 file's first box.
  const response = await api.inject({ url, headers: { range: 'bytes=4-7' } });

  expect([response.statusCode, response.payload]).toEqual([206, 'ftyp']);
});

it('serves the segments that the playlist names', async () => {
  const playlist = (await api.inject(`${STREAM_FOLDER}/index.m3u8`)).payload;
  // Trimming first matters, because a closing line break would make the last entry an empty name.
  const segment = playlist.trim().split('\n').at(-1);

  expect((await api.inject(`${STREAM_FOLDER}/${segment}`)).statusCode).toBe(200);
});

it.each([
  ['video', 'vide'],
  ['audio', 'soun'],
])(
  'serves all that the DASH manifest names for the %s, as a track alone',
  async (track, handler) => {
    const get = (file = '') => api.inject(`${DASH_FOLDER}/${file}`);
    const { payload: manifest } = await get('master.mpd');
    // The "s" flag lets the dots cross line breaks, as the attributes may stand on several lines.
    const template = new RegExp(
      `contentType="${track}".*?startNumber="(\\d+)".*?initialization="(.+?)" media="(.+?)"`,
      's',
    );
    const [, first, init, media] = template.exec(manifest) ?? [];

    // Read as latin1, each byte is one character, so a pattern can count bytes in binary data.
    const header = (await get(init)).rawPayload.toString('latin1');
    expect(header.match(/(?<=hdlr.{8})(vide|soun)/gs)).toEqual([handler]);
    for (let index = 0; index < LIVE_RECORDING.segments; index++) {
      const segment = await get(media?.replace('$Number$', String(Number(first) + index)));
      // A segment has one "traf" box for each track in a fragment, so a single one means that no
      // other track is mixed in.
      expect(segment.rawPayload.toString('latin1').match(/traf/g)).toHaveLength(1);
    }
  },
);

it('serves nothing from outside its folder', async () => {
  // The slash is encoded so that the URL is not shortened before it reaches the route.
  const { statusCode } = await api.inject(`/media/..%2Fmedia%2F${picture}`);

  expect(statusCode).toBe(404);
});
