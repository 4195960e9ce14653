import { useState } from 'react';

/** A value as it last was while it was present, and a way to forget it. Compares by identity. */
export function useLastKnown<Value>(value: Value | null | undefined) {
  const [known, setKnown] = useState(value ?? undefined);
  if (value !== undefined && value !== null && !Object.is(value, known)) setKnown(value);
  return [value ?? known, () => setKnown(undefined)] as const;
}
