/*
 * What a page was opened with that its address doesn't tell, so that a reload opens the same. Links
 * can't set it. Name no secret here.
 */
import { useInsertionEffect } from 'react';
import { keepChoice, keptChoice } from '@/platform/keptChoices';
import type { RouteName } from './routes';

export function useKeepParams(page: RouteName, params: object | undefined) {
  const text = params && JSON.stringify(params);
  // Other effects run too late for a reload at once, or are undone while the page is covered.
  useInsertionEffect(() => keepChoice(page, text), [page, text]);
}

export function keptParams(page: RouteName): object | undefined {
  const text = keptChoice(page);
  return text === undefined ? undefined : JSON.parse(text);
}
