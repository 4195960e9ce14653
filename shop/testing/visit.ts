/*
 * Lets tests call a shop's API as a guest or a signed-in customer. visit signs in and hands the
 * token to withToken, whose four methods share one send function.
 */
import type { ApiResponse } from '@/foundation/records/common';
import type { CustomerName } from '../control/sessions.ts';
import { createShop, type Shop } from '../createShop.ts';
import type { Method } from '../http/router.ts';
import type { ShopOptions } from '../model/state.ts';

/**
 * Date.UTC counts months from zero, so this is 9 March 2027, 18:05 UTC. stillShop spreads its
 * options after it, so a frozenAt given there wins.
 */
export const OPENING_TIME = Date.UTC(2027, 2, 9, 18, 5);

/** A shop whose clock stands still. */
export const stillShop = (options?: ShopOptions) =>
  createShop({ frozenAt: OPENING_TIME, ...options });

export type Visitor = ReturnType<typeof withToken>;

/** Calls the back end as the client does. Paths follow "/api/v1/". */
export function withToken(shop: Shop, authToken?: string) {
  // Without a token the spread adds nothing, so the authToken header is left out entirely.
  async function send<Data>(method: Method, path: string, payload?: object) {
    const response = await shop.api.inject({
      method,
      url: `/api/v1/${path}`,
      headers: { 'x-api-key': shop.state.settings.apiKey, ...(authToken && { authToken }) },
      payload,
    });
    return { status: response.statusCode, ...response.json<ApiResponse<Data>>() };
  }

  return {
    get: <Data>(path: string) => send<Data>('GET', path),
    post: <Data>(path: string, body?: object) => send<Data>('POST', path, body),
    put: <Data>(path: string, body?: object) => send<Data>('PUT', path, body),
    delete: <Data>(path: string, body?: object) => send<Data>('DELETE', path, body),
  };
}

/** Without a customer, as a guest. */
export const visit = (shop: Shop, customer?: CustomerName) =>
  withToken(shop, shop.control.signIn({ customer }).authToken);
