import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { ApiResponse } from '@/foundation/records/common';
import { refuse } from '../core/refusal.ts';
import { isCustomer, type Customer, type Shopper } from '../model/customers.ts';
import { sessionOf, type Session } from '../model/sessions.ts';
import type { ShopState } from '../model/state.ts';
import { idempotent } from './idempotency.ts';

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
type Route = `${Method} /${string}`;
type Texts = Record<string, string | undefined>;

export interface Call {
  body: unknown;
  query: Texts;
  params: Texts;
  /** Names in lower case. */
  headers: Texts;
}

interface SessionCall extends Call {
  session: Session;
  shopper: Shopper;
}

interface CustomerCall extends SessionCall {
  customer: Customer;
}

export interface RouteResponse<Data = unknown> {
  data: Data;
  message?: string;
}

interface Leniency {
  /** The client sends a few calls with a reduced set of headers. */
  withoutApiKey?: true;
  /** The client never refreshes its token for the calls that manage the session. */
  withExpiredToken?: true;
}

export type Router = ReturnType<typeof createRouter>;

/** One area of the API: a file in `routes/`. */
export type Routes = (shop: ShopState, on: Router) => void;

/** Of a repeated name, the first value counts. */
function firstValues(values: unknown): Texts {
  const entries = Object.entries(values as Record<string, string | string[] | undefined>);
  return Object.fromEntries(entries.map(([name, value]) => [name, [value].flat()[0]]));
}

export const callOf = (request: FastifyRequest): Call => ({
  body: request.body,
  query: firstValues(request.query),
  params: firstValues(request.params),
  headers: firstValues(request.headers),
});

export const envelope = ({ data, message }: RouteResponse, requestId: string): ApiResponse => ({
  data,
  message: message ?? null,
  errorCode: null,
  requestId,
});

/** Never 401 for a guest: the client would refresh its token and try again. */
export const signedIn = (shopper: Shopper) =>
  isCustomer(shopper) ? shopper : refuse('Please sign in to continue.', 403);

/** Declares routes by who may call them. */
export function createRouter(api: FastifyInstance, shop: ShopState) {
  /** No envelope and no checks: partner services and pages. */
  function plain(route: Route, handle: (call: Call, reply: FastifyReply) => unknown) {
    const [method, url] = route.split(' ') as [Method, string];
    api.route({ method, url, handler: async (request, reply) => handle(callOf(request), reply) });
  }

  function anyone(route: Route, handle: (call: Call) => RouteResponse, leniency: Leniency = {}) {
    const respond = idempotent(route, handle);
    plain(route, (call, reply) => {
      if (!leniency.withoutApiKey && call.headers['x-api-key'] !== shop.settings.apiKey) {
        refuse('The API key is missing or wrong.', 403);
      }
      reply.header('cache-control', 'no-store');
      return envelope(respond(call), reply.request.id);
    });
  }

  /** Guests and customers. */
  function shopper(
    route: Route,
    handle: (call: SessionCall) => RouteResponse,
    leniency: Leniency = {},
  ) {
    const withSession = (call: Call) => {
      const token = call.headers.authtoken ?? call.headers.authorization;
      const session = sessionOf(shop, token, { mayBeExpired: leniency.withExpiredToken });
      return handle({ ...call, session, shopper: session.shopper });
    };
    anyone(route, withSession, leniency);
  }

  function customer(
    route: Route,
    handle: (call: CustomerCall) => RouteResponse,
    leniency?: Leniency,
  ) {
    const withCustomer = (call: SessionCall) =>
      handle({ ...call, customer: signedIn(call.shopper) });
    shopper(route, withCustomer, leniency);
  }

  return { plain, anyone, shopper, customer };
}
