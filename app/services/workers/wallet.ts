import { SavedPaymentListAPIAction } from '@/state/actions/wallet';
import type { AppDispatch } from '@/state/storeTypes';
import { APIService } from '../api/APIService';
import type { Workers } from '../runner/worker';
import { load, neverTwice, wholeEnvelope } from './traits';

const reloadCards = ({ dispatch }: { dispatch: AppDispatch }) =>
  dispatch(SavedPaymentListAPIAction());
const change = { rereads: [reloadCards] };

export const walletWorkers = {
  API_SAVED_PAYMENT: {
    ...load,
    request: APIService.savedPaymentListAPI,
    failureEvent: 'saved_payment_list_failed',
  },
  ADD_PAYMENT_CARD: {
    ...change,
    ...neverTwice,
    request: APIService.addPaymentCard,
    failureEvent: 'add_saved_payment_failed',
  },
  API_EDIT_SAVED_PAYMENTMETHOD: {
    ...change,
    request: APIService.editSavedPaymentmethods,
  },
  API_SET_DEFAULT_PAYMENTMETHOD: {
    ...change,
    request: APIService.setDefaultPaymentmethods,
  },
  DELETE_SAVED_PAYMENT_METHOD: {
    request: APIService.deletePaymentMethodAPI,
    after: [reloadCards],
    ...change,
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
