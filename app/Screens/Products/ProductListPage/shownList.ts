/* What a list page knows of its list besides the entries. */
import type { ProductListPayload } from '@/foundation/payloads/catalogue';
import type { ProductListData } from '@/foundation/records/catalogue';
import type { FilterGroup, SortOption } from '@/foundation/records/common';
import type { FiltersSelected } from './filterChoices';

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
}

export interface ShownList {
  choices: Choices;
  sorts?: SortOption[];
  /** Only the groups that offer something. */
  groups?: FilterGroup[];
  /** The link of the category that a search text turned out to name. */
  category?: string;
}

export function shownListOf(query: ListQuery, first?: Partial<ProductListData>): ShownList {
  return {
    choices: query.choices,
    sorts: first?.sort,
    groups: first?.filter?.filter(({ params }) => params?.length > 0),
    category: (first?.isCategory && first.categoryName) || query.category,
  };
}
