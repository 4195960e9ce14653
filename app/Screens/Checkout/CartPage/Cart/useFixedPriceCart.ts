import { useState } from 'react';
import { useSheet } from '@/components/overlays/useSheet';
import { useCampaigns } from '@/components/personalisation/useCampaigns';
import { logViewCartEvent } from '@/foundation/analytics/firebaseEvents';
import { checkoutDraft } from '@/foundation/constants/drafts';
import { forgetDraft } from '@/foundation/drafts';
import { showSnackbar } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { CartData, CartLine } from '@/foundation/records/cart';
import {
  CartAPIAction,
  CartRemoveProductAPIAction,
  CartUpdateAPIAction,
  saveGiftMessageAction,
} from '@/state/actions/cart';
import { useAuth } from '@/state/signInFlag';
import { useRequest } from '@/state/useRequest';
import { amountDueOf, contentsOf, linesOf } from '../blocks/cartFacts';
import { useCartChange } from '../blocks/useCartChange';
import { useCartOptions } from '../blocks/useCartOptions';
import { campaignRequestFor, fixedPriceEvent } from './cartEvents';
import { idsOf, isRequestFor, wholeNumber, type LineIds } from './cartRules';
import { useCartLoad } from './useCartLoad';
import { useQuantitySteps } from './useQuantitySteps';
import { useSavedForLater } from './useSavedForLater';

type Cart = CartData<CartLine>;

export type FixedPriceCart = ReturnType<typeof useFixedPriceCart>;

/** How an order of the cart now would differ from the one on the page, if it would. */
function changeBetween(shown: Cart | undefined, current: Cart) {
  const [before, now] = [contentsOf(shown), contentsOf(current)];
  if (before.items === now.items && before.total === now.total) return undefined;
  const total = before.items === now.items && amountDueOf(current);
  const change = total ? `Your total is now ${total}` : 'Your cart has changed';
  return `${change}. Please check it before you pay.`;
}

const lineFor = (cart: CartData, request: LineIds) =>
  linesOf(cart as Cart).find((line) => isRequestFor(line, request));

/** The fixed-price cart and every change to it. Each response replaces the whole cart. */
export function useFixedPriceCart(onCart: (cart: CartData) => void) {
  const { push, isInFront } = useNavigate();
  const { isLoggedIn } = useAuth();
  const campaigns = useCampaigns();
  const [cart, setCart] = useState<Cart>();
  const removeSheet = useSheet<CartLine>();
  // Unasked, so nobody needs to hear that it failed.
  const gift = useRequest(saveGiftMessageAction, { showsFailure: true });

  // What is put into the cart next is another order.
  function forgetOrder({ cartCode, orderSummary }: Cart) {
    forgetDraft(checkoutDraft('fpc'));
    if (orderSummary?.isGiftOrder) void gift.send({ isGift: false, giftMessage: '', cartCode });
  }

  function show(next: Cart) {
    setCart(next);
    onCart(next);
    if (linesOf(next).length === 0) forgetOrder(next);
    void campaigns.ask(campaignRequestFor(next));
    if (next.orderSummary && next.products) logViewCartEvent(fixedPriceEvent(next, 'shortNames'));
  }

  const read = useCartLoad(CartAPIAction, ({ data }) => show(data));

  function showChanged(next: Cart) {
    read.supersede();
    show(next);
  }

  async function reload() {
    const reading = read.load();
    saved.load();
    return (await reading)?.data;
  }

  const options = useCartOptions({
    cartType: 'fpc',
    cart,
    draft: checkoutDraft('fpc'),
    onCart: showChanged,
    onInDoubt: reload,
  });
  const handlers = {
    onChanged: ({ result }: { result: { data: Cart } }) => showChanged(result.data),
    onInDoubt: reload,
  };
  const update = useCartChange(CartUpdateAPIAction, {
    ...handlers,
    isMade(current, sent) {
      const line = lineFor(current, sent);
      return (
        wholeNumber(line?.quantity) === sent.quantity &&
        Boolean(line?.product?.isStavio) === Boolean(sent.isStavio)
      );
    },
  });
  const remove = useCartChange(CartRemoveProductAPIAction, {
    ...handlers,
    isMade: (current, sent) => !lineFor(current, sent),
  });
  const saved = useSavedForLater(handlers);
  const steps = useQuantitySteps(update.send);
  const isChanging = read.pending || remove.pending || options.pending || saved.isMoving;

  /** Resolves with the cart in which all that was typed counts, if there is one. */
  const applyTyped = async () =>
    (await options.applyTyped()) ? (await read.load())?.data : undefined;

  /** The same before a payment: resolves with the cart only if the page had `shown` it at the press. */
  async function confirm(shown: Cart | undefined) {
    const current = await applyTyped();
    const change = current && changeBetween(shown, current);
    if (change && isInFront()) showSnackbar(change, { length: 'long', maxLines: 2 });
    return change ? undefined : current;
  }

  function removeLine(line: CartLine, to?: 'savedForLater' | 'wishlist') {
    removeSheet.close();
    steps.forget(line);
    if (to === 'savedForLater') saved.rewind();
    const flags = { saveForLater: to === 'savedForLater', addToWishlist: to === 'wishlist' };
    void remove.send({ ...flags, ...idsOf(line) });
  }

  function openProduct({ product }: CartLine) {
    if (!product?.sku || !product.name) return;
    const title = product.productData?.name;
    push('ProductDetail', { title, sku: product.sku });
  }

  return {
    cart,
    load: () => void reload(),
    applyTyped,
    confirm,
    hasFailed: read.hasFailed,
    isChanging,
    /** The totals on show are about to be replaced. */
    isOutdated: isChanging || steps.pending,
    options,
    saved,
    removeSheet,
    removeLine,
    openProduct,
    isBusy: (line: CartLine) => remove.pendingFor.some((request) => isRequestFor(line, request)),
    steps,
    /** A guest has neither a saved list nor a wishlist to choose from. */
    askToRemove: (line: CartLine) => (isLoggedIn ? removeSheet.open(line) : removeLine(line)),
  };
}
