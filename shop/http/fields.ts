import { refuse } from '../core/refusal.ts';

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isAbsent = (value: unknown) => value === undefined || value === null;

/** Ids arrive as texts or as numbers. */
export function readId(value: unknown): string {
  if (typeof value === 'number' || (typeof value === 'string' && value !== '')) return `${value}`;
  return refuse('An id must be a text or a number.');
}

export function readList(value: unknown): unknown[] {
  return Array.isArray(value) && value.length > 0 ? value : refuse('A list is expected.');
}

/** Reads a JSON object that claims to be a `Request`, and refuses each field that is not. */
export function fieldsOf<Request>(body: unknown) {
  type Name = keyof Request & string;
  const values = isRecord(body) ? body : refuse('A JSON object is expected.');
  const invalid = (name: Name) => refuse(`"${name}" is missing or invalid.`);

  const has = (name: Name) => !isAbsent(values[name]);

  function optionalText(name: Name) {
    const value = values[name] ?? '';
    return typeof value === 'string' ? value : invalid(name);
  }

  function flag(name: Name) {
    const value = values[name];
    return typeof value === 'boolean' ? value : invalid(name);
  }

  /** A whole number from 1. */
  function count(name: Name) {
    const value = values[name];
    return typeof value === 'number' && Number.isInteger(value) && value > 0
      ? value
      : invalid(name);
  }

  return {
    has,
    flag,
    count,
    optionalText,
    raw: (name: Name) => values[name],
    text: (name: Name) => (optionalText(name).trim() ? optionalText(name) : invalid(name)),
    id: (name: Name) => (has(name) ? readId(values[name]) : invalid(name)),
    optionalFlag: (name: Name) => has(name) && flag(name),
  };
}

/** A whole number in a query, `least` or more. */
export function queryNumber(text: string | undefined, fallback: number, least = 0) {
  if (text === undefined || text === '') return fallback;
  if (!/^\d+$/.test(text) || Number(text) < least) refuse(`"${text}" is not a valid number.`);
  return Number(text);
}
