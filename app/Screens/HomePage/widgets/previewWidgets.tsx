/*
 * Draws previews of the cart and the wishlist as rows of product cards. Each row stops at
 * MOST_CARDS, while the count in its heading comes from a separate total in the data, so the
 * heading can speak of more products than the row shows. Presses are handed to the caller's
 * callbacks together with the product they concern. What they lead to is decided there, and the
 * widgets draw whatever data they are given next.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { cardStyle, MOST_CARDS } from '@/features/carousels/cards';
import { CardRow } from '@/features/carousels/SwipeRow';
import { TitledSection } from '@/features/carousels/TitledSection';
import { ProductSummaryCard, ProductTile } from '@/features/product/ProductTile';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showAmount } from '@/foundation/money';
import type { CartPreviewProduct, HomeResources } from '@/foundation/records/home';
import type { WishlistProduct } from '@/foundation/records/wishlist';
import { joinPresent } from '@/foundation/text';
import { space } from '@/foundation/theme/tokens';
import { TINTED_BAND } from './tintedBand';

interface CartItemsWidgetProps {
  title?: string | null;
  cart: HomeResources['cart'];
  onPressCartItemsProduct: (product: CartPreviewProduct) => void;
  onPressCartViewCart: () => void;
}

export function CartItemsWidget({
  title,
  cart: { orderSummary, products },
  onPressCartItemsProduct,
  onPressCartViewCart,
}: CartItemsWidgetProps) {
  // Whether the total line appears depends on this text. When it is empty, the row below the cards
  // holds just the View Cart button, which its automatic left margin keeps at the far end.
  const total = showAmount(orderSummary?.total);
  // Cards are keyed by position, so the same product twice in the cart causes no clash of keys.
  // The price is that a card is reused when another product takes its place, and any state kept
  // inside it would carry over.
  return (
    <TitledSection
      title={title}
      trailing={<ItemCount count={orderSummary?.totalQuantity} />}
      style={TINTED_BAND}
    >
      <CardRow ground="tint">
        {products.slice(0, MOST_CARDS).map((product, index) => (
          <ProductTile
            key={index}
            label={joinPresent([product.name, showAmount(product.price?.current)], ', ')}
            picture={product.images?.[0]}
            style={cardStyle('tint')}
            onPress={() => onPressCartItemsProduct(product)}
          >
            <Text variant="price">{showAmount(product.price?.current)}</Text>
          </ProductTile>
        ))}
      </CardRow>
      <View style={styles.summary}>
        {total ? (
          <Text>
            Total:<Text variant="price">{` ${total}`}</Text>
          </Text>
        ) : null}
        <Button
          title="View Cart"
          size="medium"
          iconEnd="forward"
          style={styles.viewCart}
          onPress={onPressCartViewCart}
        />
      </View>
    </TitledSection>
  );
}

type OnPressWish = (product: WishlistProduct) => void;

interface WishlistWidgetProps {
  title?: string | null;
  wishlist: HomeResources['wishlist'];
  onPressWishlistProduct: OnPressWish;
  onPressWishlistProductMoveCart: OnPressWish;
  onPressNotifyMeProductWishlist: OnPressWish;
  onPressWishlistProductAllWishlist: () => void;
}

/** A level that is not known counts as in stock. */
const isSoldOut = ({ stock }: WishlistProduct) => parseFloat(String(stock?.stockLevel)) === 0;

export function WishlistWidget({ title, wishlist, ...taps }: WishlistWidgetProps) {
  const { home } = useLocalization().localize;
  // An entry without a product becomes an empty array, which flatMap drops. This happens before
  // the row is cut to MOST_CARDS, so such entries do not use up places in it.
  const wishes = wishlist.products.flatMap(({ product }) => product ?? []);

  function actionFor(product: WishlistProduct) {
    // Text, look and handler are chosen as one set, so they cannot get out of step. A stockLevel
    // of 0 or "0" gives the notice button. A missing one is parsed to NaN, which does not equal 0,
    // and so gives the cart button. The const assertions keep the variants as literal types.
    const [text, variant, onPress] = isSoldOut(product)
      ? ([home.notifyMe, 'secondary', taps.onPressNotifyMeProductWishlist] as const)
      : ([home.moveToCart, 'primary', taps.onPressWishlistProductMoveCart] as const);
    // The buttons in a row show the same few words, so the label adds the product's name to tell
    // them apart, as in "Move to Cart, Dewdrop".
    return (
      <Button
        title={text}
        label={joinPresent([text, product.name], ', ')}
        variant={variant}
        size="small"
        actsOn={{
          id: product.sku,
          price: product.price?.current,
        }}
        onPress={() => onPress(product)}
      />
    );
  }

  return (
    <TitledSection
      title={title}
      detail={<ItemCount count={wishlist.totalProduct} />}
      trailing={
        <Button
          title={home.seeAll}
          variant="link"
          size="medium"
          iconEnd="chevronRight"
          onPress={taps.onPressWishlistProductAllWishlist}
        />
      }
      style={TINTED_BAND}
    >
      <CardRow ground="tint">
        {wishes.slice(0, MOST_CARDS).map((product, index) => (
          <View key={index} style={[cardStyle('tint'), styles.wish]}>
            <ProductSummaryCard
              label={joinPresent([product.name, showAmount(product.price?.current)], ', ')}
              picture={product.images}
              price={product.price?.current}
              onPress={() => taps.onPressWishlistProduct(product)}
            />
            {actionFor(product)}
          </View>
        ))}
      </CardRow>
    </TitledSection>
  );
}

function ItemCount({ count }: { count?: number }) {
  // A count that is missing, zero or negative draws nothing at all. Otherwise 1 gives "Total Item:
  // 1" and 4 gives "Total Items: 4".
  if (!count || count < 0) return null;
  return (
    <Text variant="caption" tone="secondary">
      {`Total ${count > 1 ? 'Items' : 'Item'}: `}
      <Text variant="captionStrong" tone="ink">
        {count}
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', marginHorizontal: space.lg },
  viewCart: { marginLeft: 'auto' },
  wish: { justifyContent: 'space-between', gap: space.sm },
});
