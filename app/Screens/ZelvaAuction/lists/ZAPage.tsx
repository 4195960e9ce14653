/*
 * Connects the landing page of the auctions to its list and banners. The route's link becomes the
 * scope of the first query, and the params object identifies the list, so new params mean a new
 * list. The list reloads on waking, the banners on focus.
 */
import { useState } from 'react';
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import { useGetZABannersQuery, usePrefetch } from '@/services/auctionCache/auctionApi';
import { ProductItem } from '../cards/ProductItem';
import { AuctionBanners } from './AuctionBanners';
import { filterOfLink, type ListContent, type ListQuery } from './listQuery';
import { useListSource } from './listSources';
import { ResultsPage } from './ResultsPage';
import { useNumberedPages } from './useNumberedPages';

/** The first page of the Auctions tab. Navigating to it again starts its list over. */
export function ZAPage({ params }: ScreenProps<'HomeAuctions'>) {
  const list = useNumberedPages<ListQuery, ListContent>({
    fetchPage: useListSource(),
    start: { page: 0, scope: filterOfLink(params.link) },
    listId: params,
  });
  const { slots, isFirstLoad } = useBanners();
  useOnWake(list.reload);
  useScreenTrace('ZAProductListPage');

  return (
    <ResultsPage
      list={list}
      title={params.title || '$1 Auctions'}
      banners={<AuctionBanners slots={slots} isLoading={isFirstLoad} />}
      Card={ProductItem}
    />
  );
}

function useBanners() {
  const { data: slots, isSuccess, isError } = useGetZABannersQuery();
  const fetchAgain = usePrefetch('getZABanners', { force: true });
  // Forced, because a prefetch may otherwise be satisfied with the cached banners.
  useOnFocus(() => void fetchAgain());

  // Unlike `isLoading` it stays false while a failed request is repeated, which would hide the list.
  const [isFirstLoad, setIsFirstLoad] = useState(true);
  // Setting state during render makes React render again at once, before the children. The check
  // on `isFirstLoad` ends this after one round, and the flag never returns to true.
  if (isFirstLoad && (isSuccess || isError)) setIsFirstLoad(false);
  return { slots, isFirstLoad };
}
