import { logAddToCartEvent, shortItemName } from '@/foundation/analytics/firebaseEvents';
import { toDollars } from '@/foundation/money';
import type { WishlistProduct } from '@/foundation/records/wishlist';
import {
  ProductAddToCartAction,
  ProductAddToCartDataClearAction,
  ProductMoveToCartAction,
  ProductMoveToCartDataClearAction,
} from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { WISHLIST_QUEUE } from '@/state/useWishlist';

interface Moved {
  sku: string;
  /** The server's confirmation, for the page to show. */
  message: string | null;
}

/** Moves a wishlist entry to the cart. */
export function useMoveToCart(onMoved: (moved: Moved) => void) {
  const dispatch = useAppDispatch();
  const move = useRequest(ProductMoveToCartAction, {
    queue: WISHLIST_QUEUE,
    onSuccess: ({ result, payload }) => {
      dispatch(ProductMoveToCartDataClearAction());
      onMoved({ sku: payload.productId, message: result.message });
    },
  });

  const add = useRequest(ProductAddToCartAction, {
    queue: WISHLIST_QUEUE,
    onSuccess: ({ result, payload }) => {
      dispatch(ProductAddToCartDataClearAction());
      onMoved({ sku: payload[0]?.productId ?? '', message: result.message });
    },
  });

  /** What is no longer in the wishlist can only be added. */
  function moveToCart({ sku, name, price }: WishlistProduct, isListed = true) {
    const value = toDollars(price?.current);
    const item = { item_id: sku, item_name: shortItemName(name) ?? '', quantity: 1, price: value };
    logAddToCartEvent({ currency: 'USD', value, items: [{ item_list_id: 'FPC', ...item }] });
    const line = { productId: String(sku), quantity: 1 };
    void (isListed ? move.send(line) : add.send([line]));
  }

  return {
    moveToCart,
    pending: move.pending || add.pending,
    pendingSkus: [...move.pendingFor, ...add.pendingFor.flat()].map(({ productId }) => productId),
  };
}
