export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

interface Appointment {
  time: number;
  action: () => void;
}

export type Clock = ReturnType<typeof createClock>;

/**
 * The shop's time and its diary. It sets no timers: whoever looks at the shop calls `catchUp`
 * first, so turning the clock by a day has the same effect as waiting for one.
 */
export function createClock(frozenAt?: number) {
  const diary: Appointment[] = [];
  let turnedBy = 0;
  let pretended: number | undefined;

  const present = () => (frozenAt ?? Date.now()) + turnedBy;
  const now = () => pretended ?? present();

  function at(time: number, action: () => void) {
    const firstLater = diary.findIndex((appointment) => appointment.time > time);
    diary.splice(firstLater < 0 ? diary.length : firstLater, 0, { time, action });
  }

  /** Repeats until the returned function is called. */
  function every(interval: number, action: () => void) {
    let stopped = false;
    const plan = () =>
      at(now() + interval, () => {
        if (stopped) return;
        plan();
        action();
      });
    plan();
    return () => {
      stopped = true;
    };
  }

  /** Acts as if it were another time. */
  function asOf<Result>(time: number, action: () => Result) {
    const before = pretended;
    pretended = time;
    try {
      return action();
    } finally {
      pretended = before;
    }
  }

  /** For what takes real time. A clock that stands still has to be turned this far. */
  const wait = (duration: number) =>
    new Promise<void>((resolve) => {
      if (frozenAt === undefined) setTimeout(resolve, duration);
      else at(present() + duration, resolve);
    });

  function catchUp() {
    const until = present();
    while (diary[0] && diary[0].time <= until) {
      const { time, action } = diary[0];
      diary.shift();
      asOf(time, action);
    }
  }

  function advance(duration: number) {
    turnedBy += duration;
    catchUp();
  }

  return { now, at, every, wait, asOf, catchUp, advance };
}
