import { AppConfiguration } from '@/foundation/configuration';
import type { AddressFormPayload } from '@/foundation/payloads/account';
import { setDYidServer, setDYidSession } from '@/foundation/storage/accessors';
import { openShop } from '@/testing/openShop';
import { createShop } from '../../../shop/createShop.ts';
import { APIPaths } from '../http/APIPaths';
import { APIService } from './APIService';

type Builders = typeof APIService;

/** A builder, its payload, the call it makes (back-end paths follow "/api/v1/") and the body. */
type Row = {
  [Name in keyof Builders]: [Name, Parameters<Builders[Name]>[0], string, body?: unknown];
}[keyof Builders];

const { deepLinkBseUrl, yotpoKey, yotpoSecret, apertureKey } = AppConfiguration;

/** Stands for any payload that is sent as it is. */
const asIs = { passed: 'on' } as never;
const asIsBody = { passed: 'on' };

const social = {
  firstName: 'O',
  lastName: 'B',
  email: 'e',
  externalId: null,
  authProvider: 'Google',
  isGuestCartAvailable: false,
} as const;
const signUp = {
  password: 'p',
  email: 'e',
  firstName: 'O',
  lastName: 'B',
  dob: '',
  phone: '',
  isCanadaResident: false,
};
const change = { oldPassword: 'o', newPassword: 'n', confirmPassword: 'n', isPin: false };
const reset = { confirmPassword: 'n', token: 't', isPin: true };
const guest = { isGuestLogin: true };

const place = {
  firstName: 'O',
  lastName: 'B',
  city: 'Austin',
  state: 'TX',
  regionId: 'TX',
  postcode: '78701',
  country: 'USA',
  countryId: 'US',
  billingAddress: false,
  shippingAddress: true,
} as const;
const form: AddressFormPayload = { ...place, address1: ' 1 Elm St ', address2: '', phone: '' };
const address = { ...place, titleCode: 'mr', address1: '1 Elm St', defaultAddress: false };

const card = (type: string) => ({
  cardInfo: { type, cvv: '1', month: '04', year: '2030', cardName: 'O', cardNumber: '41 11-11' },
});
const cardBody = (type?: string) => ({
  type: 'CREDIT_CARD',
  cardInfo: {
    type,
    cvv: '1',
    expirationMonth: '04',
    expirationYear: '2030',
    name: 'O',
    cardNumber: '411111',
  },
  isDefault: true,
});

const visitor = (id: unknown, dy: unknown) => ({
  user: { dyid: id, dyid_server: id },
  session: { dy },
});
const visit = (page: object) => ({
  context: { page, channel: 'APP' },
  options: { isImplicitPageview: true },
});
const event = { name: 'Login', properties: {} };
const eventUser = {
  active_consent_accepted: false,
  sharedDevice: false,
  dyid: 'S',
  dyid_server: 'S',
};
const collected = { user: eventUser, session: { dy: 'J' }, context: { channel: 'APP' } };
const question = {
  appkey: 'k',
  display_name: 'O',
  email: 'e',
  product_tags: '1',
  product_title: 't',
  product_url: 'u',
  review_content: '?',
  sku: '7',
};
const reviews = `GET /v1/widget/${yotpoKey}/products/7/reviews.json`;

