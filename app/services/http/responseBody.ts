import type { FailureBody } from '@/foundation/resultEnvelope';

/** The body as a record; an empty one, or a proxy's HTML page, has no fields to read. */
export const fieldsOf = (body: unknown): FailureBody | undefined =>
  typeof body === 'object' && body !== null ? body : undefined;

/** Removes the null entries of every list, at any depth, so that no screen has to expect them. */
export function withoutNullEntries(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutNullEntries);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, field]) => [key, withoutNullEntries(field)]),
  );
}
