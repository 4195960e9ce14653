import type { SearchSuggestion } from '@/foundation/records/catalogue';
import { shelfAt, shelves } from '../catalogue/categories.ts';
import type { Product } from '../catalogue/product.ts';
import { products } from '../catalogue/products.ts';

const POPULAR = ['halo-rings', 'ruby-jewelry', 'tennis-bracelets', 'womens-watches', 'clearance'];

/** Without accents, apostrophes and plurals, so that "womens pave rings" finds what it means. */
const wordsOf = (text: string) =>
  (
    text
      .normalize('NFD')
      .replace(/[\u0300-\u036f']/g, '')
      .toLowerCase()
      .match(/[a-z\d]+/g) ?? []
  ).map((word) =>
    word.replace(/(?<=\w{3})ies$/, 'y').replace(/(?<=ch|ss)es$|(?<=\w{2}[^s])s$/, ''),
  );

const beginsWords = (typed: string[], words: string[]) =>
  typed.length > 0 && typed.every((start) => words.some((word) => word.startsWith(start)));

const wordsByProduct = new Map<Product, string[]>();

function productWords(product: Product) {
  const { sku, name, categories, attributes, variants } = product;
  const words =
    wordsByProduct.get(product) ??
    wordsOf(
      [
        sku,
        name,
        ...categories,
        ...Object.values(attributes),
        ...variants.map((v) => v.sku),
      ].join(),
    );
  wordsByProduct.set(product, words);
  return words;
}

export function searchProducts(text: string, among = products) {
  const typed = wordsOf(text);
  return among.filter((product) => beginsWords(typed, productWords(product)));
}

/** The list that a search text names outright, by its name or its link. */
export function shelfNamed(text: string) {
  const wanted = text.trim().toLowerCase();
  return shelves.find(({ name, link }) => link === wanted || name.toLowerCase() === wanted);
}

const toSuggestion = ({ name, link }: { name: string; link: string }) => ({
  suggestion: name,
  link,
});

/** "Ruby Rings", for every stone that a department has. */
function stonePhrases(): SearchSuggestion[] {
  const phrases = products.flatMap(({ attributes: { gemstone, metal }, categories: [top = ''] }) =>
    gemstone && metal ? [`${gemstone} ${shelfAt(top).name}`] : [],
  );
  return [...new Set(phrases)].map((phrase) => ({ suggestion: phrase, link: phrase }));
}

/** None for digits: the client shows product hits only when there are no suggestions. */
export function suggestionsFor(keyword: string): SearchSuggestion[] {
  if (keyword === '*') return POPULAR.map(shelfAt).map(toSuggestion);
  if (/^\d+$/.test(keyword)) return [];
  const typed = wordsOf(keyword);
  return [...shelves.map(toSuggestion), ...stonePhrases()].filter(({ suggestion }) =>
    beginsWords(typed, wordsOf(suggestion)),
  );
}
