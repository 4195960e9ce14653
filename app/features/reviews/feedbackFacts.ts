/* What the pages say of reviews and questions. The service may leave out any field. */
import { readNumber } from '@/foundation/numbers';
import type { YotPoAnswer, YotPoQuestion, YotPoReview } from '@/foundation/records/reviews';

export const photosOf = (reviews: readonly YotPoReview[]) =>
  reviews.flatMap(({ images_data }) => images_data ?? []).filter((photo) => photo !== null);

/** Only the first answer is shown and voted on. */
export const shownAnswerOf = (question: YotPoQuestion): YotPoAnswer | undefined =>
  question.sorted_public_answers?.[0];

/** One decimal, halves up. `toFixed` alone would turn 4.35 into 4.3. */
export const averageText = (average: number) => (Math.round(average * 10) / 10).toFixed(1);

export const countOf = (count: unknown) => readNumber(count) ?? 0;
