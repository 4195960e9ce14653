/*
 * Turns a compact table of bag designs into full catalogue listings. Each row names a style, which
 * supplies the shared noun, category, size and story, and adds its own colour, metal and price.
 * The mapping at the end builds a function that presents the bag in a given colour and hands it to
 * colourways, which calls it for the listed colour and for any alternatives in the row's terms.
 * Fields that don't vary by colour, such as price and category, are added afterwards.
 */
import { BRANDS } from '../brands.ts';
import { AS_SEEN_ON_TV, BEST_SELLER, NEW } from '../listing.ts';
import type { Listing, Presentation } from '../listing.ts';
import { COLOURS } from '../looks.ts';
import type { Colour, Metal } from '../looks.ts';
import { colourways } from './colourways.ts';
import type { ColourTerms } from './colourways.ts';

const styles = {
  quilted: {
    noun: 'Quilted Bag',
    category: 'quilted-bags',
    size: '9.5 x 6.5 x 3 in',
    story: 'Pillowy diamond quilting and a chain handle take it from the office to dinner.',
  },
  flap: {
    noun: 'Flap Bag',
    category: 'flap-bags',
    size: '10 x 7 x 3.5 in',
    story: 'A crisp, structured shape that opens with one hand and holds more than it shows.',
  },
  tote: {
    noun: 'Tote',
    category: 'totes',
    size: '14 x 13 x 5.5 in',
    story: 'Room for a laptop, a cardigan and lunch, in leather that only gets better with age.',
  },
};

/**
 * Typed over Metal, so a metal added to that type fails to compile here until it has a label.
 */
const HARDWARE: Record<Metal, string> = {
  gold: 'Gold-tone',
  rose: 'Rose-tone',
  silver: 'Silver-tone',
};

type Row = [
  design: string,
  style: keyof typeof styles,
  Colour,
  Metal,
  price: number,
  terms?: ColourTerms,
];

const rows: Row[] = [
  [
    'Mayfield',
    'quilted',
    'Black',
    'gold',
    129.99,
    { ...BEST_SELLER, otherColours: ['Ivory', 'Scarlet', 'Navy'], soldOut: ['Scarlet'] },
  ],
  ['Market Day', 'tote', 'Camel', 'gold', 149.99, BEST_SELLER],
  ['Linden', 'flap', 'Forest', 'gold', 109.99, NEW],
  ['Primrose', 'quilted', 'Blush', 'rose', 99.99, AS_SEEN_ON_TV],
  ['Commuter', 'tote', 'Navy', 'silver', 139.99, { otherColours: ['Black', 'Cognac'] }],
  ['Ashby', 'flap', 'Burgundy', 'gold', 114.99],
  ['Sunday', 'tote', 'Sage', 'gold', 89.99, { wasPrice: 129.99 }],
  ['Bellamy', 'flap', 'Saffron', 'gold', 79.99],
  ['Mews', 'quilted', 'Lavender', 'silver', 94.99, NEW],
  ['Gallery', 'tote', 'Scarlet', 'gold', 134.99],
  ['Saddler', 'flap', 'Cognac', 'gold', 124.99, AS_SEEN_ON_TV],
  ['Cloister', 'quilted', 'Burgundy', 'gold', 119.99],
  ['Seaside', 'flap', 'Sky', 'silver', 69.99, { wasPrice: 99.99 }],
  ['Atelier', 'tote', 'Ivory', 'gold', 159.99],
  ['Lyric', 'quilted', 'Teal', 'gold', 104.99],
  ['Piazza', 'flap', 'Coral', 'gold', 74.99],
  ['Library', 'tote', 'Espresso', 'gold', 169.99],
  ['Pewter', 'quilted', 'Dove', 'silver', 84.99, { wasPrice: 119.99 }],
  ['Envoy', 'flap', 'Black', 'silver', 119.99],
  ['Harvest', 'tote', 'Terracotta', 'gold', 129.99, NEW],
  ['Biscuit', 'quilted', 'Sand', 'gold', 109.99],
  ['Foxglove', 'flap', 'Plum', 'rose', 89.99, { stock: 0 }],
];

/**
 * Terms default to an empty object because colourways destructures them, which would throw on
 * undefined.
 */
export const bags = rows.map(([design, style, colour, metal, price, terms = {}]): Listing => {
  const { noun, category, size, story } = styles[style];
  // Only the shade varies between calls; style, metal and hardware come from the row. Mayfield is
  // presented in Black, Ivory, Scarlet and Navy, each with gold fittings.
  const show = (shade: Colour): Presentation => ({
    genericName: `${design} Leather ${noun}`,
    name: `${design} Genuine Leather ${noun} in ${shade}`,
    looks: [
      {
        kind: 'bag',
        style,
        colour: COLOURS[shade].hex,
        metal,
        background: COLOURS[shade].backdrop,
      },
    ],
    story,
    highlights: [
      'Full-grain leather with hand-painted edges',
      'A zipped pocket and two slip pockets inside',
      'Comes with a cotton dust bag',
    ],
    facts: {
      Details: { Color: shade, Size: size, Hardware: HARDWARE[metal] },
      'Material & Care': { Outside: 'Leather', Lining: 'Cotton twill', Care: 'Wipe clean' },
    },
  });
  // The color attribute takes the family of the listed colour alone, so Mayfield's alternatives
  // don't add to it.
  return {
    ...colourways(colour, terms, show),
    design,
    price,
    terms,
    category,
    brand: BRANDS.leatherAndHome,
    attributes: { color: COLOURS[colour].family, material: 'Leather' },
  };
});
