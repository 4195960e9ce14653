const TIME_ZONE = 'America/Chicago';

let studioFormat: Intl.DateTimeFormat | undefined;

/** The parts of a time as the clock in the studio shows it. */
export function studioTime(time: number) {
  studioFormat ??= new Intl.DateTimeFormat('en-US', {
    timeZone: TIME_ZONE,
    timeZoneName: 'short',
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
    hour: 'numeric',
    minute: '2-digit',
  });
  const parts = Object.fromEntries(
    studioFormat.formatToParts(time).map(({ type, value }) => [type, value]),
  );
  return {
    date: `${parts.month}/${parts.day}/${parts.year}`,
    clock: `${parts.hour}:${parts.minute}`,
    meridiem: `${parts.dayPeriod}`,
    timeZone: `${parts.timeZoneName}`,
  };
}

/** "Tuesday, March 16" */
export const dayText = (time: number) =>
  new Date(time).toLocaleDateString('en-US', {
    timeZone: TIME_ZONE,
    weekday: 'long',
    month: 'long',
    day: 'numeric',
  });

export const isoText = (time: number) => new Date(time).toISOString();
