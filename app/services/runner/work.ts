import { failureText, showFailure } from '@/foundation/messages/failures';
import {
  ResultCode,
  type Problem,
  type ResolvedEnvelope,
  type ResultStatus,
} from '@/foundation/resultEnvelope';
import type { LoadAction, NamedFields, Rejection } from '@/state/actionRecords';
import { typeOf, type Family, type Phase } from '@/state/actionTypes';
import type { Outcome } from '@/state/outcome';
import { isPurchase } from '@/state/purchaseOutcome';
import type { Result } from '@/state/requests';
import type { AppDispatch } from '@/state/storeTypes';
import { problemOf } from '../http/problemOf';
import { sessionEpoch } from '../session/sessionGate';
import { reportFailure } from './failureReport';
import type { Row } from './worker';

/* The steps of one request, from its LOAD to its last follow-up. The runner schedules them. */

export interface Job<F extends Family = Family> {
  family: F;
  worker: Row<F>;
  action: LoadAction<F>;
}

export type Completion<F extends Family = Family> =
  /** Has a problem if a 200 came with an `errorCode`. The slices treat that as a success. */
  | {
      phase: 'SUCCESS';
      fields: NamedFields & { result: Result<F>; status: number };
      problem?: Problem;
    }
  /** Without an envelope when nothing was sent. */
  | { phase: 'FAIL'; envelope?: ResolvedEnvelope; problem: Problem }
  | { phase: 'ERROR'; rejection: Rejection; problem: Problem };

export const lacksPayload = ({ worker, action }: Job) => worker.needsPayload && !action.payload;

export const notSent = (): Completion => ({
  phase: 'FAIL',
  problem: { kind: 'refused', message: failureText() },
});

/**
 * Changes that must not be made twice, of which the last got no response: it may still arrive. If the
 * read that could tell is refused, that holds back one more try, and no other: it may never work.
 */
const inDoubt = new Map<Family, 'unchecked' | 'heldBack'>();

/** A change whose response was lost succeeds if the back end turns out to have made it. */
export async function sendRequest<F extends Family>(job: Job<F>, dispatch: AppDispatch) {
  const { family, worker } = job;
  if (inDoubt.has(family)) {
    const epoch = sessionEpoch();
    const made = await lookUp(job, dispatch);
    if (made) return made;
    if (inDoubt.has(family) || epoch !== sessionEpoch()) return unanswered();
  }
  const completion = await callBackEnd(job);
  const { problem } = completion;
  if (problem?.kind !== 'failure') return completion;
  const made = await lookUp(job, dispatch);
  if (made) return made;
  if (worker.concurrency?.(job.action.payload) === 'ignore') inDoubt.set(family, 'unchecked');
  const message = problem.reason ?? worker.unconfirmed ?? problem.message;
  return { ...completion, problem: { ...problem, message } };
}

const unanswered = (): Completion => ({
  phase: 'ERROR',
  rejection: {},
  problem: { kind: 'failure', message: failureText() },
});

/** Resolves with the success of a change that was made after all. */
async function lookUp<F extends Family>({ family, worker, action }: Job<F>, dispatch: AppDispatch) {
  try {
    const result = await worker.recovers?.({ payload: action.payload, dispatch });
    inDoubt.delete(family);
    return result && succeeded(worker, result, ResultCode.success);
  } catch (failure) {
    const isRefused = Object(failure).cause === 'refused';
    if (isRefused && inDoubt.get(family) === 'heldBack') inDoubt.delete(family);
    else if (isRefused && inDoubt.has(family)) inDoubt.set(family, 'heldBack');
    return undefined;
  }
}

const succeeded = <F extends Family>(
  { adds }: Row<F>,
  result: Result<F>,
  status: ResultStatus,
  problem?: Problem,
): Completion<F> => ({ phase: 'SUCCESS', fields: { result, status, ...adds?.(result) }, problem });

