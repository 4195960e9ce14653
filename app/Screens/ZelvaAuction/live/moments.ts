let latest = 0;

/**
 * Numbers requests and live messages in their order. Unlike timestamps, the numbers are unique and
 * don't depend on the clock.
 */
export const nextMoment = () => (latest += 1);
