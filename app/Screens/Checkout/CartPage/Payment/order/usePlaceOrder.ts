import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { startFirebaseTrace, stopFirebaseTrace } from '@/foundation/analytics/traces';
import { uxCamLogEvent } from '@/foundation/analytics/uxCamEvents';
import { navigationService } from '@/foundation/navigation/navigationService';
import type { PlacedOrder } from '@/foundation/records/checkout';
import { useDeviceFingerprint } from '@/platform/useDeviceFingerprint';
import { linesOf } from '@/Screens/Checkout/CartPage/blocks/cartFacts';
import { usePayPal } from '@/Screens/Checkout/CartPage/paypal/usePayPal';
import { AuctionCartPlaceOrderAPIAction, CartPlaceOrderAPIAction } from '@/state/actions/cart';
import { useOnSignOut } from '@/state/listening';
import { useIsPurchasing, usePurchase } from '@/state/usePurchase';
import type { CheckoutState } from '../checkoutState';
import type { Checkout } from '../useCheckout';
import { approvePayment } from './approvePayment';
import { placeOrderRequest, type OrderExtras } from './placeOrderRequest';

/** Not `useNavigate`: a link may have opened another page while the order was in flight. */
function showConfirmation({ cart, cartType }: CheckoutState, { user, ...order }: PlacedOrder) {
  navigationService.navigate('OrderConfirmation', {
    order,
    cart,
    affiliation: cartType === 'auction' ? 'ZA' : 'FPC',
    isLiveTVEntry: linesOf(cart).some((line) => line.product?.isLiveTVProduct === true),
  });
}

/**
 * An attempt lasts from the press on "Place Order", through PayPal or a payment sheet, to the
 * order's outcome. It pays for the page as it was at the press, and the page can't be left.
 */
export function usePlaceOrder({ state, load, markOutdated, endTrace }: Checkout) {
  const navigation = useNavigation();
  const signifydFingerprint = useDeviceFingerprint();
  const payPal = usePayPal();
  const fixedPriceOrder = usePurchase(CartPlaceOrderAPIAction);
  const auctionOrder = usePurchase(AuctionCartPlaceOrderAPIAction);
  const isPurchasing = useIsPurchasing(CartPlaceOrderAPIAction, AuctionCartPlaceOrderAPIAction);
  const [pending, setPending] = useState(false);
  const [isInDoubt, setIsInDoubt] = useState(false);
  // A second tap or a navigation can come before the next render.
  const isAttempting = useRef(false);
  const isAuction = state.cartType === 'auction';

  useEffect(() => {
    const unsubscribe = navigation.addListener('beforeRemove', (event) => {
      if (isAttempting.current) event.preventDefault();
    });
    return () => {
      unsubscribe();
      isAttempting.current = false;
    };
  }, [navigation]);

  useOnSignOut(() => {
    isAttempting.current = false;
  });

  async function pay(register: OrderExtras['register']) {
    const approval = await approvePayment(state, payPal);
    if (!approval) return undefined;
    // If the visit ended while a sheet was open, the order would pay for another cart.
    const request = placeOrderRequest(state, approval.payment, { register, signifydFingerprint });
    const purchase = isAuction ? auctionOrder : fixedPriceOrder;
    const outcome = isAttempting.current ? await purchase.send(request) : undefined;
    approval.complete?.(outcome?.kind === 'placed');
    return outcome;
  }

  async function attempt(register: OrderExtras['register']) {
    if (isAttempting.current) return;
    isAttempting.current = true;
    setPending(true);
    Keyboard.dismiss();
    endTrace();
    startFirebaseTrace(isAuction ? 'ZAOrderSuccess' : 'OrderSuccess');
    uxCamLogEvent('purchase_cta', {});

    const outcome = await pay(register);

    stopFirebaseTrace();
    isAttempting.current = false;
    setPending(false);
    if (outcome?.kind === 'placed') {
      markOutdated();
      showConfirmation(state, outcome.result.data);
    } else if (outcome?.kind === 'inDoubt') {
      setIsInDoubt(true);
      await load();
    }
  }

  return {
    place: (register: OrderExtras['register']) => void attempt(register),
    /** Also while the order of an earlier visit is in flight. */
    pending: pending || isPurchasing,
    /** An order of this visit may have been placed without being confirmed. */
    isInDoubt,
    payPal,
  };
}
