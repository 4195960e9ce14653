const Z_TO_A = 'Product+Name+by+Alphabet+Z-A';

const afterLast = (text: string, mark: string) => text.split(mark).at(-1) ?? text;

const capitalise = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

function sortOf(rawQuery: string) {
  const pair = rawQuery.split('&').find((candidate) => candidate.startsWith('sortname='));
  return afterLast(pair ?? '', '=');
}

/** The auction filter behind a web-shop address such as "/c/auctions-category-12-rings". */
export function auctionCategoryOf(pathPart: string, rawQuery: string): string {
  const slug = afterLast(afterLast(pathPart, '/c/'), 'auctions-category-');
  const words = slug.split('-').slice(1);
  const [first = '', second = ''] = words;

  if (words.includes('holder')) {
    return `categoryname=${capitalise(first)} ${capitalise(`${second}es`)}`;
  }
  if (words.includes('buynow')) return 'buyItNow=Yes';

  const category = `categoryname=${words.length === 1 ? capitalise(first) : words.join('-')}`;
  return sortOf(rawQuery).includes(Z_TO_A)
    ? `${category}&sortBy=SORT_BY_PRODUCT_NAME_DESCENDING`
    : category;
}
