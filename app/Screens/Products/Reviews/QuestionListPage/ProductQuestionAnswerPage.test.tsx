/*
 * Drives the question list and its form through a rendered app against a stubbed shop. Each test
 * opens the shop, sets up any failing or held calls, opens the page, then acts as a shopper and
 * checks the messages, the sheet or the calls received. The order matters: the page asks for its
 * token as soon as it opens, so a stub for that call has to be in place before then.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppConfiguration } from '@/foundation/configuration';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { YotPoQuestion } from '@/foundation/records/reviews';
import { setEmailId } from '@/foundation/storage/accessors';
import { removeStoredValues } from '@/foundation/storage/removers';
import { renderApp } from '@/testing/openApp';
import { openShop, type OpenedShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { aQuestion, REVIEW_CALLS } from '@/testing/reviews';
import { fillIn, press } from '@/testing/shopper';
import { notable } from '../../../../../shop/catalogue/notable.ts';
import { ACCOUNTS } from '../../../../../shop/seed/accounts.ts';

const { sku, name } = notable.plain;

/**
 * The total is 12 however many questions are passed, so a test can tell the stated total from the
 * length of the list. Waiting for the network to go idle lets the token request made on opening
 * finish before the test acts.
 */
async function openQuestions(opened: OpenedShop, questions: YotPoQuestion[] = []) {
  const questionAnswers = { questions, total_questions: 12 };
  await renderApp(opened, [
    'ProductQuestionAnswer',
    { sku, product: { sku, name }, questionAnswers },
  ]);
  await opened.networkIdle();
}

/**
 * The spaces around the question are part of the check, because they must survive to the request
 * body.
 */
async function ask(fields: Record<string, string> = {}) {
  await press('Post Your Question');
  await fillIn({ ...fields, 'Write a Question': ' Is it heavy? ' });
  await press('Submit');
}

/**
 * Compares the whole list of messages, so a second or a stray snackbar fails the test too.
 */
const told = (text: string) =>
  waitFor(() => expect(messagesOnShow()).toEqual([`snackbar: ${text}`]));

it('shows the list it was opened with, where a question without answers takes no vote', async () => {
  const opened = await openShop();
  await openQuestions(opened, [aQuestion('Unanswered?'), aQuestion('Heavy?', 7)]);
  expect(screen.getByText('Unanswered?')).toBeOnTheScreen();
  // Two questions but one vote button: only the question that has an answer offers one.
  expect(screen.getAllByRole('button', { name: /^Helpful/ })).toHaveLength(1);
  // The scroll stands 400 into a content height of 4000 with 700 in view, which is far enough for
  // the button with the seen count to appear.
  await fireEvent.scroll(screen.getByTestId('feedback-list'), {
    nativeEvent: {
      contentOffset: { x: 0, y: 400 },
      contentSize: { width: 390, height: 4000 },
      layoutMeasurement: { width: 390, height: 700 },
    },
  });
  expect(screen.getByRole('button', { name: /of 12 seen/ })).toBeOnTheScreen();

  // The path carries the id of the answer, not of the question. The count on the button then goes
  // from 7 to 8.
  opened.shop.stubCall({ path: '/answers/7/vote/up', body: { response: { vote: { id: 1 } } } });
  await press('Helpful, 7');
  await told('Q&A Up Voted Successfully.');
  expect(screen.getByRole('button', { name: 'Helpful, 8, your vote' })).toBeDisabled();
  // The list came with the route, so no request for questions may have gone out.
  expect(opened.shop.receivedCalls(REVIEW_CALLS.questions)).toEqual([]);
});

it("posts a customer's question as typed, with the token it fetched on opening", async () => {
  const opened = await openShop({ as: 'complete' });
  await openQuestions(opened);
  expect(screen.getByText('No Question & Answer found.')).toBeOnTheScreen();
  await ask();
  await told('Question submitted successfully.');

  // An extra field would fail this comparison, so it also holds that the token does not travel in
  // the body.
  expect((await opened.callReceived(REVIEW_CALLS.questionPost)).body).toEqual({
    appkey: AppConfiguration.yotpoKey,
    display_name: 'Olivia',
    email: ACCOUNTS.complete.email,
    product_tags: '1',
    product_title: name,
    product_url: `${AppConfiguration.deepLinkBseUrl}/`,
    review_content: ' Is it heavy? ',
    sku,
  });
  // The token fetched on opening served the post, so no second request was needed.
  expect(opened.shop.receivedCalls(REVIEW_CALLS.token)).toHaveLength(1);
  // Opening the form again shows that the draft was forgotten once the question was accepted.
  await press('Post Your Question');
  expect(screen.getByLabelText('Write a Question')).toHaveDisplayValue('');
});

