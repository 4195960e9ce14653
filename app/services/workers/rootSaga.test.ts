import { dismissAllMessages, shownMessages } from '@/foundation/messages/messageStore';
import { journal } from '@/platform/journal';
import { load } from '@/state/actionRecords';
import { families, typeOf, type Family } from '@/state/actionTypes';
import type { Payload } from '@/state/requests';
import { told } from '@/testing/journal';
import { openShop } from '@/testing/openShop';
import { recordActions } from '@/testing/recorders';
import { freezeTimers } from '@/testing/timers';
import { APIService } from '../api/APIService';
import { workers } from './rootSaga';

type Told = 'toast' | 'snackbar' | 'late snackbar' | 'toast, snackbar' | '';

/** The end of the path that each request calls, how a refusal is shown, and its analytics event. */
// prettier-ignore
const promised: Record<Family, [call: string, told: Told, failureEvent?: string]> = {
  API_LOGIN: ['POST auth/login', 'snackbar', 'login_failed'],
  API_REGISTER: ['POST auth/register', 'snackbar', 'register_failed'],
  API_CHANGE_PIN_PASSWORD: ['POST auth/changePassword', 'snackbar'],
  API_FORGOT_PASSWORD: ['POST auth/forgotPassword', 'snackbar'],
  API_RESET_PASSWORD: ['POST auth/resetPassword', 'snackbar'],
  API_LOGOUT: ['GET auth/logout', 'late snackbar'],
  API_DELETE_ACCOUNT: ['DELETE account/accountDelete', 'toast'],
  GET_PROFILE_DATA: ['GET profile/get', 'toast'],
  EDIT_PROFILE_DATA: ['PUT profile/update', 'toast'],
  GET_NOTIFICATION_LIST: ['GET notification/get', 'toast'],
  ENABLE_NOTIFICATION: ['POST notification/type', 'toast'],
  DISABLE_NOTIFICATION: ['DELETE notification/type', 'toast'],
  OTP_REQUEST_METHOD: ['GET mfa/request', 'snackbar'],
  OTP_REQUEST_METHOD_RESEND: ['GET mfa/request', 'snackbar'],
  OTP_VERIFY_METHOD: ['POST mfa/verify', 'snackbar'],
  SUBMIT_FEEDBACKS: ['POST feedback', 'toast'],
  API_GET_CONFIG_CHECK_UPDATE: ['GET config', 'toast'],
  API_HOME: ['GET home', 'toast'],
  API_HOME_RESOURCES: ['GET home/resources', 'toast'],
  API_DY_CUSTOM_CODE: ['POST user/choose', 'toast'],
  API_DY_CUSTOM_CODE_PROMOTION_BAR: ['POST user/choose', 'toast'],
  API_DY_PAGE_VIEW: ['POST user/choose', 'toast'],
  API_DY_COLLECT_EVENT: ['POST user/event', ''],
  API_DY_ENGAGEMENT: ['POST user/engagement', 'toast'],
  API_PRODUCT_CATEGORY: ['GET product/categories', 'toast'],
  API_PRODUCT_LIST: ['GET product/list', 'snackbar'],
  API_PRODUCT_DETAIL: ['GET product/detail/7', 'snackbar'],
  API_BMSM_PRODUCT_DETAIL: ['GET product/detail/7', 'snackbar'],
  API_PRODUCT_DETAIL_DISCOUNT_EXTRA: ['GET product/productSetDiscount', ''],
  API_PRODUCT_NOTIFYME: ['PUT product/notifyme/7', 'snackbar'],
  SUGGEST_SEARCH: ['GET search/suggestions?*getProduct=true', 'toast'],
  AUCTION_SUGGEST_SEARCH: ['GET search/suggestions?*getProduct=false', 'toast'],
  API_GET_WISHLIST: ['GET wishlist/get', 'toast'],
  API_PRODUCT_ADDTOWISHLIST: ['POST wishlist/add', 'snackbar'],
  API_PRODUCT_REMOVE_WISHLIST: ['POST wishlist/remove', 'snackbar'],
  API_PRODUCT_ADDTOCART: ['POST cart/add', 'snackbar', 'add_to_cart_failed'],
  API_PRODUCT_MOVETOCART: ['POST cart/moveToCartFromWishlist', 'snackbar', 'add_to_cart_failed'],
  API_FAST_BUY_STATUS: ['GET profile/fastbuy', 'snackbar'],
  API_FAST_BUY_ENABLE: ['PUT profile/fastbuy', 'snackbar'],
  API_FAST_BUY_PLACE_ORDER: ['POST placeorder/fastbuy', '', 'purchase_failed'],
  API_YOTPO_REVIEW_LIST: ['GET products/7/reviews.json', ''],
  API_YOTPO_REVIEW_VOTE_UP: ['POST reviews/7/vote/up', ''],
  API_YOTPO_REVIEW_VOTE_DOWN: ['POST reviews/7/vote/down', ''],
  API_YOTPO_REVIEW_FLAG: ['POST reviews/7/flag', ''],
  API_YOTPO_WRITE_REVIEW: ['POST widget/reviews', ''],
  API_YOTPO_QNA_LIST: ['GET 7/questions', ''],
  API_YOTPO_QNA_VOTE_UP: ['POST answers/7/vote/up', ''],
  API_YOTPO_QNA_VOTE_DOWN: ['POST answers/7/vote/down', ''],
  API_YOTPO_OAUTH_TOKEN: ['POST oauth/token', ''],
  API_YOTPO_WRITE_QUESTION: ['POST questions', ''],
  API_TURNTO_REVIEW_LIST: ['GET v1.2/reviews', ''],
  API_TURNTO_REVIEW_VOTE_UP: ['POST v1.2/reviews/7/voteup', ''],
  API_TURNTO_REVIEW_VOTE_DOWN: ['POST v1.2/reviews/7/votedown', ''],
  API_TURNTO_REVIEW_FLAG: ['POST v1.2/reviews/7/flag', ''],
  API_TURNTO_WRITE_REVIEW: ['POST v1.2/reviews', ''],
  API_CART: ['GET cart?cartType=Regular', 'snackbar', 'cart_failed'],
  API_CART_UPDATE: ['POST cart/update', 'snackbar', 'cart_failed'],
  API_CART_REMOVE_PRODUCT: ['POST cart/remove', 'snackbar', 'cart_failed'],
  API_CART_UPDATE_SHIPPING_METHOD: ['PUT cart/update/method/shipping', 'toast', 'cart_failed'],
  API_CART_APPLY_COUPON: ['POST cart/coupon', 'late snackbar', 'apply_coupon_cart_failed'],
  API_CART_REMOVE_COUPON: ['DELETE cart/coupon', 'toast'],
  API_CART_STORE_CREDIT: ['POST cart/credit', 'snackbar', 'store_credit_cart_failed'],
  API_CART_SAVE_FOR_LATER: ['GET cart/getSaveForLater', ''],
  API_MOVE_CART_FROM_SAVE_FOR_LATER: ['POST cart/moveToCartFromSaveForLater', 'snackbar', 'cart_failed'],
  API_MOVE_WISHLIST_FROM_SAVE_FOR_LATER: ['POST wishlist/moveToWishlistFromSaveForLater', 'snackbar', 'cart_failed'],
  API_CART_ADDRESS: ['GET address', 'snackbar', 'cart_failed'],
  API_GUEST_CHECKOUT_EMAIL: ['PUT placeorder/update/customer', 'snackbar', 'cart_failed'],
  SAVE_GIFT_MESSAGE: ['POST cart/saveGiftMessage', 'snackbar'],
  API_CART_PLACE_ORDER: ['POST placeorder', '', 'purchase_failed'],
  GET_AUCTION_CART_LIST: ['GET cart?cartType=zelvaauction', 'toast', 'cart_failed'],
  API_CART_STORE_CREDIT_FOR_ZA: ['POST cart/credit', 'snackbar', 'store_credit_cart_failed'],
  API_AUCTION_CART_PLACE_ORDER: ['POST placeorder', '', 'purchase_failed'],
  API_ADDRESS: ['GET address', 'toast', 'address_list_failed'],
  ADD_NEW_ADDRESS: ['POST address', 'snackbar', 'add_address_failed'],
  EDIT_ADDRESS: ['PUT address', 'snackbar', 'edit_address_failed'],
  DELETE_ADDRESS: ['DELETE address', 'toast'],
  API_SET_DEFAULT_ADDRESS: ['PUT address/default', 'toast', 'set_default_address_failed'],
  API_ADDRESS_VALIDATION: ['POST address/search/v1', 'toast'],
  API_ADDRESS_VALIDATION_FORMAT: ['GET address/format/v1/7', 'toast'],
  API_SAVED_PAYMENT: ['GET wallet/list', 'toast', 'saved_payment_list_failed'],
  ADD_PAYMENT_CARD: ['POST wallet/add', 'toast, snackbar', 'add_saved_payment_failed'],
  API_EDIT_SAVED_PAYMENTMETHOD: ['PUT wallet/update', 'toast'],
  API_SET_DEFAULT_PAYMENTMETHOD: ['PUT wallet/setDefault', 'toast'],
  DELETE_SAVED_PAYMENT_METHOD: ['DELETE wallet/delete', 'snackbar'],
  STORE_CREDIT_BALANCE_METHOD: ['GET credits', ''],
  REDEEM_GIFT_CARD_METHOD: ['POST credits/redeem', ''],
  GET_ORDER_HISTORY_DATA: ['GET order?filter=&page=1', 'toast'],
  GET_STAVIO_ORDER_HISTORY_DATA: ['GET order?filter=&sv=true', 'toast'],
  GET_ORDER_DETAIL_DATA: ['GET order/detail', ''],
  CANCEL_ORDER_DATA: ['POST order/cancel', 'toast'],
  PAY_NOW_EMI: ['POST stavio/emi', ''],
  PAY_ALL_EMI: ['POST stavio/emi', ''],
  CHANGE_PAYMENT_METHOD: ['POST stavio/cardUpdate', 'snackbar'],
  GET_LIVETV_AUCTION: ['GET livetv/liveAuction', 'toast'],
  MESSAGE_TO_HOST: ['POST comment/postMessageToHost', 'snackbar'],
  API_TWENTY_FOUR_HOURS_PRODUCT: ['GET livetv/hourly/24', 'snackbar'],
  API_TWENTY_FOUR_ITEMS_FROM_PRODUCT: ['GET livetv/products', 'snackbar'],
  API_LIVETV_ADDTOCART: ['POST cart/add', 'snackbar', 'add_to_cart_failed'],
  API_LIVETV_FASTBUY_STATUS: ['GET profile/fastbuy', 'snackbar'],
  API_LIVETV_FASTBUY_PLACEORDER: ['POST placeorder/fastbuy', '', 'purchase_failed'],
  ZA_PRODUCT_LIST_METHOD: ['GET auction/list', 'snackbar'],
  ZA_PRODUCT_SEARCH_LIST_METHOD: ['GET auction/list', 'snackbar'],
  ZA_PLP_BANNER_METHOD: ['GET auction/banner', 'snackbar'],
  ZA_PRODUCT_DETAIL_METHOD: ['GET auction/detail/7', ''],
  ZA_PRODUCT_DETAIL_BID_HISTORY: ['GET auction/detail/7', ''],
  ZA_BID_NOW_METHOD: ['POST bid', ''],
  ZA_MAX_BID_METHOD: ['POST bid/maxBid', ''],
  ZA_BUY_NOW_METHOD: ['POST bid/buyNow', ''],
  ZA_WATCHLIST_METHOD: ['GET watchlist', 'snackbar'],
  ZA_FAVOURITES_PRODUCT_LIST_METHOD: ['GET favourites', 'snackbar'],
  BID_HISTORY_METHOD: ['GET bid/history', 'toast'],
  API_GET_AUTOPAY_STATUS: ['GET autopay', 'snackbar'],
  API_AUTOPAY_STATUS_ENABLE_UPDATE: ['POST autoPay', 'snackbar'],
  API_GET_AUTOPAY_COUNT: ['GET bid/allCount', ''],
  API_GET_AUTOPAY_BANNER_SLOT: ['GET auction/banner', ''],
};

