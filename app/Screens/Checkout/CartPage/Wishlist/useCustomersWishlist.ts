import { useState } from 'react';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useWhenIdle } from '../useWhenIdle';
import { useEntryActions } from './useEntryActions';
import { skuOf, useWishlistPages } from './useWishlistPages';

/**
 * A removal shifts the later pages on the server, so pages are requested only while no change is
 * pending. Otherwise an entry could fall between two of them.
 */
export function useCustomersWishlist() {
  const pages = useWishlistPages();
  const [removals, setRemovals] = useState(0);
  const actions = useEntryActions((sku) => {
    pages.remove((entry) => skuOf(entry) === sku);
    setRemovals((before) => before + 1);
  });
  const [visits, setVisits] = useState(0);
  useOnFocus(() => setVisits((before) => before + 1));

  useWhenIdle(actions.pending, removals, pages.reloadPage);
  useWhenIdle(actions.pending, visits, pages.isLoaded ? pages.refresh : pages.load);
  return { pages, actions };
}
