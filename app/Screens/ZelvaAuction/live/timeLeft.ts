import { useIsPast, useNow } from '@/foundation/hooks/useNow';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

export interface AuctionTimeLeft {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

export function getTimeLeft(endDate: number, now: number): AuctionTimeLeft {
  const left = Math.max(0, endDate - now);
  return {
    days: Math.floor(left / DAY),
    hours: Math.floor((left % DAY) / HOUR),
    minutes: Math.floor((left % HOUR) / MINUTE),
    seconds: Math.floor((left % MINUTE) / SECOND),
  };
}

/** "2d 3h 4m 5s", and without the days when there are none. */
export const formatTime = ({ days, hours, minutes, seconds }: AuctionTimeLeft) =>
  `${days > 0 ? `${days}d ` : ''}${hours}h ${minutes}m ${seconds}s`;

/** Renders every second, so keep it in the smallest component that shows the time. */
export const useTimer = (endDate: number) => getTimeLeft(endDate, useNow());

/** True from the moment that a countdown would show only zeros. */
export const useIsTimeUp = (endDate = Infinity) => useIsPast(endDate - SECOND);

export const useIsNearClose = (endDate: number) => useIsPast(endDate - 2 * MINUTE);
