import { StyleSheet } from 'react-native';
import { Text } from '@/components/basics/Text';

export function PayPalMark() {
  return (
    <Text variant="price" style={styles.pay}>
      Pay<Text style={styles.pal}>Pal</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  pay: { color: '#003087', fontStyle: 'italic' },
  pal: { color: '#0070E0' },
});
