/*
 * Renders the products and banners of a list as cards, in a grid or in rows, with a pill that
 * tells the position while scrolling. The layout picks both the pair of cards and the number of
 * columns. Presses go back to the page through stable lookups, and pressing the pill scrolls to
 * the top through the list's ref.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useRef, type ReactElement } from 'react';
import { View } from 'react-native';
import { useColumns } from '@/components/basics/Screen';
import { LongList } from '@/components/content/LongList';
import { PositionPill, usePillWhileScrolling } from '@/components/content/PositionPill';
import {
  FPCPLPGridProductBannerCard,
  FPCPLPListProductBannerCard,
} from '@/features/product/bannerCards';
import { gridStyles, PHONE_COLUMNS, type Layout } from '@/features/product/productGrid';
import { useLatest } from '@/foundation/hooks/useLatest';
import type { ProductListEntry, ProductListItem } from '@/foundation/records/catalogue';
import { FPCPLPGridProductCard, FPCPLPListProductCard } from './productCards';

/**
 * Every layout needs both kinds of card, since banners stand among the products in the same
 * entries.
 */
const CARDS = {
  grid: { Product: FPCPLPGridProductCard, Banner: FPCPLPGridProductBannerCard },
  list: { Product: FPCPLPListProductCard, Banner: FPCPLPListProductBannerCard },
};

interface EntryListProps {
  /**
   * Banners are marked by isProduct being exactly false. An entry without the field counts as a
   * product, here and in the pill.
   */
  entries: ProductListEntry[];
  /** Of all pages, without banners. */
  total: number;
  layout: Layout;
  footer: ReactElement;
  /**
   * Asked for each product card as it is drawn, so a heart follows the page's state and not the
   * entry.
   */
  isSaved: (product: ProductListItem) => boolean;
  onPressProduct: (product: ProductListItem) => void;
  onPressProductWishlist: (product: ProductListItem) => void;
  onEndReached: () => void;
}

export function EntryList({
  entries,
  total,
  layout,
  footer,
  isSaved,
  onPressProduct,
  onPressProductWishlist,
  onEndReached,
}: EntryListProps) {
  const list = useRef<FlashListRef<ProductListEntry>>(null);
  const pill = usePillWhileScrolling();
  const columns = useColumns(PHONE_COLUMNS[layout]);
  const { Product, Banner } = CARDS[layout];

  // The page's handlers are new with every page that arrives. The cards needn't redraw for that.
  const handlers = useLatest({ onPressProduct, onPressProductWishlist });
  // Reads the handler at the time of the press, so a card drawn earlier still calls the page's
  // newest one.
  const pressProduct = (product: ProductListItem) => handlers.current.onPressProduct(product);
  const pressHeart = (product: ProductListItem) => handlers.current.onPressProductWishlist(product);

  // The pill counts products only. With a banner first and two entries seen, slice keeps both, the
  // filter drops the banner, and the pill gets 1 as seen. Total leaves banners out too, so the two
  // numbers match.
  return (
    <>
      <LongList
        ref={list}
        testID="product-list"
        data={entries}
        numColumns={columns}
        getItemType={(entry) => (entry.isProduct === false ? 'banner' : 'product')}
        renderItem={({ item }) => (
          <View style={gridStyles.cell}>
            {item.isProduct === false ? (
              <Banner productBanner={item} />
            ) : (
              <Product
                product={item}
                saved={isSaved(item)}
                onPressProduct={pressProduct}
                onPressProductWishlist={pressHeart}
              />
            )}
          </View>
        )}
        ListFooterComponent={footer}
        contentContainerStyle={gridStyles.grid}
        keyboardDismissMode="on-drag"
        showsVerticalScrollIndicator={false}
        onEndReachedThreshold={0.05}
        onEndReached={onEndReached}
        {...pill.listProps}
      />
      {pill.isShown && (
        <PositionPill
          seen={entries.slice(0, pill.seen).filter(({ isProduct }) => isProduct !== false).length}
          total={total}
          onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
        />
      )}
    </>
  );
}
