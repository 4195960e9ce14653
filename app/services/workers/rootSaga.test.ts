/*
 * Sends every request family through a real store against a stubbed shop and compares what
 * happened with the `promised` table. `sendEach` does the sending for one status code and returns
 * a row per family with its outcomes, analytics events, first call and whether a message was
 * shown; the tests then run it with 200, 400 and 204. The table is typed by `Family`, so a new
 * family does not compile until it has a row. Another test matches the workers with the API
 * functions and sends nothing.
 */
import { dismissAllMessages, shownMessages } from '@/foundation/messages/messageStore';
import { journal } from '@/platform/journal';
import { load } from '@/state/actionRecords';
import { families, typeOf, type Family } from '@/state/actionTypes';
import type { Payload } from '@/state/requests';
import { told } from '@/testing/journal';
import { openShop } from '@/testing/openShop';
import { recordActions } from '@/testing/recorders';
import { APIService } from '../api/APIService';
import { workers } from './rootSaga';

/** The end of the path that each request calls, whether a snackbar shows a refusal, and its analytics event. */
// prettier-ignore
const promised: Record<Family, [call: string, isTold: boolean, failureEvent?: string]> = {
  API_LOGIN: ['POST auth/login', true, 'login_failed'],
  API_REGISTER: ['POST auth/register', true, 'register_failed'],
  API_CHANGE_PIN_PASSWORD: ['POST auth/changePassword', true],
  API_FORGOT_PASSWORD: ['POST auth/forgotPassword', true],
  API_RESET_PASSWORD: ['POST auth/resetPassword', true],
  API_LOGOUT: ['GET auth/logout', true],
  API_DELETE_ACCOUNT: ['DELETE account/accountDelete', true],
  GET_PROFILE_DATA: ['GET profile/get', false],
  EDIT_PROFILE_DATA: ['PUT profile/update', true],
  GET_NOTIFICATION_LIST: ['GET notification/get', false],
  ENABLE_NOTIFICATION: ['POST notification/type', true],
  DISABLE_NOTIFICATION: ['DELETE notification/type', true],
  OTP_REQUEST_METHOD: ['GET mfa/request', true],
  OTP_REQUEST_METHOD_RESEND: ['GET mfa/request', true],
  OTP_VERIFY_METHOD: ['POST mfa/verify', true],
  SUBMIT_FEEDBACKS: ['POST feedback', true],
  API_GET_CONFIG_CHECK_UPDATE: ['GET config', false],
  API_HOME: ['GET home', false],
  API_HOME_RESOURCES: ['GET home/resources', false],
  API_DY_CUSTOM_CODE: ['POST user/choose', false],
  API_DY_CUSTOM_CODE_PROMOTION_BAR: ['POST user/choose', false],
  API_DY_PAGE_VIEW: ['POST user/choose', false],
  API_DY_COLLECT_EVENT: ['POST user/event', false],
  API_DY_ENGAGEMENT: ['POST user/engagement', false],
  API_PRODUCT_CATEGORY: ['GET product/categories', false],
  API_PRODUCT_LIST: ['GET product/list', false],
  API_PRODUCT_DETAIL: ['GET product/detail/7', false],
  API_BMSM_PRODUCT_DETAIL: ['GET product/detail/7', false],
  API_PRODUCT_DETAIL_DISCOUNT_EXTRA: ['GET product/productSetDiscount', false],
  API_PRODUCT_NOTIFYME: ['PUT product/notifyme/7', true],
  SUGGEST_SEARCH: ['GET search/suggestions?*getProduct=true', false],
  AUCTION_SUGGEST_SEARCH: ['GET search/suggestions?*getProduct=false', false],
  API_GET_WISHLIST: ['GET wishlist/get', false],
  API_PRODUCT_ADDTOWISHLIST: ['POST wishlist/add', true],
  API_PRODUCT_REMOVE_WISHLIST: ['POST wishlist/remove', true],
  API_PRODUCT_ADDTOCART: ['POST cart/add', true, 'add_to_cart_failed'],
  API_PRODUCT_MOVETOCART: ['POST cart/moveToCartFromWishlist', true, 'add_to_cart_failed'],
  API_FAST_BUY_STATUS: ['GET profile/fastbuy', false],
  API_FAST_BUY_ENABLE: ['PUT profile/fastbuy', true],
  API_FAST_BUY_PLACE_ORDER: ['POST placeorder/fastbuy', false, 'purchase_failed'],
  API_YOTPO_REVIEW_LIST: ['GET products/7/reviews.json', false],
  API_YOTPO_REVIEW_VOTE_UP: ['POST reviews/7/vote/up', false],
  API_YOTPO_REVIEW_VOTE_DOWN: ['POST reviews/7/vote/down', false],
  API_YOTPO_REVIEW_FLAG: ['POST reviews/7/flag', false],
  API_YOTPO_WRITE_REVIEW: ['POST widget/reviews', false],
  API_YOTPO_QNA_LIST: ['GET 7/questions', false],
  API_YOTPO_QNA_VOTE_UP: ['POST answers/7/vote/up', false],
  API_YOTPO_QNA_VOTE_DOWN: ['POST answers/7/vote/down', false],
  API_YOTPO_OAUTH_TOKEN: ['POST oauth/token', false],
  API_YOTPO_WRITE_QUESTION: ['POST questions', false],
  API_TURNTO_REVIEW_LIST: ['GET v1.2/reviews', false],
  API_TURNTO_REVIEW_VOTE_UP: ['POST v1.2/reviews/7/voteup', false],
  API_TURNTO_REVIEW_VOTE_DOWN: ['POST v1.2/reviews/7/votedown', false],
  API_TURNTO_REVIEW_FLAG: ['POST v1.2/reviews/7/flag', false],
  API_TURNTO_WRITE_REVIEW: ['POST v1.2/reviews', false],
  API_CART: ['GET cart?cartType=Regular', false, 'cart_failed'],
  API_CART_UPDATE: ['POST cart/update', true, 'cart_failed'],
  API_CART_REMOVE_PRODUCT: ['POST cart/remove', true, 'cart_failed'],
  API_CART_UPDATE_SHIPPING_METHOD: ['PUT cart/update/method/shipping', true, 'cart_failed'],
  API_CART_APPLY_COUPON: ['POST cart/coupon', true, 'apply_coupon_cart_failed'],
  API_CART_REMOVE_COUPON: ['DELETE cart/coupon', true, 'remove_coupon_cart_failed'],
  API_CART_STORE_CREDIT: ['POST cart/credit', true, 'store_credit_cart_failed'],
  API_CART_SAVE_FOR_LATER: ['GET cart/getSaveForLater', false],
  API_MOVE_CART_FROM_SAVE_FOR_LATER: ['POST cart/moveToCartFromSaveForLater', true, 'cart_failed'],
  API_MOVE_WISHLIST_FROM_SAVE_FOR_LATER: ['POST wishlist/moveToWishlistFromSaveForLater', true, 'cart_failed'],
  API_CART_ADDRESS: ['GET address', false, 'cart_failed'],
  API_GUEST_CHECKOUT_EMAIL: ['PUT placeorder/update/customer', true, 'cart_failed'],
  SAVE_GIFT_MESSAGE: ['POST cart/saveGiftMessage', true],
  API_CART_PLACE_ORDER: ['POST placeorder', false, 'purchase_failed'],
  GET_AUCTION_CART_LIST: ['GET cart?cartType=zelvaauction', false, 'cart_failed'],
  API_CART_STORE_CREDIT_FOR_ZA: ['POST cart/credit', true, 'store_credit_cart_failed'],
  API_AUCTION_CART_PLACE_ORDER: ['POST placeorder', false, 'purchase_failed'],
  API_ADDRESS: ['GET address', false, 'address_list_failed'],
  ADD_NEW_ADDRESS: ['POST address', true, 'add_address_failed'],
  EDIT_ADDRESS: ['PUT address', true, 'edit_address_failed'],
  DELETE_ADDRESS: ['DELETE address', true, 'delete_address_failed'],
  API_SET_DEFAULT_ADDRESS: ['PUT address/default', true, 'set_default_address_failed'],
  API_ADDRESS_VALIDATION: ['POST address/search/v1', false],
  API_ADDRESS_VALIDATION_FORMAT: ['GET address/format/v1/7', false],
  API_SAVED_PAYMENT: ['GET wallet/list', false, 'saved_payment_list_failed'],
  ADD_PAYMENT_CARD: ['POST wallet/add', true, 'add_saved_payment_failed'],
  API_EDIT_SAVED_PAYMENTMETHOD: ['PUT wallet/update', true],
  API_SET_DEFAULT_PAYMENTMETHOD: ['PUT wallet/setDefault', true],
  DELETE_SAVED_PAYMENT_METHOD: ['DELETE wallet/delete', true],
  STORE_CREDIT_BALANCE_METHOD: ['GET credits', false],
  REDEEM_GIFT_CARD_METHOD: ['POST credits/redeem', false],
  GET_ORDER_HISTORY_DATA: ['GET order?filter=&page=1', false],
  GET_STAVIO_ORDER_HISTORY_DATA: ['GET order?filter=&sv=true', false],
  GET_ORDER_DETAIL_DATA: ['GET order/detail', false],
  CANCEL_ORDER_DATA: ['POST order/cancel', false],
  PAY_NOW_EMI: ['POST stavio/emi', false],
  PAY_ALL_EMI: ['POST stavio/emi', false],
  CHANGE_PAYMENT_METHOD: ['POST stavio/cardUpdate', true],
  GET_LIVETV_AUCTION: ['GET livetv/liveAuction', false],
  MESSAGE_TO_HOST: ['POST comment/postMessageToHost', true],
  API_TWENTY_FOUR_HOURS_PRODUCT: ['GET livetv/hourly/24', false],
  API_TWENTY_FOUR_ITEMS_FROM_PRODUCT: ['GET livetv/products', false],
  API_LIVETV_ADDTOCART: ['POST cart/add', true, 'add_to_cart_failed'],
  API_LIVETV_FASTBUY_STATUS: ['GET profile/fastbuy', false],
  API_LIVETV_FASTBUY_PLACEORDER: ['POST placeorder/fastbuy', false, 'purchase_failed'],
  ZA_PRODUCT_LIST_METHOD: ['GET auction/list', false],
  ZA_PRODUCT_SEARCH_LIST_METHOD: ['GET auction/list', false],
  ZA_PLP_BANNER_METHOD: ['GET auction/banner', false],
  ZA_PRODUCT_DETAIL_METHOD: ['GET auction/detail/7', false],
  ZA_PRODUCT_DETAIL_BID_HISTORY: ['GET auction/detail/7', false],
  ZA_BID_NOW_METHOD: ['POST bid', false],
  ZA_MAX_BID_METHOD: ['POST bid/maxBid', false],
  ZA_BUY_NOW_METHOD: ['POST bid/buyNow', false],
  ZA_WATCHLIST_METHOD: ['GET watchlist', false],
  ZA_FAVOURITES_PRODUCT_LIST_METHOD: ['GET favourites', false],
  BID_HISTORY_METHOD: ['GET bid/history', false],
  API_GET_AUTOPAY_STATUS: ['GET autopay', false],
  API_AUTOPAY_STATUS_ENABLE_UPDATE: ['POST autoPay', true],
  API_GET_AUTOPAY_COUNT: ['GET bid/allCount', false],
  API_GET_AUTOPAY_BANNER_SLOT: ['GET auction/banner', false],
};

