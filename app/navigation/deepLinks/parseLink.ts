import type { RouteName } from '@/foundation/navigation/routes';
import { decodeLeniently } from '@/foundation/queries';
import { PATH_TABLE } from './pathTable';

/** A key that stands in a query more than once gives a list. */
export type LinkValues = Record<string, string | string[] | undefined>;

export type ParsedLink = {
  name: RouteName;
  /** As received, query included. */
  path: string;
  /** The text before the first "?" and the text after it, both undecoded. */
  pathPart: string;
  rawQuery: string;
  query: LinkValues;
  /** The named segments, and the query over them. */
  params: LinkValues;
};

type Segments = Record<string, string>;

function splitAtFirst(text: string, separator: string): [string, string] {
  const [head = '', ...rest] = text.split(separator);
  return [head, rest.join(separator)];
}

// Unlike `parseQueryParams`, a "+" is a blank here and a value may hold "=", as tokens do.
function parseQuery(rawQuery: string): LinkValues {
  const values = new Map<string, string | string[]>();
  for (const pair of rawQuery.replaceAll('+', ' ').split('&').filter(Boolean)) {
    const [key = '', value = ''] = splitAtFirst(pair, '=').map(decodeLeniently);
    const earlier = values.get(key);
    values.set(key, earlier === undefined ? value : [earlier, value].flat());
  }
  return Object.fromEntries(values);
}

function matchSegments([part, ...parts]: string[], segments: string[]): Segments | undefined {
  const [segment, ...rest] = segments;
  if (part === undefined) return segment === undefined ? {} : undefined;
  if (!part.startsWith(':')) return part === segment ? matchSegments(parts, rest) : undefined;

  if (segment !== undefined) {
    const later = matchSegments(parts, rest);
    if (later) return { [part.replace(/^:|\?$/g, '')]: decodeLeniently(segment), ...later };
  }
  return part.endsWith('?') ? matchSegments(parts, segments) : undefined;
}

/** Finds the row of the path table that covers a link's path. */
export function parseLink(path: string): ParsedLink | undefined {
  const [pathPart, rawQuery] = splitAtFirst(splitAtFirst(path, '#')[0], '?');
  const segments = pathPart.split('/').filter(Boolean);
  const query = parseQuery(rawQuery);

  for (const [name, pattern] of PATH_TABLE) {
    const named = matchSegments(pattern.split('/'), segments);
    if (named) return { name, path, pathPart, rawQuery, query, params: { ...named, ...query } };
  }
  return undefined;
}

/** A value for a screen that reads one text, whatever the link repeats. */
export const textOf = (value: LinkValues[string]) => [value].flat()[0] ?? '';
