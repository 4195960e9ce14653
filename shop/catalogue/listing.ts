/*
 * Expands the compact listing of a department into the full product that the shop works with.
 * `toProduct` makes one stock unit for the article itself and, through `variantsOf`, one for each
 * combination of finish and size. Terms given in a row win over computed defaults such as
 * instalments, while retail value and stock draw on `chanceFor`, keyed by design or by sku.
 */
import { chanceFor } from './chance.ts';
import { pictureOf } from './looks.ts';
import type { Look } from './looks.ts';
import type { FeatureGroup, OptionId, Product, ProductOption, Variant } from './product.ts';

/** How a row is sold, where that differs from the usual. */
export interface Terms extends Partial<
  Pick<Product, 'badge' | 'wasPrice' | 'instalments' | 'video' | 'buyMoreSaveMore'>
> {
  hasTextAmounts?: true;
  /** Of each variant, where there are any. */
  stock?: number;
  /** Option values, or "Navy/S" for one combination. */
  soldOut?: string[];
}

/** The words and views of an article in one finish. */
export interface Presentation {
  name: string;
  genericName: string;
  looks: [Look, ...Look[]];
  story: string;
  highlights: string[];
  /** Feature values by label, by group. */
  facts: Record<string, Record<string, string>>;
}

/** What a department makes of one of its rows. */
export interface Listing extends Presentation {
  design: string;
  brand: string;
  /** The link of a leaf of the category tree. */
  category: string;
  price: number;
  attributes: Product['attributes'];
  terms: Terms;
  /** The listed finish comes first. */
  finishes?: { id: OptionId; displayName: string; values: [string, Presentation][] };
  sizes?: string[];
}

/**
 * Must stay in falling order, because `find` stops at the first limit that the price reaches.
 * 129.99 misses 500 and 200, meets 100 and gets 3; 49.99 meets none and gets 0.
 */
const INSTALMENTS_FROM = [
  [500, 5],
  [200, 4],
  [100, 3],
  [50, 2],
] as const;

const instalmentsFor = (price: number) =>
  INSTALMENTS_FROM.find(([least]) => price >= least)?.[1] ?? 0;

const escapeHtml = (text: string) => text.replaceAll('&', '&amp;');

function descriptionOf({ story, highlights }: Presentation) {
  const items = highlights.map((highlight) => `<li>${escapeHtml(highlight)}</li>`).join('');
  return `<p>${escapeHtml(story)}</p><p><strong>Why you will love it</strong></p><ul>${items}</ul>`;
}

const featuresOf = ({ facts }: Presentation): FeatureGroup[] =>
  Object.entries(facts).map(([category, values]) => ({
    category,
    featureItems: Object.entries(values).map(([key, value]) => ({ key, value })),
  }));

/**
 * Serves the product and its variants alike. `shown` brings the words and pictures of one finish,
 * while price, terms and design come from the listing, so all variants cost the same.
 */
function stockUnit(sku: string, listing: Listing, shown: Presentation) {
  const { price, terms, design } = listing;
  const [front, ...otherViews] = shown.looks;
  const markup = chanceFor(design).between(135, 240) / 100;
  // The retail value starts from the former price if there is one and is rounded up to a multiple
  // of 5: 129.99 with a markup of 1.5 is 194.99, hence 195. The `??` lets a stock of 0 stand.
  return {
    sku,
    name: shown.name,
    genericName: shown.genericName,
    price,
    retailValue: Math.ceil(((terms.wasPrice ?? price) * markup) / 5) * 5,
    stock: terms.stock ?? chanceFor(sku).between(12, 60),
    pictures: [pictureOf(front), ...otherViews.map(pictureOf)] satisfies Product['pictures'],
    description: descriptionOf(shown),
    features: featuresOf(shown),
  };
}

function optionsOf({ finishes, sizes }: Listing) {
  const options: ProductOption[] = [];
  if (finishes) {
    const values = finishes.values.map(([value, { looks }]) => ({
      value,
      swatch: pictureOf(looks[0]),
    }));
    // `values` has to follow the spread, so that the swatches replace the pairs of value and
    // presentation.
    options.push({ ...finishes, values });
  }
  if (sizes) {
    options.push({ id: 'size', displayName: 'Size', values: sizes.map((value) => ({ value })) });
  }
  return options;
}

/**
 * Finishes form the outer loop and sizes the inner one: Navy/S, Navy/M, then Forest/S. Variant
 * skus depend on this order.
 */
function combinationsOf(listing: Listing): { choices: Variant['choices']; shown: Presentation }[] {
  const { finishes, sizes } = listing;
  const byFinish = finishes?.values.map(([value, shown]) => ({
    choices: { [finishes.id]: value },
    shown,
  }));
  // Without finishes or sizes the list is empty, which means a product with no variants.
  if (!sizes) return byFinish ?? [];
  // With sizes alone, a single empty choice that shows the listing itself takes the place of the
  // finishes.
  return (byFinish ?? [{ choices: {}, shown: listing }]).flatMap(({ choices, shown }) =>
    sizes.map((size) => ({ choices: { ...choices, size }, shown })),
  );
}

function variantsOf(sku: string, listing: Listing): Variant[] {
  const { soldOut = [] } = listing.terms;
  return combinationsOf(listing).map(({ choices, shown }, index) => {
    // Adds two digits, counted from 01, to the product's sku: 7100001 yields 710000101, 710000102
    // and so on.
    const unit = stockUnit(sku + String(index + 1).padStart(2, '0'), listing, shown);
    const values = Object.values(choices);
    // For Navy in S the candidates are "Navy", "S" and "Navy/S", so one entry can take out a whole
    // colour, a whole size or one pairing. The finish comes before the size in `choices`, which
    // fixes the order within the joined text.
    const isSoldOut = [...values, values.join('/')].some((value) => soldOut.includes(value));
    return { ...unit, choices, stock: isSoldOut ? 0 : unit.stock };
  });
}

export function toProduct(listing: Listing, sku: string, categories: string[]): Product {
  const { brand, price, terms } = listing;
  const unit = stockUnit(sku, listing, listing);
  const variants = variantsOf(sku, listing);
  // The stock written after the spread replaces the unit's own figure. The test is on the number
  // of variants, not on their sum, so a product whose variants are all sold out has 0. An
  // `instalments` of 0 in the terms switches the offer off at any price.
  return {
    ...unit,
    stock: variants.length ? variants.reduce((sum, { stock }) => sum + stock, 0) : unit.stock,
    brand,
    categories,
    attributes: { brand, ...listing.attributes },
    options: optionsOf(listing),
    variants,
    badge: terms.badge,
    wasPrice: terms.wasPrice,
    instalments: terms.instalments ?? instalmentsFor(price),
    video: terms.video,
    buyMoreSaveMore: terms.buyMoreSaveMore ?? [],
    hasTextAmounts: terms.hasTextAmounts ?? false,
  };
}

/**
 * Each badge is a complete terms object for the last place of a row. A row that needs a badge and
 * something else has to spell out both in one object.
 */
export const NEW = { badge: 'New' };
export const BEST_SELLER = { badge: 'Best Seller' };
export const AS_SEEN_ON_TV = { badge: 'As Seen on TV' };
export const LIMITED = { badge: 'Limited Edition' };

export const MULTI_BUY = {
  buyMoreSaveMore: [
    { units: 2, percentOff: 5 },
    { units: 3, percentOff: 10 },
    { units: 5, percentOff: 15 },
  ],
};
