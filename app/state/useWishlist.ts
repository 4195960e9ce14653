import { useRef } from 'react';
import type { WishlistAddData } from '@/foundation/records/wishlist';
import { HomeResourcesAPIAction } from './actions/home';
import { ProductAddWishlistAPIAction, ProductRemoveWishlistAPIAction } from './actions/product';
import { useOnAnyFailure, useOnAnySuccess } from './listening';
import { useRequest, type RequestOptions } from './useRequest';

// A second tap must not replace the first: both hearts have to change.
export const WISHLIST_QUEUE = 'wishlist';

/** Adds to and removes from the wishlist, one tap after another across all screens. */
export function useWishlist({ showsFailure }: Pick<RequestOptions<never>, 'showsFailure'> = {}) {
  const options = { queue: WISHLIST_QUEUE, showsFailure };
  const add = useRequest(ProductAddWishlistAPIAction, options);
  const remove = useRequest(ProductRemoveWishlistAPIAction, options);

  return {
    add: (productCode: string, listedAs?: string) => add.send({ productCode, listedAs }),
    remove: (productCode: string, listedAs?: string) => remove.send({ productCode, listedAs }),
    pending: add.pending || remove.pending,
    pendingCodes: [...add.pendingFor, ...remove.pendingFor].map((tap) => tap.productCode),
  };
}

export type WishlistChange =
  | { productCode: string; isInWishlist: false; listedAs?: string }
  | { productCode: string; isInWishlist: true; wishlist: Pick<WishlistAddData, 'products'> };

/** Subscribes to wishlist changes from any screen, so that all hearts stay in sync. */
export function useWishlistChanges(onChange: (change: WishlistChange) => void) {
  useOnAnySuccess(ProductAddWishlistAPIAction, ({ productCode, result }) => {
    if (productCode) onChange({ productCode, isInWishlist: true, wishlist: result.data });
  });
  useOnAnySuccess(ProductRemoveWishlistAPIAction, ({ productCode, listedAs }) => {
    if (productCode) onChange({ productCode, isInWishlist: false, listedAs });
  });

  // After a refusal or a failure, the reloaded wishlist shows how its heart stands.
  const unconfirmed = useRef<{ productCode?: string; listedAs?: string }[]>([]);
  useOnAnyFailure(ProductAddWishlistAPIAction, (change) => unconfirmed.current.push(change));
  useOnAnyFailure(ProductRemoveWishlistAPIAction, (change) => unconfirmed.current.push(change));
  useOnAnySuccess(HomeResourcesAPIAction, ({ result }) => {
    const wishlist = result.data?.wishlist;
    if (!wishlist) return;
    const listed = wishlist.products?.map(({ product }) => product?.sku) ?? [];
    for (const { productCode, listedAs } of unconfirmed.current.splice(0)) {
      if (!productCode) continue;
      if (listed.includes(listedAs ?? productCode)) {
        onChange({ productCode, isInWishlist: true, wishlist });
      } else if (listed.length >= wishlist.totalProduct) {
        onChange({ productCode, isInWishlist: false, listedAs });
      }
    }
  });
}
