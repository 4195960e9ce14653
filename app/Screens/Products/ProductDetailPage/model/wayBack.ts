/*
 * Turns a product page's opening params into the destination to go back to. The checks run in
 * order, and the first match wins.
 */
import type { ProductDetailParams } from '@/foundation/navigation/params/catalogue';
import type { Destination } from '@/foundation/navigation/routes';

/** Where the page was opened from; nothing where one step back leads there. */
export function wayBack(params: ProductDetailParams): Destination | undefined {
  const { screenName, screen, filter, cartType, isDeepLink } = params;
  if (screenName === 'LiveTVShow') return ['LiveTVShow', { filter }];
  if (screenName === 'RecentlyOnAir') return ['RecentlyOnAir', { filter }];
  if (screen === 'Cart') return ['Cart', { screen: 'ProductDetail', cartType }];
  // An absent `isDeepLink` isn't enough here: it must be exactly false.
  if (screenName === 'ProductList' && isDeepLink === false) {
    return ['ProductList', { ...params, isFromPDP: true }];
  }
  return undefined;
}
