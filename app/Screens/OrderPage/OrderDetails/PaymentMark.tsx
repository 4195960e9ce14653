import { StyleSheet, View } from 'react-native';
import { SignInMark } from '@/components/basics/SignInMark';
import { Text } from '@/components/basics/Text';
import { BrandIcon } from '@/features/paymentCards/BrandIcon';
import { PayPalMark } from '@/features/paymentCards/PayPalMark';
import { asText } from '@/foundation/text';
import { space } from '@/foundation/theme/tokens';

function WalletMark({ provider }: { provider: 'Google' | 'Apple' }) {
  return (
    <View accessible role="img" aria-label={`${provider} Pay`} style={styles.wallet}>
      <SignInMark provider={provider} size={20} />
      <Text variant="subtitle">Pay</Text>
    </View>
  );
}

/** Nothing for a type that has no mark. */
export function PaymentMark({ type }: { type: string | undefined }) {
  const name = asText(type).toLowerCase();
  switch (name) {
    case 'visa':
    case 'mastercard':
    case 'discover':
      return <BrandIcon brand={name} />;
    case 'amex':
      return <BrandIcon brand="american-express" />;
    case 'paypal':
      return <PayPalMark />;
    case 'googlepay':
      return <WalletMark provider="Google" />;
    case 'applepay':
      return <WalletMark provider="Apple" />;
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  wallet: { flexDirection: 'row', alignItems: 'center', gap: space.xxs },
});
