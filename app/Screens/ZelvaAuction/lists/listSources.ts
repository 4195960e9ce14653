/*
 * Provides the functions that fetch one page for a list, either through the request cache or
 * through the store's actions. Each turns the query into a payload, sends it and shapes the
 * response into list content. A result of undefined means that there is no new content.
 */
import { useRef } from 'react';
import { messageOf } from '@/foundation/messageOf';
import { showFailure } from '@/foundation/messages/failures';
import type { ApiResponse } from '@/foundation/records/common';
import { useLazyGetZAPRoductsQuery } from '@/services/auctionCache/auctionApi';
import { ZAProductListAction, ZAProductSearchListAction } from '@/state/actions/auctions';
import { useRequest } from '@/state/useRequest';
import { useIsCachedPage } from '../usesRequestCache';
import { listContentOf, payloadOf, type ListContent, type ListQuery } from './listQuery';
import type { FetchPage } from './useNumberedPages';

type ListSource = FetchPage<ListQuery, ListContent>;

type ListOutcome<Data> =
  { kind: 'success'; result: ApiResponse<Data> } | { kind: 'refused' | 'failure' | 'dropped' };

/**
 * A success without data still counts as a failure and shows its message. The other outcomes
 * return undefined with no message from here.
 */
export function dataOf<Data>(outcome: ListOutcome<Data>) {
  if (outcome.kind !== 'success') return undefined;
  const { result } = outcome;
  if (result?.data) return result.data;
  showFailure(messageOf(result));
  return undefined;
}

/**
 * The hook selects an empty state, since the pages use the awaited result and need no render from
 * the request's progress.
 */
const NO_STATE = { selectFromResult: () => ({}) };

/** All auctions, or those of a category. */
export function useListSource(): ListSource {
  const isCached = useIsCachedPage();
  const [request] = useLazyGetZAPRoductsQuery(NO_STATE);
  const { send } = useRequest(ZAProductListAction);
  const latestQuery = useRef<ListQuery>(undefined);

  const throughCache: ListSource = async (query, shown) => {
    latestQuery.current = query;
    // The cached endpoint takes the sort as `sortBy`.
    const { sort: sortBy, ...rest } = payloadOf(query);
    const { data, error } = await request({ ...rest, sortBy });
    const isCurrent = latestQuery.current === query;
    // A message appears only if a page is already shown and no later query has replaced this one.
    // `Object` keeps the property access valid for any kind of error.
    if (error && shown && isCurrent) showFailure(Object(error).problem?.message);
    if (error || !data) return undefined;
    return listContentOf({ ...data, totalProduct: data.totalProducts }, query, shown);
  };

  const throughWorker: ListSource = async (query, shown) => {
    const data = dataOf(await send(payloadOf(query)));
    return data && listContentOf(data, query, shown);
  };

  return isCached ? throughCache : throughWorker;
}

/** Without a text there is nothing to find, and the back end refuses some searches with a reason. */
export function useSearchSource(): ListSource {
  const { send } = useRequest(ZAProductSearchListAction);
  return async (query, shown) => {
    if (!query.search) return listContentOf({}, query);
    const outcome = await send(payloadOf(query));
    // A refusal with a reason becomes an empty result. Without a reason it goes through `dataOf`,
    // which returns undefined.
    const isRefused = outcome.kind === 'refused' && outcome.reason;
    const data = isRefused ? {} : dataOf(outcome);
    return data && listContentOf(data, query, shown);
  };
}
