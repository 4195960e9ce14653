import type { ResolvedEnvelope, ResultStatus } from '@/foundation/resultEnvelope';
import type { NamedFields } from '@/state/actionRecords';
import type { Family } from '@/state/actionTypes';
import type { Body, Payload, Result } from '@/state/requests';
import type { AppDispatch } from '@/state/storeTypes';
import type { FailureEvent } from './failureReport';
import type { Notice } from './notices';

/** What a request does when another is under way in its lane. */
export type Concurrency =
  | 'replace'
  | 'ignore'
  /** It is sent when the other has ended. */
  | 'queue'
  /** It is sent only if the other fails. Among stand-ins the latest wins. */
  | 'fallback';

export interface Succeeded<F extends Family> {
  payload: Payload<F>;
  result: Result<F>;
  dispatch: AppDispatch;
}

/** Something that goes with a success. Should it throw, the request and the other steps go on. */
export type Step<F extends Family> = (success: Succeeded<F>) => unknown;

/** How one request is worked. A row says only what differs from the usual, given in brackets. */
export interface Row<F extends Family> {
  request: (payload: Payload<F>) => Promise<ResolvedEnvelope<Body<F>>>;
  /** Without a payload nothing is sent: FAIL follows at once, silently. */
  needsPayload?: true;

  /** Takes its turn with another family's requests (with its own family's). */
  sharesLaneWith?: Family;
  /** Only requests with the same key meet (all of the family do). */
  lane?: (payload: Payload<F>) => string;
  /** ('replace') */
  concurrency?: (payload: Payload<F>) => Concurrency;
  /** For a request under way: catalogue data is asked for again as the guest ('is cut off'). */
  atSignOut?: 'resend' | 'continue';

  /** The codes that count as success (1). */
  succeedsOn?: readonly ResultStatus[];
  /** What SUCCESS carries (the body). */
  result?: (envelope: ResolvedEnvelope<Body<F>>) => Result<F>;
  /** Further fields of SUCCESS. */
  adds?: (result: Result<F>) => NamedFields;
  /** Further fields of every outcome, which say what it was sent for. */
  about?: (payload: Payload<F>) => NamedFields;
  /** Ends before SUCCESS and never fails. Once it has begun, this request is not replaced. */
  stores?: (result: Result<F>, payload: Payload<F>) => Promise<void>;
  before?: readonly Step<F>[];
  after?: readonly Step<F>[];

  /** What is put when the call resolves with another code (a bare FAIL). */
  failsWith?: 'envelope' | 'bareError';
  /** How that is told (a toast). */
  notifyFail?: Notice;
  /** ERROR carries only the envelope's inner failure (the whole envelope). */
  unwrapsError?: true;
  /** How a rejection is told (a toast). */
  notify?: Notice;
  /** Counts rejections in analytics. */
  failureEvent?: FailureEvent;
  clearsBeforeFailure?: readonly (() => { type: string })[];
  clearsAfterwards?: () => { type: string };
}

/** A family whose result is not simply the body has to say how to get it. */
export type Worker<F extends Family> = Row<F> &
  ([Body<F>] extends [Result<F>] ? unknown : Required<Pick<Row<F>, 'result'>>);

export type Workers = { [F in Family]: Worker<F> };
