import { useState } from 'react';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { ProductMoveToCartAction, ProductRemoveWishlistAPIAction } from '@/state/actions/product';
import { useOnAnyFailure } from '@/state/listening';
import { useWhenIdle } from '../useWhenIdle';
import { useEntryActions } from './useEntryActions';
import { skuOf, useWishlistPages } from './useWishlistPages';

/**
 * A removal shifts the later pages on the server, so pages are requested only while no change is
 * pending. Otherwise an entry could fall between two of them.
 */
export function useCustomersWishlist() {
  const pages = useWishlistPages();
  const [changes, setChanges] = useState(0);
  const reload = () => setChanges((before) => before + 1);
  const actions = useEntryActions((sku) => {
    pages.remove((entry) => skuOf(entry) === sku);
    reload();
  });
  useOnAnyFailure(ProductRemoveWishlistAPIAction, reload);
  useOnAnyFailure(ProductMoveToCartAction, reload);
  const [visits, setVisits] = useState(0);
  useOnFocus(() => setVisits((before) => before + 1));

  useWhenIdle(actions.pending, changes, pages.reloadPage);
  useWhenIdle(actions.pending, visits, pages.isLoaded ? pages.refresh : pages.load);
  return { pages, actions };
}
