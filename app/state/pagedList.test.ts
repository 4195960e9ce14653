import { entriesOf, hasMorePages, NO_PAGES, without, withPage, type Page } from './pagedList';

/** "b2" is a newer "b". */
const keyOf = (entry: string) => entry[0];
const firstPage = withPage<string>(NO_PAGES, 0, { entries: ['a', 'b'], total: 5 });

test.each<[string, Page<string>, string, boolean]>([
  ['a page in the middle', { entries: ['c', 'd'] }, 'a b c d', true],
  ['the last page by its total', { entries: ['c', 'd'], total: '4' }, 'a b c d', false],
  ['the last page by its number', { entries: ['c'], totalPages: 2 }, 'a b c', false],
  ['a page that a new entry has shifted', { entries: ['b2', 'c'], total: 6 }, 'a b2 c', true],
  ['an empty page short of the total', { entries: null }, 'a b', false],
])('after %s', (_, page, entries, hasMore) => {
  const list = withPage(firstPage, 1, page, keyOf);
  expect(entriesOf(list, keyOf).join(' ')).toBe(entries);
  expect(hasMorePages(list, keyOf)).toBe(hasMore);
});

const twoPages = withPage(firstPage, 1, { entries: ['c', 'd'] });

test('a page that is loaded again is replaced where it stands', () => {
  expect(entriesOf(withPage(twoPages, 0, { entries: ['x', 'y'] }))).toEqual([...'xycd']);
});

test('after a removal, reloading the last page neither doubles nor skips an entry', () => {
  const shortened = without(twoPages, (entry) => entry === 'a');
  expect(shortened.total).toBe(4);
  expect(entriesOf(withPage(shortened, 1, { entries: ['d', 'e'] }))).toEqual([...'bcde']);
});