// prettier-ignore
const record = {
  productID: '7', productId: '7', sku: '7', reviewID: 7, answer_id: 7, globalAddressKey: '7',
  utoken: '7', page: 1, filter: '', isStavio: true, address1: '1 Main St', products: [],
  cardInfo: { cardNumber: '4111' },
};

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
  const { store, shop, allAnswered } = await openShop({ as: 'complete' });
  const { actions } = recordActions(store);
  if (status < 400) shop.answerCall({ path: '*', status });
  else shop.failCall({ path: '*', status });
  freezeTimers();

  const seen = [];
  for (const family of families) {
    await store.dispatch(load(family)((otherPayloads[family] ?? record) as Payload<Family>));
    await allAnswered();
    const outcomes = (['SUCCESS', 'FAIL', 'ERROR'] as const).flatMap((phase) =>
      actions
        .filter(({ type }) => type === typeOf(family, phase))
        .map((action) => ({ phase, action })),
    );
    const events = told('analytics', 'recordCustomEvent').map(([name]) => name);
    seen.push({ family, outcomes, events, call: shop.receivedCalls()[0], told: await notices() });

    shop.forgetCalls();
    actions.length = 0;
    journal.length = 0;
  }
  return seen;
}

async function notices() {
  const forms = shownMessages().map(({ form }) => String(form));
  for (const [wait, name] of [
    [100, 'snackbar'],
    [900, 'late snackbar'],
  ] as const) {
    dismissAllMessages();
    await jest.advanceTimersByTimeAsync(wait);
    if (shownMessages().length > 0) forms.push(name);
  }
  dismissAllMessages();
  return forms.join(', ');
}

