import { aReview } from '@/testing/reviews';
import { NO_CHOICES, startingOver, withPage } from './shownReviews';

const answer = (total: number, ...ids: number[]) => ({
  reviews: ids.map((id) => aReview(id)),
  pagination: { total },
});

const firstPage = withPage(startingOver(NO_CHOICES), 1, answer(5, 1, 2));

it.each([
  ['a page in the middle', answer(5, 3, 4), [1, 2, 3, 4], 3],
  ['the last page', answer(4, 3, 4), [1, 2, 3, 4], undefined],
  ['a page that a new review has shifted', answer(6, 2, 3), [1, 2, 3], 3],
  ['an empty page short of the total', answer(5), [1, 2], undefined],
  ['an answer without a body', undefined, [1, 2], undefined],
])('goes on after %s', (_, second, ids, nextPage) => {
  const shown = withPage(firstPage, 2, second);
  expect(shown.reviews.map(({ id }) => id)).toEqual(ids);
  expect(shown.nextPage).toBe(nextPage);
});
