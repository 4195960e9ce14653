import type { AddressSearchRequest } from '../records/address';
import type { DYEngagement, DYEvent } from '../records/personalisation';
import type { PostQuestionRequest } from '../records/reviews';

export interface DYPageViewPayload {
  /** "HOMEPAGE", "PRODUCT", "CATEGORY", "CART" or "OTHER". */
  type?: string;
  /** Skus. */
  data: string[];
  /** The page's address in the web shop; its home page when absent. */
  url?: string;
  /** With `session`, the stored ids of the visitor. */
  server?: string;
  session?: string;
}

export interface DYCustomCodePayload extends DYPageViewPayload {
  type: string;
  selectors: string[];
}

export interface DYCollectEventPayload {
  events?: DYEvent[];
}

export interface DYEngagementPayload {
  engagements: DYEngagement[];
}

export interface AddressSearchPayload {
  countryISO: AddressSearchRequest['country_iso'];
  dataSets: AddressSearchRequest['datasets'];
  searchString: string[];
}

export interface AddressFormatPayload {
  globalAddressKey: string;
}

export interface SkuPayload {
  sku: string;
}

export interface ReviewListPayload extends SkuPayload {
  page?: number;
  /** For Yotpo "<field>:<direction>". */
  sort?: string;
  /** Numbers of stars. */
  filter?: number[];
}

export interface ReviewIdPayload {
  reviewID: string | number;
}

/** A vote on a review or on an answer. */
export type YotPoVoteRequest<Id extends 'reviewID' | 'answer_id'> = Record<Id, string | number>;

export interface YotPoQuestionRequest extends PostQuestionRequest {
  /** The review service's `access_token`. */
  utoken: string;
}

export type TurnToReviewPayload = Record<string, unknown>;
