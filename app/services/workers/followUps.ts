/*
 * Tells the analytics services what a shopper viewed or put in the cart, and reloads the home
 * resources, for worker tables that share these steps. The cart and view reports return nothing,
 * while `reloadBadges` returns what dispatch gives back. `personalisationEvent` merely builds an
 * action, so its callers have to dispatch it.
 */
import { logViewItemEvent, shortItemName } from '@/foundation/analytics/firebaseEvents';
import { addToCart } from '@/foundation/analytics/insiderEvents';
import { uxCamAddToCart } from '@/foundation/analytics/uxCamEvents';
import { readCents } from '@/foundation/money';
import type { CartAddItem } from '@/foundation/records/cart';
import type { Amount } from '@/foundation/records/common';
import { HomeResourcesAPIAction } from '@/state/actions/home';
import { DYCollectEventAction } from '@/state/actions/personalisation';
import type { AppDispatch } from '@/state/storeTypes';

/* Follow-ups that the workers of several areas share. */

export const reloadBadges = ({ dispatch }: { dispatch: AppDispatch }) =>
  dispatch(HomeResourcesAPIAction());

const dyTypes = {
  'Add To Cart': 'add-to-cart-v1',
  'Add to Wishlist': 'add-to-wishlist-v1',
  'Remove from Cart': 'remove-from-cart-v1',
  'Sync Cart': 'sync-cart-v1',
  'Promo Code Entered': 'enter-promo-code-v1',
} as const;

/**
 * `properties` is spread last, so a `dyType` given there would replace the one looked up by name.
 */
export const personalisationEvent = (name: keyof typeof dyTypes, properties: object) =>
  DYCollectEventAction({
    events: [{ name, properties: { dyType: dyTypes[name], ...properties } }],
  });

export function reportAddedToCart(items: CartAddItem[], dispatch: AppDispatch) {
  for (const { productId, quantity } of items) {
    addToCart(productId, undefined, 0, quantity, undefined);
    uxCamAddToCart(productId, quantity);
    // `void` drops the result, so the loop goes on to the next item without waiting for this one.
    void dispatch(personalisationEvent('Add To Cart', { quantity, productId, value: 0 }));
  }
}

interface ViewedItem {
  sku?: string;
  name?: string;
  price?: { current?: Amount };
}

export function reportViewedItem(area: 'FPC' | 'ZA', { sku, name, price }: ViewedItem) {
  const cents = readCents(price?.current);
  // Dollars are reported, so 1999 cents become 19.99. A price of 0 stays 0, as only undefined
  // counts as no price and then leaves the currency undefined too.
  const value = cents === undefined ? undefined : cents / 100;
  logViewItemEvent({
    value,
    currency: value === undefined ? undefined : 'USD',
    items: [
      {
        item_list_id: area,
        item_id: sku,
        item_name: shortItemName(name),
        quantity: 1,
        price: value,
      },
    ],
  });
}