// prettier-ignore
const record = {
  productID: '7', productId: '7', sku: '7', reviewID: 7, answer_id: 7, globalAddressKey: '7',
  utoken: '7', page: 1, filter: '', isStavio: true, address1: '1 Main St', products: [],
  cardInfo: { cardNumber: '4111' },
};

/**
 * Families whose payload is not the shared record. The cart addition loops over its payload while
 * reporting, so it has to be an array; an empty one means that no item is reported.
 */
const otherPayloads: Partial<Record<Family, unknown>> = {
  SUGGEST_SEARCH: 'ring',
  AUCTION_SUGGEST_SEARCH: 'ring',
  API_PRODUCT_DETAIL_DISCOUNT_EXTRA: '7,8',
  DELETE_ADDRESS: '7',
  API_PRODUCT_ADDTOCART: [],
  API_YOTPO_REVIEW_LIST: { sku: '7' },
  API_TURNTO_REVIEW_LIST: { sku: '7' },
};

/** Sends every request in turn, with the shop answering `status` to all, and notes what happens. */
async function sendEach(status: number) {
  // One store serves the whole run, so its state carries over from one family to the next. Only
  // the calls, messages, recorded actions and journal are cleared between them.
  const { store, shop, networkIdle } = await openShop({ as: 'complete' });
  const { actions } = recordActions(store);
  // A status below 400 is stubbed once and answers every call of the run, follow-ups included.
  // Failures are set up inside the loop instead, one for each family.
  if (status < 400) shop.stubCall({ path: '*', status });

  const seen = [];
  for (const family of families) {
    // What follows, such as reading the data again, succeeds.
    if (status >= 400) shop.failCall({ path: '*', status, times: 1 });
    // `??` falls back to the shared record only when a family has no payload of its own. The cast
    // is needed because one loose record stands in for many payload types.
    await store.dispatch(load(family)((otherPayloads[family] ?? record) as Payload<Family>));
    // Follow-up calls may still be running when dispatch returns. Without this wait their actions
    // and calls could be missed here or be counted for the next family.
    await networkIdle();
    // Outcomes are grouped by phase in the order SUCCESS, FAIL, ERROR, not by time. A phase that
    // occurs twice is listed twice, so a double SUCCESS gives two entries and breaks the check for
    // exactly one outcome.
    const outcomes = (['SUCCESS', 'FAIL', 'ERROR'] as const).flatMap((phase) =>
      actions
        .filter(({ type }) => type === typeOf(family, phase))
        .map((action) => ({ phase, action })),
    );
    // The first argument of each recorded call is the event name; the rest is left out of the
    // comparison.
    const events = told('analytics', 'recordCustomEvent').map(([name]) => name);
    // Has to be read before the messages are dismissed, and they are dismissed so that the next
    // family starts with none on show.
    const isTold = shownMessages().length > 0;
    dismissAllMessages();
    // Only the first call belongs to the request itself; later ones come from follow-ups such as
    // the badge reload. It is undefined if nothing was sent, which is why the test reads it with
    // `?.`.
    seen.push({ family, outcomes, events, call: shop.receivedCalls()[0], isTold });

    shop.forgetCalls();
    // The array is emptied in place because the recorder goes on adding to this same one. The rows
    // in `seen` keep their actions, as filtering and mapping made new arrays.
    actions.length = 0;
    journal.length = 0;
  }
  return seen;
}

