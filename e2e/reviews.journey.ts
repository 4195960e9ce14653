import { notable } from '../shop/catalogue/notable.ts';
import { questionsOf, reviewsOf } from '../shop/catalogue/reviews.ts';
import { ACCOUNTS } from '../shop/seed/accounts.ts';
import { button, field, words, scrollForPill } from './support/controls.ts';
import { hammer } from './support/hammer.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser, type Page } from './support/page.ts';

const product = notable.muchReviewed;
const address = `/p/${product.sku}`;
const reviews = reviewsOf(product);

const REVIEW_LIST = { path: '/v1/widget/*/reviews.json' };
const REVIEW_POST = { path: '/v1/widget/reviews' };
const QUESTION_POST = { path: '/questions' };
const TOKEN = { path: '/oauth/token' };

const loader = (page: Page) => page.getByRole('progressbar', { name: 'Loading' });

async function fillInReview(page: Page) {
  await button(page, 'Rate').click();
  await page.getByRole('radio', { name: '5 stars' }).click();
  await field(page, 'Nick Name').fill('Ada');
  await field(page, 'Title').fill('Bluer than the sea');
  await field(page, 'Review').fill('I have not taken them off since.');
}

async function fillInQuestion(page: Page) {
  await button(page, 'View All, Questions & Answers').click();
  await button(page, 'Post Your Question').click();
  await field(page, 'Write a Question').fill('Are they heavy?');
}

test('a shopper reads the reviews to their end, filters by stars and votes', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp(address);
  await expect(words(page, `${reviews.length} Reviews`)).toBeVisible();
  await button(page, 'View All, Rating & Reviews').click();

  await button(page, /^All \d+ photos$/).click();
  await expect(page.getByRole('img', { name: 'Picture 4' })).toBeVisible();
  await button(page, 'Next picture').click();
  await expect(page.getByRole('img', { name: 'Picture 5' })).toBeVisible();
  await button(page, 'Close').click();

  await page.getByRole('article').first().hover();
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(words(page, `${reviews.length}/${reviews.length}`)).toBeVisible({ timeout: 900 });
  }).toPass();
  await scrollForPill(page, 'feedback-list');
  await button(page, /^Back to top/).click();
  await expect(words(page, 'Verified Ratings')).toBeInViewport();

  await button(page, 'Filter').click();
  await page.getByRole('checkbox', { name: '2 Star' }).click();
  await button(page, 'Done').click();
  const lukewarm = reviews.filter(({ score }) => score === 2);
  const cards = page.getByRole('article');
  await expect(cards).toHaveCount(lukewarm.length);
  await expect(cards.getByRole('img', { name: '2 out of 5 stars' })).toHaveCount(lukewarm.length);

  const { content = '', votesUp = 0 } = lukewarm[0] ?? {};
  const card = cards.filter({ hasText: content });
  await card.getByRole('button', { name: `Helpful, ${votesUp}`, exact: true }).click();
  await expect(words(page, 'Review Up Voted Successfully.')).toBeVisible();
  await expect(card.getByRole('button', { name: `${votesUp + 1}, your vote` })).toBeDisabled();
  await expect(card.getByRole('button', { name: /^Not helpful/ })).toBeDisabled();
});

test('the buttons over the reviews stay in place while another order loads', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp(address);
  await button(page, 'View All, Rating & Reviews').click();
  await expect(button(page, /^All \d+ photos$/)).toBeVisible();
  const place = await button(page, 'Filter').boundingBox();

  shop.holdCall(REVIEW_LIST);
  await button(page, 'Sort').click();
  await page.getByRole('radio', { name: 'Oldest' }).click();
  await button(page, 'Done').click();
  await expect(page.getByRole('article').filter({ visible: true })).toHaveCount(0);
  expect(await button(page, 'Filter').boundingBox()).toEqual(place);
});

test('a vote on an answer travels from the product to its list of questions', async ({
  page,
  openApp,
}) => {
  await openApp(address);
  const card = page.getByRole('article').filter({ hasText: questionsOf(product)[0]?.content });
  await card.getByRole('button', { name: /^Not helpful/ }).click();
  await expect(words(page, 'Q&A Down Voted Successfully.')).toBeVisible();

  await button(page, 'View All, Questions & Answers').click();
  await expect(page.getByRole('heading', { name: 'Question & Answer' })).toBeVisible();
  await expect(card.getByRole('button', { name: /^Not helpful.*your vote/ })).toBeDisabled();
});

