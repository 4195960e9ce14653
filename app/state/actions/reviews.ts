import { clear, load } from '../actionRecords';

export const YotPoReviewListAction = load('API_YOTPO_REVIEW_LIST');
export const YotPoReviewListClearAction = clear('API_YOTPO_REVIEW_LIST');
export const YotPoReviewVoteUpAction = load('API_YOTPO_REVIEW_VOTE_UP');
export const YotPoReviewVoteDownAction = load('API_YOTPO_REVIEW_VOTE_DOWN');
export const YotPoReviewFlagAction = load('API_YOTPO_REVIEW_FLAG');
export const YotPoWriteReviewAction = load('API_YOTPO_WRITE_REVIEW');
export const YotPoWriteReviewDataClearAction = clear('API_YOTPO_WRITE_REVIEW');

export const YotPoQnAListAction = load('API_YOTPO_QNA_LIST');
export const YotPoQnAVoteUpAction = load('API_YOTPO_QNA_VOTE_UP');
export const YotPoQnAVoteDownAction = load('API_YOTPO_QNA_VOTE_DOWN');
export const YotPoAuthTokenAction = load('API_YOTPO_OAUTH_TOKEN');
export const YotPoWriteQuestionAction = load('API_YOTPO_WRITE_QUESTION');
export const YotPoWriteQuestionDataClearAction = clear('API_YOTPO_WRITE_QUESTION');
