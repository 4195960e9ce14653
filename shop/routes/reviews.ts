/*
 * Answers the review widget: lists, posts, votes and flags for reviews, and questions with their
 * answers. Requests that name a product pass productOf, which checks the app key before it looks
 * up the sku; votes and flags carry just an id and go through votableFor. Feedback is held in the
 * shop state, so a posted review appears in the next listing. Posting a question first needs a
 * token from the oauth route, kept in a set that belongs to this one registration of the routes.
 */
import { randomUUID } from 'node:crypto';
import type {
  PostQuestionRequest,
  QuestionList,
  ReviewList,
  ReviewToken,
  ReviewTokenRequest,
  Votable,
  VoteResult,
  YotPoReview,
  YotPoReviewRequest,
} from '@/foundation/records/reviews';
import { isoText } from '../core/calendar.ts';
import { pageOf } from '../core/paging.ts';
import { refuse } from '../core/refusal.ts';
import { fieldsOf, queryNumber } from '../http/fields.ts';
import type { Call, Routes } from '../http/router.ts';
import { isEmail } from '../model/customers.ts';
import { bottomlineOf, feedbackOn, type Feedback } from '../model/feedback.ts';
import { articleFor, findArticle } from '../model/inventory.ts';
import type { ShopState } from '../model/state.ts';

const ACCEPTED = { status: { code: 200, message: 'OK' } };

/**
 * Each sort key gives a number, so one subtraction can order by any of them; dates become
 * milliseconds.
 */
const SORT_KEYS = new Map<string, (review: YotPoReview) => number>([
  ['date', (review) => Date.parse(review.created_at)],
  ['rating', (review) => review.score],
  ['vote_up', (review) => review.votes_up],
]);

function sorted(reviews: YotPoReview[], { sort = 'date', direction }: Call['query']) {
  const key = SORT_KEYS.get(sort) ?? refuse(`Reviews cannot be sorted by "${sort}".`);
  // Anything but "asc" sorts downwards. Scores 3 and 5 then compare as -1 * (3 - 5) = 2, which
  // puts the 5 first. Equal keys keep their stored order, and toSorted leaves the given array as
  // it was.
  const sign = direction === 'asc' ? 1 : -1;
  return reviews.toSorted((one, other) => sign * (key(one) - key(other)));
}

function checkAuthor(body: unknown) {
  const fields = fieldsOf<PostQuestionRequest>(body);
  if (!isEmail(fields.text('email'))) refuse('Please enter a valid email address.');
  return fields.text('display_name');
}

const reviewsIn = ({ reviews }: Feedback): Votable[] => reviews;
const answersIn = ({ questions }: Feedback): Votable[] =>
  questions.flatMap((question) => question.sorted_public_answers);

/**
 * Calling feedbackOn first fills in the product's feedback, so that the search below can find a
 * seeded id. The search still covers the feedback of all products in the state, because a posted
 * review has an id from the shop's counter, which does not lead back to a sku. Ids are compared as
 * text, since the one from the path is text.
 */
function votableFor(shop: ShopState, among: typeof reviewsIn, id = '') {
  // A seeded id is its product's sku and two digits; that product may not have been asked for yet.
  const owner = findArticle(id.slice(0, -2));
  if (owner) feedbackOn(shop, owner.product);
  const found = [...shop.feedback.values()].flatMap(among).find((each) => `${each.id}` === id);
  return found ?? refuse('Not found.', 404);
}

export const reviewRoutes: Routes = (shop, on) => {
  // Admits undefined so that an absent utoken can be looked up directly; only real tokens are
  // added, so a request without one is refused.
  const accessTokens = new Set<string | undefined>();

  function productOf(appKey?: string, sku?: string) {
    if (appKey !== shop.settings.reviewsKey) refuse('The app key is unknown.', 401);
    return articleFor(sku, 404).product;
  }

  function vote(among: typeof reviewsIn, { id, direction }: Call['params']): VoteResult {
    // Besides refusing other words, this narrows the type, so that the key built below can only be
    // votes_up or votes_down.
    if (direction !== 'up' && direction !== 'down') refuse('Not found.', 404);
    votableFor(shop, among, id)[`votes_${direction}`] += 1;
    return { response: { vote: { id: Number(shop.nextId('vote')) } } };
  }

  on.plain('GET /v1/widget/:key/products/:sku/reviews.json', ({ params, query }): ReviewList => {
    const product = productOf(params.key, params.sku);
    const stars = query.star?.split(',');
    const matching = feedbackOn(shop, product).reviews.filter(
      ({ score }) => stars?.includes(`${score}`) ?? true,
    );
    // The widget counts pages from 1, pageOf from 0.
    const page = queryNumber(query.page, 1, 1) - 1;
    return {
      response: {
        reviews: pageOf(sorted(matching, query), page, queryNumber(query.per_page, 20, 1)).items,
        bottomline: bottomlineOf(shop, product),
        pagination: { total: matching.length },
      },
    };
  });

  on.plain('POST /v1/widget/reviews', ({ body }) => {
    const fields = fieldsOf<YotPoReviewRequest>(body);
    const product = productOf(fields.text('appkey'), fields.id('sku'));
    const score = fields.count('review_score');
    if (score > 5) refuse('A score is between 1 and 5.');
    // The object is complete before unshift runs, so an address refused by checkAuthor leaves the
    // list unchanged, although a review id has been used up by then. New reviews go to the front.
    feedbackOn(shop, product).reviews.unshift({
      id: Number(shop.nextId('review')),
      score,
      title: fields.text('review_title'),
      content: fields.text('review_content'),
      created_at: isoText(shop.clock.now()),
      user: { display_name: checkAuthor(body) },
      votes_up: 0,
      votes_down: 0,
      images_data: [],
    });
    return ACCEPTED;
  });

  on.plain('POST /reviews/:id/vote/:direction', ({ params }) => vote(reviewsIn, params));

  on.plain('POST /reviews/:id/flag', ({ params }) => {
    // Called for its 404 alone; a flag is acknowledged but not stored.
    votableFor(shop, reviewsIn, params.id);
    return ACCEPTED;
  });

  on.plain('GET /products/:key/:sku/questions', ({ params }): QuestionList => {
    const { questions } = feedbackOn(shop, productOf(params.key, params.sku));
    return { response: { questions, total_questions: questions.length } };
  });

  on.plain('POST /answers/:id/vote/:direction', ({ params }) => vote(answersIn, params));

  on.plain('POST /oauth/token', ({ body }): ReviewToken => {
    const fields = fieldsOf<ReviewTokenRequest>(body);
    const isOurClient =
      fields.text('grant_type') === 'client_credentials' &&
      fields.text('client_id') === shop.settings.reviewsKey &&
      fields.text('client_secret') === shop.settings.reviewsSecret;
    if (!isOurClient) refuse('The client is unknown.', 401);
    const token = randomUUID();
    accessTokens.add(token);
    return { access_token: token };
  });

  // Only answered questions are listed, and here nobody answers.
  on.plain('POST /questions', ({ body, query }) => {
    if (!accessTokens.has(query.utoken)) refuse('The access token is invalid.', 401);
    const fields = fieldsOf<PostQuestionRequest>(body);
    // Both calls matter only for what they refuse, as their results are dropped and the question
    // is not kept.
    productOf(fields.text('appkey'), fields.id('sku'));
    checkAuthor(body);
    if (!fields.optionalText('review_content').trim()) refuse('Please write a question.');
    return ACCEPTED;
  });
};
