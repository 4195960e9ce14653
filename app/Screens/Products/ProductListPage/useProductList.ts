import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useCampaigns } from '@/components/personalisation/useCampaigns';
import {
  filtersInForce,
  filterText,
  NO_FILTERS,
  type FiltersSelected,
} from '@/features/sortAndFilter/filterChoices';
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import type { ProductListParams } from '@/foundation/navigation/params/catalogue';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import { ProductListAPIAction, ProductListDataClearAction } from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';
import { useAuth } from '@/state/signInFlag';
import { usePagedList } from '@/state/usePagedList';
import { keptChoices, useKeepChoices } from './keptListChoices';
import { pagePayload, queryFor, type Trigger } from './listQuery';
import { pageViewOf, reportViewedCategory } from './listReports';
import type { ListSource } from './listSource';
import { shownListOf, type ListQuery } from './shownList';

/** What the shopper has marked in the sheets and not applied yet. */
interface Marks {
  /** The place of the option, since two options can have the same value. */
  sort?: number;
  filters?: FiltersSelected;
}

/** One list, from its first page to its last. Another list needs another component. */
export function useProductList(source: ListSource, params: ProductListParams) {
  const { title } = params;
  const opening = { route: useRoute().key, params };
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { isInFront } = useNavigate();
  const { isLoggedIn } = useAuth();
  const { reportPageView } = useCampaigns();
  const endTrace = useScreenTrace(
    source.kind === 'search' ? 'ProductListSearchPage' : 'ProductListPage',
  );
  const [marks, setMarks] = useState<Marks>({});
  const hasCustomersHearts = useRef(isLoggedIn);

  const list = usePagedList(ProductListAPIAction, {
    payloadOf: (page, query: ListQuery, first) =>
      first ? pagePayload(page, source, shownListOf(query, first.data)) : query.firstPage,
    pageOf: ({ data }) =>
      data && {
        entries: data.products,
        total: data.totalProduct,
        totalPages: data.totalPages ?? 0,
      },
    survivesSignOut: true,
    onSettled: () => endTrace(),
  });
  const shown = list.query && shownListOf(list.query, list.first?.data);
  useKeepChoices(source, opening, shown?.choices, list.entries.length === 0);

  async function startOver(trigger: Trigger) {
    if (!isInFront()) return;
    if (source.kind === 'address' && source.name.link) reportViewedCategory(source.name.link);
    if (source.kind === 'search' && trigger.on === 'focus') {
      void reportPageView(pageViewOf(source, title));
    }
    const query = queryFor(trigger, source, shown, keptChoices(source, opening));
    const isApplied = query && (await list.load(query));
    if (trigger.on === 'sort') setMarks(({ filters }) => ({ filters }));
    // Filters that could not be applied stay ticked for another try.
    if (trigger.on === 'filter' && isApplied) setMarks(({ sort }) => ({ sort }));
  }

  function loadMore() {
    if (list.loading || !list.hasMore || !isInFront()) return;
    void list.loadMore();
    void reportPageView(pageViewOf(source, title));
  }

  async function fetchHearts() {
    if (await list.refresh()) hasCustomersHearts.current = true;
  }

  const onFocus = useEffectEvent(() => {
    const lacksHearts = isLoggedIn && !hasCustomersHearts.current;
    void (shown && lacksHearts ? fetchHearts() : startOver({ on: 'focus' }));
  });
  // Not the focus event: it can come before the render that brings a list's new parameters.
  useEffect(() => {
    if (isFocused) onFocus();
  }, [isFocused]);
  useOnWake(() => {
    // A sort or filter on its way would be lost.
    if (!list.loading) void startOver({ on: 'focus' });
  });

  const link = source.kind === 'category' ? source.link : undefined;
  useEffect(() => {
    if (link) reportViewedCategory(link);
  }, [link]);

  useOnSignOut(() => {
    hasCustomersHearts.current = false;
  });
  useEffect(() => () => void dispatch(ProductListDataClearAction()), [dispatch]);

  return {
    shown,
    entries: list.entries,
    total: list.total,
    pageCount: list.pageCount,
    firstResponse: list.first,
    /** Changes when the shopper's place in the list is lost, and it has to start from the top. */
    edition: shown && `${list.edition} ${shown.choices.sort} ${filterText(shown.choices.filters)}`,
    loading: list.loading?.kind,
    isApplyingChoice: list.loading?.kind === 'list' && list.loading.query.cause !== 'focus',
    failed: list.failed?.kind,
    isMissing: !shown && list.failed?.isMissing === true,
    retry: () => void startOver({ on: 'focus' }),
    loadMore,

    markedSort: marks.sort,
    markSort: (sort: number) => setMarks({ ...marks, sort }),
    sortBy: (sort: string) => void startOver({ on: 'sort', sort }),

    filtersSelected:
      marks.filters ?? filtersInForce(shown?.choices.filters ?? NO_FILTERS, shown?.groups ?? []),
    setFiltersSelected: (filters: FiltersSelected) => setMarks({ ...marks, filters }),
    filterBy: (filters: FiltersSelected) => void startOver({ on: 'filter', filters }),
  };
}

export type ProductList = ReturnType<typeof useProductList>;