const namesOf = (rows: { family: Family }[]) => rows.map(({ family }) => family).sort();

it('has a builder for every worker and a worker for every builder', () => {
  const asked = new Set<unknown>(families.map((family) => workers[family].request));
  expect(asked).toEqual(new Set(Object.values(APIService)));
});

it('answers every LOAD with its own call and exactly one outcome, and shows nothing', async () => {
  for (const { family, call, outcomes, told: said } of await sendEach(200)) {
    const [method, path = ''] = promised[family][0].split(' ');
    const ending = path.replace('?', '\\?').replace('*', '.*');

    expect({
      family,
      method: call?.method,
      url: call?.url,
      phases: outcomes.map(({ phase }) => phase),
      said,
    }).toEqual({
      family,
      method,
      url: expect.stringMatching(`/${ending}($|[?&])`),
      // That service confirms a review with 201 only.
      phases: [family === 'API_TURNTO_WRITE_REVIEW' ? 'FAIL' : 'SUCCESS'],
      said: '',
    });
  }
});

it('shows and logs a refusal as listed for each request', async () => {
  for (const { family, outcomes, events, told: said } of await sendEach(400)) {
    const [, form, failureEvent] = promised[family];

    expect({ family, phases: outcomes.map(({ phase }) => phase), said, events }).toEqual({
      family,
      phases: ['ERROR'],
      said: form,
      events: failureEvent ? [failureEvent] : [],
    });
  }
});