/** Calls the builder synchronously, so that the request uses the current session. */
async function callBackEnd<F extends Family>({ worker, action }: Job<F>): Promise<Completion<F>> {
  try {
    const { problem, ...envelope } = await worker.request(action.payload);
    const { status, result: response } = envelope;
    if (!(worker.succeedsOn ?? [ResultCode.success]).includes(status)) {
      return { phase: 'FAIL', envelope, problem: problemOf({ response }) };
    }
    const result = worker.result ? worker.result(envelope) : (envelope.result.data as Result<F>);
    return succeeded(worker, result, status, problem);
  } catch (thrown) {
    const { problem, ...envelope }: Rejection = Object(thrown);
    return {
      phase: 'ERROR',
      rejection: problem ? envelope : Object(thrown),
      problem: problem ?? { kind: 'failure', message: failureText() },
    };
  }
}

export function outcomeOf<F extends Family>(
  { action }: Job<F>,
  completion: Completion<F>,
): Outcome<F> {
  const { payload } = action;
  const { problem } = completion;
  const result = completion.phase === 'SUCCESS' ? completion.fields.result : undefined;
  if (problem?.kind === 'refused') return { ...problem, kind: 'refused', payload, result };
  if (problem) return { ...problem, kind: 'failure', payload };
  return { kind: 'success', payload, result: result as Result<F> };
}

/** Dispatches the outcome, and runs the side effects before and after it. */
export function publish<F extends Family>(
  job: Job<F>,
  completion: Completion<F>,
  dispatch: AppDispatch,
) {
  const { family, worker, action } = job;
  const { payload } = action;
  const { failureEvent } = worker;
  const { problem } = completion;
  if (problem && failureEvent) ignoreErrors(() => reportFailure(failureEvent, problem));

  const meta = { ...action.meta, isRefused: problem?.kind === 'refused' };
  const dispatchPhase = (phase: Phase, fields?: object) =>
    dispatch({ type: typeOf(family, phase), ...fields, ...worker.about?.(payload), meta });

  if (completion.phase === 'SUCCESS') {
    const success = { payload, result: completion.fields.result, dispatch };
    if (!problem) worker.before?.forEach((step) => ignoreErrors(() => step(success)));
    dispatchPhase('SUCCESS', completion.fields);
    if (!problem) worker.after?.forEach((step) => ignoreErrors(() => step(success)));
  } else {
    worker.clearsBeforeFailure?.forEach((clear) => dispatch(clear()));
    if (completion.phase === 'FAIL') publishFail(worker, completion.envelope, dispatchPhase);
    else publishError(worker, completion.rejection, dispatchPhase);
  }
  const wasSent = completion.phase !== 'FAIL' || completion.envelope !== undefined;
  if (problem && wasSent && !isShownElsewhere(job)) {
    showFailure(problem.message, family, worker.isLoad);
  }
  // A failed change may have been made, and a refusal can mean that the page is out of date.
  if (problem && wasSent) {
    worker.rereads?.forEach((reread) => ignoreErrors(() => reread({ dispatch })));
  }
  if (worker.clearsAfterwards) dispatch(worker.clearsAfterwards());
}

/** A page shows a failed load in place of the missing content. */
function isShownElsewhere<F extends Family>({ family, worker, action }: Job<F>) {
  const { isSilent, isLoad = false } = worker;
  return isPurchase(family) || isSilent || (action.meta?.ticket.showsFailure?.(isLoad) ?? isLoad);
}

type DispatchPhase = (phase: Phase, fields?: object) => void;

function publishFail<F extends Family>(
  worker: Row<F>,
  envelope: ResolvedEnvelope | undefined,
  dispatchPhase: DispatchPhase,
) {
  if (!envelope) return dispatchPhase('FAIL');

  const { status } = envelope;
  if (worker.failsWith === 'envelope') dispatchPhase('FAIL', { result: envelope, status });
  else dispatchPhase(worker.failsWith === 'bareError' ? 'ERROR' : 'FAIL');
}

function publishError<F extends Family>(
  worker: Row<F>,
  rejection: Rejection,
  dispatchPhase: DispatchPhase,
) {
  dispatchPhase('ERROR', {
    error: worker.unwrapsError ? rejection.error : rejection,
    status: rejection.status,
  });
}

/** A side effect that throws or rejects must not change the request's outcome. */
function ignoreErrors(step: () => unknown) {
  new Promise((resolve) => resolve(step())).catch(() => {});
}
