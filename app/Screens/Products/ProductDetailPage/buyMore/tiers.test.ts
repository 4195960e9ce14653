/*
 * Checks how an offer's text becomes a unit count and a badge, including texts whose number is
 * missing, broken or negative, and which tier is chosen when there is only one.
 */
import { defaultTier, tierBadge, tierCount } from './tiers';

test.each<[tier: string, count: number, badge?: string]>([
  ['BUY 2, Get 5% OFF', 2, undefined],
  ['BUY 3, Get 10% OFF, today 5', 3, 'MOST POPULAR'],
  ['Take any 5', 5, 'MOST VALUE'],
  ['BUY MANY, Get 10% OFF', 0, undefined],
  ['BUY 2.5, Get 10% OFF', 0, undefined],
  ['BUY -3, Get 10% OFF', 0, undefined],
])('%p takes %d units and is marked %p', (tier, count, badge) => {
  expect([tierCount(tier), tierBadge(tier)]).toEqual([count, badge]);
});

test('a single tier is the default', () => {
  expect(defaultTier(['BUY 2, Get 5% OFF'])).toBe(0);
});
