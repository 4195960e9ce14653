/* Which request each event on a list page leads to. */
import {
  filterText,
  NO_FILTERS,
  type FiltersSelected,
} from '@/features/sortAndFilter/filterChoices';
import type { ProductListPayload } from '@/foundation/payloads/catalogue';
import type { ListSource } from './listSource';
import type { Choices, ListQuery, ShownList } from './shownList';
import type { ListName } from './webAddress';

export type Trigger =
  /** The page has opened, or is focused again. */
  | { on: 'focus' }
  | { on: 'sort'; sort: string }
  /** "Clear All" is a filter without choices. */
  | { on: 'filter'; filters: FiltersSelected };

const RELEVANCE = 'relevance';

export const NO_CHOICES: Choices = { sort: RELEVANCE, filters: NO_FILTERS };

/** A search that turned out to name a category goes on as that category. */
export function nameOf(source: ListSource, shown?: ShownList): ListName {
  if (source.kind === 'address') return source.name;
  if (source.kind === 'category') return { link: source.link };
  return shown?.category ? { link: shown.category } : { search: source.search };
}

/** Except in response to a sheet, a search that came by a link keeps its text. */
const nameForPaging = (source: ListSource, shown?: ShownList) =>
  nameOf(source, source.kind === 'search' && source.isDeepLink ? undefined : shown);

/** What an address says itself holds over the sheets. */
function orderAndFilter(source: ListSource, { sort, filters }: Choices) {
  const filter = filterText(filters);
  if (source.kind !== 'address') return filter || sort ? { filter, sort } : {};
  return { filter: source.filter ?? filter, sort: source.sort ?? (sort || RELEVANCE) };
}

/** Nothing for a list that is returned to: it stays as it is, with the shopper's place. */
export function queryFor(
  trigger: Trigger,
  source: ListSource,
  shown: ShownList | undefined,
  initial = NO_CHOICES,
): ListQuery | undefined {
  const current = shown?.choices ?? initial;

  function startOver(choices: Choices, name: ListName): ListQuery {
    const firstPage = { page: 0, ...name, ...orderAndFilter(source, choices) };
    const { category, sorts, groups } = shown ?? {};
    return { cause: trigger.on, firstPage, choices, category, sorts, groups };
  }

  switch (trigger.on) {
    case 'focus':
      return shown ? undefined : startOver(current, nameForPaging(source));
    case 'sort':
      return startOver({ ...current, sort: trigger.sort }, nameOf(source, shown));
    case 'filter': {
      const isOverruled = source.kind === 'address' && source.filter !== undefined;
      const filters = isOverruled ? NO_FILTERS : trigger.filters;
      return startOver({ ...current, filters }, nameOf(source, shown));
    }
  }
}

/** For a further page of the list that is shown, or one of its pages again. */
export function pagePayload(
  page: number,
  source: ListSource,
  shown: ShownList,
): ProductListPayload {
  return { page, ...nameForPaging(source, shown), ...orderAndFilter(source, shown.choices) };
}
