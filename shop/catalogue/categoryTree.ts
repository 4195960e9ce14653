export interface Branch {
  name: string;
  link: string;
  subcategories: Branch[];
}

/** Leaves are given as names by link. */
function branch(name: string, link: string, below: Branch[] | Record<string, string> = []): Branch {
  const subcategories = Array.isArray(below)
    ? below
    : Object.entries(below).map(([leafLink, leafName]) => branch(leafName, leafLink));
  return { name, link, subcategories };
}

export const categoryTree: Branch[] = [
  branch('Rings', 'rings', [
    branch('Engagement & Bridal', 'bridal-rings', {
      'solitaire-rings': 'Solitaire Rings',
      'pave-rings': 'Pavé Rings',
      'three-stone-rings': 'Three-Stone Rings',
    }),
    branch('Cocktail Rings', 'cocktail-rings', {
      'halo-rings': 'Halo Rings',
      'split-shank-rings': 'Split-Shank Rings',
    }),
    branch('Everyday Rings', 'everyday-rings', {
      'bezel-rings': 'Bezel Rings',
      'band-rings': 'Band Rings',
    }),
  ]),
  branch('Necklaces', 'necklaces', [
    branch('Pendants', 'pendants', {
      'halo-pendants': 'Halo Pendants',
      'solitaire-pendants': 'Solitaire Pendants',
      'bezel-pendants': 'Bezel Pendants',
      'drop-pendants': 'Drop Pendants',
    }),
    branch('Strands & Chains', 'strands-and-chains', {
      'riviere-necklaces': 'Rivière Necklaces',
      'station-necklaces': 'Station Necklaces',
      'pearl-necklaces': 'Pearl Necklaces',
    }),
  ]),
  branch('Earrings', 'earrings', [
    branch('Studs', 'studs', { 'classic-studs': 'Classic Studs', 'halo-studs': 'Halo Studs' }),
    branch('Drops & Hoops', 'drops-and-hoops', {
      'drop-earrings': 'Drop Earrings',
      'hoop-earrings': 'Hoop Earrings',
    }),
  ]),
  branch('Bracelets', 'bracelets', [
    branch('Line Bracelets', 'line-bracelets', {
      'tennis-bracelets': 'Tennis Bracelets',
      'alternating-bracelets': 'Alternating Bracelets',
    }),
    branch('Bangles', 'bangles'),
  ]),
  branch('Gemstones', 'gemstones', [
    branch('Precious Stones', 'precious-stones', {
      'loose-ruby': 'Loose Rubies',
      'loose-sapphire': 'Loose Sapphires',
      'loose-emerald': 'Loose Emeralds',
      'loose-diamond': 'Diamonds & Moissanite',
    }),
    branch("Collector's Stones", 'collectors-stones', {
      'loose-amethyst': 'Loose Amethysts',
      'loose-opal': 'Loose Opals',
    }),
  ]),
  branch('Watches', 'watches', [
    branch("Women's Watches", 'womens-watches', {
      'womens-leather-watches': "Women's Leather Watches",
      'womens-bracelet-watches': "Women's Bracelet Watches",
    }),
    branch("Men's Watches", 'mens-watches', {
      'mens-leather-watches': "Men's Leather Watches",
      'mens-bracelet-watches': "Men's Bracelet Watches",
    }),
  ]),
  branch('Handbags', 'handbags', [
    branch('Top-Handle Bags', 'top-handle-bags', {
      'quilted-bags': 'Quilted Bags',
      'flap-bags': 'Flap Bags',
    }),
    branch('Totes', 'totes'),
  ]),
  branch('Fashion', 'fashion', [
    branch('Dresses', 'dresses', {
      'a-line-dresses': 'A-Line Dresses',
      'midi-dresses': 'Midi Dresses',
      'sheath-dresses': 'Sheath Dresses',
    }),
    branch('Scarves', 'scarves', {
      'silk-scarves': 'Silk Scarves',
      'wool-scarves': 'Wool Scarves',
    }),
  ]),
  branch('Home', 'home', [
    branch('Decor', 'decor', { vases: 'Vases', 'throw-pillows': 'Throw Pillows' }),
    branch('Light & Fragrance', 'light-and-fragrance', {
      candles: 'Candles',
      'table-lamps': 'Table Lamps',
    }),
  ]),
];

/** The links from the top level down to this one; none for an unknown link. */
export function trailTo(link: string, branches = categoryTree): string[] {
  for (const { link: own, subcategories } of branches) {
    if (own === link) return [own];
    const rest = trailTo(link, subcategories);
    if (rest.length) return [own, ...rest];
  }
  return [];
}
