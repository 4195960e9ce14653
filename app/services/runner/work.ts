import { ResultCode, type ResolvedEnvelope } from '@/foundation/resultEnvelope';
import type { LoadAction, NamedFields, Rejection } from '@/state/actionRecords';
import { typeOf, type Family, type Phase } from '@/state/actionTypes';
import type { Outcome } from '@/state/outcome';
import type { Result } from '@/state/requests';
import type { AppDispatch } from '@/state/storeTypes';
import { reportFailure } from './failureReport';
import { toast } from './notices';
import { serverMessage } from './rejection';
import type { Row } from './worker';

/* The steps of one request, from its LOAD to its last follow-up. The runner schedules them. */

export interface Job<F extends Family = Family> {
  family: F;
  worker: Row<F>;
  action: LoadAction<F>;
}

export type Completion<F extends Family = Family> =
  | { phase: 'SUCCESS'; fields: NamedFields & { result: Result<F>; status: number } }
  /** Without an envelope when nothing was sent. */
  | { phase: 'FAIL'; envelope?: ResolvedEnvelope }
  | { phase: 'ERROR'; rejection: Rejection };

export const lacksPayload = ({ worker, action }: Job) => worker.needsPayload && !action.payload;

/** Calls the builder synchronously, so that the request uses the current session. */
export async function sendRequest<F extends Family>({
  worker,
  action,
}: Job<F>): Promise<Completion<F>> {
  try {
    const envelope = await worker.request(action.payload);
    const { status } = envelope;
    if (!(worker.succeedsOn ?? [ResultCode.success]).includes(status)) {
      return { phase: 'FAIL', envelope };
    }
    const result = worker.result ? worker.result(envelope) : (envelope.result.data as Result<F>);
    return { phase: 'SUCCESS', fields: { result, status, ...worker.adds?.(result) } };
  } catch (thrown) {
    return { phase: 'ERROR', rejection: Object(thrown) };
  }
}

export function outcomeOf<F extends Family>(
  { action }: Job<F>,
  completion: Completion<F>,
): Outcome<F> {
  const { payload } = action;
  switch (completion.phase) {
    case 'SUCCESS':
      return { kind: 'success', payload, result: completion.fields.result };
    case 'FAIL':
      return { kind: 'failure', payload, status: completion.envelope?.status };
    case 'ERROR': {
      const { status, error, isInDoubt } = completion.rejection;
      const message = serverMessage(completion.rejection);
      return { kind: 'failure', payload, status, error, isInDoubt, message };
    }
  }
}

/** Dispatches the outcome, and runs the side effects before and after it. */
export function publish<F extends Family>(
  job: Job<F>,
  completion: Completion<F>,
  dispatch: AppDispatch,
) {
  const { family, worker, action } = job;
  const { payload, meta } = action;
  const dispatchPhase = (phase: Phase, fields?: object) =>
    dispatch({ type: typeOf(family, phase), ...fields, ...worker.about?.(payload), meta });

  if (completion.phase === 'SUCCESS') {
    const success = { payload, result: completion.fields.result, dispatch };
    worker.before?.forEach((step) => ignoreErrors(() => step(success)));
    dispatchPhase('SUCCESS', completion.fields);
    worker.after?.forEach((step) => ignoreErrors(() => step(success)));
  } else {
    worker.clearsBeforeFailure?.forEach((clear) => dispatch(clear()));
    if (completion.phase === 'FAIL') publishFail(worker, completion.envelope, dispatchPhase);
    else publishError(worker, completion.rejection, dispatchPhase);
  }
  if (worker.clearsAfterwards) dispatch(worker.clearsAfterwards());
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
  (worker.notifyFail ?? toast)({ status });
}

function publishError<F extends Family>(
  worker: Row<F>,
  rejection: Rejection,
  dispatchPhase: DispatchPhase,
) {
  const { failureEvent, unwrapsError, notify = toast } = worker;
  if (failureEvent) ignoreErrors(() => reportFailure(failureEvent, rejection));
  dispatchPhase('ERROR', {
    error: unwrapsError ? rejection.error : rejection,
    status: rejection.status,
  });
  notify(rejection);
}

/** A side effect that throws or rejects must not change the request's outcome. */
function ignoreErrors(step: () => unknown) {
  new Promise((resolve) => resolve(step())).catch(() => {});
}
