import { useRef, useState } from 'react';
import { useLatest } from '@/foundation/hooks/useLatest';
import { showFailure } from '@/foundation/messages/failures';
import type { PayloadArguments, RequestCreator } from './actionRecords';
import type { Family } from './actionTypes';
import { useOnSignOut } from './listening';
import { isMissing } from './outcome';
import {
  entriesOf,
  hasMorePages,
  NO_PAGES,
  without,
  withPage,
  type KeyOf,
  type Page,
  type Pages,
} from './pagedList';
import type { Payload, Result } from './requests';
import { useRequest, type RequestOptions } from './useRequest';

interface PagedListOptions<F extends Family, Entry, Query> extends Omit<
  RequestOptions<F>,
  'onFailure'
> {
  /** `page` counts from 0, whatever the back end does. `first` is the response to page 0, if shown. */
  payloadOf: (page: number, query: Query, first: Result<F> | undefined) => Payload<F>;
  /** Nothing for a response that holds no list: that counts as a failure, not as an empty list. */
  pageOf: (result: Result<F>) => Page<Entry> | null | undefined;
  /** Entries with the same key show once, in the first one's place. */
  keyOf?: KeyOf<Entry>;
  /** For a list that holds nothing of the customer. Others are emptied. */
  survivesSignOut?: boolean;
}

export interface PageRequest<Query> {
  /** `list` starts over at page 0, `more` appends a page, `page` loads a shown one again. */
  kind: 'list' | 'more' | 'page';
  page: number;
  query: Query;
}

interface FailedRequest<Query> extends PageRequest<Query> {
  /** The server's own text, if it has refused. */
  reason?: string;
  isMissing: boolean;
}

interface Loaded<F extends Family, Entry, Query> {
  list: Pages<Entry>;
  /** Kept, not derived: a list view takes every new array for a reason to report its end again. */
  entries: Entry[];
  query: Query;
  first: Result<F>;
  edition: number;
}

const NO_ENTRIES: never[] = [];

/**
 * A list that arrives page by page. Nothing is requested until `load(query)`; the query (a sort, a
 * filter, or nothing) then holds for the later pages. The latest request wins, and a failure keeps
 * what is shown. The loading functions resolve true once their response is in the list.
 */
