/*
 * Puts together the home page as an ordered list of sections, from banners and shelves of the
 * catalogue and from live shop state. `homeFeed` is the way in: it takes the list from
 * `sectionsOf` and numbers the sections by their place. Small helpers inside `sectionsOf` turn
 * catalogue banners and shelves into client records, with `targetOf` deciding where a tap leads.
 * The sale's end and the star lot are worked out on each call from the clock and the auctions, so
 * the feed changes without anything being stored.
 */
import type { HomeBanner, HomeSection } from '@/foundation/records/home';
import * as art from '../catalogue/banners.ts';
import type { Shelf } from '../catalogue/categories.ts';
import { HOUR, SECOND } from '../core/clock.ts';
import { isRunning } from '../model/auctions.ts';
import type { Shopper } from '../model/customers.ts';
import type { ShopState } from '../model/state.ts';
import { mediaUrl, pageUrl, sizedPicture, streamUrl } from '../model/urls.ts';
import { homeProduct } from './products.ts';

/**
 * Changing this also moves the end of the current sale, because sales are counted from the opening
 * of the shop and not recorded.
 */
const SALE_LENGTH = 8 * HOUR;
const PRODUCTS_IN_A_ROW = 8;
/** Fills its rows, on phones and on tablets. */
const SPOTLIGHTS = 4;

/**
 * The conditional makes `Omit` work on each member of the union by itself. A plain `Omit` on the
 * union would keep just the keys that the sections have in common and lose fields such as
 * `products`.
 */
type Unplaced<Section> = Section extends unknown ? Omit<Section, 'position'> : never;

/**
 * The form of `link` depends on the type: lists and auctions carry their link or filter unchanged,
 * while products and pages need a full URL.
 */
function targetOf(shop: ShopState, target: art.Target): Pick<HomeBanner, 'type' | 'link'> {
  switch (target.to) {
    case 'list':
      return { type: 'fpcplp', link: target.link };
    case 'product':
      return { type: 'fpcpdp', link: pageUrl(shop, `/p/${target.sku}.html`) };
    case 'page':
      return { type: 'webview', link: pageUrl(shop, target.path) };
    case 'auctions':
      return { type: 'zaplp', link: target.filter };
  }
}

/** The most valuable piece that is up for bids. */
function starLot(shop: ShopState): HomeBanner[] {
  // `filter` makes a new array, so sorting it leaves the order of `shop.auctions` alone.
  const byValue = shop.auctions
    .filter(isRunning)
    .sort((one, other) => other.article.unit.price - one.article.unit.price);
  // Gives a list of one or none, so the caller can spread it and nothing is added when no auction
  // is running.
  return byValue.slice(0, 1).map(({ id, article: { unit } }) => ({
    type: 'zapdp',
    title: 'Star Lot',
    image: mediaUrl(shop, unit.pictures[0]),
    link: id,
  }));
}

/** One sale follows the other. */
function saleEnd({ clock, openedAt }: ShopState) {
  // Counts the sales that are over. Nine hours after opening this is floor(9 / 8) = 1, so the
  // current sale ends at 2 × 8 = 16 hours. At exactly 8 hours the next sale has already begun, so
  // the end is always in the future.
  const salesSoFar = Math.floor((clock.now() - openedAt) / SALE_LENGTH);
  // The client gets whole seconds, while the clock counts in finer units.
  return Math.floor((openedAt + (salesSoFar + 1) * SALE_LENGTH) / SECOND);
}

