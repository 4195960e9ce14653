import type { Amount } from './common';

export interface WishlistProduct {
  sku: string;
  name: string;
  /** One address, despite the name. */
  images: string;
  image?: string;
  price: { current: Amount; sale: { preSaleValue: Amount } };
  isClearance: boolean;
  stock: { stockLevel: number };
  wishlistItemId: string;
}

export interface WishlistEntry {
  product: WishlistProduct;
}

/** Kept on the device only. */
export interface WishlistCollection {
  product: WishlistEntry[];
  name: string;
}

export interface WishlistData {
  totalProduct: number;
  totalPages: number;
  products: WishlistEntry[];
}

export interface WishlistChangeRequest {
  /** A page's sku or a variant's `productId`. */
  productCode: string;
}

export interface WishlistAddData {
  wishlist_id: string;
  /** The whole wishlist. */
  products: { product: Pick<WishlistProduct, 'sku' | 'wishlistItemId'> }[];
}

export interface MoveToCartRequest {
  productId: string;
  quantity: number;
}
