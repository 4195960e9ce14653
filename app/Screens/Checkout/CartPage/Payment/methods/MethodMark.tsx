import { StyleSheet, View } from 'react-native';
import { BrandIcon } from '@/features/paymentCards/BrandIcon';
import { PayPalMark } from '@/features/paymentCards/PayPalMark';
import { WalletMark } from '@/features/paymentCards/WalletMark';
import type { PaymentMethod } from '@/foundation/constants/kinds';
import { space } from '@/foundation/theme/tokens';

const MARKS = {
  creditCard: (['visa', 'mastercard', 'american-express'] as const).map((brand) => (
    <BrandIcon key={brand} brand={brand} />
  )),
  payPal: <PayPalMark />,
  applePay: <WalletMark provider="Apple" />,
  googlePay: <WalletMark provider="Google" />,
};

/** The logo at the end of a payment method's row. */
export function MethodMark({ method }: { method: PaymentMethod }) {
  return (
    <View aria-hidden style={styles.mark}>
      {MARKS[method]}
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
