type QueryValue = string | number | boolean | null | undefined;

/**
 * Escapes what would end a value or break its decoding, and nothing else: the back end and the web
 * shop know links and filter texts as they are. Escaping twice changes nothing.
 */
export const escapeQueryValue = (value: string) =>
  value.replace(/[&#+]|%(?![\da-f]{2})/gi, encodeURIComponent);

/** Adds the pairs that have a value to the address's query, or starts one. */
export function withQuery(address: string, pairs: Record<string, QueryValue>): string {
  const query = Object.entries(pairs)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${key}=${escapeQueryValue(String(value))}`)
    .join('&');
  if (query === '') return address;
  return `${address}${address.includes('?') ? '&' : '?'}${query}`;
}

/** An id as exactly one segment of a path. */
export function pathSegment(id: string | number): string {
  const segment = encodeURIComponent(id);
  // URL parsers climb out of "." and ".." even when these are escaped once.
  return /^\.\.?$/.test(segment) ? segment.replaceAll('.', '%252E') : segment;
}

/** A text with a malformed escape stays as it is. */
export function decodeLeniently(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Nothing for a text that is no URL. */
export function parseUrl(text: string): URL | undefined {
  try {
    return new URL(text);
  } catch {
    return undefined;
  }
}

/** The decoded pairs of an address's query, in their order. A "+" stays a "+". */
export function queryPairs(address: string): [key: string, value: string][] {
  const query = address.split('?')[1];
  if (!query) return [];
  return query.split('&').map((piece) => {
    const [key = '', value = ''] = piece.split('=');
    return [decodeLeniently(key), decodeLeniently(value)];
  });
}

/** An address's query, where a key that comes more than once holds the list of its values. */
export function parseQueryParams(address: string): Record<string, string | string[]> {
  const params = new Map<string, string | string[]>();
  for (const [key, value] of queryPairs(address)) {
    const earlier = params.get(key);
    params.set(key, earlier ? [earlier, value].flat() : value);
  }
  return Object.fromEntries(params);
}
