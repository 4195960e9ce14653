import type { PurchaseEnvelope, ResolvedEnvelope, ResultStatus } from '@/foundation/resultEnvelope';
import type { NamedFields } from '@/state/actionRecords';
import type { Family } from '@/state/actionTypes';
import type { PurchaseFamily } from '@/state/purchaseOutcome';
import type { Body, Payload, Result } from '@/state/requests';
import type { AppDispatch } from '@/state/storeTypes';
import type { FailureEvent } from './failureReport';

/** What a new request does while another is in flight in its lane. */
export type Concurrency =
  | 'replace'
  | 'ignore'
  /** It is sent when the other has settled. */
  | 'queue'
  /** It is sent only if the other fails. Among fallbacks the latest wins. */
  | 'fallback';

export interface Sent<F extends Family> {
  payload: Payload<F>;
  dispatch: AppDispatch;
}

export interface Succeeded<F extends Family> extends Sent<F> {
  result: Result<F>;
}

/** A side effect of a success. If it throws, the request and the other steps continue. */
export type Step<F extends Family> = (success: Succeeded<F>) => unknown;

/** How one family of requests is handled. A row lists only what differs from the defaults. */
export interface Row<F extends Family> {
  request: (payload: Payload<F>) => Promise<ResolvedEnvelope<Body<F>>>;
  /** Without a payload nothing is sent, and a silent FAIL is dispatched at once. */
  needsPayload?: true;

  /** Uses another family's lane. By default each family has its own. */
  sharesLaneWith?: Family;
  /** Splits the lane: only requests with the same key compete. */
  lane?: (payload: Payload<F>) => string;
  /** Default: 'replace', so the latest request wins. */
  concurrency?: (payload: Payload<F>) => Concurrency;
  /** What a sign-out does to a request in flight. By default it is dropped. */
  atSignOut?: 'resend' | 'continue';

  /** The result codes that count as success. Default: 1. */
  succeedsOn?: readonly ResultStatus[];
  /** What SUCCESS carries. Default: the response body. */
  result?: (envelope: ResolvedEnvelope<Body<F>>) => Result<F>;
  /** Extra fields of SUCCESS. */
  adds?: (result: Result<F>) => NamedFields;
  /** Extra fields of every outcome action, which identify what the request was for. */
  about?: (payload: Payload<F>) => NamedFields;
  /** Persists the result before SUCCESS and never fails. From then on the run is not replaced. */
  stores?: (result: Result<F>, payload: Payload<F>) => Promise<void>;
  before?: readonly Step<F>[];
  after?: readonly Step<F>[];
  /** Run after a change was refused or has failed, to load again what the page may show wrongly. */
  rereads?: readonly ((sent: { dispatch: AppDispatch }) => unknown)[];
  /**
   * Called when a change got no response, to find out whether it was made. Resolves with its result,
   * or with nothing if it was not, and rejects if it can't tell. `shownBy` makes such a function.
   */
  recovers?: (sent: Sent<F>) => Promise<Result<F> | undefined>;
  /** What to say of a change that may have been made, if a second try would make it twice. */
  unconfirmed?: string;

  /** It only reads, and the page shows a failure in place of the missing content. */
  isLoad?: boolean;
  /** No snackbar shows a problem: the screen does, or the shopper need not know. */
  isSilent?: boolean;

  /** What is dispatched when the call resolves with another code. Default: a bare FAIL. */
  failsWith?: 'envelope' | 'bareError';
  /** ERROR carries only the envelope's `error`, not the whole envelope. */
  unwrapsError?: true;
  /** The analytics event for a refusal or failure. */
  failureEvent?: FailureEvent;
  clearsBeforeFailure?: readonly (() => { type: string })[];
  clearsAfterwards?: () => { type: string };
}

/** A family whose result is not the response body must define `result`. */
export type Worker<F extends Family> = Row<F> &
  ([Body<F>] extends [Result<F>] ? unknown : Required<Pick<Row<F>, 'result'>>) &
  (F extends PurchaseFamily ? PurchaseRow<F> : unknown);

interface PurchaseRow<F extends Family> {
  request: (payload: Payload<F>) => Promise<PurchaseEnvelope<Body<F>>>;
  /** Purchases never run in parallel, and `usePurchase` shows their outcomes. */
  concurrency?: never;
  isSilent?: never;
}

export type Workers = { [F in Family]: Worker<F> };
