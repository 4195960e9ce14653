import { useState } from 'react';
import type { ReviewScreenParams } from '@/foundation/navigation/params/catalogue';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { ReviewBottomline } from '@/foundation/records/reviews';
import { YotPoReviewListAction } from '@/state/actions/reviews';
import { usePagedList } from '@/state/usePagedList';

interface ReviewChoices {
  /** "<field>:<direction>", or empty for the service's own order. */
  sort: string;
  /** Numbers of stars, or empty for all. */
  filter: number[];
}

const NO_CHOICES: ReviewChoices = { sort: '', filter: [] };

export type ReviewList = ReturnType<typeof useReviewList>;

/** One product's reviews, page by page, in the order and with the stars that were chosen. */
export function useReviewList(params: ReviewScreenParams['ProductReviewRating']) {
  const sku = params.sku ?? '';
  const [choices, setChoices] = useState(NO_CHOICES);
  const [bottomline, setBottomline] = useState<ReviewBottomline>();

  const list = usePagedList(YotPoReviewListAction, {
    payloadOf: (page, { sort, filter }: ReviewChoices) => ({
      sku,
      page: page + 1,
      ...(sort && { sort }),
      ...(filter.length > 0 && { filter }),
    }),
    pageOf: (result) => ({ entries: result?.reviews, total: result?.pagination?.total }),
    keyOf: ({ id }) => id,
    survivesSignOut: true,
    onSuccess: ({ result }) => setBottomline((known) => result?.bottomline ?? known),
  });

  const hasFailed = list.failed !== undefined;
  const isKnownEmpty = !sku || (params.reviews?.length === 0 && !list.loading && !hasFailed);
  const awaitsFirstPage = !list.isLoaded && !isKnownEmpty;

  function loadMore() {
    if (!awaitsFirstPage) void list.loadMore();
    else if (!list.loading) void list.load(choices);
  }

  function choose(change: Partial<ReviewChoices>) {
    if (!sku) return;
    const chosen = { ...choices, ...change };
    setChoices(chosen);
    list.reset();
    void list.load(chosen);
  }

  useOnFocus(loadMore);

  return {
    ...choices,
    reviews: list.entries,
    isLoaded: list.isLoaded,
    total: list.total,
    bottomline,
    isOpening: awaitsFirstPage && !bottomline && !hasFailed,
    hasMore: awaitsFirstPage || list.hasMore,
    hasFailed,
    loadMore,
    sortBy: (sort: string) => {
      if (sort !== choices.sort) choose({ sort });
    },
    filterBy: (filter: number[]) => choose({ filter }),
    resetChoices: () => choose(NO_CHOICES),
  };
}
