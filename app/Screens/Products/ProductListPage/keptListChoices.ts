/* The order and the filters of an open list, which outlast a reload in the browser. */
import { useEffect } from 'react';
import { NO_FILTERS } from '@/features/sortAndFilter/filterChoices';
import { decodeLeniently } from '@/foundation/queries';
import { keepChoice, keptChoice } from '@/platform/keptChoices';
import { nameOf, NO_CHOICES } from './listQuery';
import type { ListSource } from './listSource';
import type { Choices } from './shownList';

/** The same however the list was opened: after a reload, its address names it. */
function pageOf(source: ListSource) {
  const { link, search = '' } = nameOf(source);
  return link ? `ProductList ${link}` : `SearchProductList ${decodeLeniently(search)}`;
}

export function keptChoices(source: ListSource): Choices {
  const kept = keptChoice(pageOf(source));
  if (!kept) return NO_CHOICES;
  const { sort, filters } = JSON.parse(kept);
  return { sort, filters: new Map(filters) };
}

/** Choices that leave nothing to show are forgotten: nobody should be caught in an empty list. */
export function useKeepChoices(source: ListSource, choices?: Choices, isEmpty?: boolean) {
  const page = pageOf(source);
  const { sort, filters = NO_FILTERS } = choices ?? {};
  const text = choices && (isEmpty ? '' : JSON.stringify({ sort, filters: [...filters] }));
  useEffect(() => keepChoice(page, text), [page, text]);
}
