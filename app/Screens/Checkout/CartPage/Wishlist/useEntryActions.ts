/*
 * Bundles what a wishlist card can do into one hook. A removal waits for its outcome and, on
 * success, runs the same closing step that is handed to the move-to-cart hook, so both report the
 * sku through `onGone` and may show a message. The busy state likewise joins the removals and the
 * moves.
 */
import { useBackInStock } from '@/features/backInStock/useBackInStock';
import { useMoveToCart } from '@/features/wishlist/useMoveToCart';
import { showSnackbar } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { WishlistEntry } from '@/foundation/records/wishlist';
import { ProductRemoveWishlistDataClearAction } from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useWishlist } from '@/state/useWishlist';
import { skuOf } from './useWishlistPages';

export type EntryActions = ReturnType<typeof useEntryActions>;

/** What a card of the wishlist can do. `onGone` receives the sku that was removed or moved. */
export function useEntryActions(onGone: (sku: string) => void) {
  const dispatch = useAppDispatch();
  const { push } = useNavigate();
  const wishlist = useWishlist();
  const backInStock = useBackInStock();

  // The entry is reported gone before the message shows. A null or empty message shows no
  // snackbar.
  function finish({ sku, message }: { sku: string; message: string | null }) {
    onGone(sku);
    if (message) showSnackbar(message, { maxLines: 2 });
  }

  const move = useMoveToCart(finish);

  async function remove(entry: WishlistEntry) {
    const sku = skuOf(entry);
    const outcome = await wishlist.remove(sku);
    // Any other outcome stops here, so `onGone` isn't called and the entry keeps its place in the
    // list.
    if (outcome.kind !== 'success') return;
    dispatch(ProductRemoveWishlistDataClearAction());
    finish({ sku, message: outcome.result.message });
  }

  function openProduct({ product: { sku, name } }: WishlistEntry) {
    // Without a sku or a name nothing opens, as the route needs both.
    if (sku && name) push('ProductDetail', { title: name, sku: String(sku) });
  }

  return {
    openProduct,
    remove,
    moveToCart: ({ product }: WishlistEntry, isListed?: boolean) =>
      move.moveToCart(product, isListed),
    notifyMe: (entry: WishlistEntry) => backInStock.notifyMe(skuOf(entry)),
    backInStock,
    pending: wishlist.pending || move.pending,
    // `includes` compares without converting, so both lists must hold skus as text: 123 would not
    // match '123'.
    isBusy: (entry: WishlistEntry) =>
      [...wishlist.pendingCodes, ...move.pendingSkus].includes(skuOf(entry)),
  };
}
