import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { ProductRating } from '@/components/content/ProductRating';
import { PriceLines } from '@/features/product/PriceLines';
import { mainPictureOf } from '@/features/product/productFacts';
import { ProductTile } from '@/features/product/ProductTile';
import { readNumber } from '@/foundation/numbers';
import type { ProductListItem } from '@/foundation/records/catalogue';
import { color, radius, space, textStyle } from '@/foundation/theme/tokens';

interface ProductCardProps {
  product: ProductListItem;
  saved: boolean;
  onPressProduct: (product: ProductListItem) => void;
  onPressProductWishlist: (product: ProductListItem) => void;
}

export const FPCPLPGridProductCard = (props: ProductCardProps) => (
  <ProductCard layout="column" {...props} />
);

export const FPCPLPListProductCard = (props: ProductCardProps) => (
  <ProductCard layout="row" {...props} />
);

function ProductCard({
  product,
  layout,
  saved,
  onPressProduct,
  onPressProductWishlist,
}: ProductCardProps & { layout: 'column' | 'row' }) {
  const { genericName, rating, reviewCountPlp } = product;
  const isRow = layout === 'row';
  const count = readNumber(reviewCountPlp);
  const stars = Boolean(readNumber(rating)) && count !== 0 && (
    <View style={[styles.rating, isRow && styles.ratingOnPicture]}>
      <ProductRating rating={rating} size={11} gap={1} />
      <Text variant="fine" tone="secondary">
        {`(${count ?? 0})`}
      </Text>
    </View>
  );

  return (
    <ProductTile
      layout={layout}
      picture={mainPictureOf(product)}
      flagged={product}
      heart={{ saved, productName: genericName, onPress: () => onPressProductWishlist(product) }}
      onPicture={isRow && stars}
      onPress={() => onPressProduct(product)}
    >
      {!isRow && <View style={styles.ratingLine}>{stars}</View>}
      <Text variant={isRow ? 'body' : 'caption'} numberOfLines={3} style={!isRow && styles.name}>
        {genericName}
      </Text>
      <PriceLines product={product} />
    </ProductTile>
  );
}

const styles = StyleSheet.create({
  rating: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  // Both keep their room in a grid, so that neighbours line up.
  ratingLine: { minHeight: textStyle.fine.lineHeight },
  name: { minHeight: 2 * textStyle.caption.lineHeight },
  ratingOnPicture: {
    paddingHorizontal: space.sm,
    paddingVertical: space.xxs,
    borderRadius: radius.pill,
    backgroundColor: color.glass,
  },
});
