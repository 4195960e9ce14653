/*
 * Runs the categories tab inside the whole app against a stubbed tree. `openTree` brings the app
 * to the tab, `press` walks down the levels by button name, and `shownOf` reads back what is on
 * screen.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { CategoryNode } from '@/foundation/records/catalogue';
import { currentRoute, goTo, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';

const TREE = { path: '/api/v1/product/categories' };

/**
 * The link is the name in lower case. A leaf gets no `subcategories` key at all, so the tests also
 * cover a node without the list.
 */
const node = (name: string, ...children: object[]): Partial<CategoryNode> => ({
  name,
  link: name.toLowerCase(),
  ...(children.length > 0 && { subcategories: children as CategoryNode[] }),
});

/**
 * With three columns, Rings, Gifts and Bags fill the first row and Watches starts the second. What
 * Rings opens must therefore appear between Bags and Watches.
 */
const categories = [
  node(
    'Rings',
    node('Bridal', node('Halo', node('Hidden'))),
    node('Bands', node('Plain')),
    node('Toe'),
  ),
  node('Gifts'),
  node('Bags'),
  node('Watches', node('Men')),
];

/**
 * Starts on another tab so that the answer for the tree is set up before the first request for it.
 * With `failsOnce` just one call fails, and the retry gets the shop's own data instead of
 * `categories`.
 */
async function openTree({ failsOnce = false } = {}) {
  const opened = await openShop();
  await renderApp(opened, ['Sale']);
  opened.shop.forgetCalls();
  if (failsOnce) opened.shop.failCall({ ...TREE, times: 1 });
  else opened.shop.stubCall({ ...TREE, data: { categories } });
  await goTo('Categories');
  return opened;
}

/**
 * Strictly one after the other, as a later name may appear only once the earlier press has opened
 * its parent.
 */
async function press(...names: string[]) {
  for (const name of names) await fireEvent.press(await screen.findByRole('button', { name }));
}

/**
 * Keeps the order of the screen, so comparing the result checks position as well as presence.
 */
const shownOf = (pattern: RegExp) =>
  screen.queryAllByText(pattern).map(({ children }) => children[0]);

test.each([
  [['Gifts'], { title: 'Gifts', link: 'gifts' }],
  [['Rings', 'Shop All Rings'], { title: 'Shop All Rings', link: 'rings' }],
  [['Rings', 'Toe'], { title: 'Toe', link: 'toe' }],
  [['Rings', 'Bridal', 'Halo'], { title: 'Halo', link: 'halo', screen: 'Categories' }],
])('%j opens its list', async (taps, params) => {
  await openTree();
  await press(...taps);
  expect(currentRoute()).toEqual({ name: 'ProductList', params });
});

// Pressing Bands closes Bridal, so Halo is missing from the first result. Opening Watches then
// closes Rings, and a second press closes Watches itself.
test('one category and one of its entries are open at a time, under their own row', async () => {
  await openTree();
  await press('Rings', 'Bridal', 'Bands');
  expect(shownOf(/Bags|Halo|Plain|Watches/)).toEqual(['Bags', 'Plain', 'Watches']);
  await press('Watches');
  expect(shownOf(/Shop All|Watches/)).toEqual(['Watches', 'Shop All Watches']);
  await press('Watches');
  expect(shownOf(/Shop All/)).toEqual([]);
});

// The pattern would also match "Shop All Rings", so a lone "Rings" proves that the panel has
// closed. The two calls are one for each visit.
test('every visit asks anew and starts with nothing open', async () => {
  const { shop, networkIdle } = await openTree();
  await press('Rings');
  await goTo('Sale');
  await goTo('Categories');
  await networkIdle();
  expect(shop.receivedCalls(TREE)).toHaveLength(2);
  expect(shownOf(/Rings/)).toEqual(['Rings']);
});

test('a tree that failed to load can be asked for again', async () => {
  await openTree({ failsOnce: true });
  await press('Try Again');
  expect(await screen.findByRole('button', { name: 'Necklaces' })).toBeOnTheScreen();
});
