import type { HomeSection } from '@/foundation/records/home';
import { inOrder } from './layoutRules';

test('a position may arrive as text, and a section without one has no place', () => {
  const layout = [
    { type: 'cart', position: null },
    { type: 'best', position: '1' },
    { type: 'hero', position: '0' },
  ] as unknown as HomeSection[];
  expect(inOrder(layout).map(({ type }) => type)).toEqual(['hero', 'best']);
});
