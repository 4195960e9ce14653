/*
 * Types the sections of a home page and the banners, products and rows inside them.
 * `HomeSectionContents` pairs each section name with its contents, and `HomeSection` turns that
 * table into a union told apart by `type`. Banners extend `BannerTarget`, so code that follows one
 * needs only `type`, `title` and `link`, whichever section it sits in. `HomeResources` holds the
 * wishlist and cart previews separately, because the sections of those names declare no contents
 * of their own.
 */
import type { WishlistInfo } from './catalogue';
import type { Amount, SwatchImages } from './common';
import type { WishlistEntry } from './wishlist';

/** Where a banner leads: product list, product, web page, auction list or auction. */
export type HomeBannerType = 'fpcplp' | 'fpcpdp' | 'webview' | 'zaplp' | 'zapdp';

export interface BannerTarget {
  type: HomeBannerType;
  title: string;
  link: string;
}

export interface HomeBanner extends BannerTarget {
  image: string;
}

export interface HomeProduct {
  sku: string;
  name: string;
  images: SwatchImages;
  price: { current: Amount };
  wishlistInfo: WishlistInfo;
}

export interface TrendingItem {
  name: string;
  image: string;
  link: string;
}

export interface BestSellerTab {
  name: string;
  link: string;
  products: HomeProduct[];
}

export interface HomeBrandRow {
  name: string;
  image: string;
  link: string;
  data: HomeBanner[];
}

export interface UniqueSellingPointEntry {
  /** An SVG address. */
  image: string;
  title: string;
  description: string;
  /** Not null when the point is linked. */
  type: string | null;
  link: string;
}

export interface TrustWidgetsData {
  trustpilot: { providerLink: string; reviewsCount: number; rating: number; ratingLabel: string };
  google: { providerLink: string; reviewsCount: number; rating: number };
}

/** What each type of section carries. Aspect ratios are width over height. */
interface HomeSectionContents {
  /** `swipeTimer` is in seconds. */
  hero: { data: HomeBanner[]; aspectRatio: number; swipeable: boolean; swipeTimer: number };
  offer: { data: HomeBanner[]; aspectRatio: number };
  spotlightDeals: { data: HomeBanner[]; aspectRatio: number };
  price: { data: HomeBanner[] };
  /**
   * One banner, not an array as in `hero` or `offer`, so narrow on the section's `type` before
   * looping over `data`.
   */
  list: { data: HomeBanner; aspectRatio: number };
  liveTV: { data: { urlStreamingHLS: string } };
  /**
   * `unknown` adds nothing to the intersection in `HomeSection`, so a section typed this way has
   * just `position`, `type` and `title`.
   */
  currentlyOnAir: unknown;
  categories: unknown;
  wishlist: unknown;
  cart: unknown;
  recommendation: unknown;
  nourios: { aspectRatio: number };
  recentlyViewed: unknown;
  trovella: { products: HomeProduct[]; image: string; titleColor: string; viewMore: HomeBanner };
  tlv: {
    products: HomeProduct[];
    /** Seconds since 1970. */
    endTime: number;
    backgroundColor: string;
    viewMore: HomeBanner;
  };
  trending: { data: TrendingItem[] };
  best: { data: BestSellerTab[] };
  brand: { data: HomeBrandRow[]; viewMore: HomeBanner; shopMore?: unknown };
  ups: { data: UniqueSellingPointEntry[] };
  trustBuilder: { data: { image: string }[] };
  trust: { data: TrustWidgetsData };
}

export type HomeSectionType = keyof HomeSectionContents;

/** Any section, or with a type argument that one: `HomeSection<'hero'>`. */
export type HomeSection<Type extends HomeSectionType = HomeSectionType> = {
  /**
   * Builds one object type per section name, then the index `[Type]` picks from them, giving a
   * union when `Type` is one. A check such as `section.type === 'hero'` therefore makes
   * `swipeTimer` readable. A name added to `HomeSectionContents` joins the union without a change
   * here.
   */
  [Each in Type]: {
    position: number;
    type: Each;
    title?: string | null;
  } & HomeSectionContents[Each];
}[Type];

export interface CartPreviewProduct {
  sku: string;
  name: string;
  quantity: number;
  price: { current: Amount };
  images: string[];
}

export interface HomeResources {
  wishlist: { totalProduct: number; products: WishlistEntry[] };
  cart: {
    orderSummary: { total: Amount; totalQuantity: number };
    products: CartPreviewProduct[];
  };
}
