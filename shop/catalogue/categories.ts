import { BRANDS } from './brands.ts';
import { categoryTree } from './categoryTree.ts';
import type { Branch } from './categoryTree.ts';
import type { AttributeId, MediaPath, Product } from './product.ts';
import { productNamed, products } from './products.ts';

/** What a link leads to: a category of the tree, or a collection that cuts across it. */
export interface Shelf {
  name: string;
  link: string;
  picture: MediaPath;
  products: Product[];
}

export interface Category extends Shelf {
  subcategories: Category[];
}

/** The designs that stand for a shelf in place of its first product, which is too often a ruby. */
const COVERS: Record<string, string> = {
  necklaces: 'Evergreen',
  earrings: 'Capri',
  bracelets: 'Arcadia',
  gemstones: 'Royal Velvet',
};

function shelf(name: string, link: string, holds: (product: Product) => boolean): Shelf {
  const held = products.filter(holds);
  const cover = COVERS[link] ? productNamed(COVERS[link]) : held[0];
  if (!cover) throw new Error(`Nothing is on the shelf "${link}".`);
  return { name, link, picture: cover.pictures[0], products: held };
}

const toCategory = ({ name, link, subcategories }: Branch): Category => ({
  ...shelf(name, link, (product) => product.categories.includes(link)),
  subcategories: subcategories.map(toCategory),
});

export const categories = categoryTree.map(toCategory);

export const linkFor = (name: string) =>
  name.toLowerCase().replaceAll('&', 'and').replaceAll(' ', '-');

const gemstoneJewelry = (stone: string) =>
  shelf(
    `${stone} Jewelry`,
    linkFor(`${stone} Jewelry`),
    ({ attributes }) => !!attributes.metal && !!attributes.gemstone?.endsWith(stone),
  );

const collections: Shelf[] = [
  shelf('New Arrivals', 'new-arrivals', ({ badge }) => badge === 'New'),
  shelf('Best Sellers', 'best-sellers', ({ badge }) => badge === 'Best Seller'),
  shelf('As Seen on TV', 'as-seen-on-tv', ({ badge }) => badge === 'As Seen on TV'),
  shelf('Clearance', 'clearance', ({ wasPrice }) => wasPrice !== undefined),
  shelf('Exclusive Brands', 'exclusive-brands', ({ brand }) => brand !== BRANDS.jewelry),
  shelf('Luxury', 'luxury', ({ price }) => price >= 500),
  ...[25, 50, 100, 200, 500].map((limit) =>
    shelf(`Under $${limit}`, `under-${limit}`, ({ price }) => price < limit),
  ),
  ...['Ruby', 'Sapphire', 'Emerald', 'Amethyst', 'Diamond', 'Opal'].map(gemstoneJewelry),
  ...Object.values(BRANDS).map((name) => shelf(name, linkFor(name), ({ brand }) => brand === name)),
];

const withDescendants = (category: Category): Category[] => [
  category,
  ...category.subcategories.flatMap(withDescendants),
];

/** Everything that a list link can name. */
export const shelves: Shelf[] = [...categories.flatMap(withDescendants), ...collections];

export function shelfAt(link: string): Shelf {
  const found = shelves.find((candidate) => candidate.link === link);
  if (!found) throw new Error(`The catalogue has no shelf "${link}".`);
  return found;
}

/** The labels of the attributes that lists can be filtered by, in the order they are offered. */
export const attributeLabels: Record<AttributeId, string> = {
  gemstone: 'Gemstone',
  metal: 'Metal',
  cut: 'Stone Shape',
  color: 'Color',
  material: 'Material',
  brand: 'Brand',
};
