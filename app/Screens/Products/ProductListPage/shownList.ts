/* What a list page shows, and how each answer changes it. */
import type { ProductListPayload } from '@/foundation/payloads/catalogue';
import type { ProductListData, ProductListEntry } from '@/foundation/records/catalogue';
import type { FilterGroup, SortOption } from '@/foundation/records/common';
import { filterText, type FiltersSelected } from './filterChoices';

export interface Choices {
  /** Empty for the back end's own order. */
  sort: string;
  filters: FiltersSelected;
}

/** A request, with what has to be known once it is answered. */
export interface ListRequest {
  payload: ProductListPayload;
  /** They hold only when the answer comes, so a failure leaves those of the entries shown. */
  choices: Choices;
  /** Whether the answer takes the place of the whole list, or only of its own page. */
  replaces: 'list' | 'page';
}

export interface ShownList {
  pages: ProductListEntry[][];
  choices: Choices;
  totalProduct: number;
  totalPages: number;
  sorts?: SortOption[];
  /** Only the groups that offer something. */
  groups?: FilterGroup[];
  /** The link of the category that a search text turned out to name. */
  category?: string;
  /** Changes when the shopper's place in the list is lost, and it has to start from the top. */
  edition: number;
}

type Answer = Partial<ProductListData> | null | undefined;

const areSame = (one: Choices, other: Choices) =>
  one.sort === other.sort && filterText(one.filters) === filterText(other.filters);

function editionAfter(shown: ShownList | undefined, choices: Choices) {
  if (!shown) return 0;
  const keepsPlace = shown.pages.length === 1 && areSame(shown.choices, choices);
  return keepsPlace ? shown.edition : shown.edition + 1;
}

export function withAnswer(
  shown: ShownList | undefined,
  { payload, choices, replaces }: ListRequest,
  answer: Answer,
): ShownList {
  const entries = answer?.products ?? [];

  if (shown && replaces === 'page') {
    const { pages } = shown;
    return {
      ...shown,
      pages: [...pages.slice(0, payload.page), entries, ...pages.slice(payload.page + 1)],
      totalProduct: answer?.totalProduct ?? shown.totalProduct,
      totalPages: answer?.totalPages ?? shown.totalPages,
    };
  }

  return {
    pages: [entries],
    choices,
    totalProduct: answer?.totalProduct ?? 0,
    totalPages: answer?.totalPages ?? 0,
    sorts: answer?.sort,
    groups: answer?.filter?.filter(({ params }) => params?.length > 0),
    // Asked for by its link, the category is no longer named in the answer.
    category: (answer?.isCategory && answer.categoryName) || shown?.category,
    edition: editionAfter(shown, choices),
  };
}
