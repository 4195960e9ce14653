/*
 * Builds the listings for dresses and scarves from one table. A row combines a garment, which
 * brings the noun, material, measure, story and perhaps sizes, with a pattern and two colours. For
 * each row the mapping prepares a function that presents the article in a given shade, and
 * colourways applies it to the ground colour and to any alternatives. Whether the garment has
 * sizes decides some of the wording as well as the choice offered. The result for the listed
 * colour is then completed with price, terms, brand and attributes.
 */
import { BRANDS } from '../brands.ts';
import { AS_SEEN_ON_TV, BEST_SELLER, LIMITED, MULTI_BUY, NEW } from '../listing.ts';
import type { Listing, Presentation } from '../listing.ts';
import { COLOURS } from '../looks.ts';
import type { Colour } from '../looks.ts';
import { colourways } from './colourways.ts';
import type { ColourTerms } from './colourways.ts';

/**
 * What a row inherits from its garment; the row itself adds pattern, colours, price and terms.
 */
interface Garment {
  /**
   * Spread into each picture as it stands. Scarves have no style, so their pictures carry none.
   */
  look: { kind: string; style?: string };
  noun: string;
  category: string;
  material: string;
  measure: string;
  story: string;
  /**
   * Left out for one-size articles. Its absence also switches the second highlight and the washing
   * advice, so adding sizes to a scarf would change its text to fully lined and machine washable.
   */
  sizes?: string[];
}

const sizes = ['S', 'M', 'L', '1X', '2X'];

/**
 * Checked with satisfies instead of a type annotation, so that the five keys stay literal and Row
 * can accept just those as garment names.
 */
const garments = {
  aline: {
    look: { kind: 'dress', style: 'aline' },
    noun: 'A-Line Dress',
    category: 'a-line-dresses',
    material: 'Cotton',
    measure: '39 in from the shoulder',
    story: 'A fitted waist, a skirt that swings as you walk and, yes, it has pockets.',
    sizes,
  },
  midi: {
    look: { kind: 'dress', style: 'midi' },
    noun: 'Midi Dress',
    category: 'midi-dresses',
    material: 'Viscose',
    measure: '47 in from the shoulder',
    story: 'Fluid crepe that skims rather than clings and comes out of a suitcase ready to wear.',
    sizes,
  },
  sheath: {
    look: { kind: 'dress', style: 'sheath' },
    noun: 'Sheath Dress',
    category: 'sheath-dresses',
    material: 'Ponte',
    measure: '41 in from the shoulder',
    story: 'Tailored lines in a knit that stretches four ways and keeps its shape all day.',
    sizes,
  },
  silk: {
    look: { kind: 'scarf' },
    noun: 'Silk Scarf',
    category: 'silk-scarves',
    material: 'Silk',
    measure: '70 x 20 in',
    story: 'Light as air, with a soft sheen and a hand-knotted fringe.',
  },
  wool: {
    look: { kind: 'scarf' },
    noun: 'Merino Scarf',
    category: 'wool-scarves',
    material: 'Merino Wool',
    measure: '76 x 24 in',
    story: 'Brushed until it is soft enough for bare skin, and long enough to wrap twice.',
  },
} satisfies Record<string, Garment>;

const PATTERNS = {
  plain: 'Solid',
  stripe: 'Striped',
  plaid: 'Plaid',
  dots: 'Polka Dot',
  ombre: 'Ombré',
  floral: 'Floral',
};

/**
 * Ground is the main colour and the one that alternatives replace; accent is the second colour of
 * the picture and stays the same in each alternative.
 */
type Row = [
  design: string,
  garment: keyof typeof garments,
  pattern: keyof typeof PATTERNS,
  ground: Colour,
  accent: Colour,
  price: number,
  terms?: ColourTerms,
];

/**
 * Entries in soldOut join a colour of the row and a size, as in Navy/2X, because these dresses
 * vary in both.
 */
