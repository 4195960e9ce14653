import type { ReviewListPayload } from '@/foundation/payloads/partners';
import type { YotPoReview, YotPoReviewList } from '@/foundation/records/reviews';

export interface ReviewChoices {
  /** "<field>:<direction>", or empty for the service's own order. */
  sort: string;
  /** Numbers of stars, or empty for all. */
  filter: number[];
}

export const NO_CHOICES: ReviewChoices = { sort: '', filter: [] };

export interface ShownReviews extends ReviewChoices {
  reviews: YotPoReview[];
  /** Of the reviews that match the filter. */
  total: number;
  /** Absent once all of them are there. */
  nextPage?: number;
}

export const startingOver = ({ sort, filter }: ReviewChoices): ShownReviews => ({
  sort,
  filter,
  reviews: [],
  total: 0,
  nextPage: 1,
});

export const NO_REVIEWS: ShownReviews = { ...startingOver(NO_CHOICES), nextPage: undefined };

export function nextRequest(
  sku: string,
  { sort, filter, nextPage }: ShownReviews,
): ReviewListPayload | undefined {
  if (!nextPage) return undefined;
  return { sku, page: nextPage, ...(sort && { sort }), ...(filter.length > 0 && { filter }) };
}

export function withPage(
  shown: ShownReviews,
  page: number,
  answer: Partial<YotPoReviewList> | undefined,
): ShownReviews {
  const arrived = answer?.reviews ?? [];
  // A review written since the last page pushes one of that page onto this one.
  const known = new Set(shown.reviews.map(({ id }) => id));
  const reviews = [...shown.reviews, ...arrived.filter(({ id }) => !known.has(id))];
  const total = answer?.pagination?.total ?? shown.total;
  const hasMore = arrived.length > 0 && reviews.length < total;
  return { ...shown, reviews, total, nextPage: hasMore ? page + 1 : undefined };
}
