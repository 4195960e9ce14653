import { StyleSheet, View } from 'react-native';
import type { Subject } from '@/components/basics/taps';
import { Button, type ButtonProps } from '@/components/buttons/Button';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';

interface BuyButtonPairProps extends Pick<ButtonProps, 'size'> {
  actsOn: Subject;
  /** Names what they buy, where a page sells several items or one that changes by itself. */
  itemName?: string;
  addToCart: Omit<ButtonProps, 'title'>;
  fastBuy: Omit<ButtonProps, 'title'>;
  stacked?: boolean;
}

/** In the same order everywhere: a tap from habit must not order what was meant for the cart. */
export function BuyButtonPair({
  actsOn,
  itemName,
  addToCart,
  fastBuy,
  size,
  stacked,
}: BuyButtonPairProps) {
  const texts = useLocalization().localize.fPCProductDetail;
  const labelOf = (title: string) => itemName && `${title}, ${itemName}`;
  const half = !stacked && styles.half;
  return (
    <View style={[styles.pair, !stacked && styles.row]}>
      <View style={half}>
        <Button
          title={texts.addToCart}
          label={labelOf(texts.addToCart)}
          icon="bag"
          size={size}
          actsOn={actsOn}
          awaited
          {...addToCart}
        />
      </View>
      <View style={half}>
        <Button
          title={texts.fastBuy}
          label={labelOf(texts.fastBuy)}
          variant="secondary"
          icon="bolt"
          size={size}
          pays
          actsOn={actsOn}
          {...fastBuy}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The gap of the option pickers, which often stand right above.
  pair: { gap: space.sm },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  half: { flex: 1, minWidth: 88 },
});
