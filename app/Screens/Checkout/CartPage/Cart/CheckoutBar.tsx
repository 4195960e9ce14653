import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { PayPalMark } from '@/features/paymentCards/PayPalMark';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { CartData, CartLine } from '@/foundation/records/cart';
import { color, radius, size, space } from '@/foundation/theme/tokens';
import { amountDueOf, hasStavioLine, needsPayment } from '../blocks/cartFacts';
import { TotalBar } from '../blocks/TotalBar';
import type { SecureCheckout } from './useSecureCheckout';

interface CheckoutBarProps {
  cart: CartData<CartLine>;
  checkout: SecureCheckout;
  /** Turns Express PayPal off, so that no outdated total is approved. */
  isOutdated: boolean;
  /** Turns both buttons off. */
  isChanging: boolean;
  /** What is on show may have changed since. */
  hasFailed: boolean;
  onPressDetails: () => void;
  onCheckOut: () => void;
  onPayPal: () => void;
  onReload: () => void;
}

export function CheckoutBar({
  cart,
  checkout,
  isOutdated,
  isChanging,
  hasFailed,
  onPressDetails,
  onCheckOut,
  onPayPal,
  onReload,
}: CheckoutBarProps) {
  const texts = useLocalization().localize.fPCCart;
  const isPaying = checkout.payPal.pending;

  if (hasFailed || amountDueOf(cart) === '') {
    return (
      <View style={styles.failed}>
        <Text tone="secondary" style={styles.words}>
          {hasFailed ? "We couldn't update your cart." : "We couldn't get your total."}
        </Text>
        <Button variant="secondary" title="Try Again" busy={isChanging} onPress={onReload} />
      </View>
    );
  }
  return (
    <>
      <TotalBar
        amount={amountDueOf(cart)}
        detail={texts.viewDetails}
        isOutdated={isOutdated}
        onPressDetail={onPressDetails}
      >
        <Button
          title={texts.secureCheckout}
          icon="lock"
          disabled={isChanging || isPaying}
          onPress={onCheckOut}
        />
      </TotalBar>
      {!hasStavioLine(cart) && needsPayment(cart) && (
        <Touchable
          label="Express PayPal"
          feedback="sink"
          aria-busy={isPaying}
          disabled={isOutdated || isPaying}
          style={[styles.payPal, isOutdated && styles.off]}
          onPress={onPayPal}
        >
          {isPaying ? <ActivityIndicator aria-hidden color={color.ink} /> : <PayPalMark />}
        </Touchable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  failed: { flexDirection: 'row', alignItems: 'center', gap: space.lg },
  words: { flex: 1 },
  payPal: {
    height: size.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    backgroundColor: '#FFC439',
  },
  off: { opacity: 0.45 },
});
