/*
 * Defines the necklace range through three styles and a list of designs, then lets jewels combine
 * them into listings. The style key in a row links it to the shared noun, category, story and
 * facts, and the remaining columns describe the individual piece. Optional terms at the end of a
 * row travel unchanged into the listing. Nothing is computed here beyond that one call.
 */
import { AS_SEEN_ON_TV, BEST_SELLER, LIMITED, NEW } from '../listing.ts';
import { jewels } from './jewel.ts';
import type { JewelRow, JewelStyle } from './jewel.ts';

/**
 * Rivières and station necklaces are paved, so only the pearl strand's pictures include a separate
 * close-up of its stone.
 */
const styles = {
  riviera: {
    noun: 'Rivière Necklace',
    category: 'riviere-necklaces',
    story: 'An unbroken river of stones, graduated by hand from the clasp to the center.',
    facts: { Length: '17 in', Clasp: 'Box with safety catch' },
    isPaved: true,
  },
  station: {
    noun: 'Station Necklace',
    category: 'station-necklaces',
    story: 'Nine bezel-set stones float along a fine chain, light enough for every day.',
    facts: { Length: '20 in', Clasp: 'Lobster' },
    isPaved: true,
  },
  pearl: {
    noun: 'Pearl Necklace',
    category: 'pearl-necklaces',
    story:
      'A hand-knotted strand of freshwater pearls carries a haloed drop that can be taken off.',
    facts: { Length: '18 in', Pearls: '7 mm freshwater, cultured' },
  },
} satisfies Record<string, JewelStyle>;

/**
 * A price does more than set the cost: jewels derives the carats, metal name and brand from it, so
 * an edit here can reword a listing.
 */
const rows: JewelRow<keyof typeof styles>[] = [
  ['Gala', 'riviera', 'diamond', 'round', 'silver', 4999, LIMITED],
  ['Promenade', 'station', 'emerald', 'oval', 'gold', 229.99, BEST_SELLER],
  ['Duchess', 'pearl', 'sapphire', 'oval', 'gold', 199.99, AS_SEEN_ON_TV],
  ['Carnival', 'riviera', 'ruby', 'round', 'gold', 1899],
  ['Stardust', 'station', 'diamond', 'round', 'rose', 119.99, NEW],
  ['Heirloom', 'pearl', 'ruby', 'pear', 'gold', 219.99],
  ['Sovereign', 'riviera', 'amethyst', 'oval', 'gold', 249.99, { wasPrice: 349.99 }],
  ['Regatta', 'station', 'sapphire', 'round', 'silver', 149.99],
  ['Debutante', 'pearl', 'diamond', 'round', 'silver', 179.99],
  ['Cascade', 'riviera', 'sapphire', 'oval', 'silver', 2199, AS_SEEN_ON_TV],
  ['Trellis', 'station', 'ruby', 'marquise', 'gold', 169.99],
  ['Camellia', 'pearl', 'opal', 'oval', 'rose', 139.99, NEW],
  ['Palazzo', 'riviera', 'emerald', 'cushion', 'gold', 2799],
  ['Lilac Lane', 'station', 'amethyst', 'cushion', 'rose', 59.99],
  ['Conservatory', 'pearl', 'emerald', 'emerald', 'silver', 239.99, { wasPrice: 299.99 }],
  ['Borealis', 'station', 'emerald', 'round', 'silver', 399.99],
  ['Seafoam', 'station', 'sapphire', 'marquise', 'gold', 99.99],
  ['Matinee', 'pearl', 'amethyst', 'cushion', 'gold', 109.99],
  ['Soiree', 'riviera', 'diamond', 'cushion', 'gold', 449.99, BEST_SELLER],
  ['Redcurrant', 'station', 'ruby', 'round', 'silver', 129.99, { instalments: 0 }],
];

/**
 * No sizes are passed; the length is a plain fact of each style, not a choice.
 */
export const necklaces = jewels({ kind: 'necklace', styles }, rows);
