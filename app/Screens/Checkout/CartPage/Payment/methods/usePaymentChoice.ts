import { useSheet } from '@/components/overlays/useSheet';
import type { CardEntry } from '@/features/paymentCards/cardRules';
import type { PaymentMethod } from '@/foundation/constants/kinds';
import { AddPaymentCardAction, SetDefaultPayMethodAPIAction } from '@/state/actions/wallet';
import { useAppDispatch } from '@/state/hooks';
import type { CheckoutCard } from '../checkoutState';
import type { Checkout } from '../useCheckout';

/** Choosing how to pay. A saved or a new card is selected by the cart that is loaded after it. */
export function usePaymentChoice({ state, update, change, load }: Checkout) {
  const dispatch = useAppDispatch();
  const addCardSheet = useSheet();

  function chooseMethod(method: PaymentMethod) {
    if (state.isExpressPaypal) return;
    update({ selectedCard: undefined, selectedPaymentMethod: method });
    if (method === 'creditCard') addCardSheet.open();
  }

  function onPressSelectedCardHandler(card: CheckoutCard) {
    if (!state.isLogin || !('amsCardID' in card)) {
      return update({ selectedCard: card, selectedPaymentMethod: 'creditCard' });
    }
    update({ selectedPaymentMethod: undefined });
    change({
      id: card.amsCardID,
      send: () => dispatch(SetDefaultPayMethodAPIAction({ cardId: card.amsCardID })),
      onAccepted: load,
    });
  }

  function closeCardSheet() {
    addCardSheet.close();
    update({ selectedPaymentMethod: undefined });
  }

  function addCardBtnAction(cardInfo: CardEntry) {
    closeCardSheet();
    update({ newCardRequest: cardInfo });
    change({
      id: 'creditCard',
      send: () => dispatch(AddPaymentCardAction({ cardInfo })),
      onAccepted: load,
    });
  }

  return {
    chooseMethod,
    onPressSelectedCardHandler,
    addCardSheetOpen: addCardSheet.isOpen,
    addCardBtnAction,
    closeCardSheet,
  };
}
