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
  /** The server's own words, if it gave any. */
  message?: string;
}

/** Ignored, replaced or cut off: there is nothing to act on and nothing to say. */
export const dropped = { kind: 'dropped' } as const;

/** How a request ended for whoever asked. */
export type Outcome<F extends Family> = Success<F> | Failure<F> | typeof dropped;