test('a customer writes a review and asks a question without giving her address', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp(address, { as: 'complete' });
  await fillInReview(page);
  await expect(field(page, 'Email')).toHaveCount(0);
  await button(page, 'Submit').click();
  await expect(words(page, 'Review submitted successfully.')).toBeVisible();
  await expect(words(page, `${reviews.length + 1} Reviews`)).toBeVisible();
  await expect(words(page, 'Bluer than the sea')).toBeVisible();

  await fillInQuestion(page);
  await expect(page.getByRole('textbox')).toHaveCount(1);
  await button(page, 'Submit').click();
  await expect(words(page, 'Question submitted successfully.')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  const byCustomer = [{ body: { email: ACCOUNTS.complete.email } }];
  expect(shop.receivedCalls(REVIEW_POST)).toMatchObject(byCustomer);
  expect(shop.receivedCalls(QUESTION_POST)).toMatchObject(byCustomer);
});

test('a guest writes a review and asks a question, with name and address', async ({
  page,
  openApp,
}) => {
  await openApp(address);
  await fillInReview(page);
  await button(page, 'Submit').click();
  await expect(words(page, 'Please enter Email.')).toBeVisible();
  await page.goBack();
  await button(page, 'Rate').click();
  await field(page, 'Email').fill('ada@example.com');
  await button(page, 'Submit').click();
  await expect(words(page, 'Review submitted successfully.')).toBeVisible();
  await button(page, 'Rate').click();
  await expect(field(page, 'Title')).toHaveValue('');
  await page.goBack();

  await fillInQuestion(page);
  await expect(button(page, 'Submit')).toBeDisabled();
  await field(page, 'Name').fill('Ada');
  await field(page, 'Email Address').fill('ada@example.com');
  await button(page, 'Submit').click();
  await expect(words(page, 'Question submitted successfully.')).toBeVisible();
});

test('a slow service gets a review once, however often Submit is pressed', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp(address, { as: 'complete' });
  await fillInReview(page);
  shop.holdCall(REVIEW_POST);
  await hammer(button(page, 'Submit'), 3);
  await expect(loader(page)).toBeVisible();
  await expect.poll(() => shop.receivedCalls(REVIEW_POST)).toHaveLength(1);

  shop.releaseCalls();
  await expect(words(page, 'Review submitted successfully.')).toBeVisible();
  await expect(page).toHaveURL(/\/p\//);
  expect(shop.receivedCalls(REVIEW_POST)).toHaveLength(1);
});

test('a refused question stays in the sheet, with the reason, and can be sent again', async ({
  page,
  openApp,
}) => {
  await openApp(address);
  await fillInQuestion(page);
  await field(page, 'Name').fill('Ada');
  await field(page, 'Email Address').fill('5125550100');
  await button(page, 'Submit').click();
  await expect(words(page, 'Please enter a valid email address.')).toBeVisible();
  await expect(field(page, 'Write a Question')).toHaveValue('Are they heavy?');

  await field(page, 'Email Address').fill('ada@example.com');
  await button(page, 'Submit').click();
  await expect(words(page, 'Question submitted successfully.')).toBeVisible();
});

test('while the service is away the product shows, and all works once it is back', async ({
  page,
  shop,
  openApp,
}) => {
  shop.dropCall(REVIEW_LIST);
  await openApp(address, { as: 'complete' });
  await expect(button(page, 'Add To Cart')).toBeEnabled();

  await button(page, 'View All, Rating & Reviews').click();
  await expect(words(page, "We couldn't load this")).toBeVisible();
  shop.clearFaults();
  await button(page, 'Try Again').click();
  await expect(words(page, `Customer Reviews (${reviews.length})`)).toBeVisible();
  await button(page, 'Back').click();

  shop.dropCall(TOKEN);
  await fillInQuestion(page);
  await button(page, 'Submit').click();
  await expect(words(page, 'Something Went Wrong.')).toBeVisible();
  await expect(loader(page)).toHaveCount(0);
  shop.clearFaults();
  await button(page, 'Submit').click();
  await expect(words(page, 'Question submitted successfully.')).toBeVisible();
});
