import { pathSegment, withQuery } from '@/foundation/queries';

/** Like `withQuery`, but with every reserved character of a value percent-encoded. */
export function withEncodedQuery(path: string, pairs: Parameters<typeof withQuery>[1]) {
  const encoded = Object.entries(pairs).map(([key, value]) => [
    key,
    typeof value === 'string' ? encodeURIComponent(value) : value,
  ]);
  return withQuery(path, Object.fromEntries(encoded));
}

/** Fills each `{name}` of a path with a value that cannot reach beyond its own place. */
export const filled = (path: string, values: Record<string, string | number>) =>
  path.replace(/\{(\w+)\}/g, (_, name: string) => pathSegment(values[name] ?? ''));

/** For pairs and fields that are sent only when they hold something. */
export const whenSet = <Value>(value: Value) => value || undefined;
