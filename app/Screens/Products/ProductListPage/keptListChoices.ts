/* The order and the filters of a list, which outlast the browser's reload, and its Back and Forward. */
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

/** One opening of a list. The browser's Forward brings it back with the same key and parameters. */
export interface Opening {
  route: string;
  params: object;
}

/** The choices of the lists that were left, by their routes. */
const left = new Map<string, { params: object; text: string }>();

export function keptChoices(source: ListSource, { route, params }: Opening): Choices {
  const former = left.get(route);
  const kept = former?.params === params ? former.text : keptChoice(pageOf(source));
  if (!kept) return NO_CHOICES;
  const { sort, filters } = JSON.parse(kept);
  return { sort, filters: new Map(filters) };
}

/** Choices that leave nothing to show are forgotten: nobody should be caught in an empty list. */
export function useKeepChoices(
  source: ListSource,
  { route, params }: Opening,
  choices?: Choices,
  isEmpty?: boolean,
) {
  const page = pageOf(source);
  const { sort, filters = NO_FILTERS } = choices ?? {};
  const text = choices && (isEmpty ? '' : JSON.stringify({ sort, filters: [...filters] }));
  useEffect(() => {
    if (text !== undefined) left.set(route, { params, text });
    return keepChoice(page, text);
  }, [page, route, params, text]);
}
