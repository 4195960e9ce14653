/*
 * Describes how the Yotpo and TurnTo review and question requests are run. Flags use the partner
 * traits as they are, while votes and new posts add the text for an unconfirmed post. Where an
 * answer nests its content, `response` takes it out, and the writes and the token request use
 * `wholeEnvelope`.
 */
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { ResultCode, type ResolvedEnvelope } from '@/foundation/resultEnvelope';
import { APIService } from '../api/APIService';
import type { Workers } from '../runner/worker';
import { partner, wholeEnvelope } from './traits';

/** A second try would be counted or posted as well. */
const post = { ...partner, unconfirmed: AlertMessage.PostUnconfirmed };

/**
 * Takes the part under `response` out of the body; a missing body gives undefined instead of
 * throwing. `Part` is left open so that each entry keeps the type of its own answer.
 */
const response = <Part>({ result }: ResolvedEnvelope<{ response: Part }>) => result.data?.response;

/**
 * In each entry later keys win over the traits spread before them. The success codes differ by
 * service: a Yotpo review is accepted with either listed code, a TurnTo review only with
 * `created`, so a plain 200 there ends in FAIL.
 */
export const reviewWorkers = {
  API_YOTPO_REVIEW_LIST: { ...partner, request: APIService.yotPoReviewListAPI, result: response },
  API_YOTPO_REVIEW_VOTE_UP: { ...post, request: APIService.yotPoReviewVoteUpAPI },
  API_YOTPO_REVIEW_VOTE_DOWN: { ...post, request: APIService.yotPoReviewVoteDownAPI },
  API_YOTPO_REVIEW_FLAG: { ...partner, request: APIService.yotPoReviewFlagAPI },
  API_YOTPO_WRITE_REVIEW: {
    ...post,
    ...wholeEnvelope,
    request: APIService.yotPoWriteReviewAPI,
    succeedsOn: [ResultCode.success, ResultCode.created],
  },

  API_YOTPO_QNA_LIST: { ...partner, request: APIService.yotPoQnAListAPI, result: response },
  API_YOTPO_QNA_VOTE_UP: { ...post, request: APIService.yotPoQnAVoteUpAPI, result: response },
  API_YOTPO_QNA_VOTE_DOWN: {
    ...post,
    request: APIService.yotPoQnAVoteDownAPI,
    result: response,
  },
  API_YOTPO_OAUTH_TOKEN: { ...partner, ...wholeEnvelope, request: APIService.yotPoOauthTokenAPI },
  API_YOTPO_WRITE_QUESTION: {
    ...post,
    ...wholeEnvelope,
    request: APIService.yotPoWriteQuestionAPI,
  },

  API_TURNTO_REVIEW_LIST: { ...partner, request: APIService.turnToReviewListAPI },
  API_TURNTO_REVIEW_VOTE_UP: { ...post, request: APIService.turnToReviewVoteUpAPI },
  API_TURNTO_REVIEW_VOTE_DOWN: { ...post, request: APIService.turnToReviewVoteDownAPI },
  API_TURNTO_REVIEW_FLAG: { ...partner, request: APIService.turnToReviewFlagAPI },
  API_TURNTO_WRITE_REVIEW: {
    ...post,
    ...wholeEnvelope,
    request: APIService.turnToWriteReviewAPI,
    succeedsOn: [ResultCode.created],
  },
} satisfies Partial<Workers>;
