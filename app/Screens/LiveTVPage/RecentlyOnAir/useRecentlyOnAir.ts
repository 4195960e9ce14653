/*
 * Joins the recently-on-air list with what its cards can do: open a product, ask for a stock
 * notice, add to the cart or buy at once. The list's own fields are passed through, and its
 * `reload` also serves fast buy when an offer is outdated. Both ways of buying first go through
 * `confirmPicks`, so an unfinished pick ends in a snackbar and no request. Stock notices and fast
 * buy need a signed-in customer and otherwise lead to the sign-in page.
 */
import { useBackInStock } from '@/features/backInStock/useBackInStock';
import { useFastBuy } from '@/features/fastBuy/useFastBuy';
import type { Layout } from '@/features/product/productGrid';
import { useCartAdditions } from '@/features/product/useAddToCart';
import { showSnackbar } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { RecentlyOnAirItem } from '@/foundation/records/liveTv';
import { asText } from '@/foundation/text';
import { LiveTVProductActions } from '@/state/actions/liveTv';
import { useAuth } from '@/state/signInFlag';
import {
  addToCartEvent,
  cartRequest,
  fastBuyItem,
  shownRecord,
  unfinishedPick,
  type PickedItem,
} from './cardRules';
import { useRecentList, type RecentListOptions } from './useRecentList';

interface RecentlyOnAirOptions extends RecentListOptions {
  /** "RecentlyOnAirPLP" is the block on the Live TV tab. */
  fromScreen: 'RecentlyOnAir' | 'RecentlyOnAirPLP';
}

export type RecentlyOnAir = ReturnType<typeof useRecentlyOnAir>;

/** A list and all that its cards do. Draw `FastBuySheets` and `BackInStockNotice` beside it. */
export function useRecentlyOnAir({ fromScreen, ...listOptions }: RecentlyOnAirOptions) {
  const { navigate, push } = useNavigate();
  const { isLoggedIn } = useAuth();
  const list = useRecentList(listOptions);
  const { filter } = list;

  const cart = useCartAdditions(LiveTVProductActions);
  const backInStock = useBackInStock();
  const fastBuy = useFastBuy({
    actions: LiveTVProductActions,
    confirmation: { fromScreen, filter, isLiveTVEntry: false },
    onOutdated: list.reload,
  });

  function openProduct(picked: PickedItem) {
    // Code and name are read from the shown record, which depends on the pick as well as on the
    // item. Without either of them the tap does nothing.
    const { stockCode, name } = shownRecord(picked);
    if (!stockCode || !name) return;
    push('ProductDetail', { title: name, sku: asText(stockCode) });
  }

  function notifyMe(picked: PickedItem) {
    if (isLoggedIn) return backInStock.notifyMe(asText(shownRecord(picked).stockCode));
    navigate('Login');
  }

  async function addToCart(picked: PickedItem, layout: Layout) {
    // `confirmPicks` comes first because it tells the shopper what is missing. `cartRequest` runs
    // only on a complete pick and may still yield nothing to send.
    const request = confirmPicks(picked) && cartRequest(picked);
    if (!request) return;
    const added = await cart.add(request, addToCartEvent(picked, layout), picked.item);
    if (added?.message) showSnackbar(added.message, { length: 'long' });
  }

  function buyAtOnce(picked: PickedItem) {
    // A guest signs in before being asked for a pick.
    if (!isLoggedIn) return navigate('Login');
    const tapped = confirmPicks(picked) && fastBuyItem(picked);
    if (!tapped) return;
    fastBuy.buy(tapped);
  }

  function viewAll() {
    // Hands the current filter over, so that the full page can open on the list the block was
    // showing.
    navigate('RecentlyOnAir', { filter });
  }

  return {
    ...list,
    openProduct,
    notifyMe,
    addToCart,
    // Compares by object identity, so it has to be asked with the very item that was given to
    // `addToCart`.
    isAdding: (item: RecentlyOnAirItem) => cart.busyCards.includes(item),
    buyAtOnce,
    viewAll,
    fastBuy,
    backInStock,
  };
}

/** Whether the card can be bought as it is picked. If not, the shopper is told what is missing. */
function confirmPicks(picked: PickedItem) {
  // Here `undefined` alone means that the pick is complete; any text is the message for the
  // shopper.
  const missing = unfinishedPick(picked);
  if (missing) showSnackbar(missing);
  return missing === undefined;
}
