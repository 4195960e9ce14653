import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/components/basics/Text';
import { ContinueShopping, EmptyState } from '@/components/content/EmptyState';
import { BackInStockNotice } from '@/features/backInStock/BackInStockNotice';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { WishlistCollection, WishlistEntry } from '@/foundation/records/wishlist';
import { countOf } from '@/foundation/text';
import { space } from '@/foundation/theme/tokens';
import { isWished } from '@/foundation/wishlist';
import { useAppSelector } from '@/state/hooks';
import { KeptProductCard } from '../KeptProductCard';
import { useIsAboveLogin } from '../useIsAboveLogin';
import { CardGrid, PagedGrid } from './CardGrid';
import { useCustomersWishlist } from './useCustomersWishlist';
import { useEntryActions, type EntryActions } from './useEntryActions';
import { skuOf } from './useWishlistPages';
import { WishlistFrame } from './WishlistFrame';

export function WishlistPage({ params }: ScreenProps<'Wishlist'>) {
  const texts = useLocalization().localize.wishlist;
  const { navigate, goBack } = useNavigate();
  const isAboveLogin = useIsAboveLogin();
  const { screen, cartType, collection } = params;

  function leave() {
    if (screen === 'Cart') navigate('Cart', { screen: 'Wishlist', cartType });
    else if (isAboveLogin()) navigate('DrawerNavigation');
    else goBack();
  }

  return (
    <WishlistFrame title={collection?.name.trim() || texts.wishlist} onPressBack={leave}>
      {collection ? <CollectionEntries collection={collection} /> : <CustomersWishlist />}
    </WishlistFrame>
  );
}

function CustomersWishlist() {
  const { pages, actions } = useCustomersWishlist();
  return (
    <>
      <CountLine count={pages.total} />
      <PagedGrid
        pages={pages}
        empty={<EmptyWishlist />}
        mayGrow={!actions.pending}
        renderCard={(entry, index) => (
          <WishlistGridProductCard entry={entry} place={index} actions={actions} isRemovable />
        )}
      />
      <BackInStockNotice {...actions.backInStock} />
    </>
  );
}

/** A stored collection never changes: what is moved to the cart leaves it for this visit only. */
function CollectionEntries({ collection }: { collection: WishlistCollection }) {
  const [moved, setMoved] = useState<string[]>([]);
  const actions = useEntryActions((sku) => setMoved((before) => [...before, sku]));
  const entries = collection.product.filter((entry) => !moved.includes(skuOf(entry)));
  const wishlist = useAppSelector((state) => state.HomeReducer.resourcesData?.data?.wishlist);
  const hasLeft = (entry: WishlistEntry) =>
    Array.isArray(wishlist?.products) && isWished(wishlist, skuOf(entry)) === false;
  return (
    <>
      <CountLine count={entries.length} />
      {entries.length === 0 ? (
        <EmptyWishlist />
      ) : (
        <CardGrid
          data={entries}
          renderCard={(entry, index) => (
            <WishlistGridProductCard
              entry={entry}
              place={index}
              actions={actions}
              hasLeft={hasLeft(entry)}
            />
          )}
        />
      )}
      <BackInStockNotice {...actions.backInStock} />
    </>
  );
}

interface CardProps {
  entry: WishlistEntry;
  place: number;
  actions: EntryActions;
  isRemovable?: boolean;
  /** It is no longer in the wishlist. */
  hasLeft?: boolean;
}

function WishlistGridProductCard({ entry, place, actions, isRemovable, hasLeft }: CardProps) {
  const close = { label: 'Remove from Wishlist', onPress: () => void actions.remove(entry) };
  return (
    <KeptProductCard
      product={entry.product}
      place={place}
      picture={entry.product.images}
      isUnlisted={hasLeft}
      close={isRemovable ? close : undefined}
      busy={actions.isBusy(entry)}
      style={styles.card}
      onPress={() => actions.openProduct(entry)}
      onMoveToCart={() => actions.moveToCart(entry, !hasLeft)}
      onNotifyMe={() => actions.notifyMe(entry)}
    />
  );
}

function CountLine({ count }: { count: number }) {
  return (
    <Text variant="caption" tone="secondary" align="right" style={styles.count}>
      {count > 0 && countOf(count, 'Item')}
    </Text>
  );
}

function EmptyWishlist() {
  return (
    <EmptyState
      icon="heart"
      title="Your wishlist is empty."
      message="Start adding your favorite products!"
    >
      <ContinueShopping />
    </EmptyState>
  );
}

const styles = StyleSheet.create({
  // As high without a count, so that the grid does not jump.
  count: { height: space.xl, paddingHorizontal: space.lg },
  card: { flexGrow: 1 },
});
