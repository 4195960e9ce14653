import type { CardAddRequest } from '@/foundation/payloads/account';
import type { SavedCard } from '@/foundation/records/wallet';
import { sameWords } from '@/foundation/text';
import { SavedPaymentListAPIAction } from '@/state/actions/wallet';
import { isCustomer } from '@/state/signInFlag';
import type { AppDispatch } from '@/state/storeTypes';
import { APIService } from '../api/APIService';
import type { Workers } from '../runner/worker';
import { load, neverTwice, shownBy, wholeEnvelope } from './traits';

/** A guest's card is in the cart. */
const reloadCards = ({ dispatch }: { dispatch: AppDispatch }) =>
  isCustomer() && dispatch(SavedPaymentListAPIAction());
const change = { rereads: [reloadCards] };

const expiresIn = ({ expiryMonth, expiryYear }: SavedCard, month: string, year: string) =>
  Number(expiryMonth) === Number(month) && Number(expiryYear) % 100 === Number(year) % 100;

/** A new card becomes the default. */
const isFrom =
  ({ cardNumber, month, year }: CardAddRequest['cardInfo']) =>
  (card: SavedCard) =>
    card.isDefault &&
    card.cardNumber.slice(-4) === cardNumber.replace(/\D/g, '').slice(-4) &&
    expiresIn(card, month, year);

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
    recovers: shownBy(
      SavedPaymentListAPIAction,
      (wallet, { cardInfo }) => wallet.data.cards.some(isFrom(cardInfo)) && wallet,
    ),
    failureEvent: 'add_saved_payment_failed',
  },
  API_EDIT_SAVED_PAYMENTMETHOD: {
    ...change,
    request: APIService.editSavedPaymentmethods,
    recovers: shownBy(
      SavedPaymentListAPIAction,
      (wallet, { cardId, name, expiryMonth, expiryYear }) =>
        wallet.data.cards.some(
          (card) =>
            card.cardId === cardId &&
            sameWords(card.nameOnCard, name) &&
            expiresIn(card, expiryMonth, expiryYear),
        ) && { ...wallet, data: { cards: { data: wallet.data } } },
    ),
  },
  API_SET_DEFAULT_PAYMENTMETHOD: {
    ...change,
    request: APIService.setDefaultPaymentmethods,
    recovers: shownBy(
      SavedPaymentListAPIAction,
      (wallet, { cardId }) =>
        wallet.data.cards.some((card) => card.cardId === cardId && card.isDefault) && wallet,
    ),
  },
  DELETE_SAVED_PAYMENT_METHOD: {
    request: APIService.deletePaymentMethodAPI,
    recovers: shownBy(
      SavedPaymentListAPIAction,
      (wallet, { paymentInstrumentId }) =>
        !wallet.data.cards.some(({ paymentId }) => paymentId === paymentInstrumentId) && wallet,
    ),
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
