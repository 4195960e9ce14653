import { readFileSync } from 'node:fs';
import { smallTwinOf } from '../catalogue/looks.ts';
import { notable } from '../catalogue/notable.ts';
import { STREAM_FOLDER } from '../model/urls.ts';
import { stillShop } from '../testing/visit.ts';

const { api } = stillShop();
const [picture] = notable.plain.pictures;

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
  const answer = await api.inject({ url, headers: { range: 'bytes=4-7' } });

  expect([answer.statusCode, answer.payload]).toEqual([206, 'ftyp']);
});

it('serves the segments that the playlist names', async () => {
  const playlist = (await api.inject(`${STREAM_FOLDER}/index.m3u8`)).payload;
  const segment = playlist.trim().split('\n').at(-1);

  expect((await api.inject(`${STREAM_FOLDER}/${segment}`)).statusCode).toBe(200);
});

it('serves nothing from outside its folder', async () => {
  const { statusCode } = await api.inject(`/media/..%2Fmedia%2F${picture}`);

  expect(statusCode).toBe(404);
});
