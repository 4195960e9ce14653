import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { mainPictureOf } from '@/features/product/productFacts';
import { ProductSummaryCard } from '@/features/product/ProductTile';
import type { HomeProduct } from '@/foundation/records/home';
import { color, radius, space } from '@/foundation/theme/tokens';
import { cardStyle, MOST_CARDS } from './cards';
import type { Ground } from './CarouselScrollIndicator';
import { CardRow } from './SwipeRow';

export type CarouselProduct = Pick<HomeProduct, 'sku' | 'name' | 'images' | 'price'>;

export interface ProductCarouselProps {
  products: readonly CarouselProduct[];
  onPressProduct: (product: CarouselProduct) => void;
  /** With it, a "View More" card ends the row. */
  onPressProductViewMore?: () => void;
  /** How many of the products are shown. */
  limit?: number;
  ground?: Ground;
}

export function ProductCarousel({
  products,
  onPressProduct,
  onPressProductViewMore,
  limit = MOST_CARDS,
  ground = 'page',
}: ProductCarouselProps) {
  return (
    <CardRow ground={ground}>
      {products.slice(0, limit).map((product, index) => (
        <ProductSummaryCard
          key={index}
          picture={mainPictureOf(product)}
          name={product.name}
          price={product.price?.current}
          style={cardStyle(ground)}
          onPress={() => onPressProduct(product)}
        />
      ))}
      {onPressProductViewMore && (
        <Touchable
          feedback="sink"
          style={[cardStyle(ground), styles.more, ground === 'page' && styles.moreOnPage]}
          onPress={() => onPressProductViewMore()}
        >
          <View style={styles.disc}>
            <Icon name="forward" size={20} />
          </View>
          <Text variant="bodyStrong">View More</Text>
        </Touchable>
      )}
    </CardRow>
  );
}

const styles = StyleSheet.create({
  more: { alignItems: 'center', justifyContent: 'center', gap: space.sm },
  moreOnPage: { aspectRatio: 1, alignSelf: 'flex-start', backgroundColor: color.fill },
  disc: { padding: space.md, borderWidth: 1, borderColor: color.ink, borderRadius: radius.pill },
});