const rows: Row[] = [
  [
    'Garden Party',
    'aline',
    'floral',
    'Navy',
    'Ivory',
    59.99,
    { ...BEST_SELLER, otherColours: ['Forest', 'Burgundy'], soldOut: ['Navy/2X', 'Forest/S'] },
  ],
  [
    'Sienna',
    'midi',
    'plain',
    'Terracotta',
    'Ivory',
    64.99,
    { ...MULTI_BUY, otherColours: ['Forest', 'Black'] },
  ],
  ['Boardroom', 'sheath', 'plain', 'Cobalt', 'Ivory', 69.99],
  ['Picnic', 'aline', 'dots', 'Scarlet', 'Ivory', 49.99, AS_SEEN_ON_TV],
  ['Sundown', 'midi', 'ombre', 'Plum', 'Blush', 74.99, NEW],
  ['Breton', 'aline', 'stripe', 'Ivory', 'Navy', 44.99],
  ['Edinburgh', 'sheath', 'plaid', 'Forest', 'Navy', 54.99, { wasPrice: 79.99 }],
  ['Wildflower', 'midi', 'floral', 'Ivory', 'Rosewood', 69.99, NEW],
  ['Audrey', 'sheath', 'plain', 'Black', 'Ivory', 79.99, BEST_SELLER],
  ['Lemonade', 'aline', 'floral', 'Saffron', 'Pearl', 47.99],
  ['Parisienne', 'midi', 'dots', 'Navy', 'Ivory', 62.99],
  ['Tearoom', 'sheath', 'floral', 'Sage', 'Pearl', 39.99, { wasPrice: 59.99 }],
  ['Sea Glass', 'aline', 'ombre', 'Sky', 'Teal', 52.99],
  ['Rendezvous', 'midi', 'plain', 'Scarlet', 'Ivory', 72.99, AS_SEEN_ON_TV],
  ['Pinstripe', 'sheath', 'stripe', 'Charcoal', 'Dove', 66.99],
  ['Bonfire', 'aline', 'plaid', 'Burgundy', 'Camel', 57.99],
  ['Hydrangea', 'midi', 'floral', 'Lavender', 'Pearl', 67.99],
  ['Merlot', 'sheath', 'ombre', 'Burgundy', 'Black', 84.99, LIMITED],
  ['Ballet', 'aline', 'plain', 'Blush', 'Ivory', 34.99, { wasPrice: 54.99 }],
  ['Veranda', 'midi', 'stripe', 'Sky', 'Pearl', 58.99],
  ['Domino', 'sheath', 'dots', 'Black', 'Ivory', 61.99],
  ['Moonflower', 'midi', 'floral', 'Black', 'Blush', 76.99],
  ['Tartan', 'wool', 'plaid', 'Burgundy', 'Navy', 29.99, BEST_SELLER],
  ['Blossom', 'silk', 'floral', 'Ivory', 'Rosewood', 34.99, NEW],
  [
    'Cloudsoft',
    'wool',
    'plain',
    'Camel',
    'Ivory',
    24.99,
    { ...MULTI_BUY, otherColours: ['Dove', 'Blush', 'Teal'] },
  ],
  ['Horizon', 'silk', 'ombre', 'Cobalt', 'Sky', 32.99],
  ['Varsity', 'wool', 'stripe', 'Navy', 'Ivory', 22.99],
  ['Bonbon', 'silk', 'dots', 'Blush', 'Espresso', 19.99, { wasPrice: 29.99 }],
  ['Moorland', 'wool', 'plaid', 'Forest', 'Sand', 31.99],
  ['Night Garden', 'silk', 'floral', 'Navy', 'Saffron', 39.99, AS_SEEN_ON_TV],
  ['Afterglow', 'silk', 'ombre', 'Coral', 'Saffron', 27.99],
  ['Fireside', 'wool', 'plain', 'Scarlet', 'Ivory', 21.99],
  ['Heritage', 'wool', 'plaid', 'Sand', 'Espresso', 33.99],
  ['Ink Spot', 'silk', 'dots', 'Black', 'Pearl', 24.99],
  ['Deckchair', 'silk', 'stripe', 'Sage', 'Pearl', 14.99, { wasPrice: 24.99 }],
  ['Heath', 'wool', 'ombre', 'Plum', 'Lavender', 28.99],
  ['Peony', 'silk', 'floral', 'Teal', 'Blush', 36.99],
  ['First Snow', 'wool', 'plaid', 'Dove', 'Pearl', 26.99, NEW],
];

export const clothes = rows.map(
  ([design, kind, pattern, ground, accent, price, terms = {}]): Listing => {
    // The Garment annotation matters: scarves have no sizes key, and without the wider type it
    // couldn't be destructured from the union of garments. The local sizes hides the module's list
    // and is undefined for scarves.
    const { look, noun, category, material, measure, story, sizes }: Garment = garments[kind];
    const genericName = `${design} ${PATTERNS[pattern]} ${noun}`;
    // Garden Party in Forest becomes 'Garden Party Floral A-Line Dress in Forest', pictured on
    // Forest's backdrop but still with the Ivory accent.
    const show = (shade: Colour): Presentation => ({
      genericName,
      name: `${genericName} in ${shade}`,
      looks: [
        {
          ...look,
          pattern,
          colour: COLOURS[shade].hex,
          accent: COLOURS[accent].hex,
          background: COLOURS[shade].backdrop,
        },
      ],
      story,
      highlights: [
        `Soft, breathable ${material.toLowerCase()} in colors that stay true`,
        sizes ? 'Fully lined and true to size' : 'One size, a dozen ways to wear it',
        'Designed in our own studio and made in small runs',
      ],
      facts: {
        Details: { Color: shade, Pattern: PATTERNS[pattern], Length: measure },
        'Material & Care': { Material: material, Care: sizes ? 'Machine wash cold' : 'Hand wash' },
      },
    });
    // The attributes record the ground's family alone; neither the accent nor the alternatives
    // appear there.
    return {
      ...colourways(ground, terms, show),
      design,
      price,
      terms,
      category,
      sizes,
      brand: BRANDS.fashion,
      attributes: { color: COLOURS[ground].family, material },
    };
  },
);
