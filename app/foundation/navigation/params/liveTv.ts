import type { RecentlyOnAirFilter } from '@/foundation/constants/recentlyOnAir';

export type RecentlyOnAirParams = { filter?: RecentlyOnAirFilter };

/** The way back from the terms page into the guest's sheet, with what had been typed there. */
export type GuestSheetParams = { openPopup?: 'open' | 'close'; email?: string };

export type LiveStreamingParams = { title?: string; link?: string };

/** The player starts with sound only when `checkVideoMuteStatus` is false. */
export type FullScreenLiveTVParams = { checkVideoMuteStatus?: boolean };
