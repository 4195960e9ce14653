import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { WishlistHeart } from '@/components/buttons/WishlistHeart';
import { Picture } from '@/components/media/Picture';
import type { Amount } from '@/foundation/records/common';
import { radius, size, space } from '@/foundation/theme/tokens';
import { priceText, type Flagged } from './productFacts';
import { ProductFlag } from './ProductFlag';

/** The side of the picture where it stands beside the texts. */
export const ROW_PICTURE = 152;

export interface ProductTileProps extends Pick<ViewProps, 'style'> {
  /** The address as the back end gave it. */
  picture?: string | null;
  /** The texts stand under the picture, or in a `row` beside it. */
  layout?: 'column' | 'row';
  /** The product whose clearance flag or badge lies in the picture's corner. */
  flagged?: Flagged;
  heart?: { saved: boolean; productName?: string; onPress: () => void };
  /** Lies over the picture's lower left corner. */
  onPicture?: ReactNode;
  /** For screen readers, where the texts don't name the product. */
  label?: string;
  onPress: () => void;
  /** The texts. Buttons go after the tile, not inside it. */
  children?: ReactNode;
}

/** The core of every product card. It is as wide as its place. */
export function ProductTile({
  picture,
  layout = 'column',
  flagged,
  heart,
  onPicture,
  label,
  onPress,
  style,
  children,
}: ProductTileProps) {
  const isRow = layout === 'row';
  return (
    <View style={style}>
      <Touchable label={label} feedback="sink" style={styles[layout]} onPress={() => onPress()}>
        <Picture
          small
          uri={picture}
          fit="contain"
          radius={radius.lg}
          width={isRow ? ROW_PICTURE : undefined}
        >
          {onPicture ? <View style={styles.onPicture}>{onPicture}</View> : null}
        </Picture>
        <View style={[styles.texts, isRow && styles.textsBeside]}>{children}</View>
      </Touchable>
      {flagged && <ProductFlag product={flagged} />}
      {heart && <WishlistHeart {...heart} style={isRow ? styles.heartInRow : styles.heart} />}
    </View>
  );
}

interface ProductSummaryCardProps extends Omit<ProductTileProps, 'children'> {
  name?: string | null;
  price?: Amount | null;
}

/** The short card of carousels: picture, price and name. */
export function ProductSummaryCard({ name, price, ...tile }: ProductSummaryCardProps) {
  const shownPrice = priceText(price);
  return (
    <ProductTile {...tile}>
      {shownPrice !== undefined && <Text variant="price">{shownPrice}</Text>}
      {name ? (
        <Text variant="caption" tone="secondary" numberOfLines={2}>
          {name}
        </Text>
      ) : null}
    </ProductTile>
  );
}

const styles = StyleSheet.create({
  column: { gap: space.sm },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.md },
  texts: { gap: space.xs },
  textsBeside: { flex: 1, paddingVertical: space.xs },
  onPicture: { position: 'absolute', left: space.sm, bottom: space.sm },
  heart: { position: 'absolute', top: 0, right: 0 },
  heartInRow: { position: 'absolute', top: 0, left: ROW_PICTURE - size.touch },
});
