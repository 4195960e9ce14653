import { useCallback, useRef, useState } from 'react';
import { useIsMounted } from '@/foundation/hooks/useIsMounted';
import { useLatest } from '@/foundation/hooks/useLatest';
import type { PayloadArguments, RequestCreator, Ticket } from './actionRecords';
import type { Family } from './actionTypes';
import { useAppDispatch } from './hooks';
import { useOnSignOut } from './listening';
import { dropped, type Failure, type Outcome, type Refused, type Success } from './outcome';
import type { Payload, Result } from './requests';

export interface RequestOptions<F extends Family> {
  onSuccess?: (success: Success<F>) => void;
  /** Shows why the request was refused or failed. Without it, a snackbar does. */
  onFailure?: (problem: Refused<F> | Failure<F>) => void;
  /** The screen shows `failure` or the outcome of `send` itself, so no snackbar does. */
  showsFailure?: boolean;
  /** Unlike `onSuccess` and `onFailure`, it also runs when the screen has closed before the response. */
  onSettled?: (outcome: Outcome<F>) => void;
  /** Requests that name the same queue, on any screen, wait for each other. None is replaced. */
  queue?: string;
}

export interface RequestHandle<F extends Family> {
  /** Stable between renders. Await it to send one request after another. */
  send: (...payload: PayloadArguments<F>) => Promise<Outcome<F>>;
  /** Discards the result, the failure and any request in flight. Stable between renders. */
  reset: () => void;
  pending: boolean;
  /** The payloads in flight, oldest first. */
  pendingFor: Payload<F>[];
  /** The last successful result. It survives later requests and failures, but not a sign-out. */
  result: Result<F> | undefined;
  /** The payload that produced `result`. */
  resultFor: Payload<F> | undefined;
  /** Why the last request was refused or failed, until the next one is sent. */
  failure: Refused<F> | Failure<F> | undefined;
}

interface Progress<F extends Family> {
  open: { ticket: Ticket; payload: Payload<F> }[];
  success?: Success<F>;
  failure?: Refused<F> | Failure<F>;
}

function settled<F extends Family>(progress: Progress<F>, ticket: Ticket, outcome: Outcome<F>) {
  const open = progress.open.filter((request) => request.ticket !== ticket);
  if (outcome.kind === 'success') return { open, success: outcome };
  if (outcome.kind === 'dropped') return { ...progress, open };
  return { ...progress, open, failure: outcome };
}

/** Sends requests of one family and receives their outcomes, never those of another screen. */
export function useRequest<F extends Family>(
  creator: RequestCreator<F>,
  options: RequestOptions<F> = {},
): RequestHandle<F> {
  const dispatch = useAppDispatch();
  const [progress, setProgress] = useState<Progress<F>>({ open: [] });
  const latest = useLatest({ creator, ...options, hasResult: progress.success !== undefined });
  const owner = useRef(Symbol());
  const isMounted = useIsMounted();

  useOnSignOut(() => setProgress(({ open }) => ({ open })));

  const isClosed = useCallback(
    (ticket: Ticket) => !isMounted() || ticket.owner !== owner.current,
    [isMounted],
  );

  // Effects depend on `send` and `reset`, so they must be stable even without the compiler.
  const send = useCallback(
    async (...payload: PayloadArguments<F>): Promise<Outcome<F>> => {
      const action = latest.current.creator(...payload);
      const ticket: Ticket = {
        owner: owner.current,
        queue: latest.current.queue,
        showsFailure(isLoad) {
          const { onFailure, showsFailure, hasResult } = latest.current;
          // Nobody misses the content of a closed page, but everybody wants to know of a failed change.
          if (isClosed(ticket)) return isLoad;
          return showsFailure || onFailure !== undefined || (isLoad && !hasResult);
        },
      };
      setProgress(({ open, success }) => ({
        open: [...open, { ticket, payload: action.payload }],
        success,
      }));

      const outcome = await dispatch<F>({ ...action, meta: { ticket } });
      latest.current.onSettled?.(outcome);
      if (isClosed(ticket)) return dropped;

      setProgress((current) => settled(current, ticket, outcome));
      if (outcome.kind === 'success') latest.current.onSuccess?.(outcome);
      else if (outcome.kind !== 'dropped') latest.current.onFailure?.(outcome);
      return outcome;
    },
    [dispatch, latest, isClosed],
  );

  const reset = useCallback(() => {
    owner.current = Symbol();
    setProgress({ open: [] });
  }, []);

  return {
    send,
    reset,
    pending: progress.open.length > 0,
    pendingFor: progress.open.map((request) => request.payload),
    result: progress.success?.result,
    resultFor: progress.success?.payload,
    failure: progress.failure,
  };
}
