/*
 * Holds the paged list of products saved for later and moves its entries to the cart or the
 * wishlist. A successful move first drops the entry from the list and rewinds the strip, then
 * passes the response, which contains the whole cart, to the caller's `onChanged`. The caller also
 * supplies `onInDoubt`, so this hook keeps no cart of its own.
 */
import { useState } from 'react';
import { useBackInStock } from '@/features/backInStock/useBackInStock';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { CartData, CartLine, SavedForLaterEntry } from '@/foundation/records/cart';
import {
  CartGetSaveForLaterAPIAction,
  CartMoveToCartFromSaveForLaterAPIAction,
  CartMoveToWishlistFromSaveForLaterAPIAction,
} from '@/state/actions/cart';
import { useOnAnySuccess } from '@/state/listening';
import { usePagedList } from '@/state/usePagedList';
import { useCartChange } from '../blocks/useCartChange';

export type SavedForLater = ReturnType<typeof useSavedForLater>;

interface Handlers {
  onChanged: (success: { result: { data: CartData<CartLine> } }) => void;
  onInDoubt: () => Promise<CartData | undefined>;
}

export const skuOf = ({ productData }: SavedForLaterEntry) => String(productData?.sku ?? '');

export function useSavedForLater({ onChanged, ...handlers }: Handlers) {
  const { push } = useNavigate();
  const backInStock = useBackInStock();
  const [rewinds, setRewinds] = useState(0);
  const rewind = () => setRewinds((before) => before + 1);

  const list = usePagedList(CartGetSaveForLaterAPIAction, {
    payloadOf: (pageIndex) => ({ pageIndex }),
    pageOf: ({ data }) =>
      data && { entries: data.updatedProductList, total: data.totalSaveForLaterItems },
    keyOf: skuOf,
  });
  // After a removal or a move, the worker reloads the first page by itself.
  useOnAnySuccess(CartGetSaveForLaterAPIAction, ({ pageIndex, result }) => {
    // Responses to later pages are ignored here; only a new first page is handed to the list.
    if (pageIndex === 0) list.receive(result);
  });

  // The sku comes as a number from a move to the cart and as a string from a move to the wishlist.
  // Comparing strings lets 123 match '123'.
  function drop(sku: unknown) {
    list.remove((entry) => skuOf(entry) === String(sku));
    rewind();
  }

  const toCart = useCartChange(CartMoveToCartFromSaveForLaterAPIAction, {
    onChanged: (success) => {
      drop(success.payload[0]?.productId);
      onChanged(success);
    },
    ...handlers,
  });
  const toWishlist = useCartChange(CartMoveToWishlistFromSaveForLaterAPIAction, {
    onChanged: (success) => {
      drop(success.payload.productCode);
      onChanged(success);
    },
    ...handlers,
  });

  function moveToCart(entry: SavedForLaterEntry) {
    // `||` also turns a quantity of 0 into `undefined`.
    const quantity = entry.selectedQuantity || undefined;
    // The request takes a list, but one entry is sent at a time, which is why `toCart` reads only
    // `payload[0]`.
    void toCart.send([{ productId: Number(skuOf(entry)), quantity }]);
  }

  function moveToWishlist(entry: SavedForLaterEntry) {
    void toWishlist.send({ productCode: skuOf(entry) });
  }

  function openProduct({ productData: product }: SavedForLaterEntry) {
    if (product?.sku && product.name)
      push('ProductDetail', { title: product.name, sku: product.sku });
  }

  return {
    list,
    // The first call loads the list; later ones, at each reload of the cart, refresh what is
    // already there.
    load: () => void (list.isLoaded ? list.reloadPage() : list.load()),
    /** Counts the times that the strip was sent back to its start. */
    rewinds,
    rewind,
    isMoving: toCart.pending || toWishlist.pending,
    // Each pending request is compared in the form in which it was sent: a number for the cart, a
    // string for the wishlist.
    isBusy: (entry: SavedForLaterEntry) =>
      toCart.pendingFor.some(([item]) => item?.productId === Number(skuOf(entry))) ||
      toWishlist.pendingFor.some(({ productCode }) => productCode === skuOf(entry)),
    moveToCart,
    moveToWishlist,
    openProduct,
    notifyMe: (entry: SavedForLaterEntry) => backInStock.notifyMe(skuOf(entry)),
    backInStock,
  };
}
