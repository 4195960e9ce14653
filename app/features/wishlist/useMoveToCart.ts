import { logAddToCartEvent, shortItemName } from '@/foundation/analytics/firebaseEvents';
import { toDollars } from '@/foundation/money';
import type { WishlistProduct } from '@/foundation/records/wishlist';
import { ProductMoveToCartAction, ProductMoveToCartDataClearAction } from '@/state/actions/product';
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

  function moveToCart({ sku, name, price }: WishlistProduct) {
    const value = toDollars(price?.current);
    const item = { item_id: sku, item_name: shortItemName(name) ?? '', quantity: 1, price: value };
    logAddToCartEvent({ currency: 'USD', value, items: [{ item_list_id: 'FPC', ...item }] });
    void move.send({ productId: String(sku), quantity: 1 });
  }

  return {
    moveToCart,
    pending: move.pending,
    pendingSkus: move.pendingFor.map(({ productId }) => productId),
  };
}
