/*
 * Shows the items saved for later as a horizontal strip below the cart, whether that is filled or
 * empty. Entries, loading and actions all come from the saved object; the strip itself holds only
 * a ref to its list. Further entries are loaded as the shopper nears the end, where a spinner or a
 * retry button takes its place after the last card.
 */
import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { RetryButton } from '@/components/buttons/RetryButton';
import { Block } from '@/components/content/Block';
import { Spinner } from '@/components/content/Spinner';
import { BackInStockNotice } from '@/features/backInStock/BackInStockNotice';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { SavedForLaterEntry } from '@/foundation/records/cart';
import { space } from '@/foundation/theme/tokens';
import { useAuth } from '@/state/signInFlag';
import { KeptProductCard } from '../KeptProductCard';
import { skuOf, type SavedForLater } from './useSavedForLater';

interface StripProps {
  saved: SavedForLater;
  disabled: boolean;
}

export function SavedForLaterStrip({ saved, disabled }: StripProps) {
  const texts = useLocalization().localize.fPCCart;
  const { isLoggedIn } = useAuth();
  const { list, rewinds } = saved;
  const strip = useRef<FlatList<SavedForLaterEntry>>(null);
  // A guest gets no retry button, even when the list has failed.
  const canRetry = isLoggedIn && list.failed !== undefined;

  // A new value of rewinds sends the strip back to its first card. The ref is null while nothing
  // is drawn, hence the optional call.
  useEffect(() => {
    strip.current?.scrollToOffset({ offset: 0 });
  }, [rewinds]);

  // A failed load without entries still draws the block, or the retry button would be out of
  // reach.
  if (list.entries.length === 0 && !canRetry) return null;

  const end = (
    <View style={styles.end}>
      {list.loading?.kind === 'more' && <Spinner />}
      {canRetry && (
        <RetryButton variant="quiet" size="medium" icon="refresh" onPress={list.retry} />
      )}
    </View>
  );
  // Reaching the end loads nothing after a failure, so scrolling can't repeat a failing request
  // and only the button tries again. Keys come from skuOf, so a SKU may appear just once in the
  // list.
  return (
    <Block title={texts.savedForLater}>
      <FlatList
        ref={strip}
        horizontal
        testID="saved-for-later"
        data={list.entries}
        keyExtractor={skuOf}
        renderItem={({ item, index }) => (
          <SaveForLaterProductCard entry={item} place={index} saved={saved} disabled={disabled} />
        )}
        ListFooterComponent={end}
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.cards}
        onEndReachedThreshold={0.5}
        onEndReached={() => !list.failed && list.loadMore()}
      />
      <BackInStockNotice {...saved.backInStock} />
    </Block>
  );
}

/**
 * The clearance flag sits on the entry, not on its product, and is merged in for the card. The
 * close button moves the item to the wishlist rather than deleting it.
 */
function SaveForLaterProductCard({
  entry,
  place,
  saved,
  disabled,
}: StripProps & { entry: SavedForLaterEntry; place: number }) {
  const { localize } = useLocalization();
  return (
    <KeptProductCard
      product={{ ...entry.productData, isClearance: entry.isClearance }}
      place={place}
      picture={entry.productData?.image}
      wasLabel={localize.fPCProductList.was}
      close={{ label: 'Move to Wishlist', onPress: () => saved.moveToWishlist(entry) }}
      busy={saved.isBusy(entry)}
      disabled={disabled}
      style={styles.card}
      onPress={() => saved.openProduct(entry)}
      onMoveToCart={() => saved.moveToCart(entry)}
      onNotifyMe={() => saved.notifyMe(entry)}
    />
  );
}

/**
 * The negative margin widens the strip and the equal padding moves the cards back, so they start
 * in line with the page but scroll past its margin.
 */
const styles = StyleSheet.create({
  strip: { marginHorizontal: -space.lg },
  cards: { paddingHorizontal: space.lg },
  card: { width: 144, flexGrow: 1, marginRight: space.md },
  end: { flexGrow: 1, justifyContent: 'center' },
});
