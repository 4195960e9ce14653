/*
 * Draws one line of the fixed-price cart with its flags, price modes, quantity and remove button.
 * It keeps no state: the quantity and price mode on show come from wanted, and presses are handed
 * to the parent together with the line. The parent then passes a new wanted, so the controls can
 * follow a tap before the cart itself has been saved.
 */
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { ChoiceMark } from '@/components/choices/ChoiceMark';
import { Stepper } from '@/components/choices/Stepper';
import { HtmlText } from '@/components/content/HtmlText';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showAmount } from '@/foundation/money';
import type { CartLine } from '@/foundation/records/cart';
import { color, radius, size, space } from '@/foundation/theme/tokens';
import { isSoldOut } from '../blocks/cartFacts';
import { instalmentOfferOf, wholeNumber } from './cartRules';
import { LineFrame } from './LineFrame';
import type { Wanted } from './useQuantitySteps';

interface FPCCartProductCardProps {
  ref?: Ref<ViewInstance>;
  line: CartLine;
  /** The index in the cart. */
  place: number;
  /** The latest choice, which may not be saved yet. */
  wanted: Wanted;
  /** The line is being removed. */
  busy: boolean;
  /**
   * The cart tab sets this on its cards while a PayPal payment is pending.
   */
  disabled: boolean;
  onPressProduct: (line: CartLine) => void;
  /**
   * Gets the new quantity itself, not the difference: a step from 2 to 3 passes 3.
   */
  onPressProductQuantity: (line: CartLine, expectedQuantity: number) => void;
  /**
   * True chooses the instalments, false the full price.
   */
  onPressPriceMode: (line: CartLine, isStavio: boolean) => void;
  onPressProductRemove: (line: CartLine) => void;
}

export function FPCCartProductCard({
  ref,
  line,
  place,
  wanted,
  busy,
  disabled,
  onPressProduct,
  onPressProductQuantity,
  onPressPriceMode,
  onPressProductRemove,
}: FPCCartProductCardProps) {
  const texts = useLocalization().localize.fPCCart;
  // A line may come without its product. The empty object lets the reads below give undefined
  // instead of throwing.
  const product: Partial<CartLine['product']> = line.product ?? {};
  const soldOut = isSoldOut(product);
  // Locks the price modes and the stepper. The remove button leaves soldOut out of its own check,
  // because a sold-out line can't be changed but must still be removable.
  const isLocked = busy || disabled || soldOut;
  const price = showAmount(line.totalPrice?.formattedValue);
  // Undefined when the line has no instalment offer, and then that price mode isn't drawn.
  const instalments = instalmentOfferOf(line);

  // The price modes compare strictly with true and false, so an undefined isStavio leaves both
  // unchecked. A missing quantity reaches the stepper as NaN rather than as a 0 that nobody chose.
  return (
    <LineFrame
      ref={ref}
      name={product.name}
      picture={product.image}
      foot={product.promotionBanners?.map((html, index) => (
        <View key={index} style={styles.promotion}>
          <HtmlText html={html} variant="caption" />
        </View>
      ))}
      onPressPicture={() => onPressProduct(line)}
    >
      <Touchable onPress={() => onPressProduct(line)}>
        <View style={styles.flags}>
          <Flag text={product.sku} />
          {product.isPreOrder === true && <Flag text={texts.preOrderTag} />}
          {soldOut && <Flag text={texts.outOfStock} isAlert />}
          {product.isLiveTVProduct === true && <Flag text={texts.liveTVItem} />}
        </View>
        <Text numberOfLines={3}>{product.name}</Text>
      </Touchable>

      <View role="radiogroup" style={[styles.priceModes, soldOut && styles.dimmed]}>
        {price !== '' && (
          <PriceMode
            checked={wanted.isStavio === false}
            disabled={isLocked}
            onPress={() => onPressPriceMode(line, false)}
          >
            <Text variant="price">{price}</Text>
          </PriceMode>
        )}
        {instalments !== undefined && (
          <PriceMode
            checked={wanted.isStavio === true}
            disabled={isLocked}
            onPress={() => onPressPriceMode(line, true)}
          >
            <Text>
              <Text variant="bodyStrong" tone="accent">
                Stavio
              </Text>
              {` ${instalments}`}
            </Text>
          </PriceMode>
        )}
      </View>

      <View style={styles.actions}>
        <Stepper
          quantity={wanted.quantity ?? NaN}
          most={wholeNumber(product.maxQtyPurchasable)}
          busy={busy}
          disabled={isLocked}
          onChange={(next) => onPressProductQuantity(line, next)}
        />
        <IconButton
          icon="trash"
          size={20}
          tone="secondary"
          label={texts.remove}
          actsOn={{ id: line.entryId, index: place }}
          disabled={busy || disabled}
          style={styles.remove}
          onPress={() => onPressProductRemove(line)}
        />
      </View>
    </LineFrame>
  );
}

/**
 * A missing text, such as that of a product without a SKU, still draws an empty element. Callers
 * that want no flag have to leave it out themselves.
 */
function Flag({ text, isAlert }: { text?: string; isAlert?: boolean }) {
  return (
    <Text variant={isAlert ? 'captionStrong' : 'caption'} tone={isAlert ? 'danger' : 'secondary'}>
      {text}
    </Text>
  );
}

interface PriceModeProps {
  checked: boolean;
  disabled: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The checked mode is disabled too, so a second tap on it doesn't send the same choice again.
 */
function PriceMode({ checked, disabled, onPress, children }: PriceModeProps) {
  return (
    <Touchable
      role="radio"
      aria-checked={checked}
      disabled={disabled || checked}
      style={styles.priceMode}
      onPress={() => onPress()}
    >
      <ChoiceMark kind="radio" checked={checked} />
      {children}
    </Touchable>
  );
}

/**
 * The price modes are a full touch target high, and the negative vertical margin takes back part
 * of the space this adds. The one on the remove button moves its icon out towards the edge.
 */
const styles = StyleSheet.create({
  flags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xs },
  dimmed: { opacity: 0.45 },
  priceModes: { marginVertical: -space.xs },
  priceMode: { minHeight: size.touch, flexDirection: 'row', alignItems: 'center', gap: space.sm },
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  remove: { marginRight: -space.md },
  promotion: {
    paddingHorizontal: space.md,
    paddingVertical: space.sm,
    borderRadius: radius.md,
    backgroundColor: color.fill,
  },
});
