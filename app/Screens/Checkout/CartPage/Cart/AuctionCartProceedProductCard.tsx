/*
 * Draws one auction line of the cart with its picture, name, tick, price and time left to pay.
 * Whether the line is ticked comes in as a prop, and a press hands the whole line back to the
 * parent. The clock is read in a small component of its own, so that its updates need not redraw
 * the card.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Choice } from '@/components/choices/Choice';
import { Tag } from '@/components/content/Tag';
import { useNow } from '@/foundation/hooks/useNow';
import { showAmount } from '@/foundation/money';
import type { AuctionCartLine } from '@/foundation/records/cart';
import { space } from '@/foundation/theme/tokens';
import { timeLeftToPay } from './cartRules';
import { LineFrame } from './LineFrame';

interface Props {
  line: AuctionCartLine;
  /** Ticked for payment. */
  isActive: boolean;
  /**
   * Bars the tick alone; the picture and the name can still be pressed.
   */
  disabled: boolean;
  onPressProduct: (line: AuctionCartLine) => void;
  onPressSelectProduct: (line: AuctionCartLine) => void;
}

export function AuctionCartProceedProductCard({
  line,
  isActive,
  disabled,
  onPressProduct,
  onPressSelectProduct,
}: Props) {
  // A line may come without its product. The empty object keeps the reads below from throwing, and
  // the picture then falls back to the line's own image.
  const product: Partial<AuctionCartLine['product']> = line.product ?? {};
  return (
    <LineFrame
      name={product.name}
      picture={product.image || line.image}
      onPressPicture={() => onPressProduct(line)}
    >
      <View style={styles.top}>
        <Touchable style={styles.name} onPress={() => onPressProduct(line)}>
          <Text numberOfLines={3}>{product.name}</Text>
        </Touchable>
        <Choice
          markOnly
          kind="checkbox"
          label={product.name ?? ''}
          checked={isActive}
          disabled={disabled}
          style={styles.tick}
          onPress={() => onPressSelectProduct(line)}
        />
      </View>
      <View style={styles.price}>
        <Text variant="price">{showAmount(product.formattedPrice)}</Text>
        {product.isBuyNow === true && <Tag title="Buy Now" look="accent" icon="bolt" />}
      </View>
      <PayTimeLeft line={line} />
    </LineFrame>
  );
}

function PayTimeLeft({ line }: Pick<Props, 'line'>) {
  const payTimeLeft = timeLeftToPay(line, useNow());
  // Without a time there is nothing to count down, so the whole sentence goes, not just the
  // figure.
  if (payTimeLeft === undefined) return null;
  return (
    <Text variant="caption" tone="danger" tabular>
      <Text variant="captionStrong">{payTimeLeft}</Text> remaining to pay!
    </Text>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: space.sm },
  name: { flex: 1 },
  tick: { marginLeft: 0, marginTop: -space.sm, marginRight: -space.sm },
  price: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
});
