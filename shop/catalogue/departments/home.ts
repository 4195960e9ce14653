/*
 * Produces the listings for vases, candles, pillows and lamps. Each row points to a style that
 * holds the wording, material and size common to its kind, and adds a design name, colour, trim
 * and price. The mapping looks up the style and the colour and merges them directly into a
 * listing. Articles come in their one listed colour, so there is no colour option and a single
 * picture is enough.
 */
import { BRANDS } from '../brands.ts';
import { AS_SEEN_ON_TV, BEST_SELLER, MULTI_BUY, NEW } from '../listing.ts';
import type { Listing, Terms } from '../listing.ts';
import { COLOURS } from '../looks.ts';
import type { Colour, Metal } from '../looks.ts';

/**
 * The highlights are handed to each listing of the style as the same array, so code that changes
 * one listing's highlights changes them for the whole style.
 */
const styles = {
  vase: {
    noun: 'Stoneware Vase',
    category: 'vases',
    material: 'Ceramic',
    size: '11 in high',
    story:
      'Thrown on the wheel and glazed by hand, with a narrow neck that arranges stems for you.',
    highlights: ['Watertight, for fresh or dried flowers', 'A felt base protects your table'],
  },
  candle: {
    noun: 'Scented Candle',
    category: 'candles',
    material: 'Soy Wax',
    size: '12 oz',
    story:
      'Poured in small batches into a glazed cup that you will keep long after the last evening.',
    highlights: ['Burns cleanly for about 60 hours', 'Cotton wick and fine fragrance oils'],
  },
  cushion: {
    noun: 'Striped Throw Pillow',
    category: 'throw-pillows',
    material: 'Linen',
    size: '20 x 20 in',
    story: 'Stonewashed linen with a woven stripe, generously filled so that it never looks tired.',
    highlights: ['Washable cover with a hidden zipper', 'Feather-soft insert included'],
  },
  lamp: {
    noun: 'Table Lamp',
    category: 'table-lamps',
    material: 'Ceramic',
    size: '22 in high',
    story: 'A glazed base and a linen shade that turn any corner into the place to read.',
    highlights: ['Warm, dimmable LED bulb included', 'Six-foot fabric cord with a switch'],
  },
};

/**
 * Trim reaches the picture alone, not the name or the facts, yet a row must give one even for
 * pillows, which all use gold.
 */
type Row = [
  design: string,
  style: keyof typeof styles,
  Colour,
  trim: Metal,
  price: number,
  terms?: Terms,
];

/**
 * Fig & Cassis merges two sets of terms; where both define a field, the later MULTI_BUY wins.
 */
const rows: Row[] = [
  ['Fig & Cassis', 'candle', 'Burgundy', 'gold', 18.99, { ...BEST_SELLER, ...MULTI_BUY }],
  ['Estuary', 'vase', 'Teal', 'gold', 34.99, BEST_SELLER],
  ['Reading Room', 'lamp', 'Navy', 'gold', 89.99, AS_SEEN_ON_TV],
  ['Ticking', 'cushion', 'Navy', 'gold', 24.99],
  ['Cedar & Moss', 'candle', 'Forest', 'gold', 18.99, MULTI_BUY],
  ['Adobe', 'vase', 'Terracotta', 'gold', 29.99, NEW],
  ['Orangery', 'lamp', 'Sage', 'gold', 79.99],
  ['Hayloft', 'cushion', 'Saffron', 'gold', 22.99],
  ['Sea Salt', 'candle', 'Sky', 'silver', 16.99],
  ['Delft', 'vase', 'Cobalt', 'silver', 39.99],
  ['Boudoir', 'lamp', 'Blush', 'rose', 69.99, { wasPrice: 99.99 }],
  ['Potting Shed', 'cushion', 'Olive', 'gold', 24.99],
  ['Rose Garden', 'candle', 'Blush', 'rose', 16.99, NEW],
  ['Chalk', 'vase', 'Ivory', 'gold', 27.99],
  ['Hearth', 'lamp', 'Terracotta', 'gold', 94.99],
  ['Tea Rose', 'cushion', 'Rosewood', 'gold', 14.99, { wasPrice: 24.99 }],
  ['Black Amber', 'candle', 'Black', 'gold', 21.99, AS_SEEN_ON_TV],
  ['Basalt', 'vase', 'Black', 'gold', 44.99],
  ['Kingfisher', 'lamp', 'Teal', 'gold', 99.99, NEW],
  ['Boathouse', 'cushion', 'Sky', 'gold', 22.99],
  ['Lavender Field', 'candle', 'Lavender', 'silver', 9.99, { wasPrice: 16.99 }],
  ['Apricot', 'vase', 'Blush', 'rose', 24.99],
  ['Study', 'lamp', 'Black', 'silver', 109.99],
  ['Kiln', 'cushion', 'Terracotta', 'gold', 26.99],
  ['Honey & Neroli', 'candle', 'Saffron', 'gold', 17.99],
  ['Pollen', 'vase', 'Saffron', 'gold', 19.99, { wasPrice: 32.99 }],
  ['Marigold', 'lamp', 'Saffron', 'gold', 84.99],
  ['Flannel', 'cushion', 'Charcoal', 'gold', 23.99],
];

/**
 * Terms fall back to an empty object, so a listing has them even when its row stops at the price.
 */
export const home = rows.map(([design, style, colour, metal, price, terms = {}]): Listing => {
  const { noun, category, material, size, story, highlights } = styles[style];
  const { hex, family, backdrop } = COLOURS[colour];
  // Estuary becomes 'Estuary Stoneware Vase in Teal, 11 in high', with a generic name that stops
  // at 'Vase'. The fact shows the exact colour, while the attribute holds its family.
  return {
    design,
    price,
    terms,
    category,
    story,
    highlights,
    brand: BRANDS.leatherAndHome,
    genericName: `${design} ${noun}`,
    name: `${design} ${noun} in ${colour}, ${size}`,
    looks: [{ kind: 'home', style, colour: hex, metal, background: backdrop }],
    facts: { Details: { Color: colour, Material: material, Size: size } },
    attributes: { color: family, material },
  };
});
