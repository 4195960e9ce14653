/*
 * Draws the button that pays the fixed-price cart with PayPal straight from the cart page. It
 * keeps no state: the parent says whether a payment is running and whether the total is out of
 * date. Either blocks the press, but only an outdated total dims the button, while a running
 * payment puts a spinner in place of the mark.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Touchable } from '@/components/basics/Touchable';
import { PayPalMark } from '@/features/paymentCards/PayPalMark';
import type { CartData, CartLine } from '@/foundation/records/cart';
import { color, radius, size } from '@/foundation/theme/tokens';
import { amountDueOf, hasStavioLine, needsPayment } from '../blocks/cartFacts';

interface ExpressPayPalProps {
  cart: CartData<CartLine>;
  /** The total on show must not be approved any more. */
  isOutdated: boolean;
  isPaying: boolean;
  onPress: () => void;
}

/** Draws nothing for a cart that PayPal can't pay. */
export function ExpressPayPal({ cart, isOutdated, isPaying, onPress }: ExpressPayPalProps) {
  // One Stavio line is enough to rule the whole cart out.
  if (amountDueOf(cart) === '' || hasStavioLine(cart) || !needsPayment(cart)) return null;
  return (
    <Touchable
      label="Express PayPal"
      feedback="sink"
      aria-busy={isPaying}
      disabled={isOutdated || isPaying}
      style={[styles.button, isOutdated && styles.off]}
      onPress={onPress}
    >
      {isPaying ? <ActivityIndicator aria-hidden color={color.ink} /> : <PayPalMark />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    height: size.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    backgroundColor: '#FFC439',
  },
  off: { opacity: 0.45 },
});
