import { createControl, serveControl } from './control/createControl.ts';
import { createApi } from './http/createApi.ts';
import { createRouter } from './http/router.ts';
import { watchTraffic } from './http/traffic.ts';
import { setLively } from './model/liveliness.ts';
import { createState, type ShopOptions, type ShopState } from './model/state.ts';
import { onAirMessage } from './responses/onAir.ts';
import { accountRoutes } from './routes/account.ts';
import { addressRoutes } from './routes/addresses.ts';
import { addressValidationRoutes } from './routes/addressValidation.ts';
import { auctionRoutes } from './routes/auctions.ts';
import { cartRoutes } from './routes/cart.ts';
import { cartChangeRoutes } from './routes/cartChanges.ts';
import { catalogueRoutes } from './routes/catalogue.ts';
import { checkoutRoutes } from './routes/checkout.ts';
import { fastBuyRoutes } from './routes/fastBuy.ts';
import { homeRoutes } from './routes/home.ts';
import { liveTvRoutes } from './routes/liveTv.ts';
import { mediaRoutes } from './routes/media.ts';
import { orderRoutes } from './routes/orders.ts';
import { pageRoutes } from './routes/pages.ts';
import { payPalRoutes } from './routes/payPal.ts';
import { personalisationRoutes } from './routes/personalisation.ts';
import { productRoutes } from './routes/product.ts';
import { reviewRoutes } from './routes/reviews.ts';
import { sessionRoutes } from './routes/session.ts';
import { walletRoutes } from './routes/wallet.ts';
import { wishlistRoutes } from './routes/wishlist.ts';
import { seedShop } from './seed/seedShop.ts';

const AREAS = [
  accountRoutes,
  addressRoutes,
  addressValidationRoutes,
  auctionRoutes,
  cartRoutes,
  cartChangeRoutes,
  catalogueRoutes,
  checkoutRoutes,
  fastBuyRoutes,
  homeRoutes,
  liveTvRoutes,
  mediaRoutes,
  orderRoutes,
  pageRoutes,
  payPalRoutes,
  personalisationRoutes,
  productRoutes,
  reviewRoutes,
  sessionRoutes,
  walletRoutes,
  wishlistRoutes,
];

export type Shop = ReturnType<typeof createShop>;

/**
 * A freshly seeded shop. It neither listens nor sets timers, so there is nothing to close:
 * call it through `api.inject`, or put it behind ports with `openPorts`.
 */
export function createShop(options: ShopOptions = {}) {
  const state: ShopState = createState(options, (item) =>
    state.channels.publish(state.settings.tvChannel, onAirMessage(state, item)),
  );
  seedShop(state);
  setLively(state, options.lively ?? false);

  const api = createApi(state);
  const traffic = watchTraffic(api);
  const control = createControl(state, traffic);
  const router = createRouter(api, state);
  AREAS.forEach((addRoutes) => addRoutes(state, router));
  serveControl(api, control);

  return { api, control, state, traffic };
}
