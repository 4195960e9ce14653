/*
 * Shows the results of an auction search. Text and filter of the route form the first query, with
 * the filter as a clearable preset, and the trace ends once the list has loaded.
 */
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import { ProductItem } from '../cards/ProductItem';
import type { ListContent, ListQuery } from './listQuery';
import { useSearchSource } from './listSources';
import { ResultsPage } from './ResultsPage';
import { useNumberedPages } from './useNumberedPages';

/**
 * A deep link's search text is sent like any other, but the title falls back to the general one.
 */
export function ZelvaAuctionSearchResult({ params }: ScreenProps<'auctionsSearch'>) {
  const endTrace = useScreenTrace('ZAProductListSearchPage');
  const list = useNumberedPages<ListQuery, ListContent>({
    fetchPage: useSearchSource(),
    start: { page: 0, search: params.search, preset: params.filter },
    listId: params,
    onLoaded: endTrace,
  });
  useOnWake(list.reload);

  return (
    <ResultsPage
      list={list}
      title={(!params.isDeepLink && params.search) || '$1 Auction'}
      origin={params}
      Card={ProductItem}
    />
  );
}
