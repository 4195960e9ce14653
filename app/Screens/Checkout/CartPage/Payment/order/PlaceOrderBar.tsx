import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import type { PaymentMethod } from '@/foundation/constants/kinds';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';
import { amountDueOf } from '@/Screens/Checkout/CartPage/blocks/cartFacts';
import { TotalBar } from '@/Screens/Checkout/CartPage/blocks/TotalBar';
import { missingForOrder } from '../checkoutState';
import { cardFactsOf } from '../methods/cardFacts';
import type { Checkout } from '../useCheckout';

const MISSING = {
  lines: 'There is nothing to pay for.',
  total: "We couldn't get your total.",
  shippingAddress: 'Add a shipping address to continue.',
  billingAddress: 'Add a billing address to continue.',
  payment: 'Choose a payment method to continue.',
};

/** Why "Place Order" is off, or what it will charge: either is usually scrolled out of view. */
function noteOf(
  { state, status }: Checkout,
  names: Record<PaymentMethod, string>,
): [IconName, string] {
  const missing = missingForOrder(state);
  if (status === 'failed') return ['alert', "We couldn't update your order."];
  if (missing) return ['info', MISSING[missing]];

  const card = state.selectedCard && cardFactsOf(state.selectedCard);
  const method = names[state.selectedPaymentMethod ?? 'creditCard'];
  return card?.number
    ? ['card', `Paying with ${card.brand || method} ending in ${card.number.slice(-4)}`]
    : ['wallet', `Paying with ${method}`];
}

interface PlaceOrderBarProps {
  checkout: Checkout;
  onViewDetails?: () => void;
  onPlaceOrder: () => void;
}

export function PlaceOrderBar({ checkout, onViewDetails, onPlaceOrder }: PlaceOrderBarProps) {
  const texts = useLocalization().localize.paymentOrder;
  const { state, status, busy, load } = checkout;
  const hasFailed = status === 'failed';
  const missing = missingForOrder(state);
  const [icon, note] = noteOf(checkout, texts);

  return (
    <>
      <View style={styles.note}>
        <Icon name={icon} size={16} tone={hasFailed ? 'danger' : 'secondary'} />
        <Text variant="caption" tone="secondary" aria-live="polite" style={styles.words}>
          {note}
        </Text>
        {(hasFailed || (missing === 'total' && !busy)) && (
          <Button variant="link" size="small" title="Try Again" onPress={() => void load()} />
        )}
      </View>
      <TotalBar
        amount={amountDueOf(state.cart)}
        detail={texts.viewDetails}
        isOutdated={busy || hasFailed}
        onPressDetail={onViewDetails}
      >
        <Button
          title="Place Order"
          icon="lock"
          actsOn={{ id: 'order', price: amountDueOf(state.cart) }}
          disabled={busy || hasFailed || missing !== undefined}
          onPress={onPlaceOrder}
        />
      </TotalBar>
    </>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  words: { flex: 1 },
});
