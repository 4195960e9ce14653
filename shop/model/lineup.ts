import type { Product, ProductOption, Variant } from '../catalogue/product.ts';
import { wholeProduct, type Article } from './inventory.ts';

const BUY_ALL = 'Buy All';

/** What a viewer can pick of an item on TV: one variant, or a bundle of several. */
export interface Selection {
  id: string;
  /** The option, and for a two-level item the choice. */
  labels: [string] | [string, string];
  members: [Article, ...Article[]];
}

export const isBundle = (selection: Selection) => selection.labels[0] === BUY_ALL;

const labelOf = (option: ProductOption, value = '') =>
  option.id === 'size' ? `Size ${value}` : value;

function variantSelection(product: Product, unit: Variant): Selection {
  const [option = '', choice] = product.options.map((each) => labelOf(each, unit.choices[each.id]));
  return {
    id: unit.sku,
    labels: choice ? [option, choice] : [option],
    members: [{ product, unit }],
  };
}

function bundle(product: Product, index: number, labels: Selection['labels'], of: Selection[]) {
  const [first, ...others] = of.map(({ members }) => members[0]);
  // Variants are numbered from 01, so their skus never get as far as these.
  const id = `${product.sku}${91 + index}`;
  return first ? [{ id, labels, members: [first, ...others] } satisfies Selection] : [];
}

/** Every finish at once, in one size where there are sizes. Nobody buys all sizes. */
function bundlesOf(product: Product, variants: Selection[]): Selection[] {
  const [finishes, sizes] = product.options;
  if (finishes?.id === 'size') return [];
  if (!sizes) return bundle(product, 0, [BUY_ALL], variants);
  return sizes.values.flatMap(({ value }, index) => {
    const size = labelOf(sizes, value);
    const inSize = variants.filter(({ labels }) => labels[1] === size);
    return bundle(product, index, [BUY_ALL, size], inSize);
  });
}

export function lineupOf(product: Product): Selection[] {
  if (product.variants.length === 0) {
    return [{ id: product.sku, labels: ['One Size'], members: [wholeProduct(product)] }];
  }
  const variants = product.variants.map((unit) => variantSelection(product, unit));
  return [...variants, ...bundlesOf(product, variants)];
}

/** Whether these are exactly the members of a "Buy All". */
export function formBundle(articles: Article[]) {
  const skusOf = (list: Article[]) => `${list.map(({ unit }) => unit.sku).sort()}`;
  const lineup = articles[0] ? lineupOf(articles[0].product) : [];
  return lineup.some((each) => isBundle(each) && skusOf(each.members) === skusOf(articles));
}
