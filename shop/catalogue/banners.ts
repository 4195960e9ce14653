import { BRANDS } from './brands.ts';
import { linkFor, shelfAt } from './categories.ts';
import { notable } from './notable.ts';
import type { MediaPath } from './product.ts';

/** Where a tap leads. */
export type Target =
  | { to: 'list'; link: string }
  | { to: 'product'; sku: string }
  | { to: 'page'; path: string }
  | { to: 'auctions'; filter: string };

export interface Banner {
  title: string;
  picture: MediaPath;
  target: Target;
}

const art = (name: string): MediaPath => `banners/${name}.webp`;
const list = (link: string): Target => ({ to: 'list', link });
const page = (path: string): Target => ({ to: 'page', path });
const auctionsOf = (category: string): Target => ({
  to: 'auctions',
  filter: `categoryname=${category}`,
});

const banner = (title: string, name: string, target: Target): Banner => ({
  title,
  picture: art(name),
  target,
});

const shelfBanner = (link: string, name = link) => banner(shelfAt(link).name, name, list(link));

export const heroBanners = {
  aspectRatio: 3 / 2,
  banners: [
    banner('The Ruby Edit', 'hero-ruby', list('ruby-jewelry')),
    banner('Midnight Sapphires', 'hero-sapphire', list('sapphire-jewelry')),
    banner('$1 Auctions', 'hero-auctions', auctionsOf('Rings')),
    banner('The Mayfield Bag', 'hero-bag', { to: 'product', sku: notable.singleLevel.sku }),
    banner('Watches', 'hero-watches', list('watches')),
  ],
};

export const offerBanners = {
  aspectRatio: 3,
  banners: [
    shelfBanner('clearance', 'offer-clearance'),
    banner('Stavio', 'offer-stavio', page('/faqs.html')),
    banner('Buy More, Save More', 'offer-candles', {
      to: 'product',
      sku: notable.buyMoreSaveMore.sku,
    }),
  ],
};

/** The one banner that fills a row of the home page. */
export const featureBanner = { aspectRatio: 2, banner: shelfBanner('new-arrivals') };

export const spotlightBanners = {
  aspectRatio: 1,
  banners: ['emerald-jewelry', 'opal-jewelry', 'amethyst-jewelry', 'diamond-jewelry'].map((link) =>
    shelfBanner(link),
  ),
};

/** Three wide to four high. */
export const priceBanners = [
  ...[25, 50, 100, 200, 500].map((limit) => shelfBanner(`under-${limit}`)),
  shelfBanner('luxury'),
];

export const trendingShelves = [
  'halo-rings',
  'tennis-bracelets',
  'pearl-necklaces',
  'drop-earrings',
  'quilted-bags',
  'womens-watches',
  'midi-dresses',
  'candles',
].map(shelfAt);

export const bestSellerShelves = ['rings', 'necklaces', 'earrings', 'watches', 'handbags'].map(
  shelfAt,
);

export const trovellaSection = {
  picture: art('trovella'),
  titleColor: '#F6E7BF',
  shelf: shelfAt('trovella'),
};

export const saleSection = { backgroundColor: '#5A1226', shelf: shelfAt('clearance') };

function brandRow(name: string, links: string[]) {
  const link = linkFor(name);
  const banners = links.map((shelf) => shelfBanner(shelf, `${link}-${shelf}`));
  return { name, link, picture: art(`brand-${link}`), banners };
}

/** A square mark for each brand, and cards that are three wide to four high. */
export const brandRows = [
  brandRow(BRANDS.fineJewelry, ['bridal-rings', 'riviere-necklaces', 'drop-earrings']),
  brandRow(BRANDS.watches, ['womens-watches', 'mens-watches', 'watches']),
  brandRow(BRANDS.leatherAndHome, ['totes', 'candles', 'table-lamps']),
];

export const moreBrands = shelfAt('exclusive-brands');

export interface UniqueSellingPointEntry {
  title: string;
  description: string;
  /** An SVG document. */
  picture: MediaPath;
  /** A page of the web shop. */
  path?: string;
}

export const sellingPoints: UniqueSellingPointEntry[] = [
  {
    title: 'Fast Shipping',
    description: 'Most orders leave us within a day',
    picture: 'icons/shipping.svg',
    path: '/shippingpolicies.html',
  },
  {
    title: '30-Day Returns',
    description: 'Not in love? Send it back',
    picture: 'icons/returns.svg',
    path: '/returns.html',
  },
  {
    title: 'Pay with Stavio',
    description: 'Up to five payments, no interest',
    picture: 'icons/instalments.svg',
    path: '/faqs.html',
  },
  {
    title: 'Genuine Gems',
    description: 'Checked by our own gemologists',
    picture: 'icons/gem.svg',
  },
];

/** Squares. */
export const trustPictures = ['source', 'craft', 'price', 'giving'].map((name) =>
  art(`trust-${name}`),
);

export const charityBanner = { aspectRatio: 2, picture: art('nourio'), meals: '52,480,000 meals' };

/** Pictures between the products of a list, for its two layouts. */
export const listBanners = ['stavio', 'auctions'].map((name) => ({
  grid: art(`grid-${name}`),
  list: art(`row-${name}`),
}));

export const auctionBanners = {
  list: { aspectRatio: 3, banner: banner('Ring Auctions', 'offer-auctions', auctionsOf('Rings')) },
  grid: {
    aspectRatio: 1,
    banners: ['Rings', 'Necklaces', 'Earrings', 'Watches', 'Gemstones'].map((name) =>
      banner(name, `auctions-${linkFor(name)}`, auctionsOf(name)),
    ),
  },
  autoPayOn: { aspectRatio: 2, picture: art('auto-pay-on') },
  autoPayOff: { aspectRatio: 2, picture: art('auto-pay-off') },
};
