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

/** A variant is asked for with `?selectedValues={…}` behind its `productID`. */
export interface ProductDetailPayload extends ProductIdPayload {
  isRefresh?: boolean;
}

export interface WishlistPagePayload extends PagePayload {
  pageSize: number;
}
