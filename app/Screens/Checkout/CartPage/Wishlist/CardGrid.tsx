import type { FlashListProps } from '@shopify/flash-list';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useColumns } from '@/components/basics/Screen';
import { FailedState } from '@/components/content/EmptyState';
import { ListEnd } from '@/components/content/ListEnd';
import { LongList } from '@/components/content/LongList';
import { gridStyles, ListSkeleton, PHONE_COLUMNS } from '@/features/product/productGrid';
import type { WishlistEntry } from '@/foundation/records/wishlist';
import { skuOf, type WishlistPages } from './useWishlistPages';

interface CardGridProps<Item> extends Omit<FlashListProps<Item>, 'renderItem'> {
  renderCard: (item: Item, index: number) => ReactNode;
}

export function CardGrid<Item>({ renderCard, ...list }: CardGridProps<Item>) {
  return (
    <LongList
      testID="card-grid"
      numColumns={useColumns(PHONE_COLUMNS.grid)}
      renderItem={({ item, index }) => (
        <View style={gridStyles.cell}>{renderCard(item, index)}</View>
      )}
      contentContainerStyle={gridStyles.grid}
      showsVerticalScrollIndicator={false}
      {...list}
    />
  );
}

interface PagedGridProps extends Pick<CardGridProps<WishlistEntry>, 'renderCard'> {
  pages: WishlistPages;
  /** Shown once a response has said that there are no entries. */
  empty: ReactNode;
  /** While false, the next page is not requested. */
  mayGrow?: boolean;
}

/** The customer's wishlist, which grows as it is scrolled. */
export function PagedGrid({ pages, empty, mayGrow = true, renderCard }: PagedGridProps) {
  const { entries, failed, loading } = pages;
  if (entries.length === 0) {
    if (failed) return <FailedState message={failed.reason} onRetry={pages.retry} />;
    return pages.isLoaded && !(loading && pages.total > 0) ? empty : <ListSkeleton layout="grid" />;
  }
  return (
    <CardGrid
      key={pages.edition}
      data={entries}
      keyExtractor={skuOf}
      renderCard={renderCard}
      ListFooterComponent={
        <ListEnd isLoading={loading?.kind === 'more'} onRetry={failed && pages.retry} />
      }
      onEndReachedThreshold={0.05}
      onEndReached={() => mayGrow && !failed && pages.loadMore()}
    />
  );
}
