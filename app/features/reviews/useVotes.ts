import { useState } from 'react';
import { useLatest } from '@/foundation/hooks/useLatest';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showFailure } from '@/foundation/messages/failures';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type {
  Votable,
  VoteDirection,
  YotPoQuestion,
  YotPoReview,
} from '@/foundation/records/reviews';
import type { Problem } from '@/foundation/resultEnvelope';
import {
  YotPoQnAVoteDownAction,
  YotPoQnAVoteUpAction,
  YotPoReviewVoteDownAction,
  YotPoReviewVoteUpAction,
} from '@/state/actions/reviews';
import { voteCounted } from '@/state/castVotes';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { countOf, shownAnswerOf } from './feedbackFacts';

/** The votes that await their answer, by the id of the review or answer. */
export type PendingVotes = ReadonlyMap<number, VoteDirection>;

export interface ReviewVoting {
  pendingVotes?: PendingVotes;
  onPressReviewVoteUp: (id: number) => void;
  onPressReviewVoteDown: (id: number) => void;
}

export interface AnswerVoting {
  pendingVotes?: PendingVotes;
  onPressQuestionAnswerVoteUp: (id: number) => void;
  onPressQuestionAnswerVoteDown: (id: number) => void;
}

/** Shows a message in the page's own way. */
export type Tell = (text: string) => void;

interface Ballot {
  /** Resolves true if the service has counted the vote. */
  cast: (id: number, direction: VoteDirection) => Promise<boolean>;
  confirm: (direction: VoteDirection) => void;
}

const VOTES = {
  /** Every tap counts, so a vote does not replace the one before it. */
  queue: 'votes',
  onFailure({ httpStatus, message }: Problem) {
    // A 201 does not say that the vote was counted, nor that it was not.
    if (httpStatus !== 201) showFailure(message);
  },
};

const FIELDS = {
  up: { count: 'votes_up', mark: 'upVoted' },
  down: { count: 'votes_down', mark: 'downVoted' },
} as const;

function useVotes<Entry extends Votable>(
  kind: 'review' | 'answer',
  entries: readonly Entry[],
  { cast, confirm }: Ballot,
) {
  const dispatch = useAppDispatch();
  const castVotes = useAppSelector((state) => state.CastVotesReducer);
  const latestEntries = useLatest(entries);
  const [pendingVotes, setPendingVotes] = useState<PendingVotes>(new Map());

  const find = (id: number) => latestEntries.current.find((entry) => entry.id === id);

  async function vote(id: number, direction: VoteDirection) {
    const tapped = find(id);
    if (!tapped) return;

    setPendingVotes((others) => new Map(others).set(id, direction));
    const isCounted = await cast(id, direction);
    setPendingVotes((all) => new Map([...all].filter(([other]) => other !== id)));

    if (!isCounted) return;
    const count = countOf(tapped[FIELDS[direction].count]) + 1;
    dispatch(voteCounted({ entry: `${kind} ${id}`, direction, count }));
    if (find(id)) confirm(direction);
  }

  function withMark(entry: Entry): Entry {
    const own = castVotes[`${kind} ${entry.id}`];
    if (!own) return entry;
    const { count, mark } = FIELDS[own.direction];
    return { ...entry, [count]: Math.max(countOf(entry[count]), own.count), [mark]: true };
  }

  return { withMark, pendingVotes, vote };
}

/** A page that has been covered meanwhile keeps quiet. */
function useWhileInFront(tell: Tell): Tell {
  const { isInFront } = useNavigate();
  return (text) => {
    if (isInFront()) tell(text);
  };
}

export function useReviewVotes(reviews: readonly YotPoReview[], { tell }: { tell: Tell }) {
  const texts = useLocalization().localize.reviewRating.message;
  const say = useWhileInFront(tell);
  const up = useRequest(YotPoReviewVoteUpAction, VOTES);
  const down = useRequest(YotPoReviewVoteDownAction, VOTES);

  const { withMark, pendingVotes, vote } = useVotes('review', reviews, {
    cast: async (reviewID, direction) => {
      const outcome = await (direction === 'up' ? up : down).send({ reviewID });
      return outcome.kind === 'success';
    },
    confirm: (direction) =>
      say(direction === 'up' ? texts.reviewUpVotedSuccessfully : texts.reviewDownVotedSuccessfully),
  });

  const voting: ReviewVoting = {
    pendingVotes,
    onPressReviewVoteUp: (id) => void vote(id, 'up'),
    onPressReviewVoteDown: (id) => void vote(id, 'down'),
  };
  return { reviews: reviews.map(withMark), voting };
}

export function useAnswerVotes(questions: readonly YotPoQuestion[], { tell }: { tell: Tell }) {
  const texts = useLocalization().localize.questionAnswer.message;
  const say = useWhileInFront(tell);
  const up = useRequest(YotPoQnAVoteUpAction, VOTES);
  const down = useRequest(YotPoQnAVoteDownAction, VOTES);

  const answers = questions.flatMap((question) => shownAnswerOf(question) ?? []);
  const { withMark, pendingVotes, vote } = useVotes('answer', answers, {
    cast: async (answer_id, direction) => {
      const outcome = await (direction === 'up' ? up : down).send({ answer_id });
      return outcome.kind === 'success' && Boolean(outcome.result?.vote?.id);
    },
    confirm: (direction) =>
      say(direction === 'up' ? texts.qnaUpVotedSuccessfully : texts.qnaDownVotedSuccessfully),
  });

  const voting: AnswerVoting = {
    pendingVotes,
    onPressQuestionAnswerVoteUp: (id) => void vote(id, 'up'),
    onPressQuestionAnswerVoteDown: (id) => void vote(id, 'down'),
  };
  return {
    questions: questions.map((question) => ({
      ...question,
      sorted_public_answers: question.sorted_public_answers?.map(withMark),
    })),
    voting,
  };
}
