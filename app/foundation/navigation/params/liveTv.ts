import type { RecentlyOnAirFilter } from '@/foundation/constants/recentlyOnAir';

export type RecentlyOnAirParams = { filter?: RecentlyOnAirFilter };

/** How the pages that a recently-on-air list opens find their way back to it. */
export interface LiveTvReturnParams {
  product: RecentlyOnAirParams & { screenName: 'LiveTVShow' | 'RecentlyOnAir' };
  login: RecentlyOnAirParams & { screenName: ReturnIdentity };
  settings: RecentlyOnAirParams & { screenName: ReturnIdentity };
  confirmation: RecentlyOnAirParams & { fromScreen: ReturnIdentity };
}

/** "RecentlyOnAirPLP" is the block on the Live TV tab. */
type ReturnIdentity = 'RecentlyOnAir' | 'RecentlyOnAirPLP';

/** The way back from the terms page into the guest's sheet, with what had been typed there. */
export type GuestSheetParams = { openPopup?: 'open' | 'close'; email?: string };

export type LiveStreamingParams = { title?: string; link?: string };

/** The player starts with sound only when `checkVideoMuteStatus` is false. */
export type FullScreenLiveTVParams = { checkVideoMuteStatus?: boolean };
