import type { ProductPrice, StavioInfo, WishlistInfo } from './catalogue';
import type { Amount, MediumImages, Picture, ProductSpecificationGroup } from './common';

/** One sku of the item on air. */
export interface OnAirProduct {
  ID: string;
  name: string;
  rating: number;
  images: string[];
  /** Used when `images` is empty. */
  imagesMobile: Picture[];
  /** The option, and for two-level items the choice; "Buy All" marks a bundle. */
  attributes: [string] | [string, string];
  stock: number;
  /** 0 except on bundles. */
  productStockBuyAll: number;
  price: Amount;
  startPrice: Amount;
  isStavio: boolean;
  stavioNo: number;
  emiPrice: Amount;
  /** The members of a two-level bundle, inside one more list. */
  productIds: string[][];
  link: string;
  /** HTML. */
  shortDescription: string;
  /** HTML. */
  longDescription: string;
  features: ProductSpecificationGroup[];
}

export interface OnAirInstalments {
  installmentsAmount: Amount;
  installmentsNumber: number;
}

/** The item on air. */
export interface LiveTv {
  /** Empty when nothing is on air. */
  products: OnAirProduct[];
  productIDs: string[];
  currentPrice: Amount;
  startPrice: Amount;
  stavioInfo: OnAirInstalments & { hasStavio: boolean };
}

export interface LiveTvData {
  data: { liveTv: LiveTv };
}

export interface LiveTvTreeProduct {
  /** The choice's label; for one-level items the option's. */
  productAttributeValue: string;
  productID: string;
  productStock: number;
  productStockBuyAll: number;
  price: Amount;
  startPrice: Amount;
}

export interface LiveTvTreeGroup {
  productAttributeValue: string;
  products: LiveTvTreeProduct[];
}

export interface LiveTvUpdateMessage {
  status: number;
  productID: string;
  currentPrice: Amount;
  startPrice: Amount;
  stavio: { isSVAuction: boolean; emiCount: number; emiPrice: Amount };
  stavioInfo: OnAirInstalments;
  /** The whole item, sold-out entries included. A one-level item is one group. */
  productTree: LiveTvTreeGroup[];
}

export interface LiveTvEndMessage {
  status: 11;
  productID: string;
}

export type LiveTvPubNubMessage = LiveTvUpdateMessage | LiveTvEndMessage;

export interface LiveTvFastBuyOrder {
  /** A SKU, or the members of a bundle. */
  productId: string | string[];
  quantity: number;
  isBuyAll: boolean;
  signifydFingerprint: string;
  isStavio: boolean;
}

interface RecentProduct {
  stockCode: string;
  name: string;
  productImages: MediumImages;
  rating: number;
  price: ProductPrice;
  isClearance: boolean;
  stavio?: StavioInfo;
  isAvailable: boolean;
}

export interface RecentlyOnAirVariant extends RecentProduct {
  /** The label; exactly "Buy All" for a bundle. */
  brainstormText: string;
  /** The members of a bundle. */
  productIds: string[];
}

export interface RecentlyOnAirVariantGroup {
  groupBrainstormText: string;
  auctionItem: RecentlyOnAirVariant[];
}

export interface RecentlyOnAirItem extends RecentProduct {
  /** False for a banner, which has `image`. */
  isProduct: boolean;
  image?: string;
  badge: string;
  wishlistInfo: WishlistInfo;
  singleGroup: RecentlyOnAirVariant[];
  multiGroup: RecentlyOnAirVariantGroup[];
  buyAllDiscount: number;
  shippingCharges: number;
}

export interface RecentItemsData {
  productList: RecentlyOnAirItem[];
}

export interface RecentlyOnAirHourSlot {
  calendarDate: { date: string; meridiem: string; timeZone: string };
  titleName: string;
  stockListDetail: RecentlyOnAirItem[];
}

export interface MessageToHostRequest {
  userComments: string;
  /** An e-mail address or ten digits. */
  customerEmailAddress?: string;
}
