import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { callOf, type Call, type Method } from './router.ts';

const JOURNAL_LENGTH = 2000;
const UNJOURNALLED = /^\/(control|media)\b/;

export interface CallPattern {
  /** `*` stands for any text; a query (`?page=2`) names values that the call must have. */
  path: string;
  method?: Method;
}

export interface ReceivedCall extends Omit<Call, 'params'> {
  method: string;
  path: string;
  /** As it was sent, query included. */
  url: string;
  /** Absent until the call is answered. */
  status?: number;
}

export interface Fault extends CallPattern {
  /** How many more calls it hits. */
  times: number;
  /** Takes the place of the route, which is not performed. */
  instead?: (request: FastifyRequest, reply: FastifyReply) => unknown;
  /** Keeps the response back; the call itself has been performed. */
  wait?: (reply: FastifyReply) => Promise<unknown>;
}

/** What reaches the shop, and what goes wrong with it on purpose. */
export interface Traffic {
  journal: ReceivedCall[];
  faults: Fault[];
  /** How many responses are ready, and held or delayed on purpose. */
  keptBack: number;
}

const escaped = (text: string) => text.replace(/[^\w/]/g, '\\$&');

export function matches(pattern: CallPattern, call: ReceivedCall) {
  const [path = '', query] = pattern.path.split('?');
  const paths = new RegExp(`^/?${path.replace(/^\//, '').split('*').map(escaped).join('.*')}$`);
  return (
    (pattern.method ?? call.method) === call.method &&
    paths.test(call.path) &&
    [...new URLSearchParams(query)].every(([name, value]) => call.query[name] === value)
  );
}

function receivedCall(request: FastifyRequest): ReceivedCall {
  const { method, url } = request;
  const { query, headers, body } = callOf(request);
  return { method, path: url.replace(/\?.*/, ''), url, query, headers, body };
}

/** The newest fault of a kind wins, and is used up by one call. */
function takeFault(traffic: Traffic, call: ReceivedCall, kind: 'instead' | 'wait') {
  if (call.path.startsWith('/control')) return undefined;
  const fault = traffic.faults.findLast(
    (each) => each[kind] && each.times > 0 && matches(each, call),
  );
  if (fault) fault.times -= 1;
  return fault;
}

export function watchTraffic(api: FastifyInstance): Traffic {
  const traffic: Traffic = { journal: [], faults: [], keptBack: 0 };
  const calls = new WeakMap<FastifyRequest, ReceivedCall>();

  api.addHook('preHandler', (request, reply, proceed) => {
    const call = receivedCall(request);
    calls.set(request, call);
    if (!UNJOURNALLED.test(call.path)) traffic.journal.push(call);
    if (traffic.journal.length > JOURNAL_LENGTH) traffic.journal.shift();

    const instead = takeFault(traffic, call, 'instead')?.instead;
    if (instead) instead(request, reply);
    else proceed();
  });

  api.addHook('onSend', async (request, reply) => {
    const call = calls.get(request);
    if (!call) return;
    await takeFault(traffic, call, 'wait')?.wait?.(reply);
    call.status = reply.statusCode;
  });

  return traffic;
}