// A 201 counts as accepted. A 500 keeps the sheet and the fields as they were, while a 400 is a
// refusal, so it shows the service's reason and brings up the email field.
it.each([
  [201, {}, 'Question submitted successfully.', { isOpen: false, asksForEmail: false }],
  [500, {}, 'Something Went Wrong.', { isOpen: true, asksForEmail: false }],
  [400, { status: { message: 'Blocked.' } }, 'Blocked.', { isOpen: true, asksForEmail: true }],
])('tells a customer what a %i means', async (status, body, message, sheet) => {
  const opened = await openShop({ as: 'complete' });
  opened.shop.stubCall({ ...REVIEW_CALLS.questionPost, status, body });
  await openQuestions(opened);
  await ask();
  // Failures are written inside the open sheet, whereas success is told by a snackbar after the
  // sheet has closed.
  await (sheet.isOpen ? screen.findByText(message) : told(message));
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect({
    isOpen: screen.queryByDisplayValue(' Is it heavy? ') !== null,
    asksForEmail: screen.queryByLabelText('Email Address') !== null,
  }).toEqual(sheet);
});

// Closing unmounts the form, so the text seen on the second opening can only come from the saved
// draft.
it('keeps a half-typed question when its sheet is closed', async () => {
  await openQuestions(await openShop({ as: 'complete' }));
  await press('Post Your Question');
  await fillIn({ 'Write a Question': 'Is it' });
  await press('Close');
  await press('Post Your Question');
  expect(screen.getByLabelText('Write a Question')).toHaveDisplayValue('Is it');
});

// The service may have taken the question although no answer came back, so the message says that
// it is unconfirmed.
it('does not call a question failed whose response was lost', async () => {
  const opened = await openShop({ as: 'complete' });
  opened.shop.loseResponse(REVIEW_CALLS.questionPost);
  await openQuestions(opened);
  await ask();
  expect(await screen.findByText(AlertMessage.PostUnconfirmed)).toBeOnTheScreen();
});

// One row removes the stored first name and the other stores an email that is present but invalid;
// both must lead to a visible field.
it.each([
  ['Name', () => removeStoredValues(['firstName']), 'Ada'],
  ['Email Address', () => setEmailId('olivia@'), 'ada@example.com'],
])('asks a customer for the %s when the stored one is of no use', async (label, spoil, text) => {
  const opened = await openShop({ as: 'complete' });
  // With the profile request failing, the page has to work with the spoiled stored value.
  opened.shop.failCall({ path: '/api/v1/profile/get' });
  await spoil();
  await openQuestions(opened);
  await ask({ [label]: text });
  await told('Question submitted successfully.');
});

it('fetches a missing token before it posts, and stays locked all the while', async () => {
  const opened = await openShop({ as: 'complete' });
  const { shop, callReceived } = opened;
  // The first token request is lost, so the page opens without a token and the submit has to ask
  // for one.
  shop.dropCall({ ...REVIEW_CALLS.token, times: 1 });
  await openQuestions(opened);

  shop.holdCall(REVIEW_CALLS.token);
  await ask();
  // Waits for the second token request, which is held. The loader must then be showing and no
  // question may have been sent.
  await callReceived(REVIEW_CALLS.token, 2);
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  expect(shop.receivedCalls(REVIEW_CALLS.questionPost)).toEqual([]);
  shop.releaseCalls();
  await told('Question submitted successfully.');
});

// A 401 concerns the token, not the customer's details. The first submit fails and drops the
// token, and the second fetches another, which makes two token requests with the one on opening.
it('fetches a new token once the service has refused one', async () => {
  const opened = await openShop({ as: 'complete' });
  opened.shop.failCall({ ...REVIEW_CALLS.questionPost, status: 401, times: 1 });
  await openQuestions(opened);
  await ask();
  // Waiting for the call first keeps the next check from passing before the loader has had a
  // chance to appear.
  await opened.callReceived(REVIEW_CALLS.questionPost);
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());

  await press('Submit');
  await told('Question submitted successfully.');
  expect(opened.shop.receivedCalls(REVIEW_CALLS.token)).toHaveLength(2);
});
