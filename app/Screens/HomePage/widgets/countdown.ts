const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** What is left at `now` (milliseconds) until `endTime` (seconds). Whole days are not told. */
export function calculateTimeUnits(endTime: number, now: number) {
  const left = Math.max(0, Math.floor(endTime - now / 1000)) || 0;
  return {
    hours: Math.floor((left % DAY) / HOUR),
    minutes: Math.floor((left % HOUR) / MINUTE),
    seconds: left % MINUTE,
  };
}

export const formatTime = (units: number) => String(units).padStart(2, '0');
