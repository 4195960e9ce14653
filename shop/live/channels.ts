const BACKLOG_LENGTH = 5000;

export interface LiveEvent {
  channel: string;
  message: unknown;
  /** Tenths of a microsecond since 1970; every event has a later one than the one before. */
  timetoken: bigint;
}

export type Channels = ReturnType<typeof createChannels>;

/** The live channels: the shop publishes, everybody else listens. */
export function createChannels(now: () => number) {
  const backlog: LiveEvent[] = [];
  const latest = new Map<string, LiveEvent>();
  const listeners = new Set<(event: LiveEvent) => void>();
  let lastTimetoken = 0n;

  function nextTimetoken() {
    const present = BigInt(now()) * 10_000n;
    lastTimetoken = present > lastTimetoken ? present : lastTimetoken + 1n;
    return lastTimetoken;
  }

  function publish(channel: string, message: unknown) {
    const event = { channel, message, timetoken: nextTimetoken() };
    backlog.push(event);
    if (backlog.length > BACKLOG_LENGTH) backlog.shift();
    latest.set(channel, event);
    [...listeners].forEach((listener) => listener(event));
  }

  /** Hears every channel until the returned function is called. */
  function listen(listener: (event: LiveEvent) => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  }

  return {
    publish,
    listen,
    nextTimetoken,
    latestOn: (channel: string) => latest.get(channel),
    since: (timetoken: bigint, channels: string[]) =>
      backlog.filter((event) => event.timetoken > timetoken && channels.includes(event.channel)),
  };
}
