/* The offers of "buy more, save more", which arrive as texts such as "BUY 3, Get 10% OFF". */

/** The last word before the first comma; 0 where that is no number of units. */
export function tierCount(tier: string) {
  const count = Number(tier.split(',')[0]?.trim().split(' ').at(-1));
  return Number.isInteger(count) && count > 0 ? count : 0;
}

/** The position of the tier that is chosen at first: the second, if there is one. */
export const defaultTier = (tiers: readonly string[]) => (tiers.length > 1 ? 1 : 0);

const BADGES: Partial<Record<number, string>> = { 3: 'MOST POPULAR', 5: 'MOST VALUE' };

export const tierBadge = (tier: string) => BADGES[tierCount(tier)];

/** One key for each unit, "301" to "303" for three: every tier keeps picks of its own. */
export function rowKeysOf(tier: string) {
  const count = tierCount(tier);
  return Array.from({ length: count }, (_, index) => `${count}0${index + 1}`);
}
