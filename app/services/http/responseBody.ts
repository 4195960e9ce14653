import type { FailureBody } from '@/foundation/resultEnvelope';

/** The body as a record; an empty one, or a proxy's HTML page, has no fields to read. */
export const fieldsOf = (body: unknown): FailureBody | undefined =>
  typeof body === 'object' && body !== null ? body : undefined;

const NULL_ENTRY = /[[,]\s*null/;

/** Returns a text that is not JSON as it is. */
export function parseBody(text: string): unknown {
  try {
    const body: unknown = JSON.parse(text);
    // Searching the text is much cheaper than copying a body that needs no change.
    return NULL_ENTRY.test(text) ? withoutNullEntries(body) : body;
  } catch {
    return text;
  }
}

/** Removes the null entries of every list, at any depth, so that no screen has to expect them. */
function withoutNullEntries(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutNullEntries);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, field]) => [key, withoutNullEntries(field)]),
  );
}
