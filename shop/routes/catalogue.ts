/*
 * Answers the catalogue reads: the category tree, a page of a product list, and search
 * suggestions. A list request runs through a fixed chain: pick candidates by link or search,
 * narrow them with the facets, sort, cut out one page, shape the products for the shopper, and
 * slip in a banner. The order matters: the product count comes from the filtered set before
 * paging, and the banner goes in last so that it takes no product's place. The handlers read the
 * shop state and assign nothing to it themselves.
 */
import type {
  CategoriesData,
  CategoryNode,
  ProductListData,
  ProductListEntry,
  SuggestSearchResult,
} from '@/foundation/records/catalogue';
import { listBanners } from '../catalogue/banners.ts';
import { attributeLabels, categories, shelves, type Category } from '../catalogue/categories.ts';
import type { AttributeId, Product } from '../catalogue/product.ts';
import { products } from '../catalogue/products.ts';
import { pageOf } from '../core/paging.ts';
import { refuse } from '../core/refusal.ts';
import { queryNumber } from '../http/fields.ts';
import type { RouteResponse, Routes } from '../http/router.ts';
import { ratingOf } from '../model/feedback.ts';
import { applyFilter, textFacet, type Facet } from '../model/filters.ts';
import { searchProducts, shelfNamed, suggestionsFor } from '../model/search.ts';
import type { ShopState } from '../model/state.ts';
import { mainPicture, mediaUrl, sizedPicture } from '../model/urls.ts';
import { listItem } from '../responses/products.ts';

const PAGE_SIZE = 24;
/**
 * Counted from zero, so the banner becomes the tenth entry of a page.
 */
const BANNER_PLACE = 9;
const MOST_SUGGESTIONS = 8;

const priceFacet: Facet<Product> = {
  id: 'price',
  label: 'Price',
  isSingleSelector: true,
  options: () => [
    { label: 'Under $50', value: '(0..50)' },
    { label: '$50 to $100', value: '(50..100)' },
    { label: '$100 to $250', value: '(100..250)' },
    { label: '$250 to $1000', value: '(250..1000)' },
    { label: '$1000 and up', value: '(1000..100000)' },
  ],
  // Reads the bounds back out of the option's value: '(50..100)' gives 50 and 100. Both ends
  // count, so a price of 100 also matches '(100..250)'. A range in another form leaves the bounds
  // undefined, Number turns them into NaN, and no price matches.
  matches({ price }, range) {
    const [, least, most] = /^\((.+)\.\.(.+)\)$/.exec(range) ?? [];
    return price >= Number(least) && price <= Number(most);
  },
};

/**
 * Price comes first, then one text facet per attribute label, so a newly added label gets its
 * filter without a change here.
 */
const FACETS = [
  priceFacet,
  ...Object.entries(attributeLabels).map(([id, label]) =>
    textFacet<Product>(id, label, ({ attributes }) => attributes[id as AttributeId]),
  ),
];

interface Sort {
  value: string;
  label: string;
  /** Lower comes first; equals keep the catalogue's order. */
  rank: (product: Product, shop: ShopState) => number;
}

/**
 * One rank for all products leaves them in the order they were found, which also suits the
 * fallback for an unknown sort value.
 */
const RELEVANCE: Sort = { value: 'relevance', label: 'Relevance', rank: () => 0 };

/**
 * Ranks sort upwards, so the descending sorts negate theirs: prices 20 and 80 become -20 and -80,
 * and 80 comes first.
 */
const SORTS: Sort[] = [
  RELEVANCE,
  { value: 'newest', label: 'Newest', rank: ({ badge }) => (badge === 'New' ? 0 : 1) },
  { value: 'top-rated', label: 'Top Rated', rank: (product, shop) => -ratingOf(shop, product) },
  { value: 'price-low-to-high', label: 'Price: Low to High', rank: ({ price }) => price },
  { value: 'price-high-to-low', label: 'Price: High to Low', rank: ({ price }) => -price },
];