export function usePagedList<F extends Family, Entry, Query = void>(
  creator: RequestCreator<F>,
  options: PagedListOptions<F, Entry, Query>,
) {
  const { payloadOf, pageOf, keyOf, survivesSignOut, ...requestOptions } = options;
  const request = useRequest(creator, { ...requestOptions, showsFailure: true });
  const [loaded, setLoaded] = useState<Loaded<F, Entry, Query>>();
  // Not the request's `pending`, which can end a frame before the response is in the list.
  const [loading, setLoading] = useState<PageRequest<Query>>();
  const [failed, setFailed] = useState<FailedRequest<Query>>();
  const inFlight = useRef<PageRequest<Query>>(undefined);
  const latest = useLatest({ loaded, failed, payloadOf });

  function track(next: PageRequest<Query> | undefined) {
    inFlight.current = next;
    setLoading(next);
    setFailed(undefined);
  }

  const holding = (list: Pages<Entry>) => ({ list, entries: entriesOf(list, keyOf) });

  function accept({ kind, page: index, query }: PageRequest<Query>, result: Result<F>) {
    const page = pageOf(result);
    if (!page) return false;
    setLoaded((before) => {
      if (before && kind !== 'list') {
        const list = withPage(before.list, index, page, keyOf);
        return { ...before, ...holding(list), first: index === 0 ? result : before.first };
      }
      const edition = before ? before.edition + Number(before.list.pages.length > 1) : 0;
      return { ...holding(withPage(NO_PAGES, 0, page)), query, first: result, edition };
    });
    return true;
  }

  async function fetchPage(next: PageRequest<Query>) {
    track(next);
    const first = next.kind === 'list' ? undefined : latest.current.loaded?.first;
    const payload = latest.current.payloadOf(next.page, next.query, first);
    const outcome = await request.send(...([payload] as PayloadArguments<F>));
    if (inFlight.current !== next) return false;

    track(undefined);
    if (outcome.kind === 'success' && accept(next, outcome.result)) return true;
    const reason = 'reason' in outcome ? outcome.reason : undefined;
    setFailed({ ...next, reason, isMissing: isMissing(outcome) });
    // An empty list shows it in the place of its entries, and a growing one at its end.
    if (outcome.kind !== 'dropped' && next.kind !== 'more' && latest.current.loaded) {
      showFailure('message' in outcome ? outcome.message : undefined);
    }
    return false;
  }

  async function loadMore() {
    const { loaded: shown, failed: lastFailed } = latest.current;
    if (!shown || inFlight.current) return false;
    // Going on past a page that is out of date could skip an entry.
    if (lastFailed?.kind === 'page' && !(await fetchPage({ ...lastFailed }))) return false;
    if (!hasMorePages(shown.list, keyOf)) return false;
    return fetchPage({ kind: 'more', page: shown.list.pages.length, query: shown.query });
  }

  async function reloadPage(page?: number) {
    const shown = latest.current.loaded;
    if (!shown) return false;
    const last = shown.list.pages.length - 1;
    return fetchPage({ kind: 'page', page: Math.min(page ?? last, last), query: shown.query });
  }

  async function refresh() {
    const shown = latest.current.loaded;
    if (!shown) return false;
    for (let page = 0; page < shown.list.pages.length; page++) {
      if (!(await fetchPage({ kind: 'page', page, query: shown.query }))) return false;
    }
    return true;
  }

  async function retry() {
    const lastFailed = latest.current.failed;
    return lastFailed !== undefined && fetchPage({ ...lastFailed });
  }

  function change(edit: (list: Pages<Entry>) => Pages<Entry>) {
    setLoaded((before) => before && { ...before, ...holding(edit(before.list)) });
  }

  function reset() {
    request.reset();
    track(undefined);
    setLoaded(undefined);
  }

  useOnSignOut(() => {
    if (!survivesSignOut) reset();
  });

  const list = loaded?.list ?? NO_PAGES;
  return {
    /** Only then does an empty `entries` mean an empty list. */
    isLoaded: loaded !== undefined,
    entries: loaded?.entries ?? (NO_ENTRIES as Entry[]),
    total: list.total ?? 0,
    pageCount: list.pages.length,
    hasMore: hasMorePages<Entry>(list, keyOf),
    /** Of the entries shown. */
    query: loaded?.query,
    /** The response to page 0, for what it brings besides entries. */
    first: loaded?.first,
    /** Changes when later pages are dropped. As the list's `key`, it scrolls back to the top. */
    edition: loaded?.edition ?? 0,
    loading,
    failed,

    /** Starts over. What is shown stays until the response; call `reset` first to empty it. */
    load: (query: Query) => fetchPage({ kind: 'list', page: 0, query }),
    /** Does nothing at the end of the list or while a request is under way. */
    loadMore,
    /** The last loaded page, unless another is named. */
    reloadPage,
    /** Every loaded page, one by one, so that the shopper keeps the place. */
    refresh,
    retry,
    reset,
    /** Follow it with `reloadPage()`, which fetches the entries that have moved up. */
    remove: (isRemoved: (entry: Entry) => boolean) => change((now) => without(now, isRemoved)),
    update: (edit: (entry: Entry) => Entry) =>
      change((now) => ({ ...now, pages: now.pages.map((entries) => entries.map(edit)) })),
    /** Starts over with a response to page 0 that someone else requested. */
    receive(result: Result<F>, query: Query) {
      if (accept({ kind: 'list', page: 0, query }, result)) track(undefined);
    },
  };
}
