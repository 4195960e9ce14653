/*
 * Draws the item on air with its names and rating, its pictures and prices, and the controls for
 * choosing and counting. The card keeps no state: what is chosen comes in as the selection, the
 * pickers are given that same selection, and a new quantity goes back through its setQuantity. The
 * caller also passes two refs, through which it can reach the price line and the purchase block on
 * the screen.
 */
import type { Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { ProductRating } from '@/components/content/ProductRating';
import { Picture } from '@/components/media/Picture';
import type { Sku } from '@/features/onAir/onAirItem';
import { LivePrices, OnAirPickers } from '@/features/onAir/onAirParts';
import { membersOf } from '@/features/onAir/purchase';
import type { Selection } from '@/features/onAir/useOnAir';
import { ROW_PICTURE } from '@/features/product/ProductTile';
import { PictureSwiper } from '@/features/productDetails/ProductImageWidget';
import { ProductQuantityWidget } from '@/features/productDetails/ProductQuantityWidget';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { radius, size, space } from '@/foundation/theme/tokens';
import { shareLink } from '@/platform/share';

interface ItemCardProps {
  selection: Selection;
  isStale: boolean;
  /** Beneath the player the pictures are small, so that the price stays in view with the host. */
  isProductView: boolean;
  /**
   * The views behind both refs set collapsable to false. Android may otherwise flatten a view that
   * serves layout alone out of the native tree, and the ref would have no native view to work
   * with.
   */
  priceLine: Ref<ViewInstance>;
  purchaseBlock: Ref<ViewInstance>;
}

export function ItemCard({
  selection,
  isStale,
  isProductView,
  priceLine,
  purchaseBlock,
}: ItemCardProps) {
  const { item, shown, name, isBundle, stock, quantity, setQuantity } = selection;

  // In the product view the pictures take the full width, up to a limit, with the prices below
  // them. Otherwise they take 36% of a row and the prices fill the rest, which is why the price
  // line gets flex only there. Members are listed for a bundle that is not two-level, and are
  // keyed by position, so a bundle may hold the same sku twice.
  return (
    <View style={styles.card}>
      <Naming sku={shown} name={name} />
      <View style={isProductView ? styles.above : [styles.beside, styles.top]}>
        <View style={isProductView ? styles.large : styles.small}>
          <PictureSwiper pictures={shown.pictures} radius={radius.lg} />
        </View>
        <View ref={priceLine} collapsable={false} style={!isProductView && styles.fill}>
          <LivePrices selection={selection} isStale={isStale} form="page" />
        </View>
      </View>
      <View ref={purchaseBlock} collapsable={false} style={styles.above}>
        <OnAirPickers selection={selection} />
        {isBundle &&
          !item.isTwoLevel &&
          membersOf(item, {}).map((member, position) => <Member key={position} sku={member} />)}
        <ProductQuantityWidget
          horizontal={0}
          quantity={quantity}
          // A bundle is sold one at a time.
          availableStocks={isBundle ? 1 : stock}
          setQuantity={setQuantity}
        />
      </View>
    </View>
  );
}

function Naming({ sku: { id, product }, name }: { sku: Sku; name: string }) {
  const texts = useLocalization().localize.fPCProductDetail;
  const { link } = product;
  // A missing or unreadable rating becomes NaN and then 0, while "4.5" becomes 4.5. A rating of 0
  // is still drawn, with its number beside it.
  const rating = Number(product.rating) || 0;

  // Sharing needs both a link and a product name. If either is missing, the press does nothing.
  // The result of shareLink is not waited for.
  function share() {
    if (link && product.name) void shareLink({ title: product.name, url: link });
  }

  return (
    <View style={styles.beside}>
      <View style={[styles.fill, styles.names]}>
        <Text variant="overline" tone="secondary">
          {id}
        </Text>
        <Text variant="bodyStrong">{name}</Text>
        <View style={styles.rating}>
          <ProductRating rating={rating} size={14} gap={space.xxs} />
          <Text variant="caption" tone="secondary">
            {`${rating} ${texts.rating}`}
          </Text>
        </View>
      </View>
      <IconButton icon="share" label="Share" disc="fill" style={styles.share} onPress={share} />
    </View>
  );
}

function Member({ sku: { id, product, pictures } }: { sku: Sku }) {
  // Marking the row as accessible makes it one element for a screen reader, so the id and the name
  // are met together and not as separate stops.
  return (
    <View accessible style={styles.beside}>
      <Picture uri={pictures[0]} width={size.touch} radius={radius.md} />
      <View style={styles.fill}>
        <Text variant="overline" tone="secondary">
          {id}
        </Text>
        <Text variant="caption" numberOfLines={2}>
          {product.name}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.sm, marginHorizontal: space.lg },
  above: { gap: space.md },
  beside: { flexDirection: 'row', alignItems: 'center', gap: space.lg },
  // On a low screen the fixed buttons cover the lower half of the picture.
  top: { alignItems: 'flex-start' },
  fill: { flex: 1 },
  small: { width: '36%', maxWidth: ROW_PICTURE },
  large: { width: '100%', maxWidth: size.column, alignSelf: 'center' },
  names: { gap: space.xxs },
  rating: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  share: { marginRight: -space.xs },
});
