import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { ProductItem } from '../cards/ProductItem';
import { filterOfLink, type ListContent, type ListQuery } from './listQuery';
import { useListSource } from './listSources';
import { ResultsPage } from './ResultsPage';
import { useNumberedPages } from './useNumberedPages';

/** What the shopper has looked for since the category was opened. */
const titleOf = ({ search, filters }: ListQuery) =>
  search || filters?.get('categoryname')?.join(', ');

/** The auctions of one category. A search replaces them on this page, and covers all auctions. */
export function ZelvaAuctionCategoryResult({ params }: ScreenProps<'auctionsCategory'>) {
  const list = useNumberedPages<ListQuery, ListContent>({
    fetchPage: useListSource(),
    start: { page: 0, scope: filterOfLink(params.category) },
    listId: params,
  });
  useScreenTrace('ZAProductListPage');

  return (
    <ResultsPage
      list={list}
      title={titleOf(list.query) || params.title || '$1 Auctions'}
      onSearch={(search) => list.show({ page: 0, search })}
      Card={ProductItem}
    />
  );
}
