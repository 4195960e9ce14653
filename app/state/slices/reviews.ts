import type { SuccessAction } from '../actionRecords';
import { resultOf, empty, KEPT, noError, noStatus, tableSlice } from '../tableSlice';

const usual = { flag: 'onLoad', shared: 'result', statusOn: ['ERROR'], error: 'error' } as const;
const forgetsError = { ...usual, ERROR: { error: null } } as const;

/** A submitted review or question stores the whole SUCCESS action, or its FAIL's envelope. */
const written = {
  ...usual,
  statusOn: ['FAIL', 'ERROR'],
  FAIL: ({ result }: { result?: unknown }) => ({ result, error: null }),
} as const;
const stillOnShow = { onLoad: KEPT, result: KEPT } as const;

const reviewFields = {
  onLoad: false,
  result: empty<unknown>(),
  error: noError,
  statusReviews: noStatus,
  reviewVoteUp: empty<unknown>(),
  statusReviewVoteUp: noStatus,
  reviewVoteDown: empty<unknown>(),
  statusReviewVoteDown: noStatus,
  reviewFlag: empty<unknown>(),
  statusReviewFlag: noStatus,
  statusReview: noStatus,
};

export const YotPoReducer = tableSlice(
  {
    ...reviewFields,
    reviews: resultOf<'API_YOTPO_REVIEW_LIST'>(),
    questions: resultOf<'API_YOTPO_QNA_LIST'>(),
    statusQuestion: noStatus,
    qnaVoteUp: resultOf<'API_YOTPO_QNA_VOTE_UP'>(),
    statusQnAVoteUp: noStatus,
    qnaVoteDown: resultOf<'API_YOTPO_QNA_VOTE_DOWN'>(),
    statusQnAVoteDown: noStatus,
    writeQuestion: empty<SuccessAction<'API_YOTPO_WRITE_QUESTION'>>(),
    writeQuestionStatus: noStatus,
    tokenResult: resultOf<'API_YOTPO_OAUTH_TOKEN'>(),
    tokenStatus: noStatus,
  },
  {
    API_YOTPO_REVIEW_LIST: {
      ...usual,
      result: 'reviews',
      status: 'statusReviews',
      CLEAR: { reviews: KEPT },
    },
    API_YOTPO_REVIEW_VOTE_UP: { ...usual, result: 'reviewVoteUp', status: 'statusReviewVoteUp' },
    API_YOTPO_REVIEW_VOTE_DOWN: {
      ...usual,
      result: 'reviewVoteDown',
      status: 'statusReviewVoteDown',
    },
    API_YOTPO_REVIEW_FLAG: { ...forgetsError, result: 'reviewFlag', status: 'statusReviewFlag' },
    API_YOTPO_WRITE_REVIEW: {
      ...written,
      status: 'statusReview',
      SUCCESS: (action) => ({ result: action }),
      CLEAR: { ...stillOnShow, error: null, statusReview: null },
    },

    API_YOTPO_QNA_LIST: {
      ...forgetsError,
      result: 'questions',
      status: 'statusQuestion',
      FAIL: { statusQuestion: null },
    },
    API_YOTPO_QNA_VOTE_UP: { ...forgetsError, result: 'qnaVoteUp', status: 'statusQnAVoteUp' },
    API_YOTPO_QNA_VOTE_DOWN: {
      ...forgetsError,
      result: 'qnaVoteDown',
      status: 'statusQnAVoteDown',
    },
    API_YOTPO_WRITE_QUESTION: {
      ...written,
      status: 'writeQuestionStatus',
      SUCCESS: (action) => ({ result: action, writeQuestion: action }),
      CLEAR: { ...stillOnShow, writeQuestion: null, writeQuestionStatus: null },
    },
    API_YOTPO_OAUTH_TOKEN: {
      flag: 'onLoad',
      result: 'tokenResult',
      status: 'tokenStatus',
      statusOn: ['FAIL', 'ERROR'],
      error: 'error',
      FAIL: { error: null },
    },
  },
);

export const TurnToReducer = tableSlice(
  {
    ...reviewFields,
    reviews: resultOf<'API_TURNTO_REVIEW_LIST'>(),
    review: empty<SuccessAction<'API_TURNTO_WRITE_REVIEW'>>(),
  },
  {
    API_TURNTO_REVIEW_LIST: { ...usual, result: 'reviews', status: 'statusReviews' },
    API_TURNTO_REVIEW_VOTE_UP: {
      ...forgetsError,
      result: 'reviewVoteUp',
      status: 'statusReviewVoteUp',
    },
    API_TURNTO_REVIEW_VOTE_DOWN: {
      ...forgetsError,
      result: 'reviewVoteDown',
      status: 'statusReviewVoteDown',
    },
    API_TURNTO_REVIEW_FLAG: { ...forgetsError, result: 'reviewFlag', status: 'statusReviewFlag' },
    API_TURNTO_WRITE_REVIEW: {
      ...written,
      status: 'statusReview',
      SUCCESS: (action) => ({ result: action, review: action }),
      ERROR: { error: null },
      CLEAR: { ...stillOnShow, review: null, statusReview: null },
    },
  },
);
