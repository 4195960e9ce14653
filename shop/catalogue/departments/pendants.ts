/*
 * Builds the pendant department from a table of short rows. Each row picks one of four styles and
 * adds a design name, stone, cut, metal, price and, where needed, terms of sale; the style brings
 * the noun, category, story and facts that its rows share. Both go to `jewels`, and the result is
 * what `products.ts` numbers and turns into products. Since that numbering goes by position, a new
 * row belongs at the end.
 */
import { AS_SEEN_ON_TV, BEST_SELLER, LIMITED, NEW } from '../listing.ts';
import { jewels } from './jewel.ts';
import type { JewelRow, JewelStyle } from './jewel.ts';

/**
 * `satisfies` checks each style against `JewelStyle` but keeps the four keys as literal types.
 * With a plain `Record<string, JewelStyle>` annotation, `keyof typeof styles` below would widen to
 * string, and a misspelt style in a row would compile.
 */
const styles = {
  halo: {
    noun: 'Halo Pendant',
    category: 'halo-pendants',
    story:
      'Framed by white brilliants, the stone rests just below the collarbone and catches every light.',
    facts: { Setting: 'Halo', Chain: '18 in cable, lobster clasp' },
  },
  prong: {
    noun: 'Solitaire Pendant',
    category: 'solitaire-pendants',
    story:
      'Nothing but a beautiful stone on a fine chain: the necklace you will forget to take off.',
    facts: { Setting: 'Prong', Chain: '18 in cable, lobster clasp' },
  },
  bezel: {
    noun: 'Bezel Pendant',
    category: 'bezel-pendants',
    story:
      'A polished rim gives the stone a clean, modern outline that layers well with other chains.',
    facts: { Setting: 'Bezel', Chain: '20 in cable, lobster clasp' },
  },
  drop: {
    noun: 'Drop Pendant',
    category: 'drop-pendants',
    story: 'The stone swings freely below a single white brilliant and moves as you do.',
    facts: { Setting: 'Prong and bezel', Chain: '18 in cable, 2 in extender' },
  },
} satisfies Record<string, JewelStyle>;

/**
 * Design names are looked up elsewhere: `notable.ts` asks for Birthstone, Lagoon, Keepsake and
 * others as it loads, and `productNamed` throws when one is gone. The values in `soldOut` are
 * compared letter for letter with the option values that shoppers see, hence 'Emerald' there
 * beside the key 'emerald' in `otherStones`. A `stock` of 0 counts as a real amount and does not
 * fall back to a drawn one.
 */
const rows: JewelRow<keyof typeof styles>[] = [
  ['Amara Grand', 'halo', 'ruby', 'oval', 'gold', 149.99, BEST_SELLER],
  ['Nerissa', 'halo', 'sapphire', 'pear', 'silver', 179.99, AS_SEEN_ON_TV],
  ['Evergreen', 'drop', 'emerald', 'pear', 'gold', 199.99, NEW],
  ['Halcyon', 'halo', 'opal', 'oval', 'silver', 99.99],
  [
    'Birthstone',
    'prong',
    'amethyst',
    'round',
    'gold',
    49.99,
    { otherStones: ['ruby', 'sapphire', 'emerald', 'opal'], soldOut: ['Emerald'] },
  ],
  ['Polaris', 'prong', 'diamond', 'round', 'silver', 1299, { hasTextAmounts: true }],
  ['Ember', 'bezel', 'ruby', 'cushion', 'rose', 84.99],
  ['Lagoon', 'bezel', 'sapphire', 'oval', 'gold', 94.99, { wasPrice: 129.99 }],
  ['Verity', 'halo', 'emerald', 'emerald', 'gold', 849, LIMITED],
  ['Twilight', 'drop', 'amethyst', 'marquise', 'rose', 39.99],
  ['Dewdrop', 'drop', 'diamond', 'pear', 'rose', 119.99, BEST_SELLER],
  ['Moonrise', 'bezel', 'opal', 'round', 'gold', 59.99],
  ['Flame', 'drop', 'ruby', 'pear', 'silver', 139.99],
  ['Harbor', 'prong', 'sapphire', 'emerald', 'rose', 109.99],
  ['Laurel', 'prong', 'emerald', 'marquise', 'silver', 99.99, { wasPrice: 139.99 }],
  ['Empress', 'halo', 'amethyst', 'cushion', 'rose', 69.99, AS_SEEN_ON_TV],
  ['Lumiere', 'halo', 'diamond', 'cushion', 'gold', 1799],
  ['Mirage', 'drop', 'opal', 'pear', 'rose', 74.99, NEW],
  ['Devotion', 'prong', 'ruby', 'pear', 'rose', 89.99],
  ['Nocturne', 'drop', 'sapphire', 'cushion', 'gold', 629],
  ['Meadow', 'bezel', 'emerald', 'round', 'rose', 79.99],
  ['Orchid', 'bezel', 'amethyst', 'emerald', 'silver', 24.99],
  ['North Star', 'bezel', 'diamond', 'marquise', 'gold', 69.99],
  ['Daybreak', 'prong', 'opal', 'marquise', 'silver', 44.99, { wasPrice: 64.99 }],
  ['Coronet', 'halo', 'ruby', 'marquise', 'silver', 164.99],
  ['Riverlight', 'halo', 'sapphire', 'round', 'gold', 154.99, BEST_SELLER],
  ['Fontaine', 'halo', 'emerald', 'pear', 'silver', 219.99],
  ['Jacaranda', 'halo', 'amethyst', 'pear', 'gold', 54.99, NEW],
  ['Starling', 'halo', 'diamond', 'oval', 'rose', 134.99],
  ['Solstice', 'halo', 'opal', 'cushion', 'rose', 114.99],
  ['Cerise', 'drop', 'ruby', 'emerald', 'gold', 579],
  ['Bluebell', 'drop', 'sapphire', 'marquise', 'silver', 104.99, { wasPrice: 149.99 }],
  ['Canopy', 'drop', 'emerald', 'oval', 'rose', 169.99],
  ['Vesper', 'drop', 'amethyst', 'oval', 'silver', 32.99],
  ['Pomegranate', 'bezel', 'ruby', 'pear', 'gold', 92.99],
  ['Keepsake', 'prong', 'diamond', 'emerald', 'gold', 89.99, { stock: 0 }],
];

/**
 * Runs once, when the module loads. `products.ts` files the array under 7150 and pads the position
 * to three digits, so the first listing becomes 7150001.
 */
export const pendants = jewels({ kind: 'pendant', styles }, rows);
