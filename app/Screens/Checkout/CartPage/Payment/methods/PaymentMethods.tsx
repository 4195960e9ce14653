import { NewCardSheet } from '@/features/paymentCards/NewCardSheet';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { offeredWallets } from '@/platform/payments/paymentSheets';
import { offeredMethods } from '../checkoutState';
import type { Checkout } from '../useCheckout';
import { MethodMark } from './MethodMark';
import { PaymentRows } from './PaymentRows';
import { SavedPaymentMethodsWidget } from './SavedPaymentMethodsWidget';
import type { ExpiryOfCard } from './useExpiryDates';
import { usePaymentChoice } from './usePaymentChoice';

interface PaymentMethodsProps {
  checkout: Checkout;
  expiryOfCard: ExpiryOfCard;
}

export function PaymentMethods({ checkout, expiryOfCard }: PaymentMethodsProps) {
  const texts = useLocalization().localize.paymentOrder;
  const { state, busy, changing } = checkout;
  const choice = usePaymentChoice(checkout);

  const rows = offeredMethods(state, offeredWallets()).map((method) => ({
    key: method,
    label: texts[method],
    mark: <MethodMark method={method} />,
    // A card has a row of its own.
    checked: method === state.selectedPaymentMethod && !state.selectedCard,
    busy: method === changing,
    onPress: () => choice.chooseMethod(method),
  }));

  return (
    <>
      {!state.isExpressPaypal && (
        <SavedPaymentMethodsWidget
          cards={state.cards}
          selectedCard={state.selectedCard}
          expiryOfCard={expiryOfCard}
          changing={changing}
          disabled={busy}
          onPressSelectCard={choice.onPressSelectedCardHandler}
        />
      )}
      <PaymentRows title={texts.paymentMethod} rows={rows} disabled={busy} />
      {choice.addCardSheet.isOpen && (
        <NewCardSheet onSave={choice.addCard} onClose={choice.addCardSheet.close} />
      )}
    </>
  );
}
