import type { Amount, FilterGroup, SortOption, SwatchImages } from './common';

export interface ProductPrice {
  /** The selling price; 0 hides it. */
  current: Amount;
  /** The estimated retail value; 0 hides it. */
  original: Amount;
  sale: {
    /** The "was" price of a clearance item. */
    preSaleValue: Amount;
    /** A number (`35`) in lists, a ready text (`"35%"`, `""` for none) in the product detail. */
    savedPercentage: number | string;
  };
}

/** An instalment offer. */
export interface StavioInfo {
  count: number;
  /** One instalment. */
  price: Amount;
  /** False hides the offer. */
  status?: boolean;
}

export interface WishlistInfo {
  isInWishlist: boolean;
  wishlistId: string;
  wishlistItemId: string;
}

export interface CategoryNode {
  name: string;
  image: string;
  link: string;
  subcategories: CategoryNode[];
}

export interface CategoriesData {
  categories: CategoryNode[];
}

export interface ProductListItem {
  isProduct: true;
  sku: string;
  name: string;
  genericName: string;
  images: SwatchImages;
  rating: number;
  reviewCountPlp: number;
  price: ProductPrice;
  isClearance: boolean;
  /** `""` and `"Null"` mean none. */
  badge: string;
  stavio?: StavioInfo;
  wishlistInfo: WishlistInfo;
}

export interface ProductListBanner {
  isProduct: false;
  /** For the grid. */
  image: string;
  /** For the list. */
  imageList: string;
}

export type ProductListEntry = ProductListItem | ProductListBanner;

export interface ProductListData {
  products: ProductListEntry[];
  totalProduct: number;
  totalPages: number;
  filter: FilterGroup[];
  sort: SortOption[];
  /** The search text names a category, whose link is `categoryName`. */
  isCategory: boolean;
  categoryName: string;
}

export interface SearchSuggestion {
  suggestion: string;
  /** Sent as `search` of the next list. */
  link: string;
}

export interface SuggestedProduct {
  sku: string;
  name: string;
  image: string;
  price: Amount;
}

export interface SuggestSearchResult {
  suggestions: SearchSuggestion[];
  products: SuggestedProduct[];
}
