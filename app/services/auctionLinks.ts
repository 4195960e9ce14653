/*
 * Reads auction links: converts their query into a filter string and recognises http and https
 * addresses.
 */
import { parseQueryParams as queryRecord, parseUrl } from '@/foundation/queries';

/** Turns a URL's query into an auction filter string: "metal=gold:stone=ruby,opal". */
export function parseQueryParams(url: string): string | undefined {
  if (!url.includes('?')) return undefined;
  // A value may be a single string or a list; `[values].flat()` makes both a list before joining.
  return Object.entries(queryRecord(url))
    .filter(([key]) => key !== 'ref')
    .map(([key, values]) => `${key}=${[values].flat().join(',')}`)
    .join(':');
}

export const isUrlValid = (text: string) =>
  ['http:', 'https:'].includes(parseUrl(text)?.protocol ?? '');
