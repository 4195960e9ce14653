/*
 * Asks what should become of a line the shopper wants out of the cart: remove it, save it for
 * later or put it on the wishlist. It changes nothing itself and doesn't close the sheet around
 * it; a press only hands the line to the matching callback. In the cart tab all three lead to
 * removeLine, two of them with a destination.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Picture } from '@/components/media/Picture';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { CartLine } from '@/foundation/records/cart';
import { color, radius, space } from '@/foundation/theme/tokens';

interface Props {
  line: CartLine;
  /**
   * Must be called with the line alone. The tab passes removeLine here directly, and its second
   * argument names a destination, so a press event handed on as well would be taken for one.
   */
  onPressRemove: (line: CartLine) => void;
  onPressSaveForLater: (line: CartLine) => void;
  onPressAddToWishlist: (line: CartLine) => void;
}

export function RemoveFPCCartProductWidget({
  line,
  onPressRemove,
  onPressSaveForLater,
  onPressAddToWishlist,
}: Props) {
  const texts = useLocalization().localize.fPCCart;
  // The product may be missing from the line. Picture and name are then undefined, but the three
  // choices still work, as they need only the line.
  return (
    <>
      <View style={styles.product}>
        <Picture uri={line.product?.image} width={56} fit="contain" radius={radius.md} />
        <Text numberOfLines={3} style={styles.name}>
          {line.product?.name}
        </Text>
      </View>
      <View style={styles.question}>
        <Text role="heading" variant="section">
          {texts.removeFromCart}
        </Text>
        <Text tone="secondary">{texts.saveProductsWishlistandBuyLater}</Text>
      </View>
      <View style={styles.choices}>
        <IconButton
          icon="trash"
          tone="danger"
          size={20}
          label={texts.remove}
          style={styles.remove}
          onPress={() => onPressRemove(line)}
        />
        <Button
          title={texts.saveForLater}
          style={styles.keep}
          onPress={() => onPressSaveForLater(line)}
        />
        <Button
          title={texts.addToWishlist}
          style={styles.keep}
          onPress={() => onPressAddToWishlist(line)}
        />
      </View>
    </>
  );
}

/**
 * The remove button has a fixed width of 48, and the two keep buttons share the rest equally.
 * Their small padding leaves more of it to the titles.
 */
const styles = StyleSheet.create({
  product: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    padding: space.sm,
    borderRadius: radius.lg,
    backgroundColor: color.fill,
  },
  name: { flex: 1 },
  question: { gap: space.xs },
  choices: { flexDirection: 'row', gap: space.sm },
  remove: { width: 48, height: 48, borderRadius: radius.md, backgroundColor: color.dangerTint },
  keep: { flex: 1, paddingHorizontal: space.xs },
});
