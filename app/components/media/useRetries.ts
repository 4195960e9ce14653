import { useEffect, useState } from 'react';
import { onReconnect } from '@/platform/reconnect';

const FIRST_RETRY_MS = 2000;

/**
 * Tries a picture that couldn't be loaded again: ever later, and as soon as the device is online
 * again. Each attempt needs an element of its own.
 */
export function useRetries(address: string | undefined) {
  const [failed, setFailed] = useState({ address, attempts: 0, isWaiting: false });
  const { attempts, isWaiting } =
    failed.address === address ? failed : { attempts: 0, isWaiting: false };

  useEffect(() => {
    if (!isWaiting) return undefined;
    const retry = () => setFailed({ address, attempts, isWaiting: false });
    const timer = setTimeout(retry, FIRST_RETRY_MS * 2 ** (attempts - 1));
    const stopListening = onReconnect(retry);
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [address, attempts, isWaiting]);

  return {
    attempts,
    isWaiting,
    onError: () => setFailed({ address, attempts: attempts + 1, isWaiting: true }),
  };
}
