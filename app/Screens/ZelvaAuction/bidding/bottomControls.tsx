/* What takes the place of the bid controls, on cards and on the detail page. */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { color, radius, size } from '@/foundation/theme/tokens';
import { hasJustBid } from './attention';

export function LoginBidComponent({ onPressLogin }: { onPressLogin: () => void }) {
  return (
    <Button title="Login To Bid" variant="secondary" style={styles.button} onPress={onPressLogin} />
  );
}

interface PayNowProps {
  busy?: boolean;
  onPressPayNow: () => void;
}

export function PayNowButtonComponent({ busy, onPressPayNow }: PayNowProps) {
  // The function itself is handed over, so React calls it once, at mounting, and the answer holds
  // for as long as the button is mounted. One that appears 4 seconds after the last bid or its
  // outcome stays unasked even when 5 seconds are over; one that appears after 5.1 seconds isn't.
  // Calling it in each render would let the button change under the shopper's finger.
  const [isUnasked] = useState(hasJustBid);
  return (
    <Button
      title="Pay Now"
      unasked={isUnasked}
      busy={busy}
      style={[styles.button, styles.pay]}
      onPress={onPressPayNow}
    />
  );
}

export function ClosedLabel({ text }: { text: string }) {
  return (
    <View style={styles.label}>
      <Text variant="bodyStrong" tone="secondary">
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: size.touch },
  pay: { backgroundColor: color.success },
  label: {
    height: size.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    backgroundColor: color.fill,
  },
});
