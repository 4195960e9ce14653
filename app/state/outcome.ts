import type { Problem } from '@/foundation/resultEnvelope';
import type { Family } from './actionTypes';
import type { Payload, Result } from './requests';

export interface Success<F extends Family> {
  kind: 'success';
  /** What was sent. */
  payload: Payload<F>;
  result: Result<F>;
}

/** The server declined, so nothing was done. */
export interface Refused<F extends Family> extends Problem {
  kind: 'refused';
  /** What was sent. */
  payload: Payload<F>;
  /** The result that came with an `errorCode`. */
  result?: Result<F>;
}

/** A change may have been made nevertheless. */
export interface Failure<F extends Family> extends Problem {
  kind: 'failure';
  /** What was sent. */
  payload: Payload<F>;
}

/** Ignored, replaced or cut off by a sign-out: there is nothing to act on and nothing to show. */
export interface Dropped {
  kind: 'dropped';
  /** It was never sent, because its lane was taken. */
  wasIgnored?: true;
}

/** The server doesn't know what was asked for, so another try can't help. */
export const isMissing = (outcome: Outcome<Family>) =>
  outcome.kind === 'refused' && (outcome.httpStatus === 400 || outcome.httpStatus === 404);

export const dropped: Dropped = { kind: 'dropped' };
export const ignored: Dropped = { kind: 'dropped', wasIgnored: true };

/** How a request ended, as its sender sees it. */
export type Outcome<F extends Family> = Success<F> | Refused<F> | Failure<F> | Dropped;

/**
 * For `useForm`: a refusal shows under the field that caused it, a failure above the button. Where
 * no page can show what a failed change has done, `unconfirmed` says so.
 */
export function formErrors<F extends Family, Field extends string>(
  outcome: Outcome<F>,
  field: Field,
  unconfirmed?: string,
) {
  const errors: { [Name in Field]?: string } & { form?: string } = {};
  if (outcome.kind === 'refused') return { ...errors, [field]: outcome.message };
  if (outcome.kind === 'failure') {
    return { ...errors, form: outcome.reason ?? unconfirmed ?? outcome.message };
  }
  return errors;
}
