/*
 * Drives the product page's reviews, questions and votes through the rendered app, against a shop
 * whose calls can be stubbed, held, dropped or failed. A test that needs exact figures stubs the
 * answers before it renders, while the others compare the screen with the catalogue's own reviews.
 * Faults are set just before the step they should affect, and `networkIdle` comes before checks
 * that nothing has changed, so that a late answer can't slip past them.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { signOut } from '@/services/session/signOut';
import { pressBackKey } from '@/testing/backKey';
import { currentRoute, goTo, openApp, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { aQuestion, aReview, REVIEW_CALLS } from '@/testing/reviews';
import { press } from '@/testing/shopper';
import { notable, rubySuite } from '../../../../shop/catalogue/notable.ts';
import { questionsOf, reviewsOf } from '../../../../shop/catalogue/reviews.ts';

const { sku } = notable.muchReviewed;

/** One review with 3 and 1 votes, and one question whose first answer has 7 and 0. */
async function openProduct() {
  const opened = await openShop();
  // The average of 4.25 is shown as 4.3, and the total of 1 gives the singular "1 Review".
  const bottomline = { average_score: 4.25, total_review: 1 };
  const questions = [aQuestion('Heavy?', 7, 8), aQuestion('Real?', 9)];
  opened.shop.stubCall({
    ...REVIEW_CALLS.reviews,
    body: { response: { reviews: [aReview(1)], bottomline, pagination: { total: 1 } } },
  });
  opened.shop.stubCall({
    ...REVIEW_CALLS.questions,
    body: { response: { questions, total_questions: 2 } },
  });
  await renderApp(opened, ['ProductDetail', { sku }]);
  await screen.findByText('Heavy?');
  return opened;
}

it('shows the rating, the first review, and the first question with its first answer', async () => {
  await openProduct();
  for (const text of ['1 Review', '4.3/5', 'Customer Reviews (1)', 'Review 1', 'Answer 7']) {
    expect(await screen.findByText(text)).toBeOnTheScreen();
  }
  // Neither the first question's second answer nor the second question may be on the page.
  expect(screen.queryByText(/Answer 8|Real\?/)).toBeNull();
});

it('counts a vote once it is accepted, and takes no second one meanwhile', async () => {
  const { shop } = await openApp({ at: ['ProductDetail', { sku }] });
  const { content = '', votesDown = 0 } = reviewsOf(notable.muchReviewed)[0] ?? {};
  await screen.findByText(content);
  // Queries afresh on each call, since a vote changes the buttons' names. The pattern fits
  // "Helpful" as well as "Not helpful", so the first two buttons are the pair of the first review,
  // with the down vote at index 1.
  const voteButtons = () => screen.getAllByRole('button', { name: /helpful/i }).slice(0, 2);

  // While the answer is held back, the count must stay as it was and both buttons must be
  // disabled.
  shop.holdCall(REVIEW_CALLS.reviewVote);
  await fireEvent.press(voteButtons()[1]!);
  expect(voteButtons()[1]).toHaveAccessibleName(`Not helpful, ${votesDown}`);
  voteButtons().forEach((button) => expect(button).toBeDisabled());

  // Now the held vote gets its answer: the count rises by one, and both buttons stay disabled
  // because the shopper has voted.
  shop.clearFaults();
  await screen.findByRole('button', { name: `Not helpful, ${votesDown + 1}, your vote` });
  voteButtons().forEach((button) => expect(button).toBeDisabled());
  expect(messagesOnShow()).toEqual(['snackbar: Review Down Voted Successfully.']);
});

// A success status alone is no vote: with an empty `response` the count stays, and no message
// appears. Only the 500 tells the shopper that the vote is unconfirmed.
it.each([
  ['a review', 500, 'Helpful, 3', [`snackbar: ${AlertMessage.PostUnconfirmed}`]],
  ['a review', 201, 'Helpful, 3', []],
  ['an answer', 500, 'Helpful, 7', [`snackbar: ${AlertMessage.PostUnconfirmed}`]],
  ['an answer', 200, 'Helpful, 7', []],
])('leaves %s unmarked after a %i without a vote', async (_, status, name, messages) => {
  const { shop, networkIdle } = await openProduct();
  shop.stubCall({ path: '/*/vote/up', status, body: { response: {} } });
  await press(name);
  await networkIdle();
  // The unchanged name proves that neither the count nor "your vote" was added, and the enabled
  // button lets the shopper try again.
  await waitFor(() => expect(screen.getByRole('button', { name })).toBeEnabled());
  expect(messagesOnShow()).toEqual(messages);
});

