import { useState } from 'react';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useLatest } from '@/foundation/hooks/useLatest';
import { NEW_ENTRY, useOneAtATime } from '@/foundation/hooks/useOneAtATime';
import { endFailureOf, showFailure } from '@/foundation/messages/failures';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { Problem } from '@/foundation/resultEnvelope';
import type { Family } from '@/state/actionTypes';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';
import type { Outcome } from '@/state/outcome';
import type { RootState } from '@/state/rootReducer';
import { isCustomer } from '@/state/signInFlag';
import { whenSettled } from '@/state/whenSettled';

/** The outcome of saving an entry. If it is not saved and has no `problem`, it was never sent. */
export interface SaveResult {
  isSaved: boolean;
  problem?: string;
}

export function saveResultOf<C extends Family>(outcome: Outcome<C> | undefined): SaveResult {
  const hasFailed = outcome?.kind === 'refused' || outcome?.kind === 'failure';
  return {
    isSaved: outcome?.kind === 'success',
    problem: hasFailed ? outcome.message : undefined,
  };
}

interface SavedEntriesOptions<Response, Lists> {
  /** The handle of the requests that load the lists. */
  list: {
    send: () => Promise<{ kind: string; result?: Response }>;
    pending: boolean;
    failure: Pick<Problem, 'httpStatus'> | undefined;
    result: unknown;
  };
  listsIn: (response: Response) => Partial<Lists> | undefined;
  /** Whose requests load them on any screen, or after a change that got no response. */
  listFamilies: Family[];
  /** Whether a change is under way, on any screen. */
  isChanging: (state: RootState) => boolean;
}

/**
 * What a customer's addresses and cards have in common: they are loaded at every focus, and change
 * one at a time.
 */
export function useSavedEntries<Response, Lists extends object>({
  list,
  listsIn,
  listFamilies,
  isChanging,
}: SavedEntriesOptions<Response, Lists>) {
  const dispatch = useAppDispatch();
  const [lists, setLists] = useState<Lists>();
  const { run, changing, busy } = useOneAtATime(useAppSelector(isChanging));

  /** A list that the response lacks stays as it is. */
  function show(received: Partial<Lists> | undefined) {
    if (!received) return;
    const present = Object.fromEntries(
      Object.entries(received).filter(([, list]) => Array.isArray(list)),
    ) as Partial<Lists>;
    setLists((shown) => ({ ...shown, ...present }) as Lists);
  }

  // The back end may say so of a newcomer, who has nothing saved yet.
  const isNoneFound = list.failure?.httpStatus === 404;
  if (isNoneFound && !lists) setLists({} as Lists);

  const isLoading = useLatest(list.pending);
  const reload = () => void list.send();
  useOnFocus(reload);
  useOnWake(reload);
  useOnSignOut(() => setLists(undefined));

  /** Takes the lists that a change has brought, if any. */
  function receive(changed: Partial<Lists> | undefined) {
    if (changed) show(changed);
    // A load that began before the change would bring the old lists back.
    if (!changed || isLoading.current) reload();
  }

  /** Sends a change, unless another one is under way. It stays busy until the lists are current. */
  const change = <Result>(id: string, send: () => Promise<Result>) =>
    run(id, send, () => dispatch(whenSettled(listFamilies)));

  const save = async <C extends Family>(id: string, send: () => Promise<Outcome<C>>) =>
    saveResultOf(await change(id, send));

  /**
   * Whether another device has changed an entry since it was shown here. `facts` are what is shown
   * of it. The lists are current afterwards, unless the session has turned out to be over.
   */
  async function isOutdated(facts: (lists: Partial<Lists> | undefined) => string | undefined) {
    const { kind, result } = await list.send();
    // If the load has failed, the change is made all the same, so nobody must be asked to try again.
    listFamilies.forEach(endFailureOf);
    const newest = kind === 'success' && result ? facts(listsIn(result)) : undefined;
    return newest !== undefined && newest !== facts(lists);
  }

  /** Saves an edit, unless it would undo another device's: the form shows that first. */
  const edit = async <C extends Family>(
    id: string,
    facts: Parameters<typeof isOutdated>[0],
    send: () => Promise<Outcome<C>>,
  ): Promise<SaveResult> => {
    if (await isOutdated(facts)) return { isSaved: false, problem: AlertMessage.ChangedElsewhere };
    return isCustomer() ? save(id, send) : { isSaved: false };
  };

  /** Removes an entry, unless another device has changed it: the page shows that first. */
  const remove = (
    id: string,
    facts: Parameters<typeof isOutdated>[0],
    { family }: { family: Family },
    send: () => unknown,
  ) =>
    change(id, async () => {
      if (await isOutdated(facts)) showFailure(AlertMessage.ChangedElsewhere, family);
      else if (isCustomer()) await send();
    });

  const add = <C extends Family>(send: () => Promise<Outcome<C>>) => save(NEW_ENTRY, send);

  return {
    /** Nothing until a response has come. */
    lists,
    setLists,
    /** The last load has failed. A response without any lists is no empty list. */
    hasFailed:
      !list.pending &&
      !isNoneFound &&
      (list.failure ?? (lists ? undefined : list.result)) !== undefined,
    isLoading: list.pending,
    reload,
    show,
    receive,
    change,
    edit,
    remove,
    add,
    /** A change is under way, and no other is accepted. */
    busy,
    /** The id of the entry that is being changed. */
    changing,
  };
}
