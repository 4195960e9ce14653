import { useEffect } from 'react';
import type { PostQuestionRequest } from '@/foundation/records/reviews';
import {
  YotPoAuthTokenAction,
  YotPoWriteQuestionAction,
  YotPoWriteQuestionDataClearAction,
} from '@/state/actions/reviews';
import { useAppDispatch } from '@/state/hooks';
import type { Result } from '@/state/requests';
import { useRequest } from '@/state/useRequest';

export interface PostOutcome {
  isAccepted: boolean;
  isRefused?: boolean;
  /** The service's own reason, if it gave one, or that the question may have been posted. */
  message?: string;
}

export type PostQuestion = (question: PostQuestionRequest) => Promise<PostOutcome | undefined>;

const CREATED = 201;
const UNAUTHORIZED = 401;

const tokenIn = (answer?: Result<'API_YOTPO_OAUTH_TOKEN'>) => answer?.result.data?.access_token;

/** Fetches the access token ahead of need. The post resolves with nothing if the page has gone. */
export function useQuestionPost(): PostQuestion {
  const dispatch = useAppDispatch();
  const {
    send: askForToken,
    result: tokenAnswer,
    reset: forgetToken,
  } = useRequest(YotPoAuthTokenAction);
  const { send } = useRequest(YotPoWriteQuestionAction);

  useEffect(() => {
    void askForToken();
  }, [askForToken]);

  async function postWith(utoken: string, question: PostQuestionRequest) {
    const outcome = await send({ ...question, utoken });
    dispatch(YotPoWriteQuestionDataClearAction());
    if (outcome.kind === 'dropped') return undefined;
    // The worker counts a 201 as a failure, but the service has taken the question.
    if (outcome.kind === 'success' || outcome.httpStatus === CREATED) return { isAccepted: true };

    const isUnauthorized = outcome.httpStatus === UNAUTHORIZED;
    if (isUnauthorized) forgetToken();
    const isRefused = outcome.kind === 'refused' && !isUnauthorized;
    const message = outcome.httpStatus ? outcome.reason : outcome.message;
    return { isAccepted: false, isRefused, message };
  }

  return async (question) => {
    const known = tokenIn(tokenAnswer);
    if (known) return postWith(known, question);

    const outcome = await askForToken();
    if (outcome.kind === 'dropped') return undefined;
    const fetched = outcome.kind === 'success' && tokenIn(outcome.result);
    return fetched ? postWith(fetched, question) : { isAccepted: false };
  };
}
