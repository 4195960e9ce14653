import { useEffect, useState, type ComponentProps } from 'react';
import type { Freeze as RealFreeze } from 'react-freeze';

const real = jest.requireActual<{ Freeze: typeof RealFreeze }>('react-freeze');

let isOneFrozen = false;

/**
 * Freezes one covered screen at a time. Inside `act` React doesn't throttle Suspense retries, and
 * two frozen screens can reschedule each other until memory runs out.
 */
export function Freeze({ freeze, ...props }: ComponentProps<typeof RealFreeze>) {
  const [hasTurn, setHasTurn] = useState(false);

  useEffect(() => {
    if (!freeze || isOneFrozen) return;
    isOneFrozen = true;
    // eslint-disable-next-line react-hooks/set-state-in-effect -- the turn is known only now
    setHasTurn(true);
    return () => {
      isOneFrozen = false;
      setHasTurn(false);
    };
  }, [freeze]);

  return <real.Freeze {...props} freeze={freeze && hasTurn} />;
}