// prettier-ignore
const rows: Row[] = [
  ['login', undefined, 'POST auth/login', guest],
  ['login', {}, 'POST auth/login', guest],
  ['login', { username: undefined, password: 'p' }, 'POST auth/login', guest],
  ['login', { username: 'u', password: 'p', email: 'e' }, 'POST auth/login', { username: 'u', password: 'p' }],
  ['login', { ...social, username: 'u', password: 'p' }, 'POST auth/login', social],
  ['RegisterAPI', signUp, 'POST auth/register', signUp],
  ['ChangePinPasswordAPI', change, 'POST auth/changePassword', change],
  ['ForgotPasswordAPI', { email: 'e' }, 'POST auth/forgotPassword', { email: 'e' }],
  ['ResetPasswordAPI', { ...reset, email: 'e', password: 'n' }, 'POST auth/resetPassword', { ...reset, loginId: 'e', newPassword: 'n' }],
  ['ResetPasswordAPI', { ...reset, email: '', password: 'n' }, 'POST auth/resetPassword', { ...reset, newPassword: 'n' }],
  ['LogoutAPI', undefined, 'GET auth/logout'],
  ['otpRequestMFA', undefined, 'GET mfa/request'],
  ['otpVerifyMFA', { code: '1' }, 'POST mfa/verify', { code: '1' }],
  ['CheckAppUpdateAvailableAPI', undefined, 'GET config'],

  ['getProfileData', undefined, 'GET profile/get'],
  ['editProfileData', { dob: '2001-12-20', firstName: '', byEmail: false }, 'PUT profile/update', { isDefault: true, birthday: '2001-12-20', byEmail: false }],
  ['deleteAccountAPI', { email: 'e', password: 'p' }, 'DELETE account/accountDelete', { username: 'e', password: 'p' }],
  ['getNotificationList', undefined, 'GET notification/get'],
  ['enableNotification', { deviceId: 'd', id: 4 }, 'POST notification/type', { deviceId: 'd', notificationId: [4] }],
  ['enableNotification', undefined, 'POST notification/type', {}],
  ['disableNotification', { deviceId: 'd', id: 4 }, 'DELETE notification/type', { deviceId: 'd', notificationId: [4] }],
  ['fastBuyStatusAPI', undefined, 'GET profile/fastbuy'],
  ['fastBuyEnableAPI', asIs, 'PUT profile/fastbuy', asIsBody],
  ['getAutoPayStatusAPI', undefined, 'GET autopay'],
  ['autoPayStatusEnableDisableAPI', asIs, 'POST autoPay', asIsBody],
  ['submitFeedbackAPI', asIs, 'POST feedback', asIsBody],

  ['homeAPI', undefined, 'GET home'],
  ['homeResourcesAPI', undefined, 'GET home/resources'],
  ['productCategories', undefined, 'GET product/categories'],
  ['productList', { page: 2, sort: '', filter: 'metal=gold:price=(10..50)' }, 'GET product/list?page=2&filter=metal=gold:price=(10..50)&sortBy=relevance'],
  ['productList', { page: 0, link: 'rings', filter: '' }, 'GET product/list?page=0&link=rings&sortBy=relevance'],
  ['productList', { page: 0, link: '', sort: 'new', filter: 'a=b%26c' }, 'GET product/list?page=0&sortBy=new&filter=a=b%26c'],
  ['productList', { page: 0, search: 'b&w#1,50%' }, 'GET product/list?page=0&search=b%26w%231,50%25'],
  ['productDetail', { productID: '7', isRefresh: true }, 'GET product/detail/7?refresh=true'],
  ['productDetail', { productID: '7', selectedValues: [['color', 'A&B&C+'], ['size', '#8%26"']], isRefresh: true }, 'GET product/detail/7?selectedValues={%22color%22:%22A%26B%26C%2B%22,%22size%22:%22%238%2526%5C%22%22}&refresh=true'],
  ['productDetail', { productID: '7?refresh=true' }, 'GET product/detail/7%3Frefresh%3Dtrue'],
  ['productDetail', { productID: '../../auth/logout' }, 'GET product/detail/..%2F..%2Fauth%2Flogout'],
  ['productListDiscountExtra', '1,2', 'GET product/productSetDiscount?productIds=1,2'],
  ['notifyProduct', { productID: '7' }, 'PUT product/notifyme/7'],
  ['suggestSearchAPI', 'a b&c=%20', 'GET search/suggestions?keyword=a%20b%26c%3D%2520&getProduct=true'],
  ['productGetWishlistAPI', { page: 0, pageSize: 20 }, 'GET wishlist/get?page=0&pageSize=20'],
  ['productAddToWishlistAPI', { productCode: '71', listedAs: '7' }, 'POST wishlist/add', { productCode: '71' }],
  ['productRemoveToWishlistAPI', { productCode: '71', listedAs: '7' }, 'POST wishlist/remove', { productCode: '71' }],
  ['getLiveTvAuctionData', undefined, 'GET livetv/liveAuction'],
  ['twentyFourHoursProduct', undefined, 'GET livetv/hourly/24?mergeData=true'],
  ['twentyFourItemsProduct', undefined, 'GET livetv/products?mergeData=true'],
  ['messageToHost', { userComments: 'Hi' }, 'POST comment/postMessageToHost', { userComments: 'Hi' }],

  ['cartAPI', undefined, 'GET cart?cartType=Regular'],
  ['cartAPI', { cartType: 'cartType=Regular&getCards=true' }, 'GET cart?cartType=Regular&getCards=true'],
  ['getAuctionCartList', {}, 'GET cart?cartType=zelvaauction'],
  ['getAuctionCartList', { cartPayload: { cartType: 'cartType=zelvaauction&selectedProducts=1,2' } }, 'GET cart?cartType=zelvaauction&selectedProducts=1,2'],
  ['productAddToCart', asIs, 'POST cart/add', asIsBody],
  ['liveTVProductAddToCart', { products: asIs }, 'POST cart/add', asIsBody],
  ['liveTVProductAddToCart', { products: asIs, missedBuyAll: '?a=0&isBuyAll=true' }, 'POST cart/add?a=0&isBuyAll=true', asIsBody],
  ['productMoveToCart', asIs, 'POST cart/moveToCartFromWishlist', asIsBody],
  ['cartRemoveProductAPI', asIs, 'POST cart/remove', asIsBody],
  ['cartUpdateAPI', asIs, 'POST cart/update', asIsBody],
  ['cartUpdateShippingMethodAPI', asIs, 'PUT cart/update/method/shipping', asIsBody],
  ['cartApplyCouponAPI', { cartCode: 'c', coupon: '' }, 'POST cart/coupon', { cartCode: 'c', coupon: '' }],
  ['cartApplyCouponAPI', { cartType: 'zelvaauction', coupon: 'x' }, 'POST cart/coupon?cartType=zelvaauction', { coupon: 'x' }],
  ['cartRemoveCouponAPI', asIs, 'DELETE cart/coupon', asIsBody],
  ['cartStoreCreditAPI', { amount: 5 }, 'POST cart/credit?cartType=Regular', { amount: 5 }],
  ['cartStoreCreditAPI', { cartType: 'zelvaauction', amount: 5 }, 'POST cart/credit?cartType=zelvaauction', { cartType: 'zelvaauction', amount: 5 }],
  ['cartGetSaveForLaterAPI', undefined, 'GET cart/getSaveForLater?pageSize=5&pageIndex=0'],
  ['cartGetSaveForLaterAPI', { pageSize: 0, pageIndex: 2 }, 'GET cart/getSaveForLater?pageSize=5&pageIndex=2'],
  ['cartMoveToCartFromSaveForLaterAPI', asIs, 'POST cart/moveToCartFromSaveForLater', asIsBody],
  ['cartMoveToWishlistFromSaveForLaterAPI', asIs, 'POST wishlist/moveToWishlistFromSaveForLater', asIsBody],
  ['guestEmailCheckout', asIs, 'PUT placeorder/update/customer', asIsBody],
  ['SaveGiftMessageAPI', { isGift: false, giftMessage: '', cartCode: 'c' }, 'POST cart/saveGiftMessage', { isGift: false, giftMessage: '', cartCode: 'c' }],

  ['addressListAPI', undefined, 'GET address'],
  ['cartAddressListAPI', undefined, 'GET address'],
  ['addNewAddress', form, 'POST address', address],
  ['addNewAddress', { ...form, address2: ' 2B ', phone: '5', defaultAddress: true }, 'POST address', { ...address, address2: '2B', phone: '5', defaultAddress: true }],
  ['editAddress', form, 'PUT address', { ...address, addressId: '', address2: '', phone: '' }],
  ['deleteAddress', 'a1', 'DELETE address', { addressId: 'a1' }],
  ['setDefaultAddresses', asIs, 'PUT address/default', asIsBody],
  ['addressValidationAPI', { countryISO: 'USA', dataSets: ['us-address'], searchString: ['1 Elm'] }, `POST /address/search/v1?Auth-Token=${apertureKey}`, { country_iso: 'USA', datasets: ['us-address'], components: { unspecified: ['1 Elm'] }, max_suggestions: 5 }],
  ['addressValidationFormatAPI', { globalAddressKey: 'k-1' }, 'GET /address/format/v1/k-1'],

  ['savedPaymentListAPI', undefined, 'GET wallet/list'],
  ['addPaymentCard', card('mastercard'), 'POST wallet/add', cardBody('Master Card')],
  ['addPaymentCard', card('american-express'), 'POST wallet/add', cardBody('Amex')],
  ['addPaymentCard', card('jcb'), 'POST wallet/add', cardBody()],
  ['editSavedPaymentmethods', asIs, 'PUT wallet/update', asIsBody],
  ['setDefaultPaymentmethods', asIs, 'PUT wallet/setDefault', asIsBody],
  ['deletePaymentMethodAPI', { isDefault: false, paymentInstrumentId: 'p' }, 'DELETE wallet/delete', { isDefault: false, paymentInstrumentId: 'p' }],
  ['deletePaymentMethodAPI', undefined, 'DELETE wallet/delete', {}],
  ['redeemGiftCardAPI', asIs, 'POST credits/redeem', asIsBody],
  ['storeCreditBalanceAPI', undefined, 'GET credits'],

  ['cartPlaceOrderAPI', asIs, 'POST placeorder', asIsBody],
  ['auctionCartPlaceOrderAPI', asIs, 'POST placeorder', asIsBody],
  ['fastBuyPlaceOrderAPI', asIs, 'POST placeorder/fastbuy', asIsBody],
  ['getOrderHistory', { filter: '', page: 1, size: 16 }, 'GET order?filter=&page=1&size=16'],
  ['getStavioOrderHistory', { filter: '', isStavio: true, page: 1, size: 16 }, 'GET order?filter=&sv=true&page=1&size=16'],
  ['getOrderDetails', { id: '1' }, 'GET order/detail?id=1'],
  ['getOrderDetails', { id: '1', code: 'M2' }, 'GET order/detail?code=M2'],
  ['cancelOrder', asIs, 'POST order/cancel', asIsBody],
  ['payNowEMI', asIs, 'POST stavio/emi', asIsBody],
  ['payAllEMI', asIs, 'POST stavio/emi', asIsBody],
  ['changePaymentMethod', asIs, 'POST stavio/cardUpdate', asIsBody],

  ['ZAProductListAPI', { page: 1, filter: '' }, 'GET auction/list?page=1&pageSize=60&isDeepLink=true&showBids=true'],
  ['ZAProductListAPI', { page: 0, search: 'b&w', sort: 's', filter: 'a=b' }, 'GET auction/list?page=0&pageSize=60&isDeepLink=true&showBids=true&filter=a=b&sortBy=s&search=b%26w'],
  ['ZAProductDetailAPI', { productId: 'A/1' }, 'GET auction/detail/A%2F1'],
  ['ZABidNowAPI', asIs, 'POST bid', asIsBody],
  ['ZAMaxBidAPI', asIs, 'POST bid/maxBid', asIsBody],
  ['ZABuyItNowAPI', asIs, 'POST bid/buyNow', asIsBody],
  ['ZAWatchlistAPI', { page: 0 }, 'GET watchlist?page=0&pageSize=20'],
  ['ZAFavouritesProductListAPI', { page: 0 }, 'GET favourites?page=0&pageSize=20&isDeepLink=true&showBids=true&sortBy=SORT_BY_CLOSING_DATE_DESCENDING'],
  ['ZAFavouritesProductListAPI', { page: 0, filter: 'a=b', sort: 's' }, 'GET favourites?page=0&pageSize=20&isDeepLink=true&showBids=true&sortBy=s&filter=a=b'],
  ['bidHistoryAPI', { page: 0, perPageProduct: 20, timeFilter: 0, statusFilter: 'Bid%20Status' }, 'GET bid/history?page=0&perPageProduct=20&timeFilter=0&statusFilter=Bid%20Status'],
  ['auctionSuggestSearchAPI', 'a b', 'GET search/suggestions?keyword=a%20b&getProduct=false'],
  ['getAutoPayBidCountAPI', undefined, 'GET bid/allCount'],
  ['getAutoPayBannerSlotAPI', undefined, 'GET auction/banner'],

  ['dyCustomCodeAPI', { selectors: [''], type: 'OTHER', data: [] }, 'POST /v2/serve/user/choose', { selector: { names: [''] }, ...visitor('', ''), ...visit({ type: 'OTHER', data: [], location: `${deepLinkBseUrl}/` }) }],
  ['dyPageViewAPI', { type: 'PRODUCT', data: ['7'], url: 'u', server: 's', session: 'j' }, 'POST /v2/serve/user/choose', { selector: {}, ...visitor('s', 'j'), ...visit({ type: 'PRODUCT', data: ['7'], location: 'u' }) }],
  ['dyPageViewAPI', { type: '', data: [], url: 'u', server: '' }, 'POST /v2/serve/user/choose', { selector: {}, ...visitor(expect.stringMatching(/^\d{13}$/), expect.stringMatching(/^\d{13}$/)), ...visit({ data: [], location: 'u' }) }],
  ['dyCollectEventAPI', { events: [event] }, 'POST /v2/collect/user/event', { ...collected, events: [event] }],
  ['dyCollectEventAPI', { events: [] }, 'POST /v2/collect/user/event', collected],
  ['dyEngagementAPI', { engagements: [] }, 'POST /v2/collect/user/engagement', { ...visitor('S', 'J'), engagements: [], context: { channel: 'APP' } }],

  ['turnToReviewListAPI', { sku: '7', page: 0, filter: [] }, 'GET /v1.2/reviews?sku=7&limit=20&includeRelated=true&publishedOnly=true'],
  ['turnToReviewListAPI', { sku: '7', page: 2, sort: 's', filter: [5] }, 'GET /v1.2/reviews?sku=7&limit=20&includeRelated=true&publishedOnly=true&sort=s&filter=rating(5)&offset=40'],
  ['turnToReviewVoteUpAPI', { reviewID: 3 }, 'POST /v1.2/reviews/3/voteup', {}],
  ['turnToReviewVoteDownAPI', { reviewID: 3 }, 'POST /v1.2/reviews/3/votedown', {}],
  ['turnToReviewFlagAPI', { reviewID: 3 }, 'POST /v1.2/reviews/3/flag', {}],
  ['turnToWriteReviewAPI', asIs, 'POST /v1.2/reviews', asIsBody],
  ['yotPoReviewListAPI', { sku: '7', page: 0 }, `${reviews}?page=1&per_page=20`],
  ['yotPoReviewListAPI', { sku: '7', page: 2, sort: 'date:desc', filter: [5, 4] }, `${reviews}?page=2&per_page=20&sort=date&direction=desc&star=5,4`],
  ['yotPoReviewVoteUpAPI', { reviewID: 3 }, 'POST /reviews/3/vote/up', {}],
  ['yotPoReviewVoteDownAPI', { reviewID: 3 }, 'POST /reviews/3/vote/down', {}],
  ['yotPoReviewFlagAPI', { reviewID: 3 }, 'POST /reviews/3/flag', {}],
  ['yotPoWriteReviewAPI', asIs, 'POST /v1/widget/reviews', asIsBody],
  ['yotPoQnAListAPI', { sku: '7' }, `GET /products/${yotpoKey}/7/questions`],
  ['yotPoQnAVoteUpAPI', { answer_id: 4 }, 'POST /answers/4/vote/up', {}],
  ['yotPoQnAVoteDownAPI', { answer_id: 4 }, 'POST /answers/4/vote/down', {}],
  ['yotPoOauthTokenAPI', undefined, 'POST /oauth/token', { grant_type: 'client_credentials', client_secret: yotpoSecret, client_id: yotpoKey }],
  ['yotPoWriteQuestionAPI', { ...question, utoken: 't&1' }, 'POST /questions?utoken=t%261', question],
];

