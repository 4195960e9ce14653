import { useEffect, useState } from 'react';
import { latestPress } from '@/components/basics/taps';

/** Only then is it known whether a press has solved the problem: a sheet redraws after its page. */
const REDRAWN_MS = 50;

/** Counts how often the control that had brought the `problem` about is pressed again, in vain. */
export function useFurtherTries(problem: string | null | undefined) {
  const [tries, setTries] = useState(0);
  useEffect(() => {
    const cause = latestPress.control();
    if (!problem) return;
    let timer: ReturnType<typeof setTimeout>;
    const unsubscribe = latestPress.subscribe(() => {
      if (latestPress.control() !== cause) return;
      clearTimeout(timer);
      timer = setTimeout(() => setTries((count) => count + 1), REDRAWN_MS);
    });
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, [problem]);
  return tries;
}
