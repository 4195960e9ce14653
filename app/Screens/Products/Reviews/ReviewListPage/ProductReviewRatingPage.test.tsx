/*
 * Drives the review list through the rendered app and checks which pages, orders and star filters
 * it asks the service for, how it marks votes and where it leads. The helpers do the shared work:
 * one opens the list, one works a choice sheet, one reaches the end of the list, and one reads the
 * queries sent. Reading the queries also clears the record, so each check sees what was sent since
 * the one before.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { ReviewScreenParams } from '@/foundation/navigation/params/catalogue';
import { currentRoute, openApp, renderApp } from '@/testing/openApp';
import { openShop, type OpenedShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { aReview, REVIEW_CALLS } from '@/testing/reviews';
import { press } from '@/testing/shopper';
import { notable } from '../../../../../shop/catalogue/notable.ts';

const { sku } = notable.muchReviewed;
/**
 * The query of a plain first page, without order or stars. Sorted and filtered queries add to it.
 */
const PAGE_1 = 'page=1&per_page=20';

const openList = (params: ReviewScreenParams['ProductReviewRating']) =>
  openApp({ at: ['ProductReviewRating', params] });

/**
 * Waits for the network to go idle, so no late request is missed, and returns the part after the
 * question mark. Forgetting the calls makes the next reading start from nothing.
 */
async function queriesSent({ shop, networkIdle }: OpenedShop) {
  await networkIdle();
  const queries = shop.receivedCalls(REVIEW_CALLS.reviews).map(({ url }) => url.split('?')[1]);
  shop.forgetCalls();
  return queries;
}

/**
 * Presses the options in the order given and then confirms. Without options it opens the sheet and
 * presses Done, which tests what confirming without a choice does.
 */
async function choose(sheet: 'Sort' | 'Filter', ...options: string[]) {
  await press(sheet);
  for (const option of options) await press(option, sheet === 'Sort' ? 'radio' : 'checkbox');
  await press('Done');
}

const reachEnd = () => fireEvent(screen.getByTestId('feedback-list'), 'endReached');

/** The list of a product with these two reviews, each with 3 and 1 votes. */
async function openTwoReviews(bottomline: object = { average_score: 4.5, total_review: 2 }) {
  // The vote buttons of the two reviews read "Helpful, 3" and "Helpful, 8", so a test can tell
  // them apart by their counts.
  const opened = await openShop();
  const reviews = [aReview(1), aReview(2, { votes_up: 8 })];
  opened.shop.stubCall({
    ...REVIEW_CALLS.reviews,
    body: { response: { reviews, bottomline, pagination: { total: 2 } } },
  });
  await renderApp(opened, ['ProductReviewRating', { sku, reviews }]);
  await screen.findByText('Review 2');
  return opened;
}

// An absent list makes the page fetch the first page itself, while an empty one counts as an
// answer and sends no query.
it.each([
  ['has had no answer', { sku: notable.unreviewed.sku }, [PAGE_1]],
  ['was told that there are none', { sku: notable.unreviewed.sku, reviews: [] }, []],
])('says that there are no reviews when the opening page %s', async (_, params, queries) => {
  const opened = await openList(params);
  await screen.findByText('No review found.');
  expect(screen.getByText('Customer Reviews (0)')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /Back to top/ })).toBeNull();
  expect(await queriesSent(opened)).toEqual(queries);

  await press('Rate Product');
  expect(currentRoute().name).toBe('WriteAReview');
});

it('starts over with each new order and each choice of stars, and combines them', async () => {
  const opened = await openList({ sku: notable.plain.sku });
  await screen.findByText('Verified Ratings');
  expect(await queriesSent(opened)).toEqual([PAGE_1]);

  // These are radio options, so the last one pressed wins and a single query goes out after Done.
  await choose('Sort', 'Most Helpful', 'Oldest');
  expect(await queriesSent(opened)).toEqual([`${PAGE_1}&sort=date&direction=asc`]);
  // Neither choosing the order already in force nor confirming without a choice may send a query.
  await choose('Sort', 'Oldest');
  await choose('Sort');
  expect(await queriesSent(opened)).toEqual([]);

  // The second press on 4 Star takes it off again. The rest goes out as 5,2, from high to low and
  // not in the order pressed.
  await choose('Filter', '2 Star', '4 Star', '5 Star', '4 Star');
  expect(await queriesSent(opened)).toEqual([`${PAGE_1}&sort=date&direction=asc&star=5,2`]);
  expect(screen.getByText('5 Star · 2 Star · Oldest')).toBeOnTheScreen();
  // Confirming the filter with nothing ticked removes the stars but leaves the order in force.
  await choose('Filter');
  expect(await queriesSent(opened)).toEqual([`${PAGE_1}&sort=date&direction=asc`]);

  await press('Reset Filter');
  expect(await queriesSent(opened)).toEqual([PAGE_1]);
});

it('offers a failed page again, and asks for none beyond the last', async () => {
  const opened = await openShop();
  // The second page fails once, so the retry succeeds.
  opened.shop.failCall({ path: '/v1/widget/*?page=2', status: 500, times: 1 });
  await renderApp(opened, ['ProductReviewRating', { sku }]);
  await screen.findByText('Verified Ratings');
  await reachEnd();
  await press('Try Again');
  // Waits until loading is over, so that the next reach of the end tests the last page and not a
  // load in progress.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  await reachEnd();

  const page2 = 'page=2&per_page=20';
  // One query for the first page, then the failed and the repeated second page. The final reach of
  // the end added none.
  expect(await queriesSent(opened)).toEqual([PAGE_1, page2, page2]);
});

// The second vote is pressed without waiting for the first to show, so neither may overwrite the
// other's mark.
it('marks each of two quick votes on its own review', async () => {
  const { shop } = await openTwoReviews();
  shop.stubCall({ ...REVIEW_CALLS.reviewVote, body: {} });
  await press('Helpful, 3');
  await press('Helpful, 8');
  expect(await screen.findByRole('button', { name: 'Helpful, 9, your vote' })).toBeDisabled();
  expect(screen.getByRole('button', { name: 'Helpful, 4, your vote' })).toBeDisabled();

  // The votes also hold for the same reviews in a list that is fetched later.
  await choose('Sort', 'Oldest');
  expect(await screen.findByRole('button', { name: 'Helpful, 9, your vote' })).toBeDisabled();
  expect(screen.getByRole('button', { name: 'Helpful, 4, your vote' })).toBeDisabled();
});

it('says that a vote has failed, and takes another one', async () => {
  const { shop, networkIdle } = await openTwoReviews();
  shop.dropCall(REVIEW_CALLS.reviewVote);
  await press('Helpful, 3');
  await networkIdle();
  // After the failure the count is back at 3 and the button can be pressed again.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Helpful, 3' })).toBeEnabled());
  expect(messagesOnShow()).toEqual([`snackbar: ${AlertMessage.PostUnconfirmed}`]);
});

it('counts a missing number of stars as none, and leads on to the form', async () => {
  // The distribution names only five stars, so the row for four has to be filled in as 0.
  await openTwoReviews({ average_score: 5, total_review: 2, star_distribution: { 5: 2 } });
  expect(screen.getByText('5.0')).toBeOnTheScreen();
  expect(screen.getByRole('img', { name: '5 star: 2' })).toBeOnTheScreen();
  expect(screen.getByRole('img', { name: '4 star: 0' })).toBeOnTheScreen();

  await press('Rate Product');
  expect(currentRoute()).toMatchObject({ name: 'WriteAReview', params: { productSKU: sku } });
});
