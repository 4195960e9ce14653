/*
 * Describes pictures as data and derives their file names from it. A `Look` goes through
 * `lookName`, which translates colours back from hex, and `pictureOf` makes a path of the result.
 * `COLOURS` supplies both the hex values that go into looks and the names that come out.
 */
import type { MediaPath } from './product.ts';

export type Metal = 'gold' | 'rose' | 'silver';
export type Stone = 'ruby' | 'sapphire' | 'emerald' | 'amethyst' | 'diamond' | 'opal';
export type Cut = 'round' | 'oval' | 'pear' | 'cushion' | 'emerald' | 'marquise';
export type Backdrop = 'ivory' | 'blush' | 'mist' | 'lilac' | 'sage';

/** The description from which one picture is drawn. */
export interface Look {
  kind: string;
  background: Backdrop;
  [attribute: string]: string | boolean;
}

/** Named after what it shows, so that products with the same view share one file. */
export function lookName({ background, ...look }: Look) {
  // Words follow the order in which the fields were written, so reordering a look renames its
  // file. The background is left out: looks that differ in nothing else share a name, so it has to
  // follow from the other fields. A true flag adds its own name, a false one an empty word.
  const words = Object.entries(look).map(([attribute, value]) => {
    if (typeof value === 'boolean') return value ? attribute : '';
    // '#1f3160' becomes Navy, while a value such as 'rose' is not in the map and stays as it is.
    return colourNamesByHex.get(value) ?? value;
  });
  // Empty words are dropped before joining, or they would leave doubled hyphens.
  return words.filter(Boolean).join('-').toLowerCase();
}

export const pictureOf = (look: Look): MediaPath => `products/${lookName(look)}.webp`;

/** Product and review pictures are 1024 wide and have a twin that is 400 wide. */
export const smallTwinOf = (picture: MediaPath): MediaPath =>
  picture.replace(/\.webp$/, '-400.webp');

const dye = (hex: string, family: string, backdrop: Backdrop) => ({ hex, family, backdrop });

export const COLOURS = {
  Black: dye('#26262b', 'Black & Gray', 'ivory'),
  Charcoal: dye('#4a4d55', 'Black & Gray', 'mist'),
  Dove: dye('#b4b7bd', 'Black & Gray', 'lilac'),
  Ivory: dye('#f3ecdf', 'White & Cream', 'blush'),
  Pearl: dye('#fbf8f2', 'White & Cream', 'mist'),
  Sand: dye('#d9c3a1', 'Brown', 'sage'),
  Camel: dye('#c58f55', 'Brown', 'ivory'),
  Cognac: dye('#8f4f2a', 'Brown', 'ivory'),
  Espresso: dye('#4b3026', 'Brown', 'ivory'),
  Blush: dye('#e9b4ad', 'Pink', 'blush'),
  Rosewood: dye('#b8636f', 'Pink', 'blush'),
  Coral: dye('#e6785f', 'Orange & Yellow', 'ivory'),
  Terracotta: dye('#b9583a', 'Orange & Yellow', 'ivory'),
  Saffron: dye('#dda431', 'Orange & Yellow', 'ivory'),
  Scarlet: dye('#b91f32', 'Red', 'blush'),
  Burgundy: dye('#722238', 'Red', 'blush'),
  Plum: dye('#57305f', 'Purple', 'lilac'),
  Lavender: dye('#b3a1d3', 'Purple', 'lilac'),
  Navy: dye('#1f3160', 'Blue', 'mist'),
  Cobalt: dye('#2853b4', 'Blue', 'mist'),
  Sky: dye('#9cc0de', 'Blue', 'mist'),
  Teal: dye('#22737e', 'Green', 'ivory'),
  Forest: dye('#25533f', 'Green', 'sage'),
  Olive: dye('#6f7543', 'Green', 'sage'),
  Sage: dye('#a3b89c', 'Green', 'sage'),
};
export type Colour = keyof typeof COLOURS;

/**
 * Hex values must stay unique: with two alike, the later colour would give its name to both.
 * `lookName` reads this constant, so it can run only once the module has loaded.
 */
const colourNamesByHex = new Map(Object.entries(COLOURS).map(([name, { hex }]) => [hex, name]));
