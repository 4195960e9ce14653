import { engagement } from '@/platform/engagement';
import { OtpVerifyAPIAction } from '@/state/actions/account';
import { DeleteAddressAction } from '@/state/actions/addresses';
import { ZABidNowAction, ZAMaxBidAction, ZAProductDetailAction } from '@/state/actions/auctions';
import {
  CartAPIAction,
  CartApplyCouponAPIAction,
  CartMoveToCartFromSaveForLaterAPIAction,
  CartRemoveProductAPIAction,
} from '@/state/actions/cart';
import { HomeResourcesAPIAction } from '@/state/actions/home';
import { LiveTVProductActions } from '@/state/actions/liveTv';
import {
  DYCustomCodeAction,
  DYCustomCodePromotionalBarAction,
} from '@/state/actions/personalisation';
import {
  FastBuyPlaceOrderAction,
  ProductAddToCartAction,
  ProductAddWishlistAPIAction,
  ProductDetailAPIAction,
  ProductMoveToCartAction,
} from '@/state/actions/product';
import { YotPoReviewListAction, YotPoWriteReviewAction } from '@/state/actions/reviews';
import {
  DeletePaymentMethodAPIAction,
  SetDefaultPayMethodAPIAction,
  storeCreditBalanceAction,
} from '@/state/actions/wallet';
import { customEvents, told } from '@/testing/journal';
import { openShop } from '@/testing/openShop';
import { recordActions } from '@/testing/recorders';

/** Sends one request, which the shop answers with `data`, and waits for all that follows. */
async function answered(action: { type: string }, data: unknown = {}, status = 200) {
  const { store, shop, networkIdle } = await openShop({ as: 'complete' });
  const { types, actions } = recordActions(store);
  shop.stubCall({ path: '*' });
  shop.stubCall({ path: '*', times: 1, data, status });
  store.dispatch(action);
  await networkIdle();

  const events = (name: string) =>
    shop
      .personalisationEvents()
      .filter((event) => event.name === name)
      .map(({ properties }) => properties);
  return { shop, events, actions, types: types(), state: store.getState() };
}

const items = [
  { productId: 'A', quantity: 2 },
  { productId: 'B', quantity: 1 },
];
const removal = CartRemoveProductAPIAction({
  productId: 'A',
  saveForLater: true,
  addToWishlist: false,
});
const fastBuy = FastBuyPlaceOrderAction({
  productId: 'A',
  quantity: 1,
  isBuyAll: false,
  isStavio: false,
});
const bidder = { customerName: 'Ada', customer: '1', stockcode: 'A', auctionCode: '77' };

afterEach(() => jest.restoreAllMocks());

it.each<[{ type: string }, number, string[]]>([
  [
    removal,
    200,
    [
      'API_CART_SAVE_FOR_LATER_LOAD',
      'API_DY_COLLECT_EVENT_LOAD',
      'API_CART_REMOVE_PRODUCT_SUCCESS',
      'API_HOME_RESOURCES_LOAD',
    ],
  ],
  [
    CartMoveToCartFromSaveForLaterAPIAction([{ productId: 7 }]),
    200,
    ['API_CART_SAVE_FOR_LATER_LOAD', 'API_MOVE_CART_FROM_SAVE_FOR_LATER_SUCCESS'],
  ],
  [
    ProductAddWishlistAPIAction({ productCode: 'A' }),
    200,
    ['API_PRODUCT_ADDTOWISHLIST_SUCCESS', 'API_HOME_RESOURCES_LOAD', 'API_DY_COLLECT_EVENT_LOAD'],
  ],
  [
    DeletePaymentMethodAPIAction({ isDefault: false, paymentInstrumentId: '1' }),
    200,
    ['DELETE_SAVED_PAYMENT_METHOD_SUCCESS', 'API_SAVED_PAYMENT_LOAD'],
  ],
  [
    fastBuy,
    400,
    [
      'API_FAST_BUY_PLACE_ORDER_CLEAR',
      'API_FAST_BUY_STATUS_CLEAR',
      'API_FAST_BUY_PLACE_ORDER_ERROR',
    ],
  ],
  [
    OtpVerifyAPIAction({ code: '123456' }),
    400,
    ['OTP_VERIFY_METHOD_ERROR', 'OTP_VERIFY_METHOD_CLEAR'],
  ],
  [YotPoWriteReviewAction({}), 201, ['API_YOTPO_WRITE_REVIEW_SUCCESS']],
])('%j answered with %i goes on with %j', async (action, status, following) => {
  const { types } = await answered(action, {}, status);
  expect(types.slice(1, following.length + 1)).toEqual(following);
});

it.each([
  ['the catalogue', ProductAddToCartAction(items)],
  ['live TV', LiveTVProductActions.ProductAddToCartAction({ products: items })],
])('reports each product added from %s, and reloads the badges once', async (_name, action) => {
  const { events, shop } = await answered(action);

  expect(told('engagement', 'addToCart')).toEqual([
    ['A', undefined, 0, 2, undefined],
    ['B', undefined, 0, 1, undefined],
  ]);
  expect(told('sessionRecording', 'logEvent')).toEqual([
    ['add_to_cart', { product_name: 'A', quantity: 2 }],
    ['add_to_cart', { product_name: 'B', quantity: 1 }],
  ]);
  expect(events('Add To Cart')).toEqual(
    items.map((item) => ({ dyType: 'add-to-cart-v1', ...item, value: 0 })),
  );
  expect(shop.receivedCalls({ path: '/api/v1/home/resources' })).toHaveLength(1);
});

it('reports a move from the wishlist as one piece', async () => {
  const { events } = await answered(ProductMoveToCartAction({ productId: 'A', quantity: 3 }));

  expect(events('Add To Cart')).toMatchObject([{ productId: 'A', quantity: 1 }]);
  expect(customEvents('add_to_cart')).toEqual([{ item_id: 'A', item_quantity: 1 }]);
});