/**
 * Sorting makes the comparison independent of the order of `families`. `map` returns a new array,
 * so the rows themselves stay in their order.
 */
const namesOf = (rows: { family: Family }[]) => rows.map(({ family }) => family).sort();

// Comparing sets checks both directions: a request function outside `APIService` would be extra,
// and an API function that no worker uses would be absent from the first set.
it('has a builder for every worker and a worker for every builder', () => {
  // Several families may share a function, as the two fast-buy orders do; the set counts it once.
  const asked = new Set<unknown>(families.map((family) => workers[family].request));
  expect(asked).toEqual(new Set(Object.values(APIService)));
});

it('answers every LOAD with its own call and exactly one outcome, and shows nothing', async () => {
  for (const { family, call, outcomes, isTold } of await sendEach(200)) {
    // A row such as 'POST cart/add' splits at its one space into the method and the path.
    const [method, path = ''] = promised[family][0].split(' ');
    // The path becomes part of a regular expression, so its `?` is escaped and its `*` widened:
    // 'search/suggestions?*getProduct=true' lets other parameters stand before `getProduct`.
    // `replace` with a string changes the first match only, which is enough as no row has two of
    // either.
    const ending = path.replace('?', '\\?').replace('*', '.*');

    // `family` stands on both sides so that a failed comparison names the request. The URL pattern
    // must end at the end of the address or at `?` or `&`, so 'home' accepts '/home' and
    // '/home?x=1' but not '/home/resources'.
    expect({
      family,
      method: call?.method,
      url: call?.url,
      phases: outcomes.map(({ phase }) => phase),
      isTold,
    }).toEqual({
      family,
      method,
      url: expect.stringMatching(`/${ending}($|[?&])`),
      // That service confirms a review with 201 only.
      phases: [family === 'API_TURNTO_WRITE_REVIEW' ? 'FAIL' : 'SUCCESS'],
      isTold: false,
    });
  }
});