it('keeps its reviews when a page above it loads others, and asks again on return', async () => {
  const { shop, networkIdle, callReceived } = await openApp({ at: ['ProductDetail', { sku }] });
  const { content = '' } = reviewsOf(notable.muchReviewed)[0] ?? {};
  await screen.findByText(content);
  await goTo('ProductReviewRating', { sku: notable.plain.sku });
  await screen.findByText('Verified Ratings');
  await networkIdle();

  // Forgetting the earlier calls makes the checks below wait for new ones. As the new reviews call
  // is dropped, the count on screen can only be the one kept from before.
  shop.forgetCalls();
  shop.dropCall(REVIEW_CALLS.reviews);
  await pressBackKey();
  expect((await callReceived(REVIEW_CALLS.reviews)).path).toContain(sku);
  expect((await callReceived(REVIEW_CALLS.questions)).path).toContain(sku);
  expect(screen.getByText(`${reviewsOf(notable.muchReviewed).length} Reviews`)).toBeOnTheScreen();
});

it('still has its reviews after the session has ended', async () => {
  const { networkIdle } = await openApp({ as: 'complete', at: ['ProductDetail', { sku }] });
  const count = `${reviewsOf(notable.muchReviewed).length} Reviews`;
  await screen.findByText(count);
  await act(() => signOut());
  await networkIdle();
  expect(screen.getByText(count)).toBeOnTheScreen();
});

it('shows none of the former reviews for a member of the set, and then its own', async () => {
  // The defaults only satisfy the type checker, as the set has members.
  const [first = notable.withVideo, member = first] = rubySuite.members;
  const { shop } = await openApp({ at: ['ProductDetail', { sku: first.sku }] });
  await screen.findByText(`${reviewsOf(first).length} Reviews`);

  // With the new reviews held back, any count or rating on screen would be left over from the
  // former product.
  shop.holdCall(REVIEW_CALLS.reviews);
  await press(/^Buy all items:/);
  await press(member.name, 'link');
  await screen.findByText(member.sku);
  expect(screen.queryByText(/^\d+ Reviews?$|\/5$/)).toBeNull();
  shop.releaseCalls();
  await screen.findByText(`${reviewsOf(member).length} Reviews`);
  await screen.findByText(questionsOf(member)[0]?.content ?? '');

  // The page must hand on the member's SKU, not that of the product it was first opened with.
  await press('Rate');
  expect(currentRoute()).toMatchObject({
    name: 'WriteAReview',
    params: { productSKU: member.sku },
  });
});

it('does not rate the product while the review service fails', async () => {
  const opened = await openShop();
  opened.shop.failCall({ ...REVIEW_CALLS.reviews, status: 500 });
  await renderApp(opened, ['ProductDetail', { sku }]);
  await opened.networkIdle();
  // Finding the button first shows that the page has rendered, so the missing rating isn't due to
  // an empty screen.
  await screen.findByRole('button', { name: 'Rate' });
  expect(screen.queryByText(/^\d+ Reviews?$|\/5$/)).toBeNull();
});

// The count may arrive as text or not at all. "12" must become 13, not "121", and a missing count
// starts at 0 and becomes 1.
it.each([
  ['12', 12],
  [undefined, 0],
])('counts a vote on top of %p', async (votes_up, count) => {
  const opened = await openShop();
  const reviews = [{ ...aReview(1), votes_up }];
  opened.shop.stubCall({ ...REVIEW_CALLS.reviews, body: { response: { reviews } } });
  opened.shop.stubCall({ ...REVIEW_CALLS.questions, body: { response: { questions: [] } } });
  opened.shop.stubCall({ path: '/reviews/*', body: {} });
  await renderApp(opened, ['ProductDetail', { sku }]);
  await press(`Helpful, ${count}`);
  await screen.findByRole('button', { name: `Helpful, ${count + 1}, your vote` });
});