it('completes a request and its other follow-ups when analytics fail', async () => {
  jest.spyOn(engagement!, 'removeFromCart').mockImplementation(() => {
    throw new Error('The module is gone.');
  });

  const { types, events } = await answered(removal);

  expect(types).toEqual(
    expect.arrayContaining([
      'API_CART_REMOVE_PRODUCT_SUCCESS',
      'API_CART_SAVE_FOR_LATER_LOAD',
      'API_HOME_RESOURCES_LOAD',
    ]),
  );
  expect(types).not.toContain('API_CART_REMOVE_PRODUCT_ERROR');
  expect(events('Remove from Cart')).toHaveLength(1);
});

it.each([
  [
    HomeResourcesAPIAction(),
    {
      cart: {
        orderSummary: { total: 2598 },
        products: [{ sku: 'A', quantity: 2, price: { current: '$1,299.00' } }],
      },
    },
    { value: 2598, cart: [{ productId: 'A', quantity: 2, itemPrice: 1299 }] },
  ],
  [HomeResourcesAPIAction(), {}, {}],
  [
    CartAPIAction(),
    {
      orderSummary: { totalPrice: '19.99' },
      products: [
        { product: { sku: 'A' }, quantity: 1, totalPrice: { value: '19.99' } },
        { product: { sku: 'B' }, quantity: 3 },
      ],
    },
    {
      value: '19.99',
      cart: [
        { productId: 'A', quantity: 1, itemPrice: 19.99 },
        { productId: 'B', quantity: 3, itemPrice: 0 },
      ],
    },
  ],
])('syncs the cart after %j', async (action, data, synced) => {
  const { events } = await answered(action, data);
  expect(events('Sync Cart')).toEqual([{ dyType: 'sync-cart-v1', currency: 'USD', ...synced }]);
});

it.each([
  [[{ couponCode: 'SAVE10' }], { code: 'SAVE10' }],
  [[], {}],
])('reports the applied coupon of %j', async (voucherCode, code) => {
  const { events } = await answered(CartApplyCouponAPIAction({ coupon: 'save10' }), {
    voucherCode,
  });
  expect(events('Promo Code Entered')).toEqual([{ dyType: 'enter-promo-code-v1', ...code }]);
});

it('reports an impression of each chosen campaign, but none of the promotional bar', async () => {
  const page = { selectors: ['recs'], type: 'HOMEPAGE', data: [] };
  const choices = [{ decisionId: 'first' }, { decisionId: 'second' }];

  const campaign = await answered(DYCustomCodeAction(page), { choices });
  expect(campaign.shop.personalisationEngagements()).toEqual([
    { type: 'IMP', decisionId: 'first' },
    { type: 'IMP', decisionId: 'second' },
  ]);

  const bar = await answered(DYCustomCodePromotionalBarAction(page), { choices });
  expect(bar.shop.receivedCalls()).toHaveLength(1);
});

it('reports a viewed product, and a viewed auction without a price', async () => {
  await answered(ProductDetailAPIAction({ productID: 'A' }), {
    sku: 'A',
    name: 'x'.repeat(60),
    price: { current: '$1,299.00' },
  });
  await answered(ZAProductDetailAction({ productId: '77' }), { data: { sku: 'B', name: 'Opal' } });

  expect(told('analytics', 'recordViewItem')).toEqual([
    [
      {
        value: 1299,
        currency: 'USD',
        items: [
          {
            item_list_id: 'FPC',
            item_id: 'A',
            item_name: 'x'.repeat(39),
            quantity: 1,
            price: 1299,
          },
        ],
      },
    ],
    [{ items: [{ item_list_id: 'ZA', item_id: 'B', item_name: 'Opal', quantity: 1 }] }],
  ]);
});

it('counts accepted bids only', async () => {
  await answered(ZABidNowAction({ ...bidder, bidPrice: '12' }), { status: true });
  await answered(ZABidNowAction({ ...bidder, bidPrice: 13 }), { status: false });
  await answered(ZAMaxBidAction({ ...bidder, maxBid: true, maxBidAmount: 40 }), { status: true });

  expect(customEvents('za_bid_success')).toEqual([
    { method: 'bid', value: 12 },
    { method: 'max_bid', value: 40 },
  ]);
});

it('reports the inner failure of a bid, with its auction', async () => {
  const { actions } = await answered(ZABidNowAction({ ...bidder, bidPrice: 12 }), {}, 400);
  expect(actions[1]).toMatchObject({ status: 13, error: { status: 400 }, auctionCode: '77' });
});

it('puts the part of a response that its slice expects', async () => {
  const reviews = await answered(YotPoReviewListAction({ sku: 'A' }), {
    response: { reviews: [] },
  });
  expect(reviews.state.YotPoReducer.reviews).toEqual({ reviews: [] });

  const credit = await answered(storeCreditBalanceAction(), '$25.00');
  expect(credit.state.GiftCardReducer.storeCreditBalance).toBe('$25.00');
});

it.each([
  [DeleteAddressAction('a1'), 'API_ADDRESS_LOAD'],
  [SetDefaultPayMethodAPIAction({ cardId: 'c1' }), 'API_SAVED_PAYMENT_LOAD'],
  [ProductAddWishlistAPIAction({ productCode: 'A' }), 'API_HOME_RESOURCES_LOAD'],
  [removal, 'API_HOME_RESOURCES_LOAD'],
])('reads again what %j is about unless it succeeds', async (change, reload) => {
  for (const status of [400, 502]) {
    expect((await answered(change, {}, status)).types).toContain(reload);
  }
});
