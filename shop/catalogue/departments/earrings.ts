/*
 * Supplies the earring part of the catalogue as data: four styles with their shared wording, and a
 * table of designs that refer to them by key. Both go to jewels, which returns one listing for
 * each row in table order. The style settles the noun, category, story and facts, while the row's
 * stone, cut, metal and price settle the rest of the name, the pictures, the gemstone facts and
 * the brand.
 */
import { AS_SEEN_ON_TV, BEST_SELLER, LIMITED, NEW } from '../listing.ts';
import { jewels } from './jewel.ts';
import type { JewelRow, JewelStyle } from './jewel.ts';

/**
 * Facts are merged after Metal and Finish in the listing's details, so a key of either name here
 * would replace the general value. Hoops alone are paved and so go without the loose-stone
 * close-up that ends the pictures of the other styles.
 */
const styles = {
  stud: {
    noun: 'Stud Earrings',
    category: 'classic-studs',
    story: 'A matched pair in low baskets that sit close to the ear, from breakfast to bedtime.',
    facts: { Setting: 'Prong', Back: 'Push back' },
  },
  halo: {
    noun: 'Halo Earrings',
    category: 'halo-studs',
    story: 'The ease of a stud with the presence of an evening jewel, circled by white brilliants.',
    facts: { Setting: 'Halo', Back: 'Screw back' },
  },
  drop: {
    noun: 'Drop Earrings',
    category: 'drop-earrings',
    story:
      'Haloed stones sway below a white brilliant and light up the face with each turn of the head.',
    facts: { Drop: '1.1 in', Back: 'Push back' },
  },
  hoop: {
    noun: 'Hoop Earrings',
    category: 'hoop-earrings',
    story: 'Slim, feather-light hoops, lined with stones all the way round.',
    facts: { Diameter: '1.25 in', Back: 'Hinged snap' },
    isPaved: true,
  },
} satisfies Record<string, JewelStyle>;

/**
 * Metal and stone together choose the picture's background: Clover, an emerald in gold, gets
 * ivory, while Amara Petite, a ruby in gold, keeps the ruby's own backdrop.
 */
const rows: JewelRow<keyof typeof styles>[] = [
  ['Amara Petite', 'halo', 'ruby', 'oval', 'gold', 119.99, BEST_SELLER],
  ['Capri', 'drop', 'sapphire', 'pear', 'silver', 189.99, AS_SEEN_ON_TV],
  ['Everyday', 'stud', 'amethyst', 'round', 'silver', 19.99],
  ['Full Moon', 'hoop', 'diamond', 'round', 'gold', 89.99, BEST_SELLER],
  ['Envy', 'drop', 'emerald', 'emerald', 'gold', 929, LIMITED],
  ['Pixie', 'stud', 'opal', 'round', 'rose', 34.99, NEW],
  ['Forever', 'stud', 'diamond', 'round', 'silver', 799],
  ['Tango', 'drop', 'ruby', 'pear', 'gold', 209.99],
  ['Cornflower', 'halo', 'sapphire', 'cushion', 'silver', 139.99, { wasPrice: 189.99 }],
  ['Fiesta', 'hoop', 'ruby', 'round', 'rose', 79.99],
  ['Clover', 'stud', 'emerald', 'cushion', 'gold', 89.99],
  ['Opera', 'drop', 'amethyst', 'marquise', 'rose', 59.99],
  ['Snowfall', 'halo', 'diamond', 'round', 'rose', 99.99, AS_SEEN_ON_TV],
  ['Siren', 'drop', 'opal', 'oval', 'gold', 109.99],
  ['Mariner', 'stud', 'sapphire', 'oval', 'gold', 69.99],
  ['Garland', 'hoop', 'emerald', 'round', 'gold', 119.99, NEW],
  ['Cherry', 'stud', 'ruby', 'round', 'silver', 49.99],
  ['Pansy', 'halo', 'amethyst', 'pear', 'gold', 44.99, { wasPrice: 64.99 }],
  ['Chandelle', 'drop', 'diamond', 'pear', 'silver', 1399],
  ['Bayside', 'hoop', 'sapphire', 'round', 'silver', 84.99],
  ['Eden', 'halo', 'emerald', 'round', 'silver', 149.99],
  ['Prism', 'halo', 'opal', 'cushion', 'silver', 79.99],
  ['Thistle', 'hoop', 'amethyst', 'round', 'rose', 39.99],
  ['Kiss', 'stud', 'ruby', 'pear', 'rose', 64.99, NEW],
  ['Midnight', 'drop', 'sapphire', 'oval', 'rose', 174.99],
  ['Willow', 'drop', 'emerald', 'marquise', 'silver', 184.99, { wasPrice: 249.99 }],
  ['Damson', 'stud', 'amethyst', 'emerald', 'gold', 24.99],
  ['Glimmer', 'stud', 'diamond', 'cushion', 'gold', 59.99, BEST_SELLER],
  ['Pearlescent', 'drop', 'opal', 'marquise', 'rose', 74.99],
  ['Flamenco', 'halo', 'ruby', 'marquise', 'silver', 129.99],
  ['Marquesa', 'halo', 'sapphire', 'marquise', 'gold', 589],
  ['Sprig', 'stud', 'emerald', 'pear', 'rose', 84.99],
  ['Ballroom', 'drop', 'ruby', 'cushion', 'silver', 194.99],
  ['Reverie', 'drop', 'amethyst', 'cushion', 'gold', 54.99, AS_SEEN_ON_TV],
  ['Frost', 'hoop', 'diamond', 'round', 'silver', 69.99, { wasPrice: 99.99 }],
  ['Raindrop', 'stud', 'opal', 'pear', 'gold', 42.99],
];

/**
 * Style names are inferred from styles here, and a row naming any other style fails to compile. No
 * poses are given, so Everyday has two pictures, the front and the stone.
 */
export const earrings = jewels({ kind: 'earrings', styles }, rows);
