import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useCampaigns } from '@/components/personalisation/useCampaigns';
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { ProductListAPIAction, ProductListDataClearAction } from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';
import { useAuth } from '@/state/signInFlag';
import { useRequest } from '@/state/useRequest';
import { filtersInForce, NO_FILTERS, type FiltersSelected } from './filterChoices';
import { requestFor, type Trigger } from './listQuery';
import { pageViewOf, reportViewedCategory } from './listReports';
import type { ListSource } from './listSource';
import { withAnswer, type ListRequest, type ShownList } from './shownList';

/** What the shopper has marked in the sheets and not applied yet. */
interface Marks {
  /** The place of the option, since two options can have the same value. */
  sort?: number;
  filters?: FiltersSelected;
}

/** One list, from its first page to its last. Another list needs another component. */
export function useProductList(source: ListSource, title?: string) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { isInFront } = useNavigate();
  const { isLoggedIn } = useAuth();
  const { reportPageView } = useCampaigns();
  const endTrace = useScreenTrace(
    source.kind === 'search' ? 'ProductListSearchPage' : 'ProductListPage',
  );
  const { send } = useRequest(ProductListAPIAction);
  const [shown, setShown] = useState<ShownList>();
  // Not `pending`, which can end a frame before the answer is in the list.
  const [loading, setLoading] = useState<Trigger['on']>();
  const [failed, setFailed] = useState<Trigger['on']>();
  const [marks, setMarks] = useState<Marks>({});
  const hasCustomersHearts = useRef(isLoggedIn);

  function report({ on }: Trigger, { payload, replaces }: ListRequest) {
    if (source.kind === 'address' && replaces === 'list' && payload.link) {
      reportViewedCategory(payload.link);
    }
    if (on === 'endReached' || (on === 'focus' && source.kind === 'search')) {
      void reportPageView(pageViewOf(source, title));
    }
  }

  /** Resolves true once the answer is in the list. */
  async function load(trigger: Trigger) {
    const request = requestFor(trigger, source, shown);
    if (!request || !isInFront()) return false;

    setLoading(trigger.on);
    setFailed(undefined);
    const sent = send(request.payload);
    report(trigger, request);
    const outcome = await sent;
    if (outcome.kind === 'dropped') return false;

    endTrace();
    if (request.replaces === 'list') setMarks({});
    setLoading(undefined);
    if (outcome.kind === 'failure') {
      setFailed(trigger.on);
      return false;
    }

    setShown((current) => withAnswer(current, request, outcome.result.data));
    return true;
  }

  /** After a sign-in the pages are loaded again one by one, so that the place is kept. */
  async function fetchHearts(pageCount: number) {
    for (let page = 0; page < pageCount; page++) {
      if (!(await load({ on: 'stalePage', page }))) return;
    }
    hasCustomersHearts.current = true;
  }

  const onFocus = useEffectEvent(() => {
    const lacksHearts = source.kind === 'category' && isLoggedIn && !hasCustomersHearts.current;
    void (shown && lacksHearts ? fetchHearts(shown.pages.length) : load({ on: 'focus' }));
  });
  // Not the focus event: it can come before the render that brings a list's new parameters.
  useEffect(() => {
    if (isFocused) onFocus();
  }, [isFocused]);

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
    loading,
    failed,
    retry: () => void load({ on: 'focus' }),
    loadMore: () => void (loading || load({ on: 'endReached' })),

    markedSort: marks.sort,
    markSort: (sort: number) => setMarks({ ...marks, sort }),
    sortBy: (sort: string) => void load({ on: 'sort', sort }),

    filtersSelected:
      marks.filters ?? filtersInForce(shown?.choices.filters ?? NO_FILTERS, shown?.groups ?? []),
    setFiltersSelected: (filters: FiltersSelected) => setMarks({ ...marks, filters }),
    filterBy: (filters: FiltersSelected) => void load({ on: 'filter', filters }),
  };
}

export type ProductList = ReturnType<typeof useProductList>;
