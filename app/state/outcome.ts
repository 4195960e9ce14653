import type { Rejection } from './actionRecords';
import type { Family } from './actionTypes';
import type { Payload, Result } from './requests';

export interface Success<F extends Family> {
  kind: 'success';
  /** What was sent. */
  payload: Payload<F>;
  result: Result<F>;
}

/** Has the `status` and `error` of the envelope, so `errorMessage(failure)` can show it. */
export interface Failure<F extends Family> extends Rejection {
  kind: 'failure';
  /** What was sent. */
  payload: Payload<F>;
  /** The server's message, if it sent one. */
  message?: string;
}

/** Ignored, replaced or cut off by a sign-out: there is nothing to act on and nothing to show. */
export interface Dropped {
  kind: 'dropped';
  /** It was never sent, because its lane was taken. */
  wasIgnored?: true;
}

export const dropped: Dropped = { kind: 'dropped' };
export const ignored: Dropped = { kind: 'dropped', wasIgnored: true };

/** How a request ended, as its sender sees it. */
export type Outcome<F extends Family> = Success<F> | Failure<F> | Dropped;
