/*
 * Adapts the wishlist request to the shared paged list: it builds the payload of a page, reads the
 * entries and totals from the response and keys entries by sku.
 */
import type { WishlistEntry } from '@/foundation/records/wishlist';
import { ProductGetWishlistAPIAction } from '@/state/actions/product';
import { usePagedList } from '@/state/usePagedList';

const PAGE_SIZE = 20;

export type WishlistPages = ReturnType<typeof useWishlistPages>;

/**
 * Throws for an entry without a product, so `pageOf` drops those first.
 */
export const skuOf = ({ product }: WishlistEntry) => String(product.sku);

/** The customer's wishlist, page by page. */
export const useWishlistPages = () =>
  usePagedList(ProductGetWishlistAPIAction, {
    payloadOf: (page) => ({ page, pageSize: PAGE_SIZE }),
    // Totals stay as the response gives them, even when entries are dropped.
    pageOf: ({ data }) =>
      data
        ? {
            entries: data.products?.filter((entry) => entry.product),
            total: data.totalProduct,
            totalPages: data.totalPages,
          }
        : undefined,
    keyOf: skuOf,
  });
