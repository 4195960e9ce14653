export interface PagePayload {
  /** From 0. */
  page: number;
}

export interface ListPayload extends PagePayload {
  filter?: string;
  sort?: string;
  search?: string;
}

export interface ProductListPayload extends ListPayload {
  /** The category's link. */
  link?: string;
}

export interface ProductIdPayload {
  productID: string;
}

export interface ProductDetailPayload extends ProductIdPayload {
  /** Asks for the variant with these values. They are plain: the request escapes them. */
  selectedValues?: readonly (readonly [optionId: string, value: string])[];
  isRefresh?: boolean;
}

export interface WishlistChangePayload {
  productCode: string;
  /** Where `productCode` is a variant's: the sku by which lists know it. It is not sent. */
  listedAs?: string;
}

export interface WishlistPagePayload extends PagePayload {
  pageSize: number;
}
