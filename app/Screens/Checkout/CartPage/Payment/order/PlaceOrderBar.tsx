import { useId, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import type { PaymentMethod } from '@/foundation/constants/kinds';
import { useAnnouncement, useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import { takeScreenReaderFocus } from '@/platform/screenReader';
import {
  amountDueOf,
  exceedsStock,
  linesOf,
  needsPayment,
} from '@/Screens/Checkout/CartPage/blocks/cartFacts';
import { TotalBar } from '@/Screens/Checkout/CartPage/blocks/TotalBar';
import { missingForOrder } from '../checkoutState';
import { cardFactsOf } from '../methods/cardFacts';
import type { ExpiryOfCard } from '../methods/useExpiryDates';
import { doubtText, winsText } from '../orderChanges';
import type { Checkout } from '../useCheckout';

const MISSING = {
  lines: 'There is nothing to pay for.',
  total: "We couldn't get your total.",
  shippingAddress: 'Add a shipping address to continue.',
  billingAddress: 'Add a billing address to continue.',
  payment: 'Choose a payment method to continue.',
};

interface Note {
  icon?: IconName;
  text: string;
  isWarning?: boolean;
  action?: { title: string; retries?: boolean; onPress: () => void } | false;
}

/** Why "Place Order" is off, or what it will charge: either is usually scrolled out of view. */
function statusOf(
  { state, status, busy }: Checkout,
  names: Record<PaymentMethod, string>,
  expiryOfCard: ExpiryOfCard,
  onRetry: () => void,
): Note {
  const missing = missingForOrder(state);
  const retry = { title: 'Try Again', retries: true, onPress: onRetry };

  if (status === 'failed') {
    return { text: "We couldn't update your order.", isWarning: true, action: retry };
  }
  if (missing) return { text: MISSING[missing], action: missing === 'total' && !busy && retry };
  if (!needsPayment(state.cart)) return { icon: 'check', text: 'There is nothing left to pay.' };

  const { selectedCard, selectedPaymentMethod = 'creditCard' } = state;
  const method = names[selectedPaymentMethod];
  const card = selectedCard && cardFactsOf(selectedCard);
  if (!card?.number) return { icon: 'wallet', text: `Paying with ${method}` };

  const cardName = `${card.brand || method} ending in ${card.number.slice(-4)}`;
  const hasExpired = selectedCard && expiryOfCard(selectedCard)?.hasPassed;
  return hasExpired
    ? { text: `Your ${cardName} has expired.`, isWarning: true }
    : { icon: 'card', text: `Paying with ${cardName}` };
}

interface PlaceOrderBarProps {
  checkout: Checkout;
  expiryOfCard: ExpiryOfCard;
  /** An order of this visit may have been placed without being confirmed. */
  isInDoubt: boolean;
  /** How often that has happened: each time is told. */
  doubts: number;
  guestEmail: string;
  onViewDetails?: () => void;
  onBackToCart: () => void;
  onPlaceOrder: () => void;
}

export function PlaceOrderBar({
  checkout,
  expiryOfCard,
  isInDoubt,
  doubts,
  guestEmail,
  onViewDetails,
  onBackToCart,
  onPlaceOrder,
}: PlaceOrderBarProps) {
  const texts = useLocalization().localize.paymentOrder;
  const { navigate } = useNavigate();
  const { state, status, busy, notice, chosenWins } = checkout;
  const hasFailed = status === 'failed';
  const amount = amountDueOf(state.cart);
  const amountId = useId();
  const wins = state.cartType === 'auction' && winsText(chosenWins, linesOf(state.cart));
  const toOrders = { title: 'My Orders', onPress: () => navigate('OrderHistory') };
  // Only there can PayPal approve another total, or a quantity be changed.
  const mustGoBack = state.isExpressPaypal || exceedsStock(state.cart);
  const toCart = { title: 'Back to Cart', onPress: onBackToCart };
  const [button, setButton] = useState<ViewInstance | null>(null);

  async function retry() {
    if (await checkout.load()) takeScreenReaderFocus(button);
  }

  return (
    <>
      {isInDoubt && (
        <NoteRow
          key={doubts}
          isWarning
          text={doubtText(guestEmail)}
          action={state.isLogin && toOrders}
        />
      )}
      {notice ? <NoteRow isWarning text={notice} action={mustGoBack && toCart} /> : null}
      {wins ? <NoteRow isWarning text={wins} /> : null}
      <NoteRow {...statusOf(checkout, texts, expiryOfCard, () => void retry())} isPassing={busy} />
      <TotalBar
        amount={amount}
        amountId={amountId}
        detail={texts.viewDetails}
        isOutdated={busy || hasFailed}
        onPressDetail={onViewDetails}
      >
        <Button
          ref={setButton}
          title={isInDoubt ? 'Place Order Again' : 'Place Order'}
          variant={isInDoubt ? 'secondary' : 'primary'}
          icon="lock"
          pays
          // Whoever was shown less before must have time to read it.
          unasked={notice !== '' || Boolean(wins)}
          actsOn={{ id: 'order', price: amount }}
          aria-describedby={amountId}
          amount={amount}
          disabled={busy || hasFailed || missingForOrder(state) !== undefined}
          onPress={onPlaceOrder}
        />
      </TotalBar>
    </>
  );
}

/** `isPassing`: a change is being saved, after which there will be something else to say. */
function NoteRow({ icon, text, isWarning, action, isPassing }: Note & { isPassing?: boolean }) {
  useAnnouncement(isWarning ? text : undefined);
  useSpokenChanges(isWarning || isPassing ? undefined : text);
  return (
    <View style={styles.note}>
      <Icon
        name={icon ?? (isWarning ? 'alert' : 'info')}
        size={16}
        tone={isWarning ? 'danger' : 'secondary'}
      />
      <Text variant="caption" tone={isWarning ? 'ink' : 'secondary'} style={styles.words}>
        {text}
      </Text>
      {action && <Button variant="link" size="small" {...action} />}
    </View>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  words: { flex: 1 },
});
