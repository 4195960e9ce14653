/*
 * Creates listings for unset stones, sold singly, in pairs or in parcels. A row's lot supplies the
 * noun, the count and half of the story; its stone and price are looked up through the shared
 * stone helpers for name, origin, hardness, praise and weight. The mapping then writes these into
 * the name, facts and attributes. Unlike jewellery, a loose stone is offered in one form only, so
 * its listing has neither finishes nor sizes.
 */
import { BRANDS } from '../brands.ts';
import { AS_SEEN_ON_TV, BEST_SELLER, LIMITED, NEW } from '../listing.ts';
import type { Listing, Terms } from '../listing.ts';
import type { Cut, Stone } from '../looks.ts';
import { CUTS, caratsFor, looseLook, stoneFacts } from './stones.ts';

/**
 * The count is printed as the number of stones and takes no part in the weight, so noun, story and
 * count have to be kept in step by hand.
 */
const lots = {
  single: {
    noun: 'Loose Gemstone',
    count: 1,
    story: 'One stone, chosen from hundreds for its color and its cut.',
  },
  pair: {
    noun: 'Matched Pair',
    count: 2,
    story: 'Two stones of one color and size, ready to become your own earrings.',
  },
  parcel: {
    noun: 'Parcel of Seven',
    count: 7,
    story: 'Seven stones in graded sizes, to start a collection or a design.',
  },
};

type Row = [design: string, lot: keyof typeof lots, Stone, Cut, price: number, terms?: Terms];

const rows: Row[] = [
  ['Rainforest', 'single', 'emerald', 'cushion', 1249, LIMITED],
  ['Deep Water', 'single', 'sapphire', 'emerald', 899, AS_SEEN_ON_TV],
  ['Heartfire', 'single', 'ruby', 'oval', 749, BEST_SELLER],
  ['Kaleidoscope', 'single', 'opal', 'oval', 89.99],
  ['Royal Velvet', 'single', 'amethyst', 'pear', 29.99],
  ['First Light', 'single', 'diamond', 'round', 3499],
  ['Twin Flame', 'pair', 'ruby', 'pear', 189.99],
  ['Blue Hour', 'pair', 'sapphire', 'oval', 169.99, NEW],
  ['Spring Leaf', 'pair', 'emerald', 'marquise', 219.99],
  ['Dusk', 'pair', 'amethyst', 'cushion', 24.99, { wasPrice: 39.99 }],
  ['Icicle', 'pair', 'diamond', 'emerald', 129.99],
  ['Cloud Nine', 'pair', 'opal', 'pear', 69.99],
  ['Vineyard', 'parcel', 'amethyst', 'oval', 34.99, BEST_SELLER],
  ['Tidepool', 'parcel', 'sapphire', 'round', 149.99],
  ['Orchard', 'parcel', 'ruby', 'cushion', 179.99, { wasPrice: 239.99 }],
  ['Greenhouse', 'parcel', 'emerald', 'emerald', 259.99, NEW],
  ['Constellation', 'parcel', 'diamond', 'pear', 199.99],
  ['Confetti', 'parcel', 'opal', 'round', 79.99],
  ['Cardinal', 'single', 'ruby', 'marquise', 159.99],
  ['Monsoon', 'single', 'sapphire', 'pear', 139.99],
  ['Highland', 'single', 'emerald', 'emerald', 1899],
  ['Cathedral', 'single', 'amethyst', 'emerald', 22.99],
  ['Glacier', 'single', 'diamond', 'cushion', 149.99, AS_SEEN_ON_TV],
  ['Lantern', 'single', 'opal', 'marquise', 49.99, { wasPrice: 74.99 }],
  ['Evening Tide', 'pair', 'sapphire', 'cushion', 649],
  ['Mossglen', 'pair', 'emerald', 'round', 174.99],
];

export const gemstones = rows.map(([design, lot, stone, cut, price, terms = {}]): Listing => {
  const { noun, count, story } = lots[lot];
  // The price is passed along with the stone here and for the weight, so changing a row's price
  // may change its descriptive text as well.
  const { name, origin, hardness, praise } = stoneFacts(stone, price);
  // Worked out once so that the name and the facts quote the same figure.
  const weight = `${caratsFor(stone, price)} ctw`;
  // A single stone's main picture is already the close-up; Twin Flame, a pair, gets the pair first
  // and then one ruby alone.
  const closeUp = lot === 'single' ? [] : [looseLook('single', stone, cut)];
  return {
    design,
    price,
    terms,
    brand: BRANDS.gemstones,
    category: `loose-${stone}`,
    genericName: `${design} ${name} ${noun}`,
    name: `${design} ${CUTS[cut]} ${name} ${noun}, ${weight}`,
    looks: [looseLook(lot, stone, cut), ...closeUp],
    story: `${story} ${praise}`,
    highlights: [
      'Graded by our own gemologists, with a signed certificate',
      'Cut to standard sizes that fit ready-made settings',
      'Arrives in a glass-topped display case',
    ],
    facts: {
      Gemstone: {
        Stone: name,
        Shape: CUTS[cut],
        'Number of Stones': String(count),
        'Total Weight': weight,
        Origin: origin,
        'Mohs Hardness': hardness,
      },
    },
    attributes: { gemstone: name, cut: CUTS[cut] },
  };
});
