/** Money as the back end sends it: `19.99`, `"19.99"`, `"$19.99"` or `"1,299.00"`. */
export type Amount = number | string;

/** The body of every `/api/v1` response. The partner services have no envelope. */
export interface ApiResponse<Data = unknown> {
  data: Data;
  message: string | null;
  /** Null on success. */
  errorCode: string | null;
  requestId: string;
}

export interface ErrorBody {
  /** DELETE calls carry their text here. */
  data: { errorMessage: string } | null;
  message: string;
  errorCode: string;
  requestId: string;
}

export type EmptyRecord = Record<string, never>;

export interface Picture {
  url: string;
}

export interface SwatchImages {
  swatch: Picture[];
}

export interface MediumImages {
  medium: Picture[];
}

export interface FilterOption {
  label: string;
  value: string;
  selected: boolean;
}

export interface FilterGroup {
  /** The group's label. */
  category: string;
  /** The group's key in a filter text. */
  attributeId: string;
  isSingleSelector: boolean;
  params: FilterOption[];
}

export interface SortOption {
  label: string;
  value: string;
  selected: boolean;
}

export interface ProductSpecificationGroup {
  category?: string | null;
  featureItems: { key: string; value: string }[];
}

export interface StatusData {
  status: boolean;
}

export interface MessageData {
  message: string;
}