// The refusal has to end in ERROR for every family, even those that show nothing.
it('shows and logs a refusal as listed for each request', async () => {
  for (const { family, outcomes, events, isTold } of await sendEach(400)) {
    // The first element, the call, is skipped here because the test with status 200 checks it.
    const [, shouldTell, failureEvent] = promised[family];

    // The events must match exactly, so an unlisted one fails the test too. API_LOGIN expects a
    // message and ['login_failed'], while API_HOME expects no message and an empty list.
    expect({ family, phases: outcomes.map(({ phase }) => phase), isTold, events }).toEqual({
      family,
      phases: ['ERROR'],
      isTold: shouldTell,
      events: failureEvent ? [failureEvent] : [],
    });
  }
});

// All families are still sent; the review and address validation rows are dropped only afterwards,
// by name.
it('reports an empty response in the way of each family', async () => {
  // For the review and address services an empty response is a rejection.
  const seen = (await sendEach(204)).filter(
    ({ family }) => !/YOTPO|TURNTO|VALIDATION/.test(family),
  );
  // The pattern goes by name alone, so GIFT takes in SAVE_GIFT_MESSAGE as well as
  // REDEEM_GIFT_CARD_METHOD.
  const autoPayAndCredit = families.filter((family) => /AUTOPAY|GIFT|BALANCE/.test(family));

  // Lists the exceptions, so a family that is not named here must answer with FAIL. One with no
  // outcome at all would also turn up in this list, since `outcomes[0]?.phase` is then undefined.
  // New names have to go in sorted order.
  expect(namesOf(seen.filter(({ outcomes }) => outcomes[0]?.phase !== 'FAIL'))).toEqual([
    'BID_HISTORY_METHOD',
    'CANCEL_ORDER_DATA',
    'CHANGE_PAYMENT_METHOD',
    'DISABLE_NOTIFICATION',
    'ENABLE_NOTIFICATION',
    'GET_AUCTION_CART_LIST',
    'GET_NOTIFICATION_LIST',
    'GET_PROFILE_DATA',
    'PAY_ALL_EMI',
    'PAY_NOW_EMI',
    'SUBMIT_FEEDBACKS',
  ]);
  // Exactly the families picked by name above carry status 2, no more and no fewer. None of them
  // is among the exceptions, so for them it comes with a FAIL.
  expect(namesOf(seen.filter(({ outcomes }) => outcomes[0]?.action.status === 2))).toEqual(
    autoPayAndCredit.sort(),
  );
});
