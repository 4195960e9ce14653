import { ResultCode, type ResolvedEnvelope } from '@/foundation/resultEnvelope';
import { APIService } from '../api/APIService';
import { silent } from '../runner/notices';
import type { Workers } from '../runner/worker';
import { partner, wholeEnvelope } from './traits';

/** The review screens speak for themselves. */
const review = { ...partner, tellFail: silent, tell: silent };

const response = <Part>({ result }: ResolvedEnvelope<{ response: Part }>) => result.data?.response;

export const reviewWorkers = {
  API_YOTPO_REVIEW_LIST: { ...review, ask: APIService.yotPoReviewListAPI, result: response },
  API_YOTPO_REVIEW_VOTE_UP: { ...review, ask: APIService.yotPoReviewVoteUpAPI },
  API_YOTPO_REVIEW_VOTE_DOWN: { ...review, ask: APIService.yotPoReviewVoteDownAPI },
  API_YOTPO_REVIEW_FLAG: { ...review, ask: APIService.yotPoReviewFlagAPI },
  API_YOTPO_WRITE_REVIEW: {
    ...review,
    ...wholeEnvelope,
    ask: APIService.yotPoWriteReviewAPI,
    succeedsOn: [ResultCode.success, ResultCode.created],
  },

  API_YOTPO_QNA_LIST: { ...review, ask: APIService.yotPoQnAListAPI, result: response },
  API_YOTPO_QNA_VOTE_UP: { ...review, ask: APIService.yotPoQnAVoteUpAPI, result: response },
  API_YOTPO_QNA_VOTE_DOWN: { ...review, ask: APIService.yotPoQnAVoteDownAPI, result: response },
  API_YOTPO_OAUTH_TOKEN: { ...review, ...wholeEnvelope, ask: APIService.yotPoOauthTokenAPI },
  API_YOTPO_WRITE_QUESTION: { ...review, ...wholeEnvelope, ask: APIService.yotPoWriteQuestionAPI },

  API_TURNTO_REVIEW_LIST: { ...review, ask: APIService.turnToReviewListAPI },
  API_TURNTO_REVIEW_VOTE_UP: { ...review, ask: APIService.turnToReviewVoteUpAPI },
  API_TURNTO_REVIEW_VOTE_DOWN: { ...review, ask: APIService.turnToReviewVoteDownAPI },
  API_TURNTO_REVIEW_FLAG: { ...review, ask: APIService.turnToReviewFlagAPI },
  API_TURNTO_WRITE_REVIEW: {
    ...review,
    ...wholeEnvelope,
    ask: APIService.turnToWriteReviewAPI,
    succeedsOn: [ResultCode.created],
  },
} satisfies Partial<Workers>;
