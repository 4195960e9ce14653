import { APIService } from '../api/APIService';
import type { Workers } from '../runner/worker';
import { reloadCards } from './followUps';
import { load, neverTwice, wholeEnvelope } from './traits';

export const walletWorkers = {
  API_SAVED_PAYMENT: {
    ...load,
    request: APIService.savedPaymentListAPI,
    failureEvent: 'saved_payment_list_failed',
  },
  ADD_PAYMENT_CARD: {
    rereads: [reloadCards],
    ...neverTwice,
    request: APIService.addPaymentCard,
    failureEvent: 'add_saved_payment_failed',
  },
  API_EDIT_SAVED_PAYMENTMETHOD: {
    rereads: [reloadCards],
    request: APIService.editSavedPaymentmethods,
  },
  API_SET_DEFAULT_PAYMENTMETHOD: {
    rereads: [reloadCards],
    request: APIService.setDefaultPaymentmethods,
  },
  DELETE_SAVED_PAYMENT_METHOD: {
    request: APIService.deletePaymentMethodAPI,
    after: [reloadCards],
    rereads: [reloadCards],
  },

  STORE_CREDIT_BALANCE_METHOD: {
    ...load,
    ...wholeEnvelope,
    request: APIService.storeCreditBalanceAPI,
  },
  REDEEM_GIFT_CARD_METHOD: {
    ...wholeEnvelope,
    ...neverTwice,
    isSilent: true,
    request: APIService.redeemGiftCardAPI,
  },
} satisfies Partial<Workers>;
