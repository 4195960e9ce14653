import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { ProductItem } from '../cards/ProductItem';
import { ZASearchBarComponent } from '../search/searchBars';
import { filterOfLink, type ListContent, type ListQuery } from './listQuery';
import { useCachedSource } from './listSources';
import { ResultsPage } from './ResultsPage';
import { useNumberedPages } from './useNumberedPages';

/** The auctions of one category. A search replaces them on this page, and covers all auctions. */
export function ZelvaAuctionCategoryResult({ params }: ScreenProps<'auctionsCategory'>) {
  const list = useNumberedPages<ListQuery, ListContent>({
    fetchPage: useCachedSource(),
    start: { page: 0, scope: filterOfLink(params.category) },
    listId: params,
  });
  useScreenTrace('ZAProductListPage');

  return (
    <ResultsPage
      list={list}
      title={list.query.search || params.title || '$1 Auctions'}
      searchBar={
        <ZASearchBarComponent
          getSearchSelectedParams={(text) => list.show({ page: 0, search: text.trim() })}
        />
      }
      Card={ProductItem}
      transport="cache"
    />
  );
}
