/*
 * Checks the pure functions behind the lists: how a query becomes a request, how a link becomes a
 * filter, how a response becomes content, and which rows and pages the pager counts. Tables of
 * inputs and results stand in for a rendered screen.
 */
import { pageWindow } from './AuctionPagination';
import { filterOfLink, listContentOf, payloadOf, rowsBefore, type ListQuery } from './listQuery';

const GOLD = new Map([['metal', ['Gold']]]);
const WATCHES = new Map([['categoryname', ['Watches']]]);
const SORTED_LINK = 'categoryname=Rings&sortBy=Z_A';

// A chosen group replaces the scope's clause of the same group and leaves the others: `Rings`
// gives way to `Watches` while `time=10` stays. A sort inside the scope survives that, until a
// sort is chosen.
test.each<[Partial<ListQuery>, filter: string | undefined, sort?: string]>([
  [{ filters: new Map([['metal', []]]) }, undefined, undefined],
  [{ scope: 'categoryname=Rings', filters: GOLD }, 'categoryname=Rings:metal=Gold', undefined],
  [
    { scope: 'categoryname=Rings:time=10', filters: WATCHES },
    'time=10:categoryname=Watches',
    undefined,
  ],
  [{ scope: 'metal=Gold', filters: new Map([['metal', []]]) }, 'metal=Gold', undefined],
  [{ scope: SORTED_LINK }, SORTED_LINK, undefined],
  [{ scope: SORTED_LINK, sort: 'PRICE' }, 'categoryname=Rings', 'PRICE'],
  [{ scope: SORTED_LINK, filters: WATCHES }, 'categoryname=Watches', 'Z_A'],
  [{ scope: SORTED_LINK, filters: WATCHES, sort: 'PRICE' }, 'categoryname=Watches', 'PRICE'],
  [{ preset: 'Stone=Ruby' }, 'Stone=Ruby', undefined],
])('%p asks for the filter %p and the sort %p', (query, filter, sort) => {
  // `toEqual` ignores undefined keys, so the absent `search` does not matter.
  expect(payloadOf({ page: 2, ...query })).toEqual({ page: 2, filter, sort });
});

test.each([
  ['https://shop.example/auctions?a=1&b=2&ref=x', 'a=1:b=2'],
  ['categoryname=Rings:time=10', 'categoryname=Rings:time=10'],
  [null, undefined],
])('the link %p is the filter %p', (link, filter) => {
  expect(filterOfLink(link)).toBe(filter);
});

test('a response of nulls and texts is an empty page', () => {
  // The page count arrives as a text and must come out as a number.
  const data = { products: null, sort: null, filter: [null], totalPages: '0', totalProduct: null };
  expect(listContentOf(data as never, { page: 0 })).toEqual({
    rows: [],
    sorts: [],
    groups: [],
    total: 0,
    totalPages: 0,
  });
});

// The last page holds 12 rows, and 2 * 12 = 24 would be wrong, so the offset comes from the total:
// 132 - 12 = 120.
test.each([
  [0, 60, 0],
  [1, 60, 60],
  [2, 12, 120],
])('page %i of 132 rows, with %i of them, has %i before it', (page, length, before) => {
  const content = { rows: Array(length), total: 132, totalPages: 3, sorts: [], groups: [] };
  expect(rowsBefore(page, content)).toBe(before);
});

// Covers both ends and lists shorter than the window.
test.each([
  [0, 10, [0, 1, 2]],
  [4, 10, [3, 4, 5]],
  [9, 10, [7, 8, 9]],
  [1, 2, [0, 1]],
  [0, 1, [0]],
])('on page %i of %i the pager offers %p', (page, totalPages, pages) => {
  expect(pageWindow(page, totalPages)).toEqual(pages);
});
