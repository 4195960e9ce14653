import { showSnackbar } from '@/foundation/messages/messages';
import { showApplePay, showGooglePay } from '@/platform/payments/paymentSheets';
import type { SheetFailure } from '@/platform/payments/sheetRecords';
import { needsPayment } from '@/Screens/Checkout/CartPage/blocks/cartFacts';
import type { PayPal } from '@/Screens/Checkout/CartPage/paypal/usePayPal';
import type { CheckoutState } from '../checkoutState';
import type { Payment } from './placeOrderRequest';
import { applePayRequest, googlePayRequest } from './sheetRequests';
import type { WalletSheet } from './useWalletSheet';

interface Approval {
  payment: Payment;
  /** The shopper was away at a sheet or at PayPal's page. */
  tookTime?: true;
  /** Closes a sheet that waits for the order's outcome. */
  complete?: (wasPlaced: boolean) => void;
}

function showSheetFailure(wallet: 'Apple Pay' | 'Google Pay', failure: SheetFailure) {
  const messages = {
    unavailable: `${wallet} is not available on this device.`,
    cancelled: `${wallet} payment process canceled by buyer.`,
    failed: `Our apologize! we are unable to process your payment currently with ${wallet} due to some technical issue, please try with another payment method.`,
  };
  showSnackbar(messages[failure], { maxLines: 4 });
  return undefined;
}

/**
 * Has the shopper approve the cart's total where the way to pay asks for that. Resolves with
 * nothing if they don't; any failure has then been shown.
 */
export async function approvePayment(
  state: CheckoutState,
  payPal: PayPal,
  wallet: WalletSheet,
): Promise<Approval | undefined> {
  const summary = state.cart?.orderSummary;
  if (state.isExpressPaypal) {
    const { payPalOrderId: orderId, payPalAuthToken: authToken } = state;
    return { payment: { orderType: 'Express_PayPal', orderId, authToken } };
  }

  switch (needsPayment(state.cart) ? state.selectedPaymentMethod : undefined) {
    case 'payPal': {
      const tokens = await payPal.requestApproval(summary?.totalPrice);
      return tokens && { payment: { orderType: 'PayPal', ...tokens }, tookTime: true };
    }
    case 'applePay': {
      const sheet = await wallet.answerOf(showApplePay(applePayRequest(summary)));
      if (!sheet) return undefined;
      if ('failure' in sheet) return showSheetFailure('Apple Pay', sheet.failure);
      const payment = { orderType: 'DW_APPLE_PAY', ...sheet.token } as const;
      return { payment, tookTime: true, complete: sheet.complete };
    }
    case 'googlePay': {
      const sheet = await wallet.answerOf(showGooglePay(googlePayRequest(summary)));
      if (!sheet) return undefined;
      if ('failure' in sheet) return showSheetFailure('Google Pay', sheet.failure);
      const payment = { orderType: 'GooglePay', c_googlePayToken: sheet.token } as const;
      return { payment, tookTime: true };
    }
    default:
      return { payment: { orderType: 'CREDIT_CARD' } };
  }
}
