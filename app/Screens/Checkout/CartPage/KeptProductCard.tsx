import { StyleSheet, View, type ViewProps } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { priceText } from '@/features/product/productFacts';
import { ProductTile } from '@/features/product/ProductTile';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { Amount } from '@/foundation/records/common';
import { space, textStyle } from '@/foundation/theme/tokens';
import { isSoldOut } from './blocks/cartFacts';

const NAME_LINES = 3;

interface KeptProduct {
  sku?: string | number;
  name?: string;
  price?: { current?: Amount; sale?: { preSaleValue?: Amount } };
  stock?: { stockLevel?: number };
  isClearance?: boolean;
}

interface KeptProductCardProps extends Pick<ViewProps, 'style'> {
  product: KeptProduct;
  /** The index in its list. */
  place: number;
  picture?: string;
  /** The label of the price before a clearance. */
  wasLabel?: string;
  /** The close icon in the picture's corner. */
  close?: { label: string; onPress: () => void };
  /** It has left the list that it would be moved from. */
  isUnlisted?: boolean;
  /** A request for this product is pending. */
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
  onMoveToCart: () => void;
  onNotifyMe: () => void;
}

/** A product that waits outside the cart: on the wishlist or in "Saved for Later". */
export function KeptProductCard({
  product,
  place,
  picture,
  wasLabel,
  close,
  isUnlisted,
  busy,
  disabled,
  style,
  onPress,
  onMoveToCart,
  onNotifyMe,
}: KeptProductCardProps) {
  const { wishlist: texts, fPCProductDetail } = useLocalization().localize;
  const soldOut = isSoldOut(product);
  const toCart = isUnlisted ? fPCProductDetail.addToCart : texts.moveToCart;
  const action = soldOut ? texts.notifyMe : toCart;
  const name = product.name ?? '';
  const actsOn = {
    id: product.sku,
    price: product.price?.current,
    index: place,
  };

  return (
    <View style={[styles.card, style]}>
      <ProductTile picture={picture} style={styles.tile} onPress={onPress}>
        <KeptProductTexts product={product} wasLabel={wasLabel} />
      </ProductTile>
      <Button
        title={action}
        label={`${action}, ${name}`}
        variant={soldOut ? 'soft' : 'secondary'}
        icon={soldOut ? 'bell' : undefined}
        size="medium"
        actsOn={actsOn}
        awaited
        busy={busy}
        disabled={disabled}
        style={styles.button}
        onPress={soldOut ? onNotifyMe : onMoveToCart}
      />
      {close && (
        <IconButton
          icon="close"
          disc="glass"
          size={14}
          label={`${close.label}, ${name}`}
          actsOn={actsOn}
          disabled={busy || disabled}
          style={styles.close}
          onPress={() => close.onPress()}
        />
      )}
    </View>
  );
}

export function KeptProductTexts({
  product: { name, price, isClearance },
  wasLabel = '',
}: Pick<KeptProductCardProps, 'product' | 'wasLabel'>) {
  const current = priceText(price?.current);
  const was = isClearance === true ? priceText(price?.sale?.preSaleValue) : undefined;
  return (
    <>
      <View style={styles.prices}>
        {current !== undefined && (
          <Text variant="price" tone={isClearance === true ? 'danger' : 'ink'}>
            {current}
          </Text>
        )}
        {was !== undefined && (
          <Text variant="caption" tone="secondary" struck aria-label={`Was ${was}`}>
            {wasLabel + was}
          </Text>
        )}
      </View>
      <Text variant="caption" tone="secondary" numberOfLines={NAME_LINES} style={styles.name}>
        {name}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.sm },
  tile: { flexGrow: 1 },
  // So that the buttons of neighbouring cards line up, also after a removal.
  name: { minHeight: NAME_LINES * textStyle.caption.lineHeight },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.sm },
  button: { paddingHorizontal: space.sm },
  close: { position: 'absolute', top: 0, right: 0 },
});
