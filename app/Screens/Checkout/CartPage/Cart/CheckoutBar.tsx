import { ActivityIndicator, StyleSheet } from 'react-native';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { PayPalMark } from '@/features/paymentCards/PayPalMark';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { CartData, CartLine } from '@/foundation/records/cart';
import { color, radius, size } from '@/foundation/theme/tokens';
import { amountDueOf, hasStavioLine } from '../blocks/cartFacts';
import { TotalBar } from '../blocks/TotalBar';
import type { SecureCheckout } from './useSecureCheckout';

interface CheckoutBarProps {
  cart: CartData<CartLine>;
  checkout: SecureCheckout;
  /** Turns both buttons off, so that no outdated total is approved. */
  isOutdated: boolean;
  onPressDetails: () => void;
}

export function CheckoutBar({ cart, checkout, isOutdated, onPressDetails }: CheckoutBarProps) {
  const texts = useLocalization().localize.fPCCart;
  const isPaying = checkout.payPal.pending;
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
          disabled={isOutdated || isPaying}
          onPress={() => checkout.start(cart)}
        />
      </TotalBar>
      {!hasStavioLine(cart) && (
        <Touchable
          label="Express PayPal"
          feedback="sink"
          aria-busy={isPaying}
          disabled={isOutdated || isPaying}
          style={[styles.payPal, isOutdated && styles.off]}
          onPress={() => void checkout.startWithPayPal(cart)}
        >
          {isPaying ? <ActivityIndicator aria-hidden color={color.ink} /> : <PayPalMark />}
        </Touchable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  payPal: {
    height: size.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    backgroundColor: '#FFC439',
  },
  off: { opacity: 0.45 },
});
