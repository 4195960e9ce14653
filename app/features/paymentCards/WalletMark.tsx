import { StyleSheet, View } from 'react-native';
import { SignInMark } from '@/components/basics/SignInMark';
import { Text } from '@/components/basics/Text';
import { space } from '@/foundation/theme/tokens';

export function WalletMark({ provider }: { provider: 'Google' | 'Apple' }) {
  return (
    <View accessible role="img" aria-label={`${provider} Pay`} style={styles.wallet}>
      <SignInMark provider={provider} size={20} />
      <Text variant="subtitle">Pay</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  wallet: { flexDirection: 'row', alignItems: 'center', gap: space.xxs },
});
