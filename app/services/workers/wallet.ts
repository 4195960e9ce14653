import { SavedPaymentListAPIAction } from '@/state/actions/wallet';
import { APIService } from '../api/APIService';
import { silent, snackbar, toastAndSnackbar } from '../runner/notices';
import type { Workers } from '../runner/worker';
import { wholeEnvelope } from './traits';

const credit = { ...wholeEnvelope, tellFail: silent, tell: silent };

export const walletWorkers = {
  API_SAVED_PAYMENT: {
    ask: APIService.savedPaymentListAPI,
    failureEvent: 'saved_payment_list_failed',
  },
  ADD_PAYMENT_CARD: {
    ask: APIService.addPaymentCard,
    failureEvent: 'add_saved_payment_failed',
    tell: toastAndSnackbar,
  },
  API_EDIT_SAVED_PAYMENTMETHOD: { ask: APIService.editSavedPaymentmethods },
  API_SET_DEFAULT_PAYMENTMETHOD: { ask: APIService.setDefaultPaymentmethods },
  DELETE_SAVED_PAYMENT_METHOD: {
    ask: APIService.deletePaymentMethodAPI,
    after: [({ dispatch }) => dispatch(SavedPaymentListAPIAction())],
    tell: snackbar,
  },

  STORE_CREDIT_BALANCE_METHOD: { ...credit, ask: APIService.storeCreditBalanceAPI },
  REDEEM_GIFT_CARD_METHOD: { ...credit, ask: APIService.redeemGiftCardAPI },
} satisfies Partial<Workers>;
