/*
 * Describes three bracelet styles and a table of designs, and passes both to jewels, which joins
 * them into listings. A row picks its style by key and adds stone, cut, metal, price and optional
 * terms; noun, category, story and facts come from the style. Names, pictures and finishes are
 * worked out in jewels, so this code holds data only.
 */
import { AS_SEEN_ON_TV, BEST_SELLER, LIMITED, NEW } from '../listing.ts';
import { jewels } from './jewel.ts';
import type { JewelRow, JewelStyle } from './jewel.ts';

/**
 * The satisfies check keeps the literal keys, from which the rows take their permitted style
 * names. Bangles leave out isPaved, so their pictures end with a close-up of a single stone; the
 * other two styles get none.
 */
const styles = {
  tennis: {
    noun: 'Tennis Bracelet',
    category: 'tennis-bracelets',
    story: 'Forty-four matched stones in a supple line that pours over the wrist.',
    facts: { Length: '7.25 in', Clasp: 'Box with safety catch' },
    isPaved: true,
  },
  duo: {
    noun: 'Line Bracelet',
    category: 'alternating-bracelets',
    story: 'Color and white brilliants take turns, so that each makes the other look brighter.',
    facts: { Length: '7.25 in', Clasp: 'Box with safety catch' },
    isPaved: true,
  },
  bangle: {
    noun: 'Bangle',
    category: 'bangles',
    story:
      'A polished oval that follows the shape of the wrist, crowned with nine graduated stones.',
    facts: { 'Inner Size': '7 in', Clasp: 'Hidden hinge' },
  },
} satisfies Record<string, JewelStyle>;

const rows: JewelRow<keyof typeof styles>[] = [
  ['Match Point', 'tennis', 'diamond', 'round', 'silver', 2999, BEST_SELLER],
  ['Contessa', 'bangle', 'ruby', 'oval', 'gold', 159.99, AS_SEEN_ON_TV],
  ['Arcadia', 'duo', 'emerald', 'round', 'gold', 279.99],
  ['Riviera Blue', 'tennis', 'sapphire', 'round', 'silver', 329.99, NEW],
  ['Provence', 'tennis', 'amethyst', 'oval', 'rose', 89.99, { wasPrice: 129.99 }],
  ['Cirrus', 'bangle', 'amethyst', 'cushion', 'silver', 99.99],
  ['Harlequin', 'duo', 'ruby', 'round', 'silver', 229.99],
  ['Admiral', 'bangle', 'sapphire', 'cushion', 'silver', 149.99],
  ['Verdant', 'tennis', 'emerald', 'cushion', 'gold', 1599, LIMITED],
  ['Champagne', 'tennis', 'diamond', 'cushion', 'gold', 249.99, AS_SEEN_ON_TV],
  ['Minuet', 'duo', 'amethyst', 'round', 'silver', 69.99],
  ['Oasis', 'bangle', 'emerald', 'emerald', 'gold', 189.99, NEW],
  ['Crimson', 'tennis', 'ruby', 'oval', 'gold', 349.99],
  ['Santorini', 'duo', 'sapphire', 'oval', 'gold', 259.99, { wasPrice: 339.99 }],
  ['Aria', 'bangle', 'diamond', 'round', 'rose', 119.99, { otherMetals: ['gold', 'silver'] }],
  ['Shoreline', 'tennis', 'sapphire', 'cushion', 'gold', 179.99],
  ['Sonata', 'bangle', 'amethyst', 'pear', 'gold', 64.99],
  ['Waltz', 'bangle', 'emerald', 'pear', 'rose', 139.99],
  ['Rosette', 'duo', 'ruby', 'cushion', 'rose', 1149],
  ['Meridian', 'bangle', 'sapphire', 'marquise', 'gold', 699],
  ['Glade', 'duo', 'emerald', 'oval', 'silver', 244.99],
  ['Encore', 'bangle', 'ruby', 'pear', 'silver', 134.99, { wasPrice: 179.99 }],
];

/**
 * With no poses or sizes given, a bracelet has one unposed front picture and an undefined sizes
 * field.
 */
export const bracelets = jewels({ kind: 'bracelet', styles }, rows);
