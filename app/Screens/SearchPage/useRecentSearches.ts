import { useState } from 'react';
import { leadToTitle } from '@/components/basics/PageTitle';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { SearchSuggestion } from '@/foundation/records/catalogue';
import { getRecentSearch, setRecentSearch } from '@/foundation/storage/accessors';
import { withRecentSearch } from './searchRules';

async function readStored() {
  const stored = await getRecentSearch();
  return Array.isArray(stored) ? stored : [];
}

async function remember(entry: SearchSuggestion) {
  await setRecentSearch(withRecentSearch(await readStored(), entry));
}

/** The suggestions that were tapped on this phone, read whenever the page comes to the front. */
export function useRecentSearches() {
  const [all, setAll] = useState<SearchSuggestion[]>([]);
  useOnFocus(() => void readStored().then(setAll));

  function clear() {
    setAll([]);
    void setRecentSearch(null);
    leadToTitle();
  }

  return { all, remember, clear };
}
