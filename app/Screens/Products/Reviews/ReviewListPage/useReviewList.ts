import { useState } from 'react';
import type { ReviewScreenParams } from '@/foundation/navigation/params/catalogue';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { ReviewBottomline } from '@/foundation/records/reviews';
import { YotPoReviewListAction } from '@/state/actions/reviews';
import { useRequest } from '@/state/useRequest';
import {
  nextRequest,
  NO_CHOICES,
  NO_REVIEWS,
  startingOver,
  withPage,
  type ReviewChoices,
  type ShownReviews,
} from './shownReviews';

export type ReviewList = ReturnType<typeof useReviewList>;

/** One product's reviews, page by page, in the order and with the stars that were chosen. */
export function useReviewList({ sku, reviews }: ReviewScreenParams['ProductReviewRating']) {
  const hasNone = !sku || reviews?.length === 0;
  const [shown, setShown] = useState(hasNone ? NO_REVIEWS : startingOver(NO_CHOICES));
  const [bottomline, setBottomline] = useState<ReviewBottomline>();

  const { send, pending, failure } = useRequest(YotPoReviewListAction, {
    onSuccess: ({ payload, result }) => {
      setShown((now) => withPage(now, payload.page ?? 1, result));
      setBottomline((known) => result?.bottomline ?? known);
    },
  });

  function askForNextPage(of: ShownReviews) {
    const request = sku && nextRequest(sku, of);
    if (request) void send(request);
  }

  function loadMore() {
    if (!pending) askForNextPage(shown);
  }

  function choose(choices: Partial<ReviewChoices>) {
    if (!sku) return;
    const emptied = startingOver({ ...shown, ...choices });
    setShown(emptied);
    askForNextPage(emptied);
  }

  useOnFocus(loadMore);

  const hasFailed = failure !== undefined;
  return {
    ...shown,
    bottomline,
    isOpening: shown.nextPage === 1 && !bottomline && !hasFailed,
    hasMore: shown.nextPage !== undefined,
    hasFailed,
    loadMore,
    sortBy: (sort: string) => {
      if (sort !== shown.sort) choose({ sort });
    },
    filterBy: (filter: number[]) => choose({ filter }),
    resetChoices: () => choose(NO_CHOICES),
  };
}
