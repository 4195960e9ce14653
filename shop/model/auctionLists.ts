/*
 * Turns auctions into the lists that customers see. A list request goes through `selectAuctions`,
 * which narrows by search, then by facets, and sorts last, so the facet groups are built from the
 * auctions that the search left. The watched, lost and favourite lists of one customer skip that
 * path and read the shop's state directly. Nothing here changes that state: each list is a new
 * array.
 */
import { attributeLabels, categories, linkFor } from '../catalogue/categories.ts';
import { MINUTE } from '../core/clock.ts';
import { isRunning, lastBidOf, nextBid, type Auction } from './auctions.ts';
import type { Customer } from './customers.ts';
import { applyFilter, textFacet, type Facet } from './filters.ts';
import { searchProducts } from './search.ts';
import type { ShopState } from './state.ts';

interface Sort {
  value: string;
  label: string;
  compare: (one: Auction, other: Auction) => number;
}

const byEnd: Sort['compare'] = (one, other) => one.endsAt - other.endsAt;
/**
 * Compares what the next bidder would have to offer: with an increment of 1, an auction led at 5
 * sorts as 6, and one without bids sorts by its start price.
 */
const byPrice: Sort['compare'] = (one, other) => nextBid(one) - nextBid(other);
const byName: Sort['compare'] = (one, other) =>
  one.article.unit.name.localeCompare(other.article.unit.name, 'en');

/**
 * Descending swaps the arguments instead of reversing the sorted list, so auctions that compare as
 * equal keep their incoming order in both directions.
 */
function bothWays(key: string, compare: Sort['compare'], up: string, down: string): [Sort, Sort] {
  return [
    { value: `SORT_BY_${key}_ASCENDING`, label: up, compare },
    { value: `SORT_BY_${key}_DESCENDING`, label: down, compare: (a, b) => compare(b, a) },
  ];
}

/** The first one is the default. */
const SORTS: [Sort, ...Sort[]] = [
  ...bothWays('CLOSING_DATE', byEnd, 'Ending Soonest', 'Ending Latest'),
  ...bothWays('PRICE', byPrice, 'Price: Low to High', 'Price: High to Low'),
  ...bothWays('PRODUCT_NAME', byName, 'Name: A to Z', 'Name: Z to A'),
];

/** Links name a category by its name or by its link, at any depth. */
const categoryFacet: Facet<Auction> = {
  id: 'categoryname',
  label: 'Category',
  isSingleSelector: true,
  options: () => categories.map(({ name }) => ({ label: name, value: name })),
  matches: ({ article }, value) => article.product.categories.includes(linkFor(value)),
};

const timeFacet = (shop: ShopState): Facet<Auction> => ({
  id: 'time',
  label: 'Ending In',
  isSingleSelector: true,
  options: () => [
    { label: '10 Minutes', value: '10' },
    { label: '30 Minutes', value: '30' },
    { label: '1 Hour', value: '60' },
    { label: '24 Hours', value: '1440' },
  ],
  // The windows nest: an auction with 20 minutes left matches 30, 60 and 1440, but not 10.
  matches: ({ endsAt }, minutes) => endsAt <= shop.clock.now() + Number(minutes) * MINUTE,
});

const facetsOf = (shop: ShopState) => [
  categoryFacet,
  timeFacet(shop),
  ...(['gemstone', 'metal', 'brand'] as const).map((id) =>
    textFacet<Auction>(id, attributeLabels[id], ({ article }) => article.product.attributes[id]),
  ),
  textFacet<Auction>('buyItNow', 'Buy Now', ({ sparePieces }) => (sparePieces ? 'Yes' : undefined)),
];

/** Deep links put their sort inside the filter text. */
const SORT_IN_FILTER = /(?:&|%26)sortBy=(\w+)/;

interface Narrowing {
  filter?: string;
  sortBy?: string;
  search?: string;
}

/** The auctions that a list request selects, in order, with the options for its two sheets. */
export function selectAuctions(shop: ShopState, among: Auction[], narrowing: Narrowing) {
  const { filter = '', sortBy, search } = narrowing;
  // An explicit `sortBy` beats the one inside the filter text, and a value that no sort has falls
  // back to the first sort.
  const wanted = sortBy || SORT_IN_FILTER.exec(filter)?.[1];
  const sort = SORTS.find(({ value }) => value === wanted) ?? SORTS[0];
  const hits = search ? searchProducts(search) : undefined;
  // Without a search `hits` is undefined and everything stays, while a search without results
  // gives an empty list and removes everything.
  const found = among.filter(({ article }) => hits?.includes(article.product) ?? true);
  const { items, groups } = applyFilter(found, facetsOf(shop), filter.replace(SORT_IN_FILTER, ''));
  return {
    auctions: items.toSorted(sort.compare),
    groups,
    sorts: SORTS.map(({ label, value }) => ({ label, value, selected: value === sort.value })),
  };
}

/** Every auction with a bid of the customer: running ones by their end, then the latest ended. */
export function watchedAuctions(shop: ShopState, { customerNo }: Customer) {
  // `filter` has already made a new array, so sorting in place does not reorder `shop.auctions`.
  const watched = shop.auctions.filter((auction) => lastBidOf(auction, customerNo)).sort(byEnd);
  // Closed auctions that ended at 3 and 5 and running ones that end at 8 and 9 come out as 8, 9,
  // 5, 3.
  return [...watched.filter(isRunning), ...watched.filter((each) => !isRunning(each)).reverse()];
}

/**
 * A watched auction has at least one bid, so an ended one was sold; it is lost if the leading bid
 * is somebody else's.
 */
export const lostAuctions = (shop: ShopState, customer: Customer) =>
  watchedAuctions(shop, customer).filter(
    (auction) => !isRunning(auction) && auction.bids[0]?.bidder.customerNo !== customer.customerNo,
  );

export const favouriteAuctions = (shop: ShopState, { favouriteAuctionIds }: Customer) =>
  shop.auctions.filter(({ id }) => favouriteAuctionIds.includes(id));
