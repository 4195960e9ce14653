import { useRef, useState } from 'react';

/**
 * Runs the changes of a list one at a time, and ignores any that is started meanwhile.
 * `busyElsewhere` covers a change that another screen, or an earlier visit, has under way.
 */
export function useOneAtATime(busyElsewhere = false) {
  const [changing, setChanging] = useState<string>();
  const isRunning = useRef(false);

  /** Says whether the change was started. */
  function run(id: string, change: () => Promise<unknown>) {
    if (isRunning.current || busyElsewhere) return false;
    isRunning.current = true;
    setChanging(id);
    void change().finally(() => {
      isRunning.current = false;
      setChanging(undefined);
    });
    return true;
  }

  return { run, changing, busy: busyElsewhere || changing !== undefined };
}

/** Stands for the id of an entry that is being added. */
export const NEW_ENTRY = '';
