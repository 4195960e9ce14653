import { useRef, useState } from 'react';

/**
 * Runs the changes of a list one at a time, and ignores any that is started meanwhile.
 * `busyElsewhere` covers a change that another screen, or an earlier visit, has under way.
 */
export function useOneAtATime(busyElsewhere = false) {
  const [changing, setChanging] = useState<string>();
  const isRunning = useRef(false);

  /**
   * Resolves with the change's result, or with nothing if it was ignored. The list stays busy until
   * `afterwards` is done too.
   */
  async function run<Result>(
    id: string,
    change: () => Promise<Result>,
    afterwards?: () => Promise<unknown>,
  ): Promise<Result | undefined> {
    if (isRunning.current || busyElsewhere) return undefined;
    isRunning.current = true;
    setChanging(id);
    const result = change();
    void result.then(afterwards).finally(() => {
      isRunning.current = false;
      setChanging(undefined);
    });
    return result;
  }

  return { run, changing, busy: busyElsewhere || changing !== undefined };
}

/** Stands for the id of an entry that is being added. */
export const NEW_ENTRY = '';
