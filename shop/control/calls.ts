import type { FastifyReply } from 'fastify';
import type { DYEngagementRequest, DYEventRequest } from '@/foundation/records/personalisation';
import type { Clock } from '../core/clock.ts';
import { errorBody, isBackEndCall } from '../http/errors.ts';
import { envelope } from '../http/router.ts';
import { matches, type CallPattern, type Fault, type Traffic } from '../http/traffic.ts';

interface Calls extends CallPattern {
  /** Without it, until `clearFaults`. */
  times?: number;
}

interface Failure extends Calls {
  status?: number;
  message?: string;
  errorCode?: string;
}

interface Stub extends Calls {
  /** Goes into the envelope, with `message`. */
  data?: unknown;
  message?: string;
  /** The whole body, in place of an envelope. */
  body?: unknown;
  status?: number;
}

/** Breaks off in mid-response, because browsers retry a connection that closes without any. */
function breakOff(reply: FastifyReply) {
  reply.hijack();
  reply.raw.writeHead(200, { 'content-length': 100, 'access-control-allow-origin': '*' });
  reply.raw.write('{', () => reply.raw.destroy());
}

/** Makes chosen calls go wrong, and tells what has arrived. */
export function callCommands(traffic: Traffic, clock: Clock) {
  const held: (() => void)[] = [];

  function addFault({ path, method, times }: Calls, effect: Pick<Fault, 'instead' | 'wait'>) {
    traffic.faults.push({ path, method, times: times ?? Infinity, ...effect });
  }

  /** Sends the held responses, and holds no more. */
  function releaseCalls() {
    traffic.faults = traffic.faults.filter((fault) => fault.wait !== hold);
    held.splice(0).forEach((release) => release());
  }

  async function keepBack(until: Promise<void>) {
    traffic.keptBack += 1;
    await until;
    traffic.keptBack -= 1;
  }

  const hold = () => keepBack(new Promise((release) => held.push(release)));

  const receivedCalls = ({ path = '*', method }: Partial<CallPattern> = {}) =>
    traffic.journal.filter((call) => matches({ path, method }, call));

  const acceptedBodies = <Body>(path: string) =>
    receivedCalls({ path })
      .filter((call) => call.status === 200)
      .map((call) => call.body as Body);

  return {
    /** Answers with an error status (or 204) and performs nothing. */
    failCall({ status = 500, message = 'Something went wrong.', errorCode, ...calls }: Failure) {
      addFault(calls, {
        instead: (request, reply) =>
          reply.status(status).send(errorBody(request, { status, message, errorCode })),
      });
    },

    /** Answers as told, also where the shop has no route. */
    stubCall({ data = {}, message, body, status = 200, ...calls }: Stub) {
      addFault(calls, {
        instead: (request, reply) => {
          const usual = isBackEndCall(request) ? envelope({ data, message }, request.id) : data;
          return reply.status(status).send(body ?? usual);
        },
      });
    },

    /** Loses the connection and performs nothing. */
    dropCall(calls: Calls) {
      addFault(calls, { instead: (_request, reply) => breakOff(reply) });
    },

    /** Performs the call and loses the connection before the response. */
    loseResponse(calls: Calls) {
      addFault(calls, {
        wait(reply) {
          breakOff(reply);
          return new Promise(() => {});
        },
      });
    },

    /** Performs the call at once and answers late. */
    delayCall({ milliseconds, ...calls }: Calls & { milliseconds: number }) {
      addFault(calls, { wait: () => keepBack(clock.wait(milliseconds)) });
    },

    /** Performs the call at once and does not answer before `releaseCalls`. */
    holdCall(calls: Calls) {
      addFault(calls, { wait: hold });
    },

    releaseCalls,

    clearFaults() {
      traffic.faults = [];
      releaseCalls();
    },

    /** Oldest first. */
    receivedCalls,

    forgetCalls() {
      traffic.journal = [];
    },

    personalisationEvents: () =>
      acceptedBodies<Partial<DYEventRequest>>('/v2/collect/user/event').flatMap(
        ({ events = [] }) => events,
      ),

    personalisationEngagements: () =>
      acceptedBodies<Partial<DYEngagementRequest>>('/v2/collect/user/engagement').flatMap(
        ({ engagements = [] }) => engagements,
      ),
  };
}
