/** Loose on purpose: as many values, each of the first among the second's. Keys don't count. */
export function objectsEqual(first: object, second: object): boolean {
  const firstValues = Object.values(first);
  const secondValues = Object.values(second);
  return (
    firstValues.length === secondValues.length &&
    firstValues.every((value) => secondValues.includes(value))
  );
}
