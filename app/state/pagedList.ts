/* The loaded pages of a list, and how a response or a removal changes them. */

/** What one response says about its list. */
export interface Page<Entry> {
  entries: readonly Entry[] | null | undefined;
  /** The number of entries on all pages. */
  total?: number | string | null;
  /** Without it, the list ends at an empty page or at `total`. */
  totalPages?: number | string | null;
}

export interface Pages<Entry> {
  pages: (readonly Entry[])[];
  total?: number;
  totalPages?: number;
}

export type KeyOf<Entry> = (entry: Entry) => string | number | null | undefined;

export const NO_PAGES: Pages<never> = { pages: [] };

function readCount(count: Page<unknown>['total']) {
  const number = Number.parseInt(String(count), 10);
  return Number.isNaN(number) ? undefined : number;
}

/** Appends the page, or replaces it if it was loaded before. Other pages get its newer entries. */
export function withPage<Entry>(
  list: Pages<Entry>,
  index: number,
  page: Page<Entry>,
  keyOf?: KeyOf<Entry>,
): Pages<Entry> {
  const arrived = page.entries ?? [];
  const newer = new Map(arrived.map((entry) => [keyOf?.(entry) ?? entry, entry]));
  const pages = list.pages.map((entries) =>
    entries.map((entry) => newer.get(keyOf?.(entry) ?? entry) ?? entry),
  );
  return {
    pages: [...pages.slice(0, index), arrived, ...pages.slice(index + 1)],
    total: readCount(page.total) ?? list.total,
    totalPages: readCount(page.totalPages) ?? list.totalPages,
  };
}

/** Later entries move up across the pages, as on the server, so only the last page is left short. */
export function without<Entry>(
  list: Pages<Entry>,
  isRemoved: (entry: Entry) => boolean,
): Pages<Entry> {
  const all = list.pages.flat();
  const kept = all.filter((entry) => !isRemoved(entry));
  const total = list.total && Math.max(0, list.total - (all.length - kept.length));
  return { ...list, total, pages: list.pages.map(({ length }) => kept.splice(0, length)) };
}

/** An entry added on the server between two requests pushes another onto the next page too. */
export function entriesOf<Entry>({ pages }: Pages<Entry>, keyOf?: KeyOf<Entry>): Entry[] {
  if (!keyOf) return pages.flat();
  return [...new Map(pages.flat().map((entry) => [keyOf(entry) ?? entry, entry])).values()];
}

export function hasMorePages<Entry>(list: Pages<Entry>, keyOf?: KeyOf<Entry>) {
  const { pages, total = 0, totalPages } = list;
  if (totalPages !== undefined) return pages.length < totalPages;
  return Boolean(pages.at(-1)?.length) && entriesOf(list, keyOf).length < total;
}
