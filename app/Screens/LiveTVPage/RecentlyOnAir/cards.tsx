/*
 * Draws one entry of the list: a banner, or a product card with pickers and buying buttons.
 * `ListEntry` joins the item to its picks and binds the actions of `recent` to that pair, then
 * hands them to the card for the layout. `ProductCard` works out the shown record from the picks
 * and draws from it, and `BuyArea` chooses the buttons by stock. The cards keep no state of their
 * own: a pick goes up through `onPick` and comes back as new `picks`.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { Subject } from '@/components/basics/taps';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { OptionPickers } from '@/features/onAir/OptionPickers';
import type { Picks } from '@/features/onAir/picks';
import { FPCPLPGridProductBannerCard } from '@/features/product/bannerCards';
import { BuyButtonPair } from '@/features/product/BuyButtonPair';
import { PriceLines } from '@/features/product/PriceLines';
import type { Layout } from '@/features/product/productGrid';
import { ProductTile } from '@/features/product/ProductTile';
import type { RecentlyOnAirItem } from '@/foundation/records/liveTv';
import { color, radius, space } from '@/foundation/theme/tokens';
import { pickersOf, shownName, shownRecord, type PickedItem } from './cardRules';
import type { RecentlyOnAir } from './useRecentlyOnAir';

interface CardProps extends PickedItem {
  /**
   * Its index in the list, passed on to the buttons as part of what they act on.
   */
  place: number;
  isAdding: boolean;
  onPick: (picks: Picks) => void;
  onPressProduct: () => void;
  onPressNotifyMe: () => void;
  onPressAddToCart: () => void;
  onPressFastBuy: () => void;
}

const LiveTVFPCListViewProductCard = (props: CardProps) => (
  <ProductCard isGrid={false} {...props} />
);

const LiveTVFPCGridViewProductCard = (props: CardProps) => <ProductCard isGrid {...props} />;

/**
 * Kept at module level so that each layout has one lasting component. A component made during
 * render would be a new type each time and remount its card.
 */
const CARDS = { list: LiveTVFPCListViewProductCard, grid: LiveTVFPCGridViewProductCard };

interface ListEntryProps {
  item: RecentlyOnAirItem;
  /** In its list. */
  place: number;
  layout: Layout;
  recent: RecentlyOnAir;
}

/** A banner, or a card that is wired to its list. */
export function ListEntry({ item, place, layout, recent }: ListEntryProps) {
  // Only an explicit false makes a banner; an item without the field is treated as a product.
  if (item.isProduct === false) return <FPCPLPGridProductBannerCard productBanner={item} />;
  const Card = CARDS[layout];
  // Item and picks travel together, so the product page, the notice, the cart and Fast Buy all
  // receive the same selection that the card is drawn from.
  const picked = { item, picks: recent.picksOf(item) };
  return (
    <Card
      {...picked}
      place={place}
      isAdding={recent.isAdding(item)}
      onPick={(picks) => recent.pick(item, picks)}
      onPressProduct={() => recent.openProduct(picked)}
      onPressNotifyMe={() => recent.notifyMe(picked)}
      onPressAddToCart={() => void recent.addToCart(picked, layout)}
      onPressFastBuy={() => recent.buyAtOnce(picked)}
    />
  );
}

type CoreProps = CardProps & { isGrid: boolean };

/**
 * Two records are in play. Picture, rating, price and stock follow `shown`, which is the picked
 * variant or else the item; the flags, the group label and the id in `actsOn` stay with the item.
 * So a pick of Blue can change the price, while the buttons still act under the item's own stock
 * code.
 */
function ProductCard(props: CoreProps) {
  const { item, picks, isGrid, onPick, onPressProduct } = props;
  const shown = shownRecord({ item, picks });
  const name = shownName({ item, picks });
  const pickers = pickersOf({ item, picks });

  // The conditions yield real booleans because React Native throws on a bare 0 or empty string
  // outside a `Text`: hence `rating > 0` and `Boolean(...)`. A missing rating compares as false
  // and gives no tag. Without a stock code there is nothing to buy or be notified of, so the whole
  // buying area is left out.
  return (
    // No `ItemGroup`, because these buttons name their item themselves.
    <View role="group" aria-label={item.name} style={styles.card}>
      <ProductTile
        layout={isGrid ? 'column' : 'row'}
        picture={shown.productImages?.medium?.[0]?.url}
        flagged={item}
        onPicture={shown.rating > 0 && <RatingTag rating={shown.rating} />}
        style={styles.tile}
        onPress={onPressProduct}
      >
        <Text variant={isGrid ? 'caption' : 'body'} numberOfLines={3}>
          {name}
        </Text>
        <PriceLines product={shown} struckRetailValue={isGrid} />
      </ProductTile>
      {pickers.options.length > 0 && (
        <OptionPickers
          // An open sheet must not turn into that of another item.
          key={item.stockCode}
          {...pickers}
          picks={picks}
          itemName={name}
          stacked={isGrid}
          onPick={onPick}
        />
      )}
      {Boolean(shown.stockCode) && (
        <BuyArea
          {...props}
          itemName={name}
          isAvailable={shown.isAvailable}
          actsOn={{ id: item.stockCode, price: shown.price?.current, index: props.place }}
        />
      )}
    </View>
  );
}

function RatingTag({ rating }: { rating: number }) {
  // `accessible` makes star and number one element for a screen reader, which then reads the label
  // instead of a bare figure.
  return (
    <View accessible aria-label={`Rated ${rating} out of 5`} style={styles.rating}>
      <Icon name="star" size={11} tone="gold" filled />
      <Text variant="fineStrong">{rating}</Text>
    </View>
  );
}

type BuyAreaProps = CoreProps & { actsOn: Subject; itemName: string; isAvailable?: boolean };

/**
 * `card` collects the props not named here, from which the three press handlers are taken.
 */
function BuyArea({ actsOn, itemName, isAvailable, isGrid, isAdding, ...card }: BuyAreaProps) {
  // Only an explicit false swaps the buying buttons for the notice. True gives both buttons the
  // secondary look; a missing value falls through to the pair below, with a pale cart button and a
  // quiet Fast Buy.
  if (isAvailable === false) {
    return (
      <Button
        title="Notify Me"
        label={`Notify Me, ${itemName}`}
        size="medium"
        icon="bell"
        onPress={card.onPressNotifyMe}
      />
    );
  }

  // An item that says nothing of its stock has paler buttons, which still work.
  return (
    <BuyButtonPair
      actsOn={actsOn}
      itemName={itemName}
      size="medium"
      stacked={isGrid}
      addToCart={{
        variant: 'secondary',
        busy: isAdding,
        style: !isAvailable && styles.pale,
        onPress: card.onPressAddToCart,
      }}
      fastBuy={{ variant: isAvailable ? 'secondary' : 'quiet', onPress: card.onPressFastBuy }}
    />
  );
}

const styles = StyleSheet.create({
  // The cards of a grid row grow to one height, so that their buttons line up.
  card: { flexGrow: 1, gap: space.sm },
  tile: { flexGrow: 1 },
  rating: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.sm,
    paddingVertical: space.xxs,
    borderRadius: radius.pill,
    backgroundColor: color.glass,
  },
  pale: { backgroundColor: color.muted },
});
