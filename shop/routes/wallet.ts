/*
 * Serves a customer's saved cards and store credit. Handlers read the request's fields, leave
 * checks and changes to the wallet model, and mostly answer with the list from walletOf or a short
 * message. Adding a card is the one route here open to guests as well; the others need a customer.
 */
import type {
  CardAddBody,
  CardInfo,
  DefaultCardRequest,
  DeleteCardRequest,
  GiftCardRedeemRequest,
  UpdateCardData,
  CardEditRequest,
  WalletData,
} from '@/foundation/records/wallet';
import { dollarText } from '../core/money.ts';
import { fieldsOf } from '../http/fields.ts';
import type { RouteResponse, Routes } from '../http/router.ts';
import { isCustomer, makeDefault, type Shopper } from '../model/customers.ts';
import {
  addCard,
  cardWith,
  checkExpiry,
  redeemGiftCard,
  removeCard,
  savedCardOf,
  type NewCard,
} from '../model/wallet.ts';

/**
 * A guest has no saved cards to list, so the answer to a guest's added card is an empty list, not
 * an error.
 */
const walletOf = (shopper: Shopper): WalletData => ({
  cards: isCustomer(shopper) ? shopper.cards : [],
});

function readCard(cardInfo: unknown): NewCard {
  const fields = fieldsOf<CardInfo>(cardInfo);
  return {
    type: fields.optionalText('type'),
    name: fields.text('name'),
    cardNumber: fields.text('cardNumber'),
    cvv: fields.text('cvv'),
    expirationMonth: fields.text('expirationMonth'),
    expirationYear: fields.text('expirationYear'),
  };
}

export const walletRoutes: Routes = (shop, on) => {
  on.customer('GET /api/v1/wallet/list', ({ customer }) => ({ data: walletOf(customer) }));

  on.shopper('POST /api/v1/wallet/add', ({ shopper, body }) => {
    const fields = fieldsOf<CardAddBody>(body);
    // The card is built completely before addCard touches the shopper, so a refused one changes
    // nothing.
    const card = savedCardOf(shop, readCard(fields.raw('cardInfo')));
    addCard(shopper, card, fields.optionalFlag('isDefault'));
    return { data: walletOf(shopper) };
  });

  on.customer('PUT /api/v1/wallet/update', ({ customer, body }): RouteResponse<UpdateCardData> => {
    const fields = fieldsOf<CardEditRequest>(body);
    const card = cardWith(customer, 'cardId', fields.id('cardId'));
    const [expiryMonth, expiryYear] = [fields.text('expiryMonth'), fields.text('expiryYear')];
    // Must precede the assignment below, which writes into the saved card itself; a refused date
    // then leaves the card as it was. The 422 is passed along for this route, while a bad date on
    // a new card is answered with 400.
    checkExpiry(shop, expiryMonth, expiryYear, 422);
    // An empty or absent name keeps the one on the card.
    const nameOnCard = fields.optionalText('name') || card.nameOnCard;
    Object.assign(card, { expiryMonth, expiryYear, nameOnCard });
    return { data: { cards: { data: walletOf(customer) } }, message: 'Your card is updated.' };
  });

  on.customer('PUT /api/v1/wallet/setDefault', ({ customer, body }) => {
    const id = fieldsOf<DefaultCardRequest>(body).id('cardId');
    makeDefault(customer.cards, cardWith(customer, 'cardId', id));
    return { data: {}, message: 'Your default card is updated.' };
  });

  on.customer('DELETE /api/v1/wallet/delete', ({ customer, body }) => {
    const id = fieldsOf<DeleteCardRequest>(body).id('paymentInstrumentId');
    // This request names the card by its paymentId, not by the cardId that the update and default
    // routes use.
    removeCard(customer, cardWith(customer, 'paymentId', id));
    return { data: {} };
  });

  on.customer('GET /api/v1/credits', ({ customer: { storeCredit } }) => ({
    data: storeCredit === 0 ? '$0' : dollarText(storeCredit),
  }));

  on.customer('POST /api/v1/credits/redeem', ({ customer, body }) => {
    const fields = fieldsOf<GiftCardRedeemRequest>(body);
    redeemGiftCard(shop, customer, fields.text('giftcardnumber'), fields.text('giftcardpin'));
    return { data: {} };
  });
};
