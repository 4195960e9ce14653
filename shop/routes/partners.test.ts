/*
 * Plays the app's part towards two partner services, one for reviews and questions and one for
 * personalisation, using the keys from the shop's settings. Every test gets a new shop, because
 * votes, reviews and events change its state. Expected values come from the catalogue wherever
 * possible, so the tests compare what the shop answers with what it was seeded with.
 */
import type { DYChooseResponse, RecsPayload } from '@/foundation/records/personalisation';
import type { QuestionList, ReviewList, ReviewToken } from '@/foundation/records/reviews';
import { notable } from '../catalogue/notable.ts';
import { reviewsOf } from '../catalogue/reviews.ts';
import { readShopSettings } from '../core/settings.ts';
import type { Shop } from '../createShop.ts';
import { stillShop } from '../testing/visit.ts';

const { reviewsKey, reviewsSecret, personalisationKey } = readShopSettings();
const { sku } = notable.muchReviewed;

let shop: Shop;
beforeEach(() => {
  shop = stillShop();
});

/**
 * Reads the shop when called, not when defined, so it reaches the one made for the current test.
 */
const post = (url: string, payload: object = {}, headers = {}) =>
  shop.api.inject({ method: 'POST', url, payload, headers });

describe('reviews and questions', () => {
  // The app key travels in the body when something is written, and in the address when reviews or
  // questions are read.
  const author = { appkey: reviewsKey, sku, display_name: 'Ada', email: 'ada@example.com' };

  async function reviews(query = '') {
    const url = `/v1/widget/${reviewsKey}/products/${sku}/reviews.json?${query}`;
    return (await shop.api.inject(url)).json<ReviewList>().response;
  }

  it('are paged, sorted and filtered, while the bottom line counts them all', async () => {
    const all = reviewsOf(notable.muchReviewed);
    const poor = await reviews('star=1,2&sort=rating&direction=asc');
    // The expected scores are picked from the catalogue in the same way as the query asks: one or
    // two stars.
    const scores = all.map(({ score }) => score).filter((score) => score <= 2);

    // With 20 to a page, the second page begins at index 20, the 21st review. This also ties the
    // default order to that of the catalogue.
    expect((await reviews('page=2&per_page=20')).reviews[0]?.id).toBe(all[20]?.id);
    // Without a comparer, sort goes by text, which is also the order of numbers as long as they
    // have one digit.
    expect(poor.reviews.map(({ score }) => score)).toEqual(scores.sort());
    // The filter narrows the total for paging but not the bottom line, which still counts all
    // reviews.
    expect([poor.pagination.total, poor.bottomline.total_review]).toEqual([
      scores.length,
      all.length,
    ]);
  });

  it('take votes and new reviews', async () => {
    // The catalogue's count is used as the one before the vote. If voting changed this very
    // object, the expected number would rise with it and the test would fail.
    const seeded = reviewsOf(notable.muchReviewed)[0]!;
    const review = { ...author, review_title: 'Blue!', review_content: 'Very.' };
    await post(`/reviews/${seeded.id}/vote/up`);
    await post('/v1/widget/reviews', { ...review, review_score: 5 });

    // The new review comes first and moves the seeded one to second place, so one request shows
    // both changes.
    expect((await reviews()).reviews.slice(0, 2)).toMatchObject([
      { title: 'Blue!' },
      { votes_up: seeded.votesUp + 1 },
    ]);
    // A score of 5 was taken above and 6 is refused, which marks the upper limit.
    expect((await post('/v1/widget/reviews', { ...review, review_score: 6 })).statusCode).toBe(400);
    expect((await post('/reviews/99/vote/up')).statusCode).toBe(404);
  });

  it('take votes on answers', async () => {
    // Fetches the questions anew at each call, as the vote is visible only in a later answer.
    const firstAnswer = async () =>
      (await shop.api.inject(`/products/${reviewsKey}/${sku}/questions`)).json<QuestionList>()
        .response.questions[0]!.sorted_public_answers[0]!;
    const { id, votes_down } = await firstAnswer();

    expect((await post(`/answers/${id}/vote/down`)).json()).toHaveProperty('response.vote.id');
    expect((await firstAnswer()).votes_down).toBe(votes_down + 1);
  });

  it('take a question only with an access token', async () => {
    const question = { ...author, review_content: 'Are they heavy?' };
    const client = { grant_type: 'client_credentials', client_id: reviewsKey };
    // The token is granted for the key together with the secret. The last check below repeats this
    // with a wrong secret and gets 401.
    const granted = await post('/oauth/token', { ...client, client_secret: reviewsSecret });
    const { access_token } = granted.json<ReviewToken>();

    expect((await post(`/questions?utoken=${access_token}`, question)).statusCode).toBe(200);
    // For a wrong token the body is checked, not the status code: the app finds the reason in
    // status.message.
    expect((await post('/questions?utoken=x', question)).json()).toHaveProperty('status.message');
    expect((await post('/oauth/token', { ...client, client_secret: 'x' })).statusCode).toBe(401);
  });
});

describe('personalisation', () => {
  const key = { 'DY-API-Key': personalisationKey };

  // An empty dyid_server stands for a visitor without a cookie. The session is empty in every
  // call, so a session cookie is always made up.
  async function choose(names: string[], dyid_server = '') {
    const context = { page: { type: 'PRODUCT', data: [sku], location: '' } };
    const body = { selector: { names }, user: { dyid_server }, session: { dy: '' }, context };
    return (await post('/v2/serve/user/choose', body, key)).json<DYChooseResponse>();
  }

  it('gives a visitor cookies and lets them keep theirs', async () => {
    // An empty selector name matches no campaign, so this asks for cookies alone.
    const { cookies, choices } = await choose(['']);

    expect([cookies.map(({ name }) => name), choices]).toEqual([
      ['_dyid_server', '_dyjsession'],
      [],
    ]);
    // A visitor id that is sent along comes back unchanged instead of being replaced by a new one.
    expect((await choose([''], 'known')).cookies[0]?.value).toBe('known');
  });

  it('answers each selector, and never recommends the product on show', async () => {
    const { choices } = await choose(['RN_PDP_Recs_1', 'RN_HP_Top_PromoBar']);
    const { slots } = (choices[0]!.variations[0]!.payload as RecsPayload).data;

    // The choices follow the order of the selectors in the request. The ids fall here, so sorting
    // by id would be noticed.
    expect(choices.map(({ id }) => id)).toEqual([1022310, 1022309]);
    expect(slots.length).toBeGreaterThanOrEqual(8);
    // The page data names this SKU as the product on show, so it is the one to be left out.
    expect(slots.map((slot) => slot.sku)).not.toContain(sku);
  });

  it('keeps the events that came with the right key', async () => {
    await post('/v2/collect/user/event', { events: [{ name: 'Purchase' }] }, key);
    // Sent without the key header, so this event must leave no trace among those kept.
    await post('/v2/collect/user/event', { events: [{ name: 'Forged' }] });

    expect(shop.control.personalisationEvents()).toEqual([{ name: 'Purchase' }]);
  });
});
