import { useSheet } from '@/components/overlays/useSheet';
import type { CardEntry } from '@/features/paymentCards/cardRules';
import type { PaymentMethod } from '@/foundation/constants/kinds';
import { AddPaymentCardAction, SetDefaultPayMethodAPIAction } from '@/state/actions/wallet';
import { useRequest } from '@/state/useRequest';
import type { CheckoutCard } from '../checkoutState';
import type { Checkout } from '../useCheckout';

/** Choosing how to pay. A saved or a new card is selected by the cart that is loaded after it. */
export function usePaymentChoice({ state, update, change, load }: Checkout) {
  const addCardSheet = useSheet();
  // The sheet shows the reason.
  const addition = useRequest(AddPaymentCardAction, { showsFailure: true });
  const choice = useRequest(SetDefaultPayMethodAPIAction);

  function chooseMethod(method: PaymentMethod) {
    if (state.isExpressPaypal) return;
    const isNewCard = method === 'creditCard';
    update({ selectedCard: undefined, selectedPaymentMethod: isNewCard ? undefined : method });
    if (isNewCard) addCardSheet.open();
  }

  async function onPressSelectedCardHandler(card: CheckoutCard) {
    if (card === state.selectedCard) return;
    if (!state.isLogin || !('amsCardID' in card)) {
      return update({ selectedCard: card, selectedPaymentMethod: 'creditCard' });
    }
    update({ selectedPaymentMethod: undefined });
    const { amsCardID: cardId } = card;
    await change({
      id: cardId,
      send: () => choice.send({ cardId }),
      onAccepted: load,
    });
  }

  async function addCard(cardInfo: CardEntry) {
    const result = await change({
      id: 'creditCard',
      send: () => addition.send({ cardInfo }),
      onAccepted: load,
      // A guest's new card replaces the old one.
      isMade: ({ cards }) => JSON.stringify(cards) !== JSON.stringify(state.cards),
    });
    if (result.isSaved) update({ newCardRequest: cardInfo });
    return result;
  }

  return { chooseMethod, onPressSelectedCardHandler, addCardSheet, addCard };
}
