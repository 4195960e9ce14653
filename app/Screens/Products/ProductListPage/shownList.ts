/* What a list page knows of its list besides the entries. */
import type { FiltersSelected } from '@/features/sortAndFilter/filterChoices';
import type { ProductListPayload } from '@/foundation/payloads/catalogue';
import type { ProductListData } from '@/foundation/records/catalogue';
import type { FilterGroup, SortOption } from '@/foundation/records/common';

export interface Choices {
  /** Empty for the back end's own order. */
  sort: string;
  filters: FiltersSelected;
}

/** Starts the list over. It holds only once answered, so a failure keeps the choices shown. */
export interface ListQuery {
  cause: 'focus' | 'sort' | 'filter';
  firstPage: ProductListPayload;
  choices: Choices;
  /** The category known so far: asked for by its link, it is no longer named in the response. */
  category?: string;
  /** Those of the list before. A response without products may bring none of its own. */
  sorts?: SortOption[];
  groups?: FilterGroup[];
}

export interface ShownList {
  choices: Choices;
  sorts?: SortOption[];
  /** Only the groups that offer something. */
  groups?: FilterGroup[];
  /** The link of the category that a search text turned out to name. */
  category?: string;
}

const unmarked = (group: FilterGroup): FilterGroup => ({
  ...group,
  params: group.params.map((option) => ({ ...option, selected: false })),
});

export function shownListOf(query: ListQuery, first?: Partial<ProductListData>): ShownList {
  const { choices } = query;
  const groups = first?.filter?.filter(({ params }) => params?.length > 0);
  // Their marks belong to the earlier choices.
  const keptGroups = query.groups?.map(unmarked);
  const keptSorts = query.sorts?.map((sort) => ({
    ...sort,
    selected: sort.value === choices.sort,
  }));
  return {
    choices,
    sorts: first?.sort?.length ? first.sort : (keptSorts ?? first?.sort),
    groups: groups?.length ? groups : (keptGroups ?? groups),
    category: (first?.isCategory && first.categoryName) || query.category,
  };
}
