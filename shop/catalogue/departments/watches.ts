/*
 * Turns two tables of rows, one for each kind of wearer, into complete watch listings. `watch`
 * combines a row with the texts of its wearer, asks `bandOf` for the band's name and picture
 * fields, and derives movement, category, wording and attributes from them. The listings carry
 * neither finishes nor sizes, so each becomes a product without variants.
 */
import { BRANDS } from '../brands.ts';
import { AS_SEEN_ON_TV, BEST_SELLER, LIMITED, NEW } from '../listing.ts';
import type { Listing, Terms } from '../listing.ts';
import { COLOURS } from '../looks.ts';
import type { Colour, Look, Metal } from '../looks.ts';

/**
 * A colour stands for a leather strap in that colour; the two other values are metal bands.
 */
type Band = Colour | 'bracelet' | 'two-tone';
type Row = [design: string, dial: Colour, Band, Metal, price: number, terms?: Terms];

const womens: Row[] = [
  ['Petal', 'Pearl', 'Blush', 'rose', 79.99, BEST_SELLER],
  ['Belle Epoque', 'Ivory', 'bracelet', 'gold', 129.99, AS_SEEN_ON_TV],
  ['Nightfall', 'Navy', 'bracelet', 'rose', 139.99],
  ['Jardin', 'Forest', 'Forest', 'gold', 89.99, NEW],
  ['Sorbet', 'Blush', 'two-tone', 'rose', 109.99],
  ['Cabaret', 'Burgundy', 'Burgundy', 'gold', 84.99, { wasPrice: 119.99 }],
  ['Alpine', 'Sky', 'bracelet', 'silver', 99.99],
  ['Haze', 'Lavender', 'Dove', 'silver', 59.99],
  ['Little Black', 'Black', 'Black', 'rose', 74.99],
  ['Tuileries', 'Pearl', 'two-tone', 'gold', 349.99, LIMITED],
  ['Lido', 'Teal', 'bracelet', 'gold', 119.99],
  ['Porcelain', 'Ivory', 'Sky', 'silver', 49.99, { wasPrice: 69.99 }],
  ['Sugarplum', 'Plum', 'Plum', 'rose', 69.99, NEW],
];

const mens: Row[] = [
  ['Wayfinder', 'Navy', 'bracelet', 'silver', 149.99, BEST_SELLER],
  ['Statesman', 'Ivory', 'Cognac', 'gold', 119.99],
  ['Woodsman', 'Forest', 'bracelet', 'gold', 379.99, AS_SEEN_ON_TV],
  ['Foundry', 'Black', 'bracelet', 'silver', 129.99, { wasPrice: 179.99 }],
  ['Ledger', 'Pearl', 'Black', 'silver', 89.99],
  ['Commodore', 'Cobalt', 'two-tone', 'gold', 449.99],
  ['Outrider', 'Olive', 'Camel', 'silver', 99.99, NEW],
  ['Barrister', 'Black', 'Espresso', 'rose', 139.99],
  ['Skipper', 'Navy', 'Cognac', 'rose', 109.99],
  ['Graphite', 'Charcoal', 'two-tone', 'silver', 159.99],
  ['Claret', 'Burgundy', 'bracelet', 'silver', 329.99],
  ['Observatory', 'Black', 'bracelet', 'gold', 1099, LIMITED],
  ['Weekender', 'Sand', 'Navy', 'silver', 69.99, { wasPrice: 94.99 }],
];

const CASES: Record<Metal, string> = {
  gold: 'Gold-Tone Steel',
  rose: 'Rose-Tone Steel',
  silver: 'Stainless Steel',
};

const WEARERS = {
  womens: {
    label: "Women's",
    diameter: '34 mm',
    story: 'A ring of hand-set crystals circles a quiet dial: as much a jewel as a timepiece.',
  },
  mens: {
    label: "Men's",
    diameter: '41 mm',
    story: 'Clean markers, a slim case that slips under a cuff, and nothing you do not need.',
  },
};

function bandOf(band: Band): { name: string; look: Record<string, string> } {
  if (band === 'bracelet') return { name: 'Link Bracelet', look: { style: 'metal' } };
  if (band === 'two-tone') return { name: 'Two-Tone Bracelet', look: { style: 'duo' } };
  // Both metal bands have returned by now, so `band` is narrowed to a colour and is a valid key of
  // `COLOURS`. The strap is kept as a hex value, which `lookName` translates back into the
  // colour's name.
  return { name: `${band} Leather Strap`, look: { style: 'leather', strap: COLOURS[band].hex } };
}

function watch(wearer: keyof typeof WEARERS, row: Row): Listing {
  const [design, dial, bandKind, metal, price, terms = {}] = row;
  const { label, diameter, story } = WEARERS[wearer];
  const band = bandOf(bandKind);
  const isLeather = band.look.style === 'leather';
  // The limit itself counts as automatic: Claret at 329.99 is automatic, Graphite at 159.99 is
  // quartz.
  const movement = price >= 300 ? 'Automatic' : 'Quartz';
  // The order of the fields decides the picture's file name. Petal gives
  // watch-leather-blush-rose-pearl-crystals; in a men's watch `crystals` is false and adds no
  // word. The background follows from the dial and is left out of the name.
  const look: Look = {
    kind: 'watch',
    ...band.look,
    metal,
    dial: COLOURS[dial].hex,
    crystals: wearer === 'womens',
    background: COLOURS[dial].backdrop,
  };
  // The keys of `WEARERS` become part of the category link, so renaming one changes the link that
  // `trailTo` receives. Petal lands in womens-leather-watches, while link and two-tone bands share
  // the bracelet category. The colour attribute is the family of the dial, not of the strap: Pearl
  // is listed as White & Cream.
  return {
    design,
    price,
    terms,
    brand: BRANDS.watches,
    category: `${wearer}-${isLeather ? 'leather' : 'bracelet'}-watches`,
    genericName: `${design} ${dial} Dial ${label} Watch`,
    name: `${design} ${label} ${movement} Watch with ${dial} Dial and ${band.name}, ${diameter}`,
    looks: [look],
    story,
    highlights: [
      `${movement} movement with a two-year warranty`,
      'Scratch-resistant sapphire crystal',
      isLeather ? 'Quick-release strap of full-grain leather' : 'Comes with a tool to remove links',
    ],
    facts: {
      Case: { Material: CASES[metal], Diameter: diameter, Dial: dial, 'Water Resistance': '5 ATM' },
      Details: { Movement: movement, Band: band.name, Warranty: '2 years' },
    },
    attributes: { color: COLOURS[dial].family, material: isLeather ? 'Leather' : 'Steel' },
  };
}

/**
 * Women's rows come first and take skus 7200001 to 7200013, so the men's begin at 7200014. A row
 * added to `womens` moves every men's sku up by one.
 */
export const watches = [
  ...womens.map((row) => watch('womens', row)),
  ...mens.map((row) => watch('mens', row)),
];