it('reports an empty response in the way of each family', async () => {
  // For the review and address services an empty response is a rejection.
  const seen = (await sendEach(204)).filter(
    ({ family }) => !/YOTPO|TURNTO|VALIDATION/.test(family),
  );
  const autoPayAndCredit = families.filter((family) => /AUTOPAY|GIFT|BALANCE/.test(family));
  const autoPaySwitch = ['API_AUTOPAY_STATUS_ENABLE_UPDATE', 'API_GET_AUTOPAY_STATUS'];
  const auctions = families.filter((family) => family.startsWith('ZA_'));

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
  expect(namesOf(seen.filter(({ outcomes }) => outcomes[0]?.action.status === 2))).toEqual(
    autoPayAndCredit.sort(),
  );
  expect(namesOf(seen.filter((row) => row.told === 'snackbar'))).toEqual([
    ...autoPaySwitch,
    'API_PRODUCT_LIST',
  ]);
  expect(namesOf(seen.filter((row) => row.told === ''))).toEqual(
    [
      ...autoPayAndCredit.filter((family) => !autoPaySwitch.includes(family)),
      ...auctions,
      'API_DY_COLLECT_EVENT',
      'API_CART_PLACE_ORDER',
      'API_AUCTION_CART_PLACE_ORDER',
      'PAY_NOW_EMI',
      'PAY_ALL_EMI',
      'API_FAST_BUY_PLACE_ORDER',
      'API_LIVETV_FASTBUY_PLACEORDER',
      'API_PRODUCT_DETAIL_DISCOUNT_EXTRA',
    ].sort(),
  );
});
