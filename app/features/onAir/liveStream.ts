/*
 * Joins the configured base URL and the stream's path: the DASH manifest on Android, the HLS
 * playlist elsewhere.
 */
import { AppConfiguration } from '@/foundation/configuration';
import { isAndroid } from '@/platform/device';

const DASH_PATH = '/Content/DASH_DASH/Live/channel(ott)/master.mpd';
const HLS_PATH = '/Content/HLS_HLS/Live/channel(ott)/index.m3u8';

export const LIVE_STREAM_URL =
  AppConfiguration.liveStreamBaseURL + (isAndroid ? DASH_PATH : HLS_PATH);
