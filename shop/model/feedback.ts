/*
 * Supplies the reviews and questions of a product and sums up the scores. The first request for a
 * product builds its feedback from the catalogue and stores it in `shop.feedback` under the sku;
 * later requests get that same object, so a change made to it shows up in the summary, which is
 * calculated anew at each call.
 */
import type { YotPoQuestion, YotPoReview, ReviewBottomline } from '@/foundation/records/reviews';
import type { Product } from '../catalogue/product.ts';
import { questionsOf, reviewsOf } from '../catalogue/reviews.ts';
import { isoText } from '../core/calendar.ts';
import { DAY } from '../core/clock.ts';
import { sumOf } from '../core/money.ts';
import type { ShopState } from './state.ts';
import { mediaUrl, sizedPicture } from './urls.ts';

/** Newest first. */
export interface Feedback {
  reviews: YotPoReview[];
  questions: YotPoQuestion[];
}

function seededFeedback(shop: ShopState, product: Product): Feedback {
  // Counts back from the shop's opening, not from the present, so the dates do not depend on when
  // the feedback is first requested.
  const dateOf = (daysAgo: number) => isoText(shop.openedAt - daysAgo * DAY);
  // Nothing is sorted here: the order of the catalogue's reviews is kept.
  const reviews = reviewsOf(product).map((seed) => ({
    id: seed.id,
    score: seed.score,
    title: seed.title,
    content: seed.content,
    created_at: dateOf(seed.daysAgo),
    user: { display_name: seed.author },
    votes_up: seed.votesUp,
    votes_down: seed.votesDown,
    images_data: seed.photos.map((photo) => ({
      thumb_url: sizedPicture(shop, photo, 400),
      original_url: mediaUrl(shop, photo),
    })),
  }));
  const questions = questionsOf(product).map(({ content, author, daysAgo, answer }) => ({
    content,
    created_at: dateOf(daysAgo),
    asker: { display_name: author },
    sorted_public_answers: [
      {
        id: answer.id,
        content: answer.content,
        votes_up: answer.votesUp,
        votes_down: answer.votesDown,
      },
    ],
  }));
  return { reviews, questions };
}

export function feedbackOn(shop: ShopState, product: Product) {
  const feedback = shop.feedback.get(product.sku) ?? seededFeedback(shop, product);
  shop.feedback.set(product.sku, feedback);
  return feedback;
}

export function bottomlineOf(shop: ShopState, product: Product): ReviewBottomline {
  const { reviews } = feedbackOn(shop, product);
  // Counts exact matches, so a score between two whole numbers would enter the average but none of
  // the five counts.
  const scoring = (score: number) => reviews.filter((review) => review.score === score).length;
  // Dividing by 1 when there are no reviews gives an average of 0 instead of NaN.
  const average = sumOf(reviews, ({ score }) => score) / (reviews.length || 1);
  // The average keeps one decimal: scores of 4, 5 and 5 give 4.666…, which becomes 46.67, then 47
  // and finally 4.7.
  return {
    average_score: Math.round(average * 10) / 10,
    total_review: reviews.length,
    star_distribution: {
      1: scoring(1),
      2: scoring(2),
      3: scoring(3),
      4: scoring(4),
      5: scoring(5),
    },
  };
}

export const ratingOf = (shop: ShopState, product: Product) =>
  bottomlineOf(shop, product).average_score;
