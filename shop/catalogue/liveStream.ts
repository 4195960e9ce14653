/** The recording in `shop/media/live/` that the channel repeats for ever. */
export const LIVE_RECORDING = { segments: 12, segmentSeconds: 4 };

const SEGMENTS_IN_WINDOW = 6;

export const segmentName = (index: number) => `segment-${index}.m4s`;

/** Describes the tracks of all segments. */
export const INIT_SEGMENT = 'init.mp4';

/**
 * The HLS playlist at a clock time: the last few segments of an endless broadcast. It names its
 * files relative to itself, so it is to be served beside those of `shop/media/live/`.
 */
export function livePlaylist(nowMs: number): string {
  const { segments, segmentSeconds } = LIVE_RECORDING;
  const first = Math.max(0, Math.floor(nowMs / 1000 / segmentSeconds) - SEGMENTS_IN_WINDOW);
  const entries = Array.from({ length: SEGMENTS_IN_WINDOW }, (_, offset) => {
    const index = (first + offset) % segments;
    // The recording's time stamps begin again here, which a player must be told.
    const restart = index === 0 && offset > 0 ? ['#EXT-X-DISCONTINUITY'] : [];
    return [...restart, `#EXTINF:${segmentSeconds.toFixed(3)},`, segmentName(index)];
  });
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:6',
    `#EXT-X-TARGETDURATION:${segmentSeconds}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.floor(first / segments)}`,
    `#EXT-X-MAP:URI="${INIT_SEGMENT}"`,
    ...entries.flat(),
    '',
  ].join('\n');
}
