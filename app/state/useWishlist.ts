import type { WishlistAddData } from '@/foundation/records/wishlist';
import { ProductAddWishlistAPIAction, ProductRemoveWishlistAPIAction } from './actions/product';
import { useOnAnySuccess } from './listening';
import { useRequest } from './useRequest';

// A second tap must not replace the first: both hearts have to change.
export const WISHLIST_QUEUE = 'wishlist';

/** Adds to and removes from the wishlist, one tap after another across all screens. */
export function useWishlist() {
  const add = useRequest(ProductAddWishlistAPIAction, { queue: WISHLIST_QUEUE });
  const remove = useRequest(ProductRemoveWishlistAPIAction, { queue: WISHLIST_QUEUE });

  return {
    add: (productCode: string) => add.send({ productCode }),
    remove: (productCode: string, listedAs?: string) => remove.send({ productCode, listedAs }),
    pending: add.pending || remove.pending,
    pendingCodes: [...add.pendingFor, ...remove.pendingFor].map((tap) => tap.productCode),
  };
}

export type WishlistChange =
  | { productCode: string; isInWishlist: false; listedAs?: string }
  | { productCode: string; isInWishlist: true; wishlist: WishlistAddData };

/** Subscribes to wishlist changes from any screen, so that all hearts stay in sync. */
export function useWishlistChanges(onChange: (change: WishlistChange) => void) {
  useOnAnySuccess(ProductAddWishlistAPIAction, ({ productCode, result }) => {
    if (productCode) onChange({ productCode, isInWishlist: true, wishlist: result.data });
  });
  useOnAnySuccess(ProductRemoveWishlistAPIAction, ({ productCode, listedAs }) => {
    if (productCode) onChange({ productCode, isInWishlist: false, listedAs });
  });
}
