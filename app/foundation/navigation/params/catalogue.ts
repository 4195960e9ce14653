import type { SwatchImages } from '@/foundation/records/common';
import type { YotPoQuestionList, YotPoReview } from '@/foundation/records/reviews';

/** The text that the field starts with. */
export type SearchParams = { text?: string };

export type ProductListParams = {
  title?: string;
  link?: string;
  url?: string;
  search?: string;
  isDeepLink?: boolean;
  /** The route that opened the list. */
  screen?: string;
};

/** All but `sku` tell the page the way back. A list's own parameters are handed back to it. */
export type ProductDetailParams = ProductListParams & {
  sku: string;
  /** Of the product page whose recommendation was opened. */
  previousTitle?: string;
  previousSku?: string;
};

export type FullScreenVideoParams = { video?: string };

/** A product's record, an auction's, or an order's line, whose `images` is one address. */
export type ReviewedProduct = {
  sku?: string;
  name?: string;
  link?: string;
  images?: SwatchImages | string;
};

export type ReviewScreenParams = {
  /** `reviews` is absent while the opening page has had no response, and empty if there are none. */
  ProductReviewRating: { sku?: string; product?: ReviewedProduct; reviews?: YotPoReview[] };
  ProductQuestionAnswer: {
    sku?: string;
    product?: ReviewedProduct;
    questionAnswers?: YotPoQuestionList;
  };
  WriteAReview: { productSKU?: string; product?: ReviewedProduct };
};
