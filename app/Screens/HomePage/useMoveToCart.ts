import { logAddToCartEvent, shortItemName } from '@/foundation/analytics/firebaseEvents';
import { showSnackbar } from '@/foundation/messages/messages';
import { toDollars } from '@/foundation/money';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { WishlistProduct } from '@/foundation/records/wishlist';
import { HomeResourcesAPIAction } from '@/state/actions/home';
import { ProductMoveToCartAction, ProductMoveToCartDataClearAction } from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';

/** Moves a wish to the cart. It is pending until the previews show the product in its new place. */
export function useMoveToCart({ onMoved }: { onMoved: () => void }) {
  const dispatch = useAppDispatch();
  const { isInFront } = useNavigate();
  const previews = useRequest(HomeResourcesAPIAction);
  const move = useRequest(ProductMoveToCartAction, {
    onSuccess: ({ result }) => void finish(result.message),
  });

  async function finish(message: string | null) {
    dispatch(ProductMoveToCartDataClearAction());
    if (!isInFront()) return;
    await previews.send();
    onMoved();
    if (message) showSnackbar(message, { length: 'short', maxLines: 1 });
  }

  function moveToCart({ sku, name, price }: WishlistProduct) {
    const value = toDollars(price?.current);
    const item = { item_id: sku, item_name: shortItemName(name) ?? '', quantity: 1, price: value };
    logAddToCartEvent({ currency: 'USD', value, items: [{ item_list_id: 'FPC', ...item }] });
    void move.send({ productId: String(sku), quantity: 1 });
  }

  return { moveToCart, pending: move.pending || previews.pending };
}
