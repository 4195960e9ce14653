import { useEffect, useRef } from 'react';

/** For work that outlives its component: tells at the time of the call whether that still exists. */
export function useIsMounted() {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return () => isMounted.current;
}
