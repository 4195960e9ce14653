import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnSignOut } from '@/state/listening';
import { useAuth } from '@/state/signInFlag';
import { nextMoment } from '../live/moments';

export interface Paged {
  /** From 0. */
  page: number;
}

export interface PageContent<Row = unknown> {
  rows: Row[];
  totalPages: number;
}

/** Resolves with nothing after a failure, which it has shown to the shopper. */
export type FetchPage<Query, Content> = (
  query: Query,
  shown?: Content,
) => Promise<Content | undefined>;

export interface NumberedPagesOptions<Query, Content> {
  fetchPage: FetchPage<Query, Content>;
  start: Query;
  /** When it changes, the list starts over with `start`. */
  listId?: unknown;
  /** The rows belong to the customer, and go at a sign-out. */
  isPersonal?: boolean;
  onLoaded?: () => void;
}

/** Only a change of the query leads back to the first row. */
type Cause = 'change' | 'refresh' | 'reload';

interface PageRequest<Query> {
  listId: unknown;
  query: Query;
  cause: Cause;
  requestedAt: number;
}

interface Shown<Query, Content> extends PageRequest<Query> {
  content: Content;
}

/**
 * A list that shows one numbered page at a time, and reloads it at every focus. A query holds only
 * once it has been answered, so after a failure the rows keep their own page, sort and filter.
 */
export function useNumberedPages<Query extends Paged, Content extends PageContent>(
  options: NumberedPagesOptions<Query, Content>,
) {
  const { fetchPage, start, listId, isPersonal, onLoaded } = options;
  const [loaded, setLoaded] = useState<Shown<Query, Content>>();
  const [status, setStatus] = useState<Cause | 'failed'>();
  const [edition, setEdition] = useState(0);
  const inFlight = useRef<PageRequest<Query>>(undefined);
  const shown = loaded?.listId === listId ? loaded : undefined;
  const query = shown?.query ?? start;

  async function fetchExisting(wanted: Query) {
    const content = await fetchPage(wanted, shown?.content);
    const lastPage = (content?.totalPages ?? 0) - 1;
    if (content?.rows.length !== 0 || lastPage < 0 || wanted.page <= lastPage) {
      return content && { query: wanted, content };
    }
    // Auctions end, so the page on show may no longer exist.
    const last = { ...wanted, page: lastPage };
    const lastContent = await fetchPage(last, shown?.content);
    return lastContent && { query: last, content: lastContent };
  }

  async function load(wanted: Query, cause: Cause) {
    const request = { listId, query: wanted, cause, requestedAt: nextMoment() };
    inFlight.current = request;
    setStatus(cause);
    const arrived = await fetchExisting(wanted);
    if (inFlight.current !== request) return;
    inFlight.current = undefined;
    setStatus(arrived ? undefined : 'failed');
    if (!arrived) return;
    setLoaded({ ...request, ...arrived });
    if (cause === 'change' || !shown) setEdition((n) => n + 1);
    onLoaded?.();
  }

  /** A change that is still under way is repeated, not undone. */
  function reload() {
    const open = inFlight.current;
    if (open?.cause === 'change' && open.listId === listId) void load(open.query, 'change');
    else void load(query, 'reload');
  }

  const { isLoggedIn } = useAuth();
  const lacksCustomer = isPersonal === true && !isLoggedIn;
  useOnFocus(() => {
    if (!lacksCustomer) reload();
  });

  const startedFor = useRef(listId);
  const startOver = useEffectEvent(() => void load(start, 'reload'));
  useEffect(() => {
    if (startedFor.current === listId) return;
    startedFor.current = listId;
    startOver();
  }, [listId]);

  useOnSignOut(() => {
    if (!isPersonal) return;
    inFlight.current = undefined;
    setLoaded(undefined);
    setStatus(undefined);
  });

  return {
    query,
    content: shown?.content,
    requestedAt: shown?.requestedAt,
    /** Changes whenever the list should return to its first row. */
    edition,
    lacksCustomer,
    hasFailed: status === 'failed',
    isChanging: status === 'change',
    isRefreshing: status === 'refresh',
    show: (wanted: Query) => void load(wanted, 'change'),
    showPage: (page: number) => void load({ ...query, page }, 'change'),
    refresh: (wanted = query) => void load(wanted, 'refresh'),
    reload,
  };
}

export type NumberedPages<Query extends Paged, Content extends PageContent> = ReturnType<
  typeof useNumberedPages<Query, Content>
>;
