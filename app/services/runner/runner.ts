import { isAction, type Middleware } from '@reduxjs/toolkit';
import { endFailureOf } from '@/foundation/messages/failures';
import type { LoadAction } from '@/state/actionRecords';
import { APIContants, families, typeOf, type Family } from '@/state/actionTypes';
import { dropped, ignored, type Outcome } from '@/state/outcome';
import { isPurchase } from '@/state/purchaseOutcome';
import type { AppDispatch, RequestDispatch } from '@/state/storeTypes';
import { whenSettled } from '@/state/whenSettled';
import {
  lacksPayload,
  notSent,
  outcomeOf,
  publish,
  sendRequest,
  type Completion,
  type Job,
} from './work';
import type { Concurrency, Row, Workers } from './worker';

/** A request, from its LOAD action until its outcome has been delivered. */
interface Run extends Job {
  lane: string;
  concurrency: Concurrency;
  /**
   * `replaced`: it has lost its lane, and its response goes only to its own screen.
   * `abandoned`: a sign-out has cut it off, but it holds its lane until the call settles.
   */
  stage: 'waiting' | 'sending' | 'storing' | 'replaced' | 'abandoned';
  /** How often it has been sent. Only the last attempt's response counts. */
  attempts: number;
  outcome: Promise<Outcome<Family>>;
  settle: (outcome: Outcome<Family>) => void;
}

function newRun(job: Job): Run {
  const { family, worker, action } = job;
  const queue = action.meta?.ticket.queue;
  const lane = `${worker.sharesLaneWith ?? family}/${worker.lane?.(action.payload) ?? ''}`;
  const concurrency = isPurchase(family)
    ? 'ignore'
    : (worker.concurrency?.(action.payload) ?? 'replace');
  // A hook's `queue` overrides "latest wins" only: a purchase must never be queued twice.
  const place: Pick<Run, 'lane' | 'concurrency'> =
    queue && concurrency === 'replace'
      ? { lane: queue, concurrency: 'queue' }
      : { lane, concurrency };

  let settle: Run['settle'] = () => {};
  const outcome = new Promise<Outcome<Family>>((resolve) => (settle = resolve));
  return { ...job, ...place, stage: 'waiting', attempts: 0, outcome, settle };
}

const ownerOf = (run: Run) => run.action.meta?.ticket.owner;

const replaces = (run: Run, holder: Run) =>
  holder.stage === 'sending' &&
  (run.concurrency === 'replace' ||
    (run.concurrency === 'fallback' && holder.concurrency === 'fallback'));

/** Tracks one store's open runs. `reduce` passes a LOAD to the slices when its run starts. */
function createLanes(dispatch: AppDispatch, reduce: (action: unknown) => unknown) {
  const runs = new Set<Run>();
  const inLane = (lane: string) => [...runs].filter((run) => run.lane === lane);
  const holderOf = (lane: string) =>
    inLane(lane).find(({ stage }) => stage !== 'waiting' && stage !== 'replaced');

  function close(run: Run, outcome: Outcome<Family>) {
    runs.delete(run);
    run.settle(outcome);
  }

  function admit(run: Run) {
    const holder = holderOf(run.lane);
    if (holder && run.concurrency === 'ignore') return close(run, ignored);
    if (lacksPayload(run)) return failUnsent(run);

    // The same screen has sent a newer request, which an older response must not overwrite.
    for (const older of inLane(run.lane)) {
      if (older.stage === 'replaced' && ownerOf(older) === ownerOf(run)) close(older, dropped);
    }
    runs.add(run);
    if (holder && replaces(run, holder)) {
      replace(holder, run);
      start(run);
    } else startNext(run.lane);
  }

  function failUnsent(run: Run) {
    reduce(run.action);
    finish(run, notSent());
  }

  function replace(older: Run, newer: Run) {
    if (older.concurrency === 'fallback' && newer.concurrency !== 'fallback') {
      // The fallback is sent again if the newer request fails.
      older.stage = 'waiting';
    } else if (older.worker.stores) {
      // Its session will never be stored, so its callers wait for the newer one instead.
      runs.delete(older);
      void newer.outcome.then(() => older.settle(dropped));
    } else if (ownerOf(older) === ownerOf(newer)) close(older, dropped);
    else older.stage = 'replaced';
  }

  function startNext(lane: string) {
    const next = inLane(lane).find(({ stage }) => stage === 'waiting');
    if (next && !holderOf(lane)) start(next);
  }

  function start(run: Run) {
    run.stage = 'sending';
    reduce(run.action);
    void send(run);
  }

  async function send(run: Run) {
    const attempt = ++run.attempts;
    const completion = await sendRequest(run, dispatch);
    if (!runs.has(run) || run.stage === 'waiting' || attempt !== run.attempts) return;
    if (run.stage === 'abandoned') {
      const outcome = outcomeOf(run, completion);
      return close(run, outcome.kind === 'refused' ? outcome : dropped);
    }
    if (run.stage === 'replaced') return close(run, outcomeOf(run, completion));

    if (completion.phase === 'SUCCESS' && !completion.problem && run.worker.stores) {
      run.stage = 'storing';
      await run.worker.stores(completion.fields.result, run.action.payload);
      if (!runs.has(run)) return;
    }
    finish(run, completion);
  }

  function finish(run: Run, completion: Completion) {
    close(run, outcomeOf(run, completion));
    if (completion.phase === 'SUCCESS' && !completion.problem) {
      const fallbacks = inLane(run.lane).filter(({ concurrency }) => concurrency === 'fallback');
      fallbacks.forEach((fallback) => close(fallback, dropped));
    }
    publish(run, completion, dispatch);
    startNext(run.lane);
  }

  function cutOff(run: Run) {
    if (run.concurrency !== 'ignore' || run.stage === 'storing') return close(run, dropped);
    // It keeps its lane until the call settles, or a second order could leave beside the first.
    run.stage = 'abandoned';
  }

  /** Keeps the former customer's responses out of the store. Only catalogue reads are resent. */
  function signOut(action: unknown) {
    const affected = [...runs].filter(({ worker }) => worker.atSignOut !== 'continue');
    const repeated = affected.filter(
      ({ worker, stage }) => worker.atSignOut === 'resend' && stage !== 'waiting',
    );
    affected.filter((run) => !repeated.includes(run)).forEach(cutOff);

    const reduced = reduce(action);
    for (const run of repeated.filter((each) => runs.has(each))) {
      if (run.stage === 'replaced') void send(run);
      else start(run);
    }
    affected.forEach((run) => startNext(run.lane));
    return reduced;
  }

  const outcomesOf = (awaited: Family[]) =>
    Promise.all([...runs].filter((run) => awaited.includes(run.family)).map((run) => run.outcome));

  return { admit, signOut, outcomesOf };
}

const familyByLoad = new Map<string, Family>(
  families.map((family) => [typeOf(family, 'LOAD'), family]),
);

/** The store middleware that handles every LOAD action with its family's worker. */
export function createRunner(workers: Workers): Middleware<RequestDispatch> {
  return (store) => (next) => {
    const lanes = createLanes(store.dispatch as AppDispatch, next);

    return (action) => {
      if (!isAction(action)) return next(action);
      if (action.type === APIContants.USER_LOGOUT) return lanes.signOut(action);
      if (whenSettled.match(action)) return lanes.outcomesOf(action.payload);

      const family = familyByLoad.get(action.type);
      if (!family) return next(action);

      endFailureOf(family);
      const worker = workers[family] as Row<Family>;
      const run = newRun({ family, worker, action: action as LoadAction<Family> });
      lanes.admit(run);
      return run.outcome;
    };
  };
}
