/*
 * Builds the calls to two review services, TurnTo and Yotpo: listing, voting, flagging and writing
 * reviews, plus Yotpo's questions, answers and access token. Both list calls accept the same
 * payload, and a path builder for each service translates its paging, sorting and star filter.
 * Vote and flag calls come from small factories that fix the path once and fill in the id at each
 * call.
 */
import { AppConfiguration } from '@/foundation/configuration';
import type {
  ReviewIdPayload,
  ReviewListPayload,
  SkuPayload,
  TurnToReviewPayload,
  YotPoQuestionRequest,
  YotPoVoteRequest,
} from '@/foundation/payloads/partners';
import { withQuery } from '@/foundation/queries';
import type {
  PostQuestionRequest,
  QuestionList,
  ReviewList,
  ReviewToken,
  ReviewTokenRequest,
  VoteResult,
  YotPoReviewRequest,
} from '@/foundation/records/reviews';
import { APIPaths } from '../http/APIPaths';
import { TurnToMethod, YotPoMethod } from '../http/partnerClients';
import { filled, whenSet } from '../http/urls';

const PAGE_SIZE = 20;
const { yotpoKey, yotpoSecret } = AppConfiguration;

/**
 * Pages count from zero and become an offset: page 2 gives 2 * 20 = 40, and page 0 sets no offset.
 * Stars 4 and 5 become `rating(4,5)`.
 */
const turnToListPath = ({ sku, sort, filter = [], page = 0 }: ReviewListPayload) =>
  withQuery(APIPaths.TURNTO_REVIEW_LIST, {
    sku,
    limit: PAGE_SIZE,
    includeRelated: true,
    publishedOnly: true,
    sort: whenSet(sort),
    filter: filter.length > 0 ? `rating(${filter.join(',')})` : undefined,
    offset: page > 0 ? page * PAGE_SIZE : undefined,
  });

/**
 * Pages count from one here, so page 0 is raised to 1. A sort such as `date:desc` is split into
 * `sort=date` and `direction=desc`; if either half is missing, neither is sent. Stars 4 and 5 are
 * joined as `4,5`.
 */
function yotPoListPath({ sku, sort = '', filter = [], page = 0 }: ReviewListPayload) {
  const [field, direction] = sort.split(':');
  return withQuery(filled(APIPaths.YOTPO_REVIEW_LIST, { app_key: yotpoKey, id: sku }), {
    page: Math.max(page, 1),
    per_page: PAGE_SIZE,
    ...(field && direction ? { sort: field, direction } : {}),
    star: whenSet(filter.join(',')),
  });
}

/**
 * Copies the fields by name, so anything else the form object carries at run time stays out of the
 * request body.
 */
const question = (form: PostQuestionRequest): PostQuestionRequest => ({
  appkey: form.appkey,
  display_name: form.display_name,
  email: form.email,
  product_tags: form.product_tags,
  product_title: form.product_title,
  product_url: form.product_url,
  review_content: form.review_content,
  sku: form.sku,
});

/**
 * Returns the sender for one service and path. The review id goes into the `{id}` placeholder, so
 * the body is an empty object.
 */
const onReview = (service: typeof YotPoMethod, path: string) => (review: ReviewIdPayload) =>
  service.dataPost(filled(path, { id: review.reviewID }), {});

/**
 * The same idea for answers, whose paths use an `{answer_id}` placeholder.
 */
const onAnswer = (path: string) => (answer: YotPoVoteRequest<'answer_id'>) =>
  YotPoMethod.dataPost<VoteResult>(filled(path, { answer_id: answer.answer_id }), {});

export const reviewRequests = {
  turnToReviewListAPI: (list: ReviewListPayload) => TurnToMethod.dataGet(turnToListPath(list)),
  turnToReviewVoteUpAPI: onReview(TurnToMethod, APIPaths.TURNTO_REVIEW_VOTE_UP),
  turnToReviewVoteDownAPI: onReview(TurnToMethod, APIPaths.TURNTO_REVIEW_VOTE_DOWN),
  turnToReviewFlagAPI: onReview(TurnToMethod, APIPaths.TURNTO_REVIEW_FLAG),
  turnToWriteReviewAPI: (body: TurnToReviewPayload) =>
    TurnToMethod.dataPost(APIPaths.TURNTO_WRITE_REVIEW, body),

  yotPoReviewListAPI: (list: ReviewListPayload) =>
    YotPoMethod.dataGet<ReviewList>(yotPoListPath(list)),
  yotPoReviewVoteUpAPI: onReview(YotPoMethod, APIPaths.YOTPO_REVIEW_VOTE_UP),
  yotPoReviewVoteDownAPI: onReview(YotPoMethod, APIPaths.YOTPO_REVIEW_VOTE_DOWN),
  yotPoReviewFlagAPI: onReview(YotPoMethod, APIPaths.YOTPO_REVIEW_FLAG),
  yotPoWriteReviewAPI: (body: YotPoReviewRequest) =>
    YotPoMethod.dataPost(APIPaths.YOTPO_WRITE_REVIEW, body),

  yotPoQnAListAPI: ({ sku }: SkuPayload) =>
    YotPoMethod.dataGet<QuestionList>(filled(APIPaths.YOTPO_QNA_LIST, { app_key: yotpoKey, sku })),
  yotPoQnAVoteUpAPI: onAnswer(APIPaths.YOTPO_QNA_VOTE_UP),
  yotPoQnAVoteDownAPI: onAnswer(APIPaths.YOTPO_QNA_VOTE_DOWN),

  // Exchanges the configured key and secret for a token; `satisfies` checks the body's shape
  // without widening it.
  yotPoOauthTokenAPI: () =>
    YotPoMethod.dataPost<ReviewToken>(APIPaths.YOTPO_OAUTH_TOKEN, {
      grant_type: 'client_credentials',
      client_secret: yotpoSecret,
      client_id: yotpoKey,
    } satisfies ReviewTokenRequest),

  // Takes `utoken` out of the form because it belongs in the path's query, not in the body.
  yotPoWriteQuestionAPI: ({ utoken, ...form }: YotPoQuestionRequest) =>
    YotPoMethod.dataPost(filled(APIPaths.YOTPO_WRITE_QUESTION, { utoken }), question(form)),
};
