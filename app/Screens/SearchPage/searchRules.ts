import type {
  SearchSuggestion,
  SuggestedProduct,
  SuggestSearchResult,
} from '@/foundation/records/catalogue';
import { Regex } from '@/foundation/validation/regex';

/** What is asked for while the field is empty. */
export const ANYTHING = '*';

/** Suggestions win: products are offered only where there are none. */
export function offersIn(response?: Partial<SuggestSearchResult> | null): SuggestSearchResult {
  const suggestions = response?.suggestions ?? [];
  return { suggestions, products: suggestions.length > 0 ? [] : (response?.products ?? []) };
}

export function recentSearchesFor(text: string, recent: SearchSuggestion[]) {
  if (text === ANYTHING) return recent;
  return recent.filter(({ suggestion }) => suggestion?.toLowerCase().includes(text.toLowerCase()));
}

/** Oldest first, and each text once. */
export const withRecentSearch = (recent: SearchSuggestion[], entry: SearchSuggestion) =>
  recent.some(({ suggestion }) => suggestion === entry.suggestion) ? recent : [...recent, entry];

/** An item number, as read out on television, leads straight to its product. */
export const isSkuOfHit = (text: string, hits: SuggestedProduct[]) =>
  Regex.onlyNumber.test(text) && hits.some(({ sku }) => String(sku) === text);
