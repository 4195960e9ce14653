/*
 * Checks the endless broadcast by stepping the clock one segment at a time and comparing what a
 * player would see. `entriesAt` reads a playlist back into numbered files for the first two tests;
 * the third takes the periods out of the DASH manifest.
 */
import { LIVE_RECORDING, liveManifest, livePlaylist } from './liveStream.ts';

const { segments, segmentSeconds } = LIVE_RECORDING;
/**
 * Midnight UTC on 1 June, as months count from 0. A day holds exactly 1800 rounds of 48 seconds,
 * so step 0 is the start of a round.
 */
const SOME_DAY = Date.UTC(2026, 5, 1);

/** Each segment as a player numbers it. */
function entriesAt(step: number) {
  const lines = livePlaylist(SOME_DAY + step * segmentSeconds * 1000).split('\n');
  const tag = (name: string) => Number(lines.find((line) => line.startsWith(name))?.split(':')[1]);
  let sequence = tag('#EXT-X-MEDIA-SEQUENCE');
  let timeline = tag('#EXT-X-DISCONTINUITY-SEQUENCE');
  return lines.flatMap((line) => {
    // The tag stands before the segment it applies to, so the count rises before that file is
    // recorded.
    if (line === '#EXT-X-DISCONTINUITY') timeline++;
    return line && !line.startsWith('#') ? [{ file: line, sequence: sequence++, timeline }] : [];
  });
}

/**
 * 24 steps, enough for the window to pass the end of the recording more than once.
 */
const twoRounds = Array.from({ length: 2 * segments }, (_, step) => step);

test('the window slides on by one segment and never renumbers the others', () => {
  for (const step of twoRounds) {
    expect(entriesAt(step + 1).slice(0, -1)).toEqual(entriesAt(step).slice(1));
  }
});

test('a new timeline begins exactly where the recording begins again', () => {
  for (const step of twoRounds) {
    const [before, after] = entriesAt(step);
    const restarts = after?.file === 'segment-0.m4s';
    expect(after?.timeline).toBe(Number(before?.timeline) + (restarts ? 1 : 0));
  }
});

test('the DASH periods follow each other without a gap, and cover the whole window', () => {
  for (const step of twoRounds) {
    const now = SOME_DAY / 1000 + step * segmentSeconds;
    const manifest = liveManifest(now * 1000);
    const depth = Number(/timeShiftBufferDepth="PT(\d+)S"/.exec(manifest)?.[1]);
    const [earlier, later] = [...manifest.matchAll(/start="PT(\d+)S" duration="PT(\d+)S"/g)].map(
      ([, start, length]) => ({ start: Number(start), end: Number(start) + Number(length) }),
    );

    // Hardest at step 0: the current round has only just begun, so the previous period must hold
    // the full 24 seconds.
    expect(earlier?.start).toBeLessThanOrEqual(now - depth);
    expect(earlier?.end).toBe(later?.start);
    expect(later?.end).toBeGreaterThan(now);
  }
});
