import { screen, waitFor } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { setEmailId, setIsLogin } from '@/foundation/storage/accessors';
import { removeStoredValues } from '@/foundation/storage/removers';
import { pressBackKey } from '@/testing/backKey';
import { currentRoute, goTo, openPages, renderApp } from '@/testing/openApp';
import { openShop, type OpenedShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { REVIEW_CALLS } from '@/testing/reviews';
import { fillIn, press } from '@/testing/shopper';
import { notable } from '../../../../../shop/catalogue/notable.ts';

const { sku, name } = notable.plain;
const SUBMITTED = ['snackbar: Review submitted successfully.'];

const openForm = (opened: OpenedShop) =>
  renderApp(opened, ['WriteAReview', { productSKU: sku, product: { name } }]);

async function write(fields: Record<string, string> = {}) {
  await press('4 stars', 'radio');
  await fillIn({ 'Nick Name': 'Ada', Title: 'Blue', Review: 'Very.', ...fields });
}

const errors = () => screen.queryAllByRole('alert').map((error) => error.props.children);

it('says all that is wrong at once, and sends nothing', async () => {
  const opened = await openShop();
  await openForm(opened);
  await fillIn({ Email: 'ada@', Title: ' ', Review: ' ' });
  await press('Submit');
  expect(errors()).toEqual([
    'Please select ratings.',
    'Please enter Name.',
    'Please enter a valid Email Address.',
    'Please enter Title.',
    'Please enter Review.',
  ]);

  await fillIn({ 'Nick Name': 'Ada', Email: 'ada@example.com', Title: 'Blue', Review: 'Very.' });
  await press('Submit');
  expect(errors()).toEqual(['Please select ratings.']);
  await opened.networkIdle();
  expect(opened.shop.receivedCalls(REVIEW_CALLS.reviewPost)).toEqual([]);
});

it('comes from the e-mail address of today, not from that of the sign-in', async () => {
  const opened = await openShop({ as: 'complete' });
  opened.shop.customer({ customer: 'complete' }).email = 'liv@example.com';
  await openForm(opened);
  await write();
  await opened.networkIdle();
  await press('Submit');
  const { body } = await opened.callReceived(REVIEW_CALLS.reviewPost);
  expect(body).toMatchObject({ email: 'liv@example.com' });
});

it('takes a 201 for success, and goes back', async () => {
  const opened = await openShop({ as: 'complete' });
  opened.shop.stubCall({ ...REVIEW_CALLS.reviewPost, status: 201 });
  await openForm(opened);
  await write();
  await press('Submit');
  await waitFor(() => expect(currentRoute().name).toBe('Home'));
  expect(messagesOnShow()).toEqual(SUBMITTED);
});

it.each([
  [{ status: 500, message: '' }, 'Something Went Wrong.', false],
  [{ status: 400, message: 'Reviews rest today.' }, 'Reviews rest today.', true],
])('keeps what was written after %j', async (failure, reason, asksForEmail) => {
  const opened = await openShop({ as: 'complete' });
  opened.shop.failCall({ ...REVIEW_CALLS.reviewPost, ...failure });
  await openForm(opened);
  await write();
  await press('Submit');
  expect(await screen.findByText(reason)).toBeOnTheScreen();
  expect(screen.getByLabelText('Review')).toHaveDisplayValue('Very.');
  expect(screen.queryByLabelText('Email') !== null).toBe(asksForEmail);
});

it('does not call a review failed whose response was lost', async () => {
  const opened = await openShop({ as: 'complete' });
  opened.shop.loseResponse(REVIEW_CALLS.reviewPost);
  await openForm(opened);
  await write();
  await press('Submit');
  expect(await screen.findByText(AlertMessage.PostUnconfirmed)).toBeOnTheScreen();
});

it('leaves a page that was opened meanwhile where it is', async () => {
  const opened = await openShop({ as: 'complete' });
  opened.shop.holdCall(REVIEW_CALLS.reviewPost);
  await openForm(opened);
  await write();
  await press('Submit');
  await opened.callReceived(REVIEW_CALLS.reviewPost);
  await goTo('ProductQuestionAnswer', {});
  opened.shop.releaseCalls();

  await waitFor(() => expect(messagesOnShow()).toEqual(SUBMITTED));
  expect(openPages()?.slice(-2)).toEqual(['WriteAReview', 'ProductQuestionAnswer']);
  await pressBackKey();
  expect(await screen.findByLabelText('Review')).toHaveDisplayValue('');
});

it('asks a customer without a stored address for one', async () => {
  const opened = await openShop({ as: 'complete' });
  opened.shop.failCall({ path: '/api/v1/profile/get' });
  await removeStoredValues(['emailId']);
  await openForm(opened);
  await write({ Email: 'ada@example.com' });
  await press('Submit');
  await waitFor(() => expect(messagesOnShow()).toEqual(SUBMITTED));
});

it('keeps the text of a guest who signs in, and sends it under the stored address', async () => {
  const opened = await openShop();
  await openForm(opened);
  await write({ Email: 'half@' });
  await goTo('ProductQuestionAnswer', {});
  await Promise.all([setIsLogin(true), setEmailId('ada@example.com')]);
  await pressBackKey();
  await screen.findByLabelText('Review');
  await waitFor(() => expect(screen.queryByLabelText('Email')).toBeNull());

  await press('Submit');
  expect((await opened.callReceived(REVIEW_CALLS.reviewPost)).body).toMatchObject({
    email: 'ada@example.com',
    review_score: 4,
    review_content: 'Very.',
  });
});
