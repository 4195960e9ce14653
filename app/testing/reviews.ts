/*
 * Path patterns for the review service's calls, and builders of complete review and question
 * records, so that a test spells out only what matters to it.
 */
import type { YotPoQuestion, YotPoReview } from '@/foundation/records/reviews';

/** The calls of the review service, for the shop's control. */
export const REVIEW_CALLS = {
  reviews: { path: '/v1/widget/*/reviews.json' },
  questions: { path: '/products/*/questions' },
  reviewVote: { path: '/reviews/*' },
  answerVote: { path: '/answers/*' },
  reviewPost: { path: '/v1/widget/reviews' },
  questionPost: { path: '/questions' },
  token: { path: '/oauth/token' },
};

/**
 * `fields` is spread last, so it replaces any default, even the id.
 */
export const aReview = (id: number, fields?: Partial<YotPoReview>): YotPoReview => ({
  id,
  score: 5,
  title: `Title ${id}`,
  content: `Review ${id}`,
  created_at: '2026-03-05T12:00:00',
  user: { display_name: 'Ada' },
  votes_up: 3,
  votes_down: 1,
  ...fields,
});

/**
 * Each answer's id is also its number of up-votes: ids 2 and 7 give answers with 2 and 7 votes, in
 * that order.
 */
export const aQuestion = (content: string, ...answerIds: number[]): YotPoQuestion => ({
  content,
  created_at: '2026-03-05T12:00:00',
  asker: { display_name: 'Ada' },
  sorted_public_answers: answerIds.map((id) => ({
    id,
    content: `Answer ${id}`,
    votes_up: id,
    votes_down: 0,
  })),
});
