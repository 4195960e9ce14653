import { parseQueryParams as queryRecord } from '@/foundation/queries';

/** Turns a URL's query into an auction filter string: "metal=gold:stone=ruby,opal". */
export function parseQueryParams(url: string): string | undefined {
  if (!url.includes('?')) return undefined;
  return Object.entries(queryRecord(url))
    .filter(([key]) => key !== 'ref')
    .map(([key, values]) => `${key}=${[values].flat().join(',')}`)
    .join(':');
}

export function isUrlValid(text: string): boolean {
  try {
    return ['http:', 'https:'].includes(new URL(text).protocol);
  } catch {
    return false;
  }
}
