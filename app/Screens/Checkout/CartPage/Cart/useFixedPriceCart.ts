import { useState } from 'react';
import { useSheet } from '@/components/overlays/useSheet';
import { useCampaigns } from '@/components/personalisation/useCampaigns';
import { logViewCartEvent } from '@/foundation/analytics/firebaseEvents';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { CartData, CartLine } from '@/foundation/records/cart';
import {
  CartAPIAction,
  CartRemoveProductAPIAction,
  CartUpdateAPIAction,
} from '@/state/actions/cart';
import { useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/rootReducer';
import { useAuth } from '@/state/signInFlag';
import { useCartChange } from '../blocks/useCartChange';
import { useCartOptions } from '../blocks/useCartOptions';
import { useWhenIdle } from '../useWhenIdle';
import { campaignRequestFor, fixedPriceEvent } from './cartEvents';
import { idsOf, isRequestFor, wholeNumber } from './cartRules';
import { useCartLoad } from './useCartLoad';
import { useSavedForLater } from './useSavedForLater';

type Cart = CartData<CartLine>;

export type FixedPriceCart = ReturnType<typeof useFixedPriceCart>;

/** From the store, so that the changes of an earlier visit count too. */
const isCartChanging = ({ CartReducer: cart }: RootState) =>
  cart.onLoadUpdate ||
  cart.onLoadRemoveProduct ||
  cart.onLoadUpdateShippingMethod ||
  cart.onLoadApplyCoupon ||
  cart.onLoadRemoveCoupon ||
  cart.onLoadStoreCredit ||
  cart.onLoadMoveToCartFromSaveForLater ||
  cart.onLoadMoveToWishlistFromSaveForLater;

/** The fixed-price cart and every change to it. Each response replaces the whole cart. */
export function useFixedPriceCart(onCart: (cart: CartData) => void) {
  const { push } = useNavigate();
  const { isLoggedIn } = useAuth();
  const campaigns = useCampaigns();
  const [cart, setCart] = useState<Cart>();
  const removeSheet = useSheet<CartLine>();
  const [loads, setLoads] = useState(0);
  const load = () => setLoads((before) => before + 1);

  function show(next: Cart) {
    setCart(next);
    onCart(next);
    void campaigns.ask(campaignRequestFor(next));
    if (next.orderSummary && next.products) logViewCartEvent(fixedPriceEvent(next, 'shortNames'));
  }

  const read = useCartLoad(CartAPIAction, ({ data }) => show(data));

  // A read that is still pending was sent before this change, so its cart is older.
  function showChanged(next: Cart) {
    read.reset();
    show(next);
  }

  const options = useCartOptions({ cartType: 'fpc', cart, onCart: showChanged, onInDoubt: load });
  const handlers = {
    onChanged: ({ result }: { result: { data: Cart } }) => showChanged(result.data),
    onRejected: options.promoCode.clearTyped,
    onInDoubt: load,
  };
  const update = useCartChange(CartUpdateAPIAction, handlers);
  const remove = useCartChange(CartRemoveProductAPIAction, handlers);
  const saved = useSavedForLater(handlers);
  const isChanging =
    useAppSelector(isCartChanging) ||
    update.pending ||
    remove.pending ||
    options.pending ||
    saved.isMoving;

  // Sent beside a change, a read could miss it and still be answered later.
  useWhenIdle(isChanging, loads, () => {
    void read.send();
    saved.load();
  });

  function removeLine(line: CartLine, to?: 'savedForLater' | 'wishlist') {
    removeSheet.close();
    if (to === 'savedForLater') saved.rewind();
    const flags = { saveForLater: to === 'savedForLater', addToWishlist: to === 'wishlist' };
    void remove.send({ ...flags, ...idsOf(line) });
  }

  function openProduct({ product }: CartLine) {
    if (!product?.sku || !product.name) return;
    const title = product.productData?.name;
    push('ProductDetail', { title, sku: product.sku, screen: 'Cart', cartType: 'fpc' });
  }

  return {
    cart,
    load,
    hasFailed: read.hasFailed,
    /** The totals on show may be about to change. */
    isOutdated: isChanging || read.pending,
    options,
    saved,
    removeSheet,
    removeLine,
    openProduct,
    /** Each update carries both quantity and price mode, so a line takes one at a time. */
    isBusy: (line: CartLine) =>
      [...update.pendingFor, ...remove.pendingFor].some((request) => isRequestFor(line, request)),
    setQuantity: (line: CartLine, quantity: number) =>
      void update.send({ isStavio: line.product?.isStavio, quantity, ...idsOf(line) }),
    setPriceMode: (line: CartLine, isStavio: boolean) =>
      void update.send({
        isStavio,
        quantity: wholeNumber(line.quantity) || undefined,
        ...idsOf(line),
      }),
    /** A guest has neither a saved list nor a wishlist to choose from. */
    askToRemove: (line: CartLine) => (isLoggedIn ? removeSheet.open(line) : removeLine(line)),
  };
}
