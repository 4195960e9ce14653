/*
 * Connects the auctions page of the root stack to its list and banners. The list loads through
 * `useNumberedPages` and ends the screen trace once loaded. The banners load on focus and again
 * when the shopper refreshes, independently of the rows.
 */
import { useState } from 'react';
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import { uxCamLogEvent } from '@/foundation/analytics/uxCamEvents';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import { ZAPLPBannerAction } from '@/state/actions/auctions';
import { useRequest } from '@/state/useRequest';
import { ProductItem } from '../cards/ProductItem';
import { AuctionBanners } from './AuctionBanners';
import { listOf, type ListContent, type ListQuery } from './listQuery';
import { useListSource } from './listSources';
import { ResultsPage } from './ResultsPage';
import { useNumberedPages } from './useNumberedPages';

/** All auctions on the root stack, where the web shop's link to its auctions leads. */
export function ZelvaAuctionPage({ params }: ScreenProps<'ZelvaAuction'>) {
  const endTrace = useScreenTrace('ZAProductListPage');
  // The link is a `preset` and not a `scope`, so "Clear All" in the filter sheet removes it.
  const list = useNumberedPages<ListQuery, ListContent>({
    fetchPage: useListSource(),
    start: { page: 0, preset: params.link },
    listId: params,
    onLoaded: endTrace,
  });
  const { slots, isFirstLoad, reload: reloadBanners } = useBanners();
  useOnWake(list.reload);

  return (
    <ResultsPage
      list={list}
      title={params.title || '$1 Auction'}
      origin={params}
      banners={<AuctionBanners slots={slots} isLoading={isFirstLoad} />}
      Card={ProductItem}
      onRefresh={reloadBanners}
      onReportIssue={() => uxCamLogEvent('hotjar_survey', { visited_screen: 'ZAPLP' })}
    />
  );
}

function useBanners() {
  const { send, result } = useRequest(ZAPLPBannerAction);
  const [isFirstLoad, setIsFirstLoad] = useState(true);
  // The outcome is not looked at: a request that resolves with a failure ends the first load as
  // well, so the page does not wait for banners that will not come.
  const reload = () => void send().then(() => setIsFirstLoad(false));
  useOnFocus(reload);

  // With no data this is an empty array, and both slots below are undefined.
  const all = listOf(result?.data);
  const slots = {
    banners: all.find((slot) => slot.type === 'list'),
    categories: all.find((slot) => slot.type === 'grid'),
  };
  return { slots, isFirstLoad, reload };
}
