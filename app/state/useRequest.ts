import { useCallback, useEffect, useRef, useState } from 'react';
import { useLatest } from '@/foundation/hooks/useLatest';
import type { PayloadArguments, RequestCreator, Ticket } from './actionRecords';
import type { Family } from './actionTypes';
import { useAppDispatch } from './hooks';
import { useOnSignOut } from './listening';
import { dropped, type Failure, type Outcome, type Success } from './outcome';
import type { Payload, Result } from './requests';

export interface RequestOptions<F extends Family> {
  onSuccess?: (success: Success<F>) => void;
  /** Most workers tell the shopper themselves; speak here only where the worker is silent. */
  onFailure?: (failure: Failure<F>) => void;
  /** Requests that name the same queue, on any screen, wait for each other. None is replaced. */
  queue?: string;
}

export interface RequestHandle<F extends Family> {
  /** Stays the same between renders. Await it to send one request after another. */
  send: (...payload: PayloadArguments<F>) => Promise<Outcome<F>>;
  /** Forgets the result, the failure and what is under way. Stays the same between renders. */
  reset: () => void;
  pending: boolean;
  /** The payloads under way, oldest first. */
  pendingFor: Payload<F>[];
  /** Of the last success. It stays through later requests and failures, until a sign-out. */
  result: Result<F> | undefined;
  /** The payload that `result` answers. */
  resultFor: Payload<F> | undefined;
  /** Until the next request. */
  failure: Failure<F> | undefined;
}

interface Progress<F extends Family> {
  open: { ticket: Ticket; payload: Payload<F> }[];
  success?: Success<F>;
  failure?: Failure<F>;
}

function settled<F extends Family>(progress: Progress<F>, ticket: Ticket, outcome: Outcome<F>) {
  const open = progress.open.filter((request) => request.ticket !== ticket);
  if (outcome.kind === 'success') return { open, success: outcome };
  if (outcome.kind === 'failure') return { ...progress, open, failure: outcome };
  return { ...progress, open };
}

/** Sends requests of one family and hears their outcomes, never those of another screen. */
export function useRequest<F extends Family>(
  creator: RequestCreator<F>,
  options: RequestOptions<F> = {},
): RequestHandle<F> {
  const dispatch = useAppDispatch();
  const latest = useLatest({ creator, ...options });
  const [progress, setProgress] = useState<Progress<F>>({ open: [] });
  const owner = useRef(Symbol());
  const isGone = useRef(false);

  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);

  useOnSignOut(() => setProgress(({ open }) => ({ open })));

  // Effects depend on these two, so their identity is a promise, not an optimisation.
  const send = useCallback(
    async (...payload: PayloadArguments<F>): Promise<Outcome<F>> => {
      const action = latest.current.creator(...payload);
      const ticket = { owner: owner.current, queue: latest.current.queue };
      setProgress(({ open, success }) => ({
        open: [...open, { ticket, payload: action.payload }],
        success,
      }));

      const outcome = await dispatch<F>({ ...action, meta: { ticket } });
      if (isGone.current || ticket.owner !== owner.current) return dropped;

      setProgress((current) => settled(current, ticket, outcome));
      if (outcome.kind === 'success') latest.current.onSuccess?.(outcome);
      if (outcome.kind === 'failure') latest.current.onFailure?.(outcome);
      return outcome;
    },
    [dispatch, latest],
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
