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

/** The same recording in `shop/media/dash/`, where each track has segments of its own. */
const DASH_TRACKS = {
  video: 'codecs="avc1.4d401e" bandwidth="160000" width="640" height="360"',
  audio: 'codecs="mp4a.40.2" bandwidth="28000" audioSamplingRate="48000"',
};

const adaptationSet = ([track, format]: [string, string], id: number) => `
    <AdaptationSet id="${id}" contentType="${track}" mimeType="${track}/mp4" startWithSAP="1">
      <SegmentTemplate timescale="1" duration="${LIVE_RECORDING.segmentSeconds}" startNumber="1"
        initialization="${track}-init.mp4" media="${track}-$Number$.m4s"/>
      <Representation id="${track}" ${format}/>
    </AdaptationSet>`;

/**
 * The DASH manifest at a clock time. Each round of the recording is a period of its own, because
 * its time stamps begin again; the previous round is listed for players that are a little behind.
 */
export function liveManifest(nowMs: number): string {
  const { segments, segmentSeconds } = LIVE_RECORDING;
  const roundSeconds = segments * segmentSeconds;
  const current = Math.floor(nowMs / 1000 / roundSeconds);
  const now = new Date(nowMs).toISOString();
  const tracks = Object.entries(DASH_TRACKS).map(adaptationSet).join('');
  const period = (round: number) => `
  <Period id="${round}" start="PT${round * roundSeconds}S" duration="PT${roundSeconds}S">${tracks}
  </Period>`;

  return `<?xml version="1.0" encoding="utf-8"?>
<MPD xmlns="urn:mpeg:dash:schema:mpd:2011" profiles="urn:mpeg:dash:profile:isoff-live:2011"
  type="dynamic" availabilityStartTime="1970-01-01T00:00:00Z" publishTime="${now}"
  minimumUpdatePeriod="PT${segmentSeconds}S" minBufferTime="PT${segmentSeconds}S"
  suggestedPresentationDelay="PT${3 * segmentSeconds}S"
  timeShiftBufferDepth="PT${SEGMENTS_IN_WINDOW * segmentSeconds}S">${period(current - 1)}${period(current)}
  <UTCTiming schemeIdUri="urn:mpeg:dash:utc:direct:2014" value="${now}"/>
</MPD>
`;
}
