import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { color, radius, space } from '@/foundation/theme/tokens';

interface StepperProps {
  /** NaN shows no number and allows no step. */
  quantity: number;
  most: number;
  disabled?: boolean;
  /** Shows a spinner in place of the number and takes no further step. */
  busy?: boolean;
  onChange: (quantity: number) => void;
}

/** A quantity between 1 and `most`. */
export function Stepper({ quantity, most, disabled, busy, onChange }: StepperProps) {
  const isOff = disabled || busy;
  // Also asked at the release, by when a response may have changed the quantity.
  const canDecrease = quantity > 1;
  const canIncrease = quantity < most;
  useSpokenChanges(busy || Number.isNaN(quantity) ? undefined : `Quantity: ${quantity}`);
  return (
    <View aria-busy={busy} style={styles.stepper}>
      <IconButton
        repeats
        icon="minus"
        size={18}
        label="Decrease quantity"
        disabled={isOff || !canDecrease}
        onPress={() => canDecrease && onChange(quantity - 1)}
      />
      <View style={styles.number}>
        {busy ? (
          <ActivityIndicator aria-hidden color={color.accent} />
        ) : (
          <Text variant="bodyStrong" align="center" tabular>
            {Number.isNaN(quantity) ? '' : quantity}
          </Text>
        )}
      </View>
      <IconButton
        repeats
        icon="plus"
        size={18}
        label="Increase quantity"
        disabled={isOff || !canIncrease}
        onPress={() => canIncrease && onChange(quantity + 1)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.pill,
    backgroundColor: color.fill,
  },
  number: { minWidth: space.xxl },
});
