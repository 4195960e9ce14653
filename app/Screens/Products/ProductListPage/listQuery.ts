/* Which request each event on a list page leads to. */
import type { ProductListPayload } from '@/foundation/payloads/catalogue';
import { filterText, NO_FILTERS, type FiltersSelected } from './filterChoices';
import type { ListSource } from './listSource';
import type { Choices, ListRequest, ShownList } from './shownList';
import type { ListName } from './webAddress';

export type Trigger =
  /** The page has opened, or is in front again. */
  | { on: 'focus' }
  | { on: 'endReached' }
  | { on: 'sort'; sort: string }
  /** "Clear All" is a filter without choices. */
  | { on: 'filter'; filters: FiltersSelected }
  /** A page that is on show has to be loaded again. */
  | { on: 'stalePage'; page: number };

const RELEVANCE = 'relevance';

const NO_CHOICES: Choices = { sort: RELEVANCE, filters: NO_FILTERS };

/** A search that turned out to name a category goes on as that category. */
export function nameOf(source: ListSource, shown?: ShownList): ListName {
  if (source.kind === 'address') return source.name;
  if (source.kind === 'category') return { link: source.link };
  return shown?.category ? { link: shown.category } : { search: source.search };
}

/** Except in answer to a sheet, a search that came by a link keeps its text. */
const nameForPaging = (source: ListSource, shown?: ShownList) =>
  nameOf(source, source.kind === 'search' && source.isDeepLink ? undefined : shown);

/** What an address says itself holds over the sheets. */
function orderAndFilter(source: ListSource, { sort, filters }: Choices) {
  const filter = filterText(filters);
  if (source.kind !== 'address') return filter || sort ? { filter, sort } : {};
  return { filter: source.filter ?? filter, sort: source.sort ?? (sort || RELEVANCE) };
}

/** Nothing where the event needs no request. */
export function requestFor(
  trigger: Trigger,
  source: ListSource,
  shown: ShownList | undefined,
): ListRequest | undefined {
  const current = shown?.choices ?? NO_CHOICES;

  function startOver(choices: Choices, name: ListName): ListRequest {
    const payload = { page: 0, ...name, ...orderAndFilter(source, choices) };
    return { payload, choices, replaces: 'list' };
  }

  function onePage(page: number): ListRequest {
    const payload: ProductListPayload = {
      page,
      ...nameForPaging(source, shown),
      filter: '',
      ...orderAndFilter(source, current),
    };
    return { payload, choices: current, replaces: 'page' };
  }

  switch (trigger.on) {
    case 'focus':
      if (source.kind === 'category' && shown) return undefined;
      return startOver(
        source.kind === 'search' ? NO_CHOICES : current,
        nameForPaging(source, shown),
      );
    case 'sort':
      return startOver({ ...current, sort: trigger.sort }, nameOf(source, shown));
    case 'filter': {
      const isOverruled = source.kind === 'address' && source.filter !== undefined;
      const filters = isOverruled ? NO_FILTERS : trigger.filters;
      return startOver({ ...current, filters }, nameOf(source, shown));
    }
    case 'endReached':
      return shown && shown.pages.length < shown.totalPages
        ? onePage(shown.pages.length)
        : undefined;
    case 'stalePage':
      return onePage(trigger.page);
  }
}
