import type { RecentlyOnAirFilter } from '@/foundation/constants/recentlyOnAir';

export type RecentlyOnAirParams = { filter?: RecentlyOnAirFilter };

export type LiveTvReturnParams = { openPopup?: 'open'; email?: string };

export type LiveStreamingParams = { title?: string; link?: string };

/** The player starts with sound only when `checkVideoMuteStatus` is false. */
export type FullScreenLiveTVParams = { checkVideoMuteStatus?: boolean };
