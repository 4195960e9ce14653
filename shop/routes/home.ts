/*
 * Serves the home feed and a short summary of the shopper's wishlist and cart. The feed is built
 * elsewhere; the summary is put together here from the same cart entries for both totals and
 * product rows, so the two agree within one answer.
 */
import type { HomeResources } from '@/foundation/records/home';
import { dollarText, sumOf } from '../core/money.ts';
import type { RouteResponse, Routes } from '../http/router.ts';
import { totalsOf } from '../model/pricing.ts';
import { mainPicture } from '../model/urls.ts';
import { wishesOf } from '../model/wishlists.ts';
import { homeFeed } from '../responses/homeFeed.ts';
import { wishlistEntry } from '../responses/products.ts';

export const homeRoutes: Routes = (shop, on) => {
  on.shopper('GET /api/v1/home', ({ shopper }) => ({ data: homeFeed(shop, shopper) }));

  on.shopper('GET /api/v1/home/resources', ({ shopper }): RouteResponse<HomeResources> => {
    // This is the regular cart; wins in a customer's auction cart are not counted in the summary.
    const { cart } = shopper;
    const wishes = wishesOf(shopper);
    // The two counts differ in kind: totalProduct counts wishes, while totalQuantity adds up
    // pieces, so two lines with quantities 2 and 3 give 5. Amounts are sent as text, and each row
    // shows the entry's own price, not the price times its quantity.
    return {
      data: {
        wishlist: {
          totalProduct: wishes.length,
          products: wishes.map((wish) => wishlistEntry(shop, wish)),
        },
        cart: {
          orderSummary: {
            total: dollarText(totalsOf(cart.entries, cart).total),
            totalQuantity: sumOf(cart.entries, ({ quantity }) => quantity),
          },
          products: cart.entries.map(({ article: { unit }, quantity, price }) => ({
            sku: unit.sku,
            name: unit.name,
            quantity,
            price: { current: dollarText(price) },
            images: [mainPicture(shop, unit)],
          })),
        },
      },
    };
  });
};