/**
 * Works out each rank once, not again in every comparison. The first map makes a new array, so the
 * in-place sort does not reorder the shelf or product list passed in. The sort is stable, which is
 * what keeps ties in their earlier order.
 */
const sortedBy = (shop: ShopState, { rank }: Sort, unsorted: Product[]) =>
  unsorted
    .map((product) => ({ product, place: rank(product, shop) }))
    .sort((one, other) => one.place - other.place)
    .map(({ product }) => product);

/**
 * A link takes precedence: with both given, the search runs inside the linked shelf, and an
 * unknown link is refused. Without a link, a search that names a shelf yields that whole shelf and
 * its link as the category name. In the other cases the name stays empty, which the list route
 * reports as isCategory false.
 */
function candidatesFor(link?: string, search?: string) {
  const shelf = link
    ? (shelves.find((each) => each.link === link) ?? refuse('We could not find this category.'))
    : undefined;
  const named = search && !shelf ? shelfNamed(search) : undefined;
  if (named) return { found: named.products, categoryName: named.link };
  const among = shelf?.products ?? products;
  return { found: search ? searchProducts(search, among) : among, categoryName: '' };
}

/**
 * Banners rotate with the page number: if there were three, page 4 would show the one at index 1.
 * A page of nine entries or fewer stays as it is, as does any page when there are no banners. A
 * full page of 24 products grows to 25 entries.
 */
function withBanner(shop: ShopState, entries: ProductListEntry[], page: number) {
  const banner = listBanners[page % listBanners.length];
  if (!banner || entries.length <= BANNER_PLACE) return entries;
  return entries.toSpliced(BANNER_PLACE, 0, {
    isProduct: false,
    image: mediaUrl(shop, banner.grid),
    imageList: mediaUrl(shop, banner.list),
  });
}

export const catalogueRoutes: Routes = (shop, on) => {
  // Calls itself for the subcategories, so the tree may be of any depth; a category without any
  // ends the recursion with an empty list.
  const nodeOf = ({ name, link, picture, subcategories }: Category): CategoryNode => ({
    name,
    link,
    image: sizedPicture(shop, picture, 400),
    subcategories: subcategories.map(nodeOf),
  });

  on.shopper('GET /api/v1/product/categories', (): RouteResponse<CategoriesData> => ({
    data: { categories: categories.map(nodeOf) },
  }));

  on.shopper('GET /api/v1/product/list', ({ query, shopper }): RouteResponse<ProductListData> => {
    const page = queryNumber(query.page, 0);
    // Addresses of the web shop bring sort rules of their own.
    const sort = SORTS.find(({ value }) => value === query.sortBy) ?? RELEVANCE;
    const { found, categoryName } = candidatesFor(query.link, query.search);
    const filtered = applyFilter(found, FACETS, query.filter);
    const { items, totalPages } = pageOf(sortedBy(shop, sort, filtered.items), page, PAGE_SIZE);
    const entries = items.map((product) => listItem(shop, shopper, product));
    return {
      data: {
        products: withBanner(shop, entries, page),
        totalProduct: filtered.items.length,
        totalPages,
        filter: filtered.groups,
        sort: SORTS.map(({ label, value }) => ({ label, value, selected: value === sort.value })),
        isCategory: categoryName !== '',
        categoryName,
      },
    };
  });

  on.shopper('GET /api/v1/search/suggestions', ({ query }): RouteResponse<SuggestSearchResult> => {
    const keyword = query.keyword?.trim() ?? refuse('A keyword is needed.');
    // Products are looked up only for the exact text 'true'; otherwise the answer carries
    // suggestions and an empty product list.
    const hits = query.getProduct === 'true' ? searchProducts(keyword) : [];
    return {
      data: {
        suggestions: suggestionsFor(keyword).slice(0, MOST_SUGGESTIONS),
        products: hits.slice(0, MOST_SUGGESTIONS).map((product) => ({
          sku: product.sku,
          name: product.name,
          image: mainPicture(shop, product),
          price: product.price,
        })),
      },
    };
  });
};