function sectionsOf(shop: ShopState, shopper: Shopper): Unplaced<HomeSection>[] {
  const banner = ({ title, picture, target }: art.Banner): HomeBanner => ({
    title,
    image: mediaUrl(shop, picture),
    ...targetOf(shop, target),
  });
  // Returns `aspectRatio` and `data` together so that a section can spread them in.
  const bannerRow = ({ aspectRatio, banners }: { aspectRatio: number; banners: art.Banner[] }) => ({
    aspectRatio,
    data: banners.map(banner),
  });
  // Treats the shelf as a banner with a list target, so its link is built by the same rules as
  // other banners.
  const viewMore = ({ name, link, picture }: Shelf) =>
    banner({ title: name, picture, target: { to: 'list', link } });
  const firstOf = ({ products }: Shelf) =>
    products.slice(0, PRODUCTS_IN_A_ROW).map((product) => homeProduct(shop, shopper, product));
  // Kept apart because the spotlight section changes `data` afterwards. It appends the star lot
  // and keeps the last `SPOTLIGHTS` entries: with four banners and a star lot, the first banner
  // gives way; without a lot, the four banners stay.
  const spotlight = bannerRow(art.spotlightBanners);
  const { saleSection, trovellaSection, featureBanner } = art;

  // The order of this array is the order on the page. Sections without data here carry just their
  // type, and some a title, to mark their place.
  return [
    { type: 'categories', title: '' },
    { type: 'hero', ...bannerRow(art.heroBanners), swipeable: true, swipeTimer: 5 },
    { type: 'liveTV', data: { urlStreamingHLS: streamUrl(shop) } },
    { type: 'currentlyOnAir' },
    {
      type: 'tlv',
      title: 'Flash Sale',
      products: firstOf(saleSection.shelf),
      endTime: saleEnd(shop),
      backgroundColor: saleSection.backgroundColor,
      viewMore: viewMore(saleSection.shelf),
    },
    { type: 'recommendation' },
    { type: 'cart', title: 'Still in Your Cart' },
    { type: 'offer', ...bannerRow(art.offerBanners) },
    {
      type: 'trending',
      data: art.trendingShelves.map(({ name, link, picture }) => ({
        name,
        link,
        image: sizedPicture(shop, picture, 400),
      })),
    },
    {
      type: 'trovella',
      title: trovellaSection.shelf.name,
      products: firstOf(trovellaSection.shelf),
      image: mediaUrl(shop, trovellaSection.picture),
      titleColor: trovellaSection.titleColor,
      viewMore: viewMore(trovellaSection.shelf),
    },
    {
      type: 'best',
      data: art.bestSellerShelves.map((shelf) => ({
        name: shelf.name,
        link: shelf.link,
        products: firstOf(shelf),
      })),
    },
    { type: 'list', aspectRatio: featureBanner.aspectRatio, data: banner(featureBanner.banner) },
    { type: 'wishlist', title: 'From Your Wishlist' },
    { type: 'price', data: art.priceBanners.map(banner) },
    {
      type: 'spotlightDeals',
      ...spotlight,
      data: [...spotlight.data, ...starLot(shop)].slice(-SPOTLIGHTS),
    },
    {
      type: 'brand',
      data: art.brandRows.map(({ name, link, picture, banners }) => ({
        name,
        link,
        image: mediaUrl(shop, picture),
        data: banners.map(banner),
      })),
      viewMore: viewMore(art.moreBrands),
    },
    { type: 'recentlyViewed' },
    { type: 'nourios', aspectRatio: art.charityBanner.aspectRatio },
    {
      type: 'ups',
      data: art.sellingPoints.map(({ title, description, picture, path }) => ({
        title,
        description,
        image: mediaUrl(shop, picture),
        type: path ? 'webview' : null,
        link: path ? pageUrl(shop, path) : '',
      })),
    },
    {
      type: 'trustBuilder',
      data: art.trustPictures.map((path) => ({ image: mediaUrl(shop, path) })),
    },
    {
      type: 'trust',
      data: {
        trustpilot: {
          providerLink: pageUrl(shop, '/ratings/trustpilot'),
          reviewsCount: 48213,
          rating: 4.7,
          ratingLabel: 'Excellent',
        },
        google: {
          providerLink: pageUrl(shop, '/ratings/google'),
          reviewsCount: 12904,
          rating: 4.6,
        },
      },
    },
  ];
}

/**
 * Positions start at 0 and have no gaps, as they are added after the list is complete.
 */
export const homeFeed = (shop: ShopState, shopper: Shopper): HomeSection[] =>
  sectionsOf(shop, shopper).map((section, position) => ({ ...section, position }));
