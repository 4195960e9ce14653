import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { startFirebaseTrace, stopFirebaseTrace } from '@/foundation/analytics/traces';
import { uxCamLogEvent } from '@/foundation/analytics/uxCamEvents';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useIsMounted } from '@/foundation/hooks/useIsMounted';
import { showPurchaseMessage } from '@/foundation/messages/messages';
import { navigationService } from '@/foundation/navigation/navigationService';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { PlacedOrder } from '@/foundation/records/checkout';
import { useDeviceFingerprint } from '@/platform/useDeviceFingerprint';
import { linesOf } from '@/Screens/Checkout/CartPage/blocks/cartFacts';
import { usePayPal } from '@/Screens/Checkout/CartPage/paypal/usePayPal';
import { AuctionCartPlaceOrderAPIAction, CartPlaceOrderAPIAction } from '@/state/actions/cart';
import { useOnSignOut } from '@/state/listening';
import { useIsPurchasing, usePurchase } from '@/state/usePurchase';
import type { CheckoutState } from '../checkoutState';
import type { Checkout } from '../useCheckout';
import type { GiftMessage } from '../useGiftMessage';
import { approvePayment } from './approvePayment';
import { placeOrderRequest, type OrderExtras } from './placeOrderRequest';
import { useWalletSheet } from './useWalletSheet';

/**
 * Replaces the checkout with the order's confirmation. Not with `useNavigate`: a link may have
 * opened another page while the order was in flight.
 */
function showConfirmation({ cart, cartType }: CheckoutState, { user, ...order }: PlacedOrder) {
  navigationService.supersede('PaymentOrder', {
    name: 'OrderConfirmation',
    params: {
      order,
      cart,
      affiliation: cartType === 'auction' ? 'ZA' : 'FPC',
      isLiveTVEntry: linesOf(cart).some((line) => line.product?.isLiveTVProduct === true),
    },
  });
}

/**
 * An attempt lasts from the press on "Place Order", through PayPal or a payment sheet, to the
 * order's outcome. It pays for what the page showed at the press, and the page can't be left.
 */
export function usePlaceOrder(checkout: Checkout, gift: GiftMessage) {
  const { state, review, explain, endTrace } = checkout;
  const navigation = useNavigation();
  const signifydFingerprint = useDeviceFingerprint();
  const payPal = usePayPal();
  const walletSheet = useWalletSheet();
  // The footer shows the message, unless another page covers it.
  const tell = (message: string) => {
    if (!navigation.isFocused()) showPurchaseMessage(message);
  };
  const subject = state.cart?.cartCode && `cart ${state.cart.cartCode}`;
  const telling = { subjectOf: () => subject, showRefusal: tell, showDoubt: tell };
  const fixedPriceOrder = usePurchase(CartPlaceOrderAPIAction, telling);
  const auctionOrder = usePurchase(AuctionCartPlaceOrderAPIAction, telling);
  const isPurchasing = useIsPurchasing(CartPlaceOrderAPIAction, AuctionCartPlaceOrderAPIAction);
  const [pending, setPending] = useState(false);
  const [doubts, setDoubts] = useState(0);
  // A second tap or a navigation can come before the next render.
  const isAttempting = useRef(false);
  const isMounted = useIsMounted();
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

  // Closing a payment sheet counts as waking too, but the attempt reloads the cart itself.
  useOnWake(() => {
    if (!isAttempting.current) void review(state);
  });

  /** Resolves with nothing if no order was sent. */
  async function pay(shown: CheckoutState, register: OrderExtras['register']) {
    Keyboard.dismiss();
    checkout.acceptChanges();
    endTrace();
    startFirebaseTrace(isAuction ? 'ZAOrderSuccess' : 'OrderSuccess');
    uxCamLogEvent('purchase_cta', {});
    if (!(await checkout.options.applyTyped()) || !(await gift.saveTyped())) return undefined;
    const reviewed = await review(shown);
    const approval = reviewed && (await approvePayment(reviewed, payPal, walletSheet));
    if (!approval) return undefined;

    // The cart may have changed while the shopper was approving its total.
    const current = approval.tookTime ? await review(shown) : reviewed;
    // If the visit ended meanwhile, the order would pay for another cart.
    const canOrder = current && isAttempting.current;
    const request =
      canOrder && placeOrderRequest(current, approval.payment, { register, signifydFingerprint });
    const purchase = isAuction ? auctionOrder : fixedPriceOrder;
    const outcome = request ? await purchase.send(request) : undefined;
    approval.complete?.(outcome?.kind === 'placed');
    return outcome;
  }

  /** Nothing throws once the order has been sent, so it was not placed. */
  function fail() {
    tell(AlertMessage.ServiceOff);
    return { kind: 'refused', message: AlertMessage.ServiceOff } as const;
  }

  async function attempt(shown: CheckoutState, register: OrderExtras['register']) {
    if (isAttempting.current) return;
    isAttempting.current = true;
    setPending(true);

    const outcome = await pay(shown, register).catch(fail);
    isAttempting.current = false;
    setPending(false);
    stopFirebaseTrace();
    if (!outcome) {
      tell(AlertMessage.CheckoutInterrupted);
    } else if (outcome.kind === 'placed') {
      checkout.forgetOrder();
      showConfirmation(shown, outcome.result.data);
    } else if (outcome.kind === 'refused') {
      // An order empties its cart, so one that is still full was not ordered by an earlier try either.
      if (!(await explain(shown, outcome.message))) return;
      setDoubts(0);
      fixedPriceOrder.clearDoubt(subject);
    } else if (outcome.kind === 'inDoubt') {
      setDoubts((count) => count + 1);
      await checkout.load();
      // If the session had ended, the footer that tells it has gone.
      if (!isMounted()) showPurchaseMessage(outcome.message);
    }
  }

  return {
    place: (register: OrderExtras['register']) => void attempt(state, register),
    /** Also while the order of an earlier visit is in flight. */
    pending: pending || isPurchasing,
    /** An order of this visit or cart may have been placed without being confirmed. */
    isInDoubt: doubts > 0 || fixedPriceOrder.mayBeBought(subject),
    /** How often this visit has ended in doubt. */
    doubts,
    payPal,
    walletSheet,
  };
}
