import { useIsInFront } from '@/components/basics/useIsInFront';
import { useEffectAsync } from '@/foundation/hooks/useEffectAsync';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ReviewedProduct } from '@/foundation/navigation/params/catalogue';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { readNumber } from '@/foundation/numbers';
import { YotPoQnAListAction, YotPoReviewListAction } from '@/state/actions/reviews';
import { useOnSignOut } from '@/state/listening';
import { useRequest } from '@/state/useRequest';
import { photosOf } from './feedbackFacts';
import type { ProductQuestionAnswerWidgetProps } from './ProductQuestionAnswerWidget';
import type { ProductReviewRatingWidgetProps } from './ProductReviewRatingWidget';
import { useAnswerVotes, useReviewVotes, type Tell } from './useVotes';

interface FeedbackOptions {
  /** Nothing is asked for without it. */
  sku?: string;
  product?: ReviewedProduct;
  /** How the outcome of a vote is shown. */
  tell?: Tell;
}

const longSnackbar: Tell = (text) => showSnackbar(text, { length: 'long' });

/**
 * The reviews and questions of a product's page, as the properties of its blocks. They are asked
 * for each time the page comes to the front, and stay on show until the answer replaces them.
 */
export function useProductFeedback({ sku, product, tell = longSnackbar }: FeedbackOptions) {
  const { navigate } = useNavigate();
  const isInFront = useIsInFront();
  const reviewRequest = useRequest(YotPoReviewListAction);
  const questionRequest = useRequest(YotPoQnAListAction);

  function ask() {
    if (!isInFront || !sku) return;
    void reviewRequest.send({ sku });
    void questionRequest.send({ sku });
  }

  useEffectAsync(ask, [isInFront, sku]);
  useOnSignOut(ask);

  const reviewList = reviewRequest.resultFor?.sku === sku ? reviewRequest.result : undefined;
  const questionList = questionRequest.resultFor?.sku === sku ? questionRequest.result : undefined;
  const { reviews, voting: reviewVoting } = useReviewVotes(reviewList?.reviews ?? [], { tell });
  const { questions, voting: answerVoting } = useAnswerVotes(questionList?.questions ?? [], {
    tell,
  });

  const ratingLine = {
    productRating: readNumber(reviewList?.bottomline?.average_score),
    totalReview: reviewList && (readNumber(reviewList.bottomline?.total_review) ?? reviews.length),
  };

  const reviewBlock: ProductReviewRatingWidgetProps = {
    ...ratingLine,
    ...reviewVoting,
    reviews,
    reviewsMedia: photosOf(reviews),
    onPressProductRate: () => navigate('WriteAReview', { productSKU: sku, product }),
    onPressProductReviewRatingViewAll: () => {
      if (sku) navigate('ProductReviewRating', { sku, product, reviews: reviewList && reviews });
    },
  };

  const questionBlock: ProductQuestionAnswerWidgetProps = {
    ...answerVoting,
    questionAnswers: questionList && questions,
    onPressProductQuestionAnswerViewAll: () => {
      const questionAnswers = questionList && { ...questionList, questions };
      if (sku) navigate('ProductQuestionAnswer', { sku, product, questionAnswers });
    },
  };

  return {
    ratingLine,
    reviewBlock,
    questionBlock,
    areReviewsKnown: reviewList !== undefined,
    areQuestionsKnown: questionList !== undefined,
  };
}
