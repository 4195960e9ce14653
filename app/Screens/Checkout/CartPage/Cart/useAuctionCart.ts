import { useState } from 'react';
import { logBeginCheckoutEvent, logViewCartEvent } from '@/foundation/analytics/firebaseEvents';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useDraft } from '@/foundation/drafts';
import { showSnackbar } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { AuctionCartLine, CartData } from '@/foundation/records/cart';
import { auctionCartSelection } from '@/foundation/storage/selections';
import { ZAProductDetailClearAction } from '@/state/actions/auctions';
import {
  AuctionCartPlaceOrderAPIAction,
  CartAPIDataClearAction,
  GetAuctionCartlist,
} from '@/state/actions/cart';
import { useAppDispatch } from '@/state/hooks';
import { useOnAnySuccess } from '@/state/listening';
import { linesOf } from '../blocks/cartFacts';
import { auctionEvent } from './cartEvents';
import { isSameWin } from './cartRules';
import { useCartLoad } from './useCartLoad';

/** Ends with the visit of the page. */
export const AUCTION_CART_DRAFT = 'auction cart';

export type AuctionCart = ReturnType<typeof useAuctionCart>;

/** Resolves with whether the selection is now stored. */
const storeSelection = (lines: AuctionCartLine[]) =>
  (lines.length > 0 ? auctionCartSelection.set(lines) : auctionCartSelection.remove()).then(
    () => true,
    () => false,
  );

/** The won auctions that wait for payment, and which of them are ticked. */
export function useAuctionCart(onCart: (cart: CartData) => void) {
  const dispatch = useAppDispatch();
  const { navigate, push, isInFront } = useNavigate();
  const [lines, setLines] = useState<AuctionCartLine[]>();
  /**
   * Lines are ticked until the shopper unticks them, also those that a reload brings. Whoever signs in
   * again pays for no more than they had chosen.
   */
  const [unticked, setUnticked] = useDraft<AuctionCartLine[]>(AUCTION_CART_DRAFT, 'unticked', []);
  // Back from the confirmation leads here, and what was left out then waits for payment.
  useOnAnySuccess(AuctionCartPlaceOrderAPIAction, () => setUnticked([]));
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [isLeaving, setIsLeaving] = useState(false);

  const all = lines ?? [];
  const tickedOf = (loaded: AuctionCartLine[], without = unticked) =>
    loaded.filter((line) => !without.some((other) => isSameWin(line, other)));
  const ticked = tickedOf(all);

  function untick(next: AuctionCartLine[]) {
    setUnticked(next);
    void storeSelection(tickedOf(all, next));
  }

  const read = useCartLoad(GetAuctionCartlist, ({ data }) => {
    const loaded = linesOf(data);
    setLines(loaded);
    void storeSelection(tickedOf(loaded));
    onCart(data);
    if (loaded.length > 0 && isInFront()) logViewCartEvent(auctionEvent(loaded, tickedOf(loaded)));
  });

  async function refresh() {
    setIsRefreshing(true);
    await read.load();
    setIsRefreshing(false);
  }

  const isTicked = (line: AuctionCartLine) => ticked.includes(line);
  const areAllTicked = ticked.length === all.length;

  // The checkout knows wins by their sku, so two wins of the same product go together.
  function toggle(line: AuctionCartLine) {
    untick(
      isTicked(line) ? [...unticked, line] : unticked.filter((other) => !isSameWin(line, other)),
    );
  }

  async function checkOut() {
    logBeginCheckoutEvent(auctionEvent(all, ticked));
    setIsLeaving(true);
    // The checkout pays for the stored lines, which an earlier write may have failed to update.
    const isStored = await storeSelection(ticked);
    setIsLeaving(false);
    if (!isStored) return showSnackbar(AlertMessage.ServiceOff);
    navigate('PaymentOrder', { cartType: 'auction', screen: 'Cart' });
    dispatch(CartAPIDataClearAction());
  }

  function openAuction({ auctionId, product }: AuctionCartLine) {
    dispatch(ZAProductDetailClearAction());
    push('ZelvaAuctionProductDetail', {
      title: product?.name,
      auctionZAId: auctionId,
      screen: 'Cart',
      cartType: 'auction',
      isFrom: 'CartPage',
    });
  }

  return {
    /** After a failed read, earlier lines may have been paid or have expired. */
    lines: read.hasFailed ? undefined : lines,
    load: () => void read.load(),
    hasFailed: read.hasFailed,
    isOutdated: read.pending,
    refresh,
    isRefreshing,
    ticked,
    isTicked,
    areAllTicked,
    toggle,
    toggleAll: () => untick(areAllTicked ? all : []),
    openAuction,
    checkOut,
    isLeaving,
  };
}
