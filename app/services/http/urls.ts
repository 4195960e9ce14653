import { pathSegment, withQuery } from '@/foundation/queries';

/** Like `withQuery`, but with every reserved character of a value percent-encoded. */
export function withEncodedQuery(path: string, pairs: Parameters<typeof withQuery>[1]) {
  const encoded = Object.entries(pairs).map(([key, value]) => [
    key,
    typeof value === 'string' ? encodeURIComponent(value) : value,
  ]);
  return withQuery(path, Object.fromEntries(encoded));
}

/** Replaces each `{name}` in a path with its value, encoded as a single segment. */
export const filled = (path: string, values: Record<string, string | number>) =>
  path.replace(/\{(\w+)\}/g, (_, name: string) => pathSegment(values[name] ?? ''));

/** For query parameters and fields that are omitted when empty. */
export const whenSet = <Value>(value: Value) => value || undefined;
