import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, radius, space } from '@/foundation/theme/tokens';

const MOST_PER_PURCHASE = 10;

interface ProductQuantityProps {
  quantity: number;
  availableStocks?: number | null;
  setQuantity: (quantity: number) => void;
  /** The side margins. */
  horizontal?: number;
}

/** Steps between 1 and the stock, or 10. A quantity that the stock has fallen below stays. */
export function ProductQuantityWidget({
  quantity,
  availableStocks,
  setQuantity,
  horizontal = space.lg,
}: ProductQuantityProps) {
  const { localize } = useLocalization();
  const most = Math.min(availableStocks || 0, MOST_PER_PURCHASE);

  return (
    <View style={[styles.row, { marginHorizontal: horizontal }]}>
      <Text tone="secondary">{localize.fPCProductDetail.quantity}</Text>
      <View style={styles.stepper}>
        <IconButton
          icon="minus"
          size={18}
          label="Decrease quantity"
          disabled={quantity <= 1}
          onPress={() => setQuantity(quantity - 1)}
        />
        <Text variant="bodyStrong" align="center" aria-live="polite" tabular style={styles.number}>
          {quantity}
        </Text>
        <IconButton
          icon="plus"
          size={18}
          label="Increase quantity"
          disabled={quantity >= most}
          onPress={() => setQuantity(quantity + 1)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.pill,
    backgroundColor: color.fill,
  },
  number: { minWidth: space.xxl },
});
