/*
 * Builds the calls that list, add, edit, delete and choose the default among saved cards, redeem
 * gift cards and read the store credit balance. Most pass their argument on unchanged; adding a
 * card first reshapes the form into the body the back end takes.
 */
import type { CardAddRequest } from '@/foundation/payloads/account';
import type {
  CardAddBody,
  CardTypeCode,
  DefaultCardRequest,
  DeleteCardRequest,
  GiftCardRedeemRequest,
  StoreCreditData,
  UpdateCardData,
  CardEditRequest,
  WalletData,
} from '@/foundation/records/wallet';
import { APIPaths } from '../http/APIPaths';
import { Method } from '../http/Method';

/**
 * `Partial` makes a lookup possibly `undefined`, which is what a card type outside these four
 * gives.
 */
const cardTypeCodes: Partial<Record<string, CardTypeCode>> = {
  visa: 'Visa',
  mastercard: 'Master Card',
  'american-express': 'Amex',
  discover: 'Discover',
};

/**
 * Strips everything but digits from the number, so `4111 1111` is sent as `41111111`. A new card
 * is submitted as the default.
 */
const newCard = ({ cardInfo }: CardAddRequest): CardAddBody => ({
  type: 'CREDIT_CARD',
  cardInfo: {
    type: cardTypeCodes[cardInfo.type],
    cvv: cardInfo.cvv,
    expirationMonth: cardInfo.month,
    expirationYear: cardInfo.year,
    name: cardInfo.cardName,
    cardNumber: cardInfo.cardNumber.replace(/\D/g, ''),
  },
  isDefault: true,
});

export const walletRequests = {
  savedPaymentListAPI: () => Method.dataGet<WalletData>(APIPaths.SAVED_PAYMENT_LIST),

  addPaymentCard: (form: CardAddRequest) =>
    Method.dataPost<WalletData>(APIPaths.ADD_PAYMENT_CARD, newCard(form)),

  editSavedPaymentmethods: (body: CardEditRequest) =>
    Method.dataPut<UpdateCardData>(APIPaths.EDIT_SAVED_PAYMENT_METHOD, body),

  setDefaultPaymentmethods: (body: DefaultCardRequest) =>
    Method.dataPut(APIPaths.SET_DEFAULT_PAYMENT, body),

  // Without a card both fields are `undefined`, and the request is still sent.
  deletePaymentMethodAPI: (card?: DeleteCardRequest) =>
    Method.dataDelete(APIPaths.DELETE_SAVED_PAYMENT_METHOD, {
      isDefault: card?.isDefault,
      paymentInstrumentId: card?.paymentInstrumentId,
    }),

  redeemGiftCardAPI: (body: GiftCardRedeemRequest) =>
    Method.dataPost(APIPaths.REDEEM_GIFT_CARD_METHOD, body),

  storeCreditBalanceAPI: () =>
    Method.dataGet<StoreCreditData>(APIPaths.STORE_CREDIT_BALANCE_METHOD),
};
