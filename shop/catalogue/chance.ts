/** Variety without randomness: the same key always draws the same values in the same order. */
export function chanceFor(key: string) {
  let state = 2166136261;
  for (const letter of key) state = Math.imul(state ^ letter.charCodeAt(0), 16777619);

  function next() {
    state = (state + 0x6d2b79f5) | 0;
    const stirred = Math.imul(state ^ (state >>> 15), state | 1);
    const mixed = stirred ^ (stirred + Math.imul(stirred ^ (stirred >>> 7), stirred | 61));
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }

  // Both ends are included, which the + 1 provides: next() stays below 1, so between(1, 4) with a
  // draw of 0.5 gives 1 + floor(2) = 3, and 4 is reached from 0.75 up.
  const between = (least: number, most: number) => least + Math.floor(next() * (most - least + 1));

  return {
    between,
    oneIn: (cases: number) => between(1, cases) === 1,
    pick: <T>(items: readonly [T, ...T[]]) => items[between(0, items.length - 1)] ?? items[0],
    // Takes one draw for each item, in list order, and leaves the given array untouched.
    shuffled: <T>(items: readonly T[]) =>
      items
        .map((item) => ({ item, rank: next() }))
        .sort((a, b) => a.rank - b.rank)
        .map(({ item }) => item),
  };
}