it('sends each payload to its address, in its body', async () => {
  const { shop } = await openShop();
  shop.stubCall({ path: '*' });
  await setDYidServer('S');
  await setDYidSession('J');

  for (const [name, payload, call, body] of rows) {
    await APIService[name](payload as never);

    const sent = shop
      .receivedCalls()
      .map((each) => [name, `${each.method} ${each.url.replace('/api/v1/', '')}`, each.body]);
    expect(sent).toEqual([[name, call, body]]);
    shop.forgetCalls();
  }
  expect(new Set(rows.map(([name]) => name))).toEqual(new Set(Object.keys(APIService)));
  expect(Object.keys(APIService)).toHaveLength(106);
});

it('the local shop has a route for every request that a screen can send', async () => {
  const { api } = createShop();
  await api.ready();
  const isServed = (call: string) => {
    const [method = '', path = ''] = call.replace(/\?.*/, '').split(' ');
    const route = api.findRoute({ method, url: path.startsWith('/') ? path : `/api/v1/${path}` });
    // The web pages' wildcard route matches every GET.
    return route !== null && !('*' in route.params);
  };

  const unserved = rows.filter(([, , call]) => !isServed(call)).map(([name]) => name);
  // No screen sends these, and their responses are not documented.
  expect([...new Set(unserved)]).toEqual([
    'submitFeedbackAPI',
    'turnToReviewListAPI',
    'turnToReviewVoteUpAPI',
    'turnToReviewVoteDownAPI',
    'turnToReviewFlagAPI',
    'turnToWriteReviewAPI',
  ]);

  const withoutBuilder = [
    `POST /${APIPaths.REFRESH_TOKEN_API}`,
    `POST ${APIPaths.REMOTE_LOG}`,
    `POST ${APIPaths.PAYPAL_CREATE_ORDER}`,
  ];
  expect(withoutBuilder.filter((call) => !isServed(call))).toEqual([]);
});
