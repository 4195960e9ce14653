/* What a list of running auctions asks for, and what it keeps of a response. */
import {
  filterText,
  NO_FILTERS,
  type FiltersSelected,
} from '@/features/sortAndFilter/filterChoices';
import type { ListPayload } from '@/foundation/payloads/catalogue';
import type {
  AuctionFilterGroup,
  AuctionItem,
  AuctionListData,
} from '@/foundation/records/auction';
import type { SortOption } from '@/foundation/records/common';
import { joinPresent } from '@/foundation/text';
import { isUrlValid, parseQueryParams } from '@/services/auctionLinks';
import type { PageContent, Paged } from './useNumberedPages';

export interface ListQuery extends Paged {
  /** The filter text of the page's category or link. Sorting, filtering and clearing stay inside it. */
  scope?: string;
  /** A filter text from the route, in force until the filter sheet replaces or clears it. */
  preset?: string;
  filters?: FiltersSelected;
  sort?: string;
  search?: string;
}

export interface ListContent extends PageContent<AuctionItem> {
  /** Of all pages. */
  total: number;
  sorts: SortOption[];
  /** Only the groups that offer something. */
  groups: AuctionFilterGroup[];
}

/** Banners link with a filter text, or with a web address whose query is one. */
export const filterOfLink = (link?: string | null) =>
  (link && isUrlValid(link) ? parseQueryParams(link) : link) || undefined;

const chosenText = ({ preset, filters = NO_FILTERS }: ListQuery) => preset || filterText(filters);

export const isFiltered = (query: ListQuery) => chosenText(query) !== '';

export const withFilters = (query: ListQuery, filters: FiltersSelected): ListQuery => ({
  ...query,
  page: 0,
  preset: undefined,
  filters,
});

const groupOf = (clause: string) => clause.split('=')[0];

/** Where the sheet sets a group that the scope also names, the sheet's choice is sent. */
export function payloadOf(query: ListQuery): ListPayload {
  const { page, scope, search, sort } = query;
  const chosen = chosenText(query);
  if (!scope) return { page, search, sort, filter: chosen || undefined };
  if (!chosen && !sort) return { page, search, filter: scope };

  // A deep link may end its filter with a sort. That outlasts its group, but not a chosen sort.
  const [scopeText = '', scopeSort] = scope.split('&sortBy=');
  const chosenGroups = chosen.split(':').map(groupOf);
  const kept = scopeText.split(':').filter((clause) => !chosenGroups.includes(groupOf(clause)));
  return { page, search, sort: sort || scopeSort, filter: joinPresent([...kept, chosen], ':') };
}

export const listOf = <Entry>(list: Entry[] | null | undefined) =>
  Array.isArray(list) ? list : [];

export const pageContentOf = <Row>(
  rows: Row[] | null | undefined,
  totalPages: unknown,
): PageContent<Row> => ({ rows: listOf(rows), totalPages: Number(totalPages) || 0 });

const unmarked = (group: AuctionFilterGroup) => ({
  ...group,
  params: group.params.map((option) => ({ ...option, selected: false })),
});

/** A filter that finds nothing may come back without groups: the last known ones then stay. */
export function listContentOf(
  data: Partial<AuctionListData>,
  query: ListQuery,
  shown?: ListContent,
): ListContent {
  const groups = listOf(data.filter?.[0]).filter((group) => group?.params?.length > 0);
  const keepsGroups = groups.length === 0 && isFiltered(query);
  return {
    ...pageContentOf(data.products, data.totalPages),
    total: Number(data.totalProduct) || 0,
    sorts: listOf(data.sort),
    groups: keepsGroups ? listOf(shown?.groups).map(unmarked) : groups,
  };
}

/** How many rows the earlier pages hold. Only the last page can be shorter than they are. */
export function rowsBefore(page: number, { rows, total, totalPages }: ListContent) {
  const ifFull = page * rows.length;
  return page > 0 && page === totalPages - 1 ? Math.max(ifFull, total - rows.length) : ifFull;
}
