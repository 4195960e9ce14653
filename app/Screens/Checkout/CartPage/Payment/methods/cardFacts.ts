import { asText } from '@/foundation/text';
import type { CheckoutCard } from '../checkoutState';

/** A customer's saved card and a guest's card name the same things differently. */
export function cardFactsOf(card: CheckoutCard) {
  const [number, name, brand, id] =
    'maskedCreditCardNumber' in card
      ? [card.maskedCreditCardNumber, card.owner, card.type]
      : [card.cardNumber, card.nameOnCard, card.cardTypeCode, card.amsCardID];
  return { number: asText(number), name: asText(name), brand: asText(brand), id };
}
