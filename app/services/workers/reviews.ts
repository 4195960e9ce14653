import { ResultCode, type ResolvedEnvelope } from '@/foundation/resultEnvelope';
import { APIService } from '../api/APIService';
import type { Workers } from '../runner/worker';
import { partner, wholeEnvelope } from './traits';

/** The review screens show their failures themselves. */
const review = { ...partner, isSilent: true };

const response = <Part>({ result }: ResolvedEnvelope<{ response: Part }>) => result.data?.response;

export const reviewWorkers = {
  API_YOTPO_REVIEW_LIST: { ...review, request: APIService.yotPoReviewListAPI, result: response },
  API_YOTPO_REVIEW_VOTE_UP: { ...review, request: APIService.yotPoReviewVoteUpAPI },
  API_YOTPO_REVIEW_VOTE_DOWN: { ...review, request: APIService.yotPoReviewVoteDownAPI },
  API_YOTPO_REVIEW_FLAG: { ...review, request: APIService.yotPoReviewFlagAPI },
  API_YOTPO_WRITE_REVIEW: {
    ...review,
    ...wholeEnvelope,
    request: APIService.yotPoWriteReviewAPI,
    succeedsOn: [ResultCode.success, ResultCode.created],
  },

  API_YOTPO_QNA_LIST: { ...review, request: APIService.yotPoQnAListAPI, result: response },
  API_YOTPO_QNA_VOTE_UP: { ...review, request: APIService.yotPoQnAVoteUpAPI, result: response },
  API_YOTPO_QNA_VOTE_DOWN: { ...review, request: APIService.yotPoQnAVoteDownAPI, result: response },
  API_YOTPO_OAUTH_TOKEN: { ...review, ...wholeEnvelope, request: APIService.yotPoOauthTokenAPI },
  API_YOTPO_WRITE_QUESTION: {
    ...review,
    ...wholeEnvelope,
    request: APIService.yotPoWriteQuestionAPI,
  },

  API_TURNTO_REVIEW_LIST: { ...review, request: APIService.turnToReviewListAPI },
  API_TURNTO_REVIEW_VOTE_UP: { ...review, request: APIService.turnToReviewVoteUpAPI },
  API_TURNTO_REVIEW_VOTE_DOWN: { ...review, request: APIService.turnToReviewVoteDownAPI },
  API_TURNTO_REVIEW_FLAG: { ...review, request: APIService.turnToReviewFlagAPI },
  API_TURNTO_WRITE_REVIEW: {
    ...review,
    ...wholeEnvelope,
    request: APIService.turnToWriteReviewAPI,
    succeedsOn: [ResultCode.created],
  },
} satisfies Partial<Workers>;
