import { SavedPaymentListAPIAction } from '@/state/actions/wallet';
import { APIService } from '../api/APIService';
import { silent, snackbar, toastAndSnackbar } from '../runner/notices';
import type { Workers } from '../runner/worker';
import { neverTwice, wholeEnvelope } from './traits';

const credit = { ...wholeEnvelope, notifyFail: silent, notify: silent };

export const walletWorkers = {
  API_SAVED_PAYMENT: {
    request: APIService.savedPaymentListAPI,
    failureEvent: 'saved_payment_list_failed',
  },
  ADD_PAYMENT_CARD: {
    ...neverTwice,
    request: APIService.addPaymentCard,
    failureEvent: 'add_saved_payment_failed',
    notify: toastAndSnackbar,
  },
  API_EDIT_SAVED_PAYMENTMETHOD: { request: APIService.editSavedPaymentmethods },
  API_SET_DEFAULT_PAYMENTMETHOD: { request: APIService.setDefaultPaymentmethods },
  DELETE_SAVED_PAYMENT_METHOD: {
    request: APIService.deletePaymentMethodAPI,
    after: [({ dispatch }) => dispatch(SavedPaymentListAPIAction())],
    notify: snackbar,
  },

  STORE_CREDIT_BALANCE_METHOD: { ...credit, request: APIService.storeCreditBalanceAPI },
  REDEEM_GIFT_CARD_METHOD: { ...credit, ...neverTwice, request: APIService.redeemGiftCardAPI },
} satisfies Partial<Workers>;
