/*
 * Joins both carts and the way to the checkout into the state that the page draws. Whichever cart
 * gets a response hands it to `onCart`, which ends the screen trace and updates the auction count.
 * The tab is derived from the navigation parameters instead of being held in state, and decides
 * which cart is loaded.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import type { CartType } from '@/foundation/constants/kinds';
import type { CartParams } from '@/foundation/navigation/params/cart';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { CartData } from '@/foundation/records/cart';
import { useAuth } from '@/state/signInFlag';
import { tabFor, traceNameFor, wholeNumber } from './cartRules';
import { useAuctionCart } from './useAuctionCart';
import { useFixedPriceCart } from './useFixedPriceCart';
import { useSecureCheckout } from './useSecureCheckout';

/** Both carts. The one on show is loaded at every focus, at every change of tab and on waking. */
export function useCartPage(params: CartParams) {
  const { isLoggedIn } = useAuth();
  const isFocused = useIsFocused();
  const endTrace = useScreenTrace(traceNameFor(params));
  const { navigate } = useNavigate();
  // A guest gets 'fpc' even if the parameters ask for 'auction'.
  const tab = isLoggedIn ? tabFor(params) : 'fpc';
  const [auctionCount, setAuctionCount] = useState<number>();

  function onCart({ auctionProductsQuantity }: CartData) {
    endTrace();
    const count = wholeNumber(auctionProductsQuantity);
    // A missing or unreadable quantity becomes `undefined`, while a real 0 stays 0.
    setAuctionCount(Number.isNaN(count) ? undefined : count);
  }

  const fixedPrice = useFixedPriceCart(onCart);
  const auctions = useAuctionCart(onCart);
  const checkout = useSecureCheckout();

  /** A parameter, so that a reload shows the same cart. */
  const setTab = (cartType: CartType) => navigate('Cart', { ...params, cartType });

  const load = () => (tab === 'auction' ? auctions.load() : fixedPrice.load());
  useOnWake(load);

  // `load` is a new function at each render. As an effect event it sees the current tab without
  // being a dependency, which would reload the cart at every render.
  const enter = useEffectEvent(load);
  useEffect(() => {
    if (isFocused) enter();
  }, [isFocused, tab]);

  return { tab, setTab, auctionCount, fixedPrice, auctions, checkout };
}
