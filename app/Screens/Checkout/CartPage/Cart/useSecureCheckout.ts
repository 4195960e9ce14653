/*
 * Leads from the fixed-price cart to the payment page, or to the sign-in page for a guest. A
 * sold-out line stops both ways with a message. PayPal approval is obtained before leaving the
 * cart, and its token and order id then travel as navigation parameters. A signed-in shopper with
 * an approval continues through `start`, like any other checkout.
 */
import { logBeginCheckoutEvent } from '@/foundation/analytics/firebaseEvents';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showSnackbar, type MessageLength } from '@/foundation/messages/messages';
import type {
  ExpressPaypalParams,
  PaymentOrderParams,
} from '@/foundation/navigation/params/checkout';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { CartData, CartLine } from '@/foundation/records/cart';
import { setIsGuestCartEmpty } from '@/foundation/storage/accessors';
import { removeStoredValues } from '@/foundation/storage/removers';
import { CartAPIDataClearAction } from '@/state/actions/cart';
import { useAppDispatch } from '@/state/hooks';
import { useAuth } from '@/state/signInFlag';
import { hasSoldOutLine } from '../blocks/cartFacts';
import { usePayPal } from '../paypal/usePayPal';
import { fixedPriceEvent } from './cartEvents';

type Cart = CartData<CartLine>;
type CheckoutParams = ExpressPaypalParams & Pick<PaymentOrderParams, 'shownInCart'>;

/** The two ways from the fixed-price cart to the checkout. A guest passes the sign-in page. */
export function useSecureCheckout() {
  const texts = useLocalization().localize.fPCCart;
  const dispatch = useAppDispatch();
  const { navigate, isInFront } = useNavigate();
  const { isLoggedIn } = useAuth();
  const payPal = usePayPal();

  // Returns whether the cart is barred, so that the callers can stop.
  function warnIfSoldOut(cart: Cart, length: MessageLength) {
    const isBarred = hasSoldOutLine(cart);
    if (isBarred) showSnackbar(texts.outOfStockError, { length, maxLines: 5 });
    return isBarred;
  }

  function openCheckout(params?: CheckoutParams) {
    // `screen` comes after the spread, so `params` cannot replace it.
    navigate('PaymentOrder', { cartType: 'fpc', ...params, screen: 'Cart' });
    dispatch(CartAPIDataClearAction());
  }

  async function openLogin(express?: ExpressPaypalParams) {
    // Despite its name, true tells the registration page that the guest has a cart.
    await setIsGuestCartEmpty(true).catch(() => {});
    // With a PayPal approval, a stored `guestEmailCheckout` is left in place.
    if (!express) await removeStoredValues(['guestEmailCheckout']);
    navigate('Login', {
      guestFromCart: 'GuestCart',
      cartType: 'fpc',
      isGuestCartAvailable: true,
      ...(express && { ...express, screen: 'Cart' }),
    });
  }

  function start(cart: Cart, params?: CheckoutParams) {
    // Logged before the check for sold-out lines, so a press that is then barred is counted too.
    logBeginCheckoutEvent(fixedPriceEvent(cart, 'wholeNames'));
    if (warnIfSoldOut(cart, 'long')) return;
    if (isLoggedIn) openCheckout(params);
    else void openLogin();
  }

  async function startWithPayPal(cart: Cart) {
    // Checked before PayPal is asked, so that nobody approves a payment for a cart that cannot be
    // ordered.
    if (!isInFront() || warnIfSoldOut(cart, 'short')) return;
    const approval = await payPal.requestApproval(cart.orderSummary?.totalPrice);
    // Without an approval the shopper simply stays in the cart.
    if (!approval) return;
    const { authToken: paypaltoken, orderId: paypalorderId } = approval;
    const express = { expressPaypal: true, paypaltoken, paypalorderId };
    if (isLoggedIn) start(cart, express);
    else await openLogin(express);
  }

  return { start, startWithPayPal, payPal };
}
