let latest = 0;

/**
 * A place in the order of what this client sends and receives. Unlike a time, no two are the same
 * and a corrected clock does not disturb them.
 */
export const nextMoment = () => (latest += 1);
