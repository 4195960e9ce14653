import type { ProductSet } from './product.ts';
import { productNamed } from './products.ts';

/** One product of every kind that a screen treats differently, for tests and seeded customers. */
export const notable = {
  /** No options, no badge, too cheap for instalments. */
  plain: productNamed('Everyday'),
  /** One colour row, in which Scarlet is sold out. */
  singleLevel: productNamed('Mayfield'),
  /** One gemstone row, in which Emerald is sold out. */
  byGemstone: productNamed('Birthstone'),
  /** Navy is sold out in 2X, Forest in S. */
  colourAndSize: productNamed('Garden Party'),
  metalAndSize: productNamed('Aurora'),
  /** Size 5 is sold out. */
  sizesOnly: productNamed('Celeste'),
  clearance: productNamed('Lagoon'),
  withBadge: productNamed('Nerissa'),
  withInstalments: productNamed('Halcyon'),
  /** Costs as much as others that have them. */
  withoutInstalments: productNamed('Redcurrant'),
  overOneThousand: productNamed('Lumiere'),
  outOfStock: productNamed('Keepsake'),
  /** A ring with sizes, and the first member of `rubySuite`. */
  withVideo: productNamed('Amara'),
  buyMoreSaveMore: productNamed('Fig & Cassis'),
  buyMoreByColour: productNamed('Cloudsoft'),
  buyMoreByColourAndSize: productNamed('Sienna'),
  withTextAmounts: productNamed('Polaris'),
  /** Two pages of reviews with every score, more than twenty of them with photos. */
  muchReviewed: productNamed('Capri'),
  /** Neither reviews nor questions. */
  unreviewed: productNamed('Evergreen'),
};

export const rubySuite: ProductSet = {
  id: '9000001',
  members: ['Amara', 'Amara Grand', 'Amara Petite'].map(productNamed),
  percentOff: 15,
};

export const productSets = [rubySuite];
