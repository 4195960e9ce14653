/*
 * Puts a label beside a stepper whose upper end follows the stock. The caller owns the quantity: a
 * step is reported through setQuantity and shows once the new value comes back as a prop.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Stepper } from '@/components/choices/Stepper';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';

const MOST_PER_PURCHASE = 10;

interface ProductQuantityProps {
  quantity: number;
  availableStocks?: number | null;
  setQuantity: (quantity: number) => void;
  /** The side margins. */
  horizontal?: number;
}

/** Steps between 1 and the stock, or 10. */
export function ProductQuantityWidget({
  quantity,
  availableStocks,
  setQuantity,
  horizontal = space.lg,
}: ProductQuantityProps) {
  const { localize } = useLocalization();
  // Stock of 3 gives 3 and stock of 25 gives 10. Null or undefined counts as 0, where Math.min
  // would turn undefined into NaN.
  const most = Math.min(availableStocks || 0, MOST_PER_PURCHASE);

  return (
    <View style={[styles.row, { marginHorizontal: horizontal }]}>
      <Text tone="secondary">{localize.fPCProductDetail.quantity}</Text>
      <Stepper quantity={quantity} most={most} onChange={setQuantity} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
