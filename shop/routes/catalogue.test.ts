/*
 * Checks product lists, filters, search and suggestions as a guest sees them. The tests only read,
 * so they share one shop and one visitor. Expected results are mostly worked out from the
 * catalogue's own products and not written down as numbers, so they hold when products are added,
 * as long as each case still finds something.
 */
import type {
  CategoriesData,
  ProductListData,
  ProductListItem,
  SuggestSearchResult,
} from '@/foundation/records/catalogue';
import { notable } from '../catalogue/notable.ts';
import { products } from '../catalogue/products.ts';
import { stillShop, visit } from '../testing/visit.ts';

const guest = visit(stillShop());

/**
 * Lists mix products with other entries such as banners. The items hold the products alone, while
 * the untouched list stays available beside them.
 */
async function list(query: string) {
  const { data } = await guest.get<ProductListData>(`product/list?${query}`);
  const items = data.products.filter((entry): entry is ProductListItem => entry.isProduct);
  return { ...data, items };
}

const suggest = async (keyword: string, getProduct = true) =>
  (
    await guest.get<SuggestSearchResult>(
      `search/suggestions?keyword=${keyword}&getProduct=${getProduct}`,
    )
  ).data;

it('leads from a third-level category to its products', async () => {
  const { data } = await guest.get<CategoriesData>('product/categories');
  const leaf = data.categories[0]!.subcategories[0]!.subcategories[0]!;
  const { items } = await list(`page=0&link=${leaf.link}`);

  // An empty list would pass the next check unnoticed. Comparing the misfits with an empty array
  // makes a failure show the offending products.
  expect(items.length).toBeGreaterThan(0);
  expect(items.filter(({ name }) => !name.includes('Solitaire Ring'))).toEqual([]);
});

it('pages through everything once, in the order asked for, with banners between', async () => {
  const first = await list('page=0&sortBy=price-low-to-high');
  // Pages count from 0, so one request more than there are pages also fetches the page past the
  // end, which must be empty.
  const pages = await Promise.all(
    Array.from({ length: first.totalPages + 1 }, (_, page) =>
      list(`page=${page}&sortBy=price-low-to-high`),
    ),
  );
  // Prices are looked up by sku in the catalogue, so the comparison does not depend on how a
  // response writes them.
  const prices = pages
    .flatMap(({ items }) => items)
    .map(({ sku }) => products.find((product) => product.sku === sku)!.price);

  // Equality with the full sorted price list checks the order and the completeness together: a
  // product left out or an extra one would change the length.
  expect(prices).toEqual(products.map(({ price }) => price).sort((a, b) => a - b));
  expect(first.totalProduct).toBe(products.length);
  // One entry more than there are products means a single banner on the first page.
  expect(first.products.length).toBe(first.items.length + 1);
  expect(first.sort.filter(({ selected }) => selected)).toHaveLength(1);
  expect(pages.at(-1)!.products).toEqual([]);
});

// The second case is encoded twice: "%2526" decodes to "%26" and only then to "&". Values joined
// by a comma are alternatives. The c_ form accepts "ruby" in lower case and adds a price range,
// and an unknown attribute leaves the whole catalogue in place.
it.each([
  ['brand=Halden %26 Wren', (p) => p.brand === 'Halden & Wren'],
  ['brand=Halden %2526 Wren', (p) => p.brand === 'Halden & Wren'],
  ['gemstone=Ruby,Opal', (p) => ['Ruby', 'Opal'].includes(p.attributes.gemstone ?? '')],
  ['c_gemstone=ruby:price=(10..99)', (p) => p.attributes.gemstone === 'Ruby' && p.price <= 99],
  ['c_unknown=1', () => true],
] satisfies [string, (product: (typeof products)[number]) => boolean][])(
  'filters by %s',
  async (filter, holds) => {
    const { totalProduct } = await list(`page=0&filter=${filter}`);

    // Guards against a case that matches nothing on either side and would prove nothing.
    expect(totalProduct).toBeGreaterThan(0);
    expect(totalProduct).toBe(products.filter(holds).length);
  },
);

it('marks the filter in force and goes on offering its alternatives', async () => {
  const { filter } = await list('page=0&link=rings&filter=gemstone=Ruby');
  const { params } = filter.find(({ attributeId }) => attributeId === 'gemstone')!;

  expect(params.filter(({ selected }) => selected).map(({ value }) => value)).toEqual(['Ruby']);
  // Counting the choices only among the rubies already selected would leave Ruby as the single
  // option.
  expect(params.length).toBeGreaterThan(1);
});

it('searches by the beginnings of words, so that rings are not earrings', async () => {
  const { items, isCategory } = await list('page=0&search=ruby rings');

  expect(isCategory).toBe(false);
  expect(items.length).toBeGreaterThan(3);
  // The pattern wants a capital "Ring", so "Earrings" does not satisfy it; in that word "rings" is
  // not at the beginning.
  expect(items.filter(({ name }) => !/Ruby .*Ring /.test(name))).toEqual([]);
});

// Text that names a category is answered as that category. A word found nowhere gives an empty
// list and not an error.
it.each([
  ['Halo Rings', { isCategory: true, categoryName: 'halo-rings' }],
  ['lawnmower', { products: [], totalProduct: 0, totalPages: 0, filter: [] }],
])('answers the search "%s"', async (text, response) => {
  expect(await list(`page=0&search=${text}`)).toMatchObject(response);
});

it.each(['*', 'sapp', 'wat', 'hal'])(
  'suggests for "%s" only what can be found',
  async (keyword) => {
    const { suggestions } = await suggest(keyword);

    expect(suggestions.length).toBeGreaterThan(0);
    // Each suggestion is searched for in turn, since one that leads to an empty list would be a
    // dead end.
    for (const { link } of suggestions) {
      expect((await list(`search=${encodeURIComponent(link)}`)).totalProduct).toBeGreaterThan(0);
    }
  },
);

it('finds a product by its sku, without suggestions in the way', async () => {
  const { sku } = notable.plain;

  expect(await suggest(sku)).toMatchObject({ suggestions: [], products: [{ sku }] });
  // With getProduct off, even an exact sku brings back no products.
  expect((await suggest(sku, false)).products).toEqual([]);
});

// An unknown category or a malformed page is an error, unlike a search without results.
it.each(['link=nowhere', 'page=-1', 'page=first'])('refuses %s', async (query) => {
  expect((await guest.get(`product/list?${query}`)).status).toBe(400);
});
