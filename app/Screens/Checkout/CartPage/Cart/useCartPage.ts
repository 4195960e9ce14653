import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import type { CartParams } from '@/foundation/navigation/params/cart';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { CartData } from '@/foundation/records/cart';
import { useAuth } from '@/state/signInFlag';
import { tabFor, traceNameFor, wholeNumber } from './cartRules';
import { useAuctionCart } from './useAuctionCart';
import { useFixedPriceCart } from './useFixedPriceCart';
import { useSecureCheckout } from './useSecureCheckout';

/** Navigating to the page selects the tab that the parameters name. Afterwards the shopper does. */
function useTab(params: CartParams) {
  const [tab, setTab] = useState(tabFor(params));
  const [seen, setSeen] = useState(params);
  if (seen !== params) {
    setSeen(params);
    setTab(tabFor(params));
  }
  return [tab, setTab] as const;
}

/** Both carts. The one on show is loaded at every focus, at every change of tab and on waking. */
export function useCartPage(params: CartParams) {
  const { isLoggedIn } = useAuth();
  const isFocused = useIsFocused();
  const endTrace = useScreenTrace(traceNameFor(params));
  const [chosenTab, setTab] = useTab(params);
  const tab = isLoggedIn ? chosenTab : 'fpc';
  const [auctionCount, setAuctionCount] = useState<number>();

  function onCart({ auctionProductsQuantity }: CartData) {
    endTrace();
    const count = wholeNumber(auctionProductsQuantity);
    setAuctionCount(Number.isNaN(count) ? undefined : count);
  }

  const fixedPrice = useFixedPriceCart(onCart);
  const auctions = useAuctionCart(onCart);
  const checkout = useSecureCheckout();

  const load = () => (tab === 'auction' ? auctions.load() : fixedPrice.load());
  useOnWake(load);

  const enter = useEffectEvent(load);
  useEffect(() => {
    if (isFocused) enter();
  }, [isFocused, tab]);

  return { tab, setTab, auctionCount, fixedPrice, auctions, checkout };
}
