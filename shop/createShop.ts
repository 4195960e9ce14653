import { createControl, serveControl } from './control/createControl.ts';
import { createApi } from './http/createApi.ts';
import { createRouter } from './http/router.ts';
import { watchTraffic } from './http/traffic.ts';
import { createState, type ShopOptions } from './model/state.ts';
import { sessionRoutes } from './routes/session.ts';
import { seedCustomers } from './seed/customers.ts';

const AREAS = [sessionRoutes];

export type Shop = ReturnType<typeof createShop>;

/**
 * A freshly seeded shop. It neither listens nor sets timers, so there is nothing to close:
 * call it through `api.inject`, or put it behind ports with `openPorts`.
 */
export function createShop(options: ShopOptions = {}) {
  const state = createState(options);
  seedCustomers(state);

  const api = createApi(state);
  const control = createControl(state, watchTraffic(api));
  const router = createRouter(api, state);
  AREAS.forEach((addRoutes) => addRoutes(state, router));
  serveControl(api, control);

  return { api, control, state };
}
