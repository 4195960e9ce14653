import { createAction, type Reducer } from '@reduxjs/toolkit';
import type { VoteDirection } from '@/foundation/records/reviews';

interface CastVote {
  direction: VoteDirection;
  /** All votes in this direction. A list that is fetched later may include this one or not. */
  count: number;
}

interface VoteCounted extends CastVote {
  /** Reviews and answers have numbers of their own: "review 12". */
  entry: string;
}

export const voteCounted = createAction<VoteCounted>('VOTE_COUNTED');

/** What the shopper has voted for, until a sign-out: the service takes a second vote as well. */
export const CastVotesReducer: Reducer<Partial<Record<string, CastVote>>> = (
  state = {},
  action,
) => {
  if (!voteCounted.match(action)) return state;
  const { entry, ...vote } = action.payload;
  return { ...state, [entry]: vote };
};
