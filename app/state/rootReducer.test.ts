import type { UnknownAction } from '@reduxjs/toolkit';
import { APIContants, families, typeOf, type ActionType } from './actionTypes';
import { createRootReducer, type RootState } from './rootReducer';

type Sent = UnknownAction & { type: ActionType };

const rootReducer = createRootReducer((cache = 'empty', { type }) =>
  type === 'fill' ? 'full' : cache,
);
const initial = rootReducer(undefined, { type: 'start' });
const after = (...actions: UnknownAction[]) => actions.reduce(rootReducer, initial);

const body = { data: { name: 'Sapphire ring' }, message: 'Done' };
const envelope = { status: 13, error: { status: 400, data: { message: 'No' } } };
const success = (type: ActionType, result: unknown = body): Sent => ({ type, result, status: 1 });
const error = (type: ActionType): Sent => ({ type, error: envelope, status: 13 });

describe('the action types', () => {
  it('are 534 names, each its own text', () => {
    const entries = Object.entries(APIContants);
    expect(entries).toHaveLength(534);
    expect(entries.filter(([name, text]) => name !== text)).toEqual([]);
  });

  it('put the phase of the auction store credit before its ending', () => {
    expect(APIContants.API_CART_STORE_CREDIT_CLEAR_FOR_ZA).toBe(
      'API_CART_STORE_CREDIT_CLEAR_FOR_ZA',
    );
  });
});

describe('the slices', () => {
  it('keep the result of each family in exactly one slice and leave the others identical', () => {
    const misplaced = families.filter((family) => {
      const state = after(success(typeOf(family, 'SUCCESS')));
      const keys = Object.keys(state) as (keyof RootState)[];
      return keys.filter((key) => state[key] !== initial[key]).length !== 1;
    });
    expect(misplaced).toEqual([]);
  });

  it.each(['SUCCESS', 'FAIL', 'ERROR'] as const)('leave no flag up after %s', (phase) => {
    const stuck = families.filter((family) =>
      JSON.stringify(
        after({ type: typeOf(family, 'LOAD') }, { type: typeOf(family, phase) }),
      ).includes(':true'),
    );
    expect(stuck).toEqual([]);
  });

  it('pass on the same state for a type that none of them handles', () => {
    expect(after({ type: APIContants.UNDER_MAINTENANCE })).toBe(initial);
  });

  it.each<[string, Sent[], { [Key in keyof RootState]?: object }]>([
    [
      'a reload empties a response that stands alone',
      [success('API_CART_SUCCESS'), { type: 'API_CART_LOAD' }],
      { CartReducer: { onLoad: true, cartResult: null, status: 1 } },
    ],
    [
      'a response beside the shared result outlasts a failed reload',
      [
        success('API_PRODUCT_DETAIL_SUCCESS'),
        { type: 'API_PRODUCT_DETAIL_LOAD' },
        { type: 'API_PRODUCT_DETAIL_FAIL' },
      ],
      { ProductReducer: { onLoad: false, prodDetailsData: body, result: null } },
    ],
    [
      'CLEAR empties the response and the failure',
      [
        success('API_PRODUCT_LIST_SUCCESS'),
        error('API_PRODUCT_LIST_ERROR'),
        { type: 'API_PRODUCT_LIST_CLEAR' },
      ],
      { ProductReducer: { productListData: null, plpErrorData: null, result: null } },
    ],
    [
      'a RESET can keep the flag',
      [
        success('API_FORGOT_PASSWORD_SUCCESS'),
        { type: 'API_LOGIN_LOAD' },
        { type: 'API_FORGOT_PASSWORD_RESET' },
      ],
      { AuthenticationReducer: { onLoad: true, forgotPasswordResult: null } },
    ],
    [
      'a refused coupon leaves its code, which a refused card does not overwrite',
      [
        error('API_CART_APPLY_COUPON_ERROR'),
        { type: 'API_SET_DEFAULT_PAYMENTMETHOD_ERROR', status: 7 },
      ],
      { CartReducer: { status: 13 } },
    ],
    [
      'a field copied from an action that lacks it becomes empty',
      [error('PAY_ALL_EMI_ERROR'), { type: 'PAY_ALL_EMI_ERROR' }],
      { PayNowAndPayAllEMIReducer: { error: null } },
    ],
    [
      'a failed add keeps the inner failure, a failed move the envelope',
      [error('API_PRODUCT_ADDTOCART_ERROR'), error('API_PRODUCT_MOVETOCART_ERROR')],
      {
        ProductReducer: { addCartDataError: envelope.error, moveToCartFromWishlistError: envelope },
      },
    ],
    [
      'parts of a response are picked out',
      [
        success('API_ADDRESS_VALIDATION_SUCCESS', { result: { suggestions: ['1 Main St'] } }),
        success('API_ADDRESS_VALIDATION_FORMAT_SUCCESS', { result: { address: 'Austin' } }),
        success('API_SET_DEFAULT_ADDRESS_SUCCESS', { address: 'the lists' }),
        success('STORE_CREDIT_BALANCE_METHOD_SUCCESS', { result: { data: { data: '$25.00' } } }),
        success('GET_LIVETV_AUCTION_SUCCESS'),
      ],
      {
        AddressValidationReducer: {
          addressValidation: ['1 Main St'],
          addressValidationFormat: 'Austin',
          defaultAddresses: 'the lists',
        },
        GiftCardReducer: { storeCreditBalance: '$25.00' },
        LiveTvAuctionReducer: { result: body.data },
      },
    ],
    [
      'the Stavio list empties the regular one and keeps its own',
      [
        success('GET_STAVIO_ORDER_HISTORY_DATA_SUCCESS'),
        success('GET_ORDER_HISTORY_DATA_SUCCESS'),
        { type: 'GET_STAVIO_ORDER_HISTORY_DATA_LOAD' },
      ],
      { GetOrderHistoryDataReducer: { result: null, stavioData: body } },
    ],
    [
      'single actions record their payload',
      [
        { type: 'SET_LANGUAGE_LOCALIZATION', payload: 'gr' },
        { type: 'API_PRODUCT_LIST_LOAD' },
        { type: 'API_FAST_BUY_PLACE_SCREEN_TYPE_ORDER', payload: 'PDPSCREEN' },
      ],
      {
        LocalizationReducer: { selectedLanguage: 'gr' },
        ProductReducer: { screenType: 'PDPSCREEN', onLoad: false },
      },
    ],
  ])('%s', (_name, actions, expected) => {
    expect(after(...actions)).toMatchObject(expected);
  });
});

describe('with every request answered', () => {
  // Each result names its family, also in the parts that slices pick out of it.
  const answerOf = (family: string) => ({
    data: family,
    address: family,
    result: { suggestions: family, address: family, data: { data: family } },
  });
  const full = after(
    { type: 'fill' },
    { type: APIContants.SET_LANGUAGE_LOCALIZATION, payload: 'gr' },
    ...families.flatMap((family) => [
      { type: typeOf(family, 'ERROR'), error: { error: `failed ${family}` } },
      success(typeOf(family, 'SUCCESS'), answerOf(family)),
    ]),
  );

  it('a sign-out leaves only the results that are the same for everybody', () => {
    const state = rootReducer(full, { type: APIContants.USER_LOGOUT });
    const left = families.filter((family) => JSON.stringify(state).includes(`"${family}"`));

    expect(left.sort()).toEqual([
      'API_BMSM_PRODUCT_DETAIL',
      'API_DY_COLLECT_EVENT',
      'API_DY_CUSTOM_CODE',
      'API_DY_CUSTOM_CODE_PROMOTION_BAR',
      'API_DY_ENGAGEMENT',
      'API_DY_PAGE_VIEW',
      'API_GET_AUTOPAY_BANNER_SLOT',
      'API_GET_CONFIG_CHECK_UPDATE',
      'API_HOME',
      'API_PRODUCT_CATEGORY',
      'API_PRODUCT_DETAIL',
      'API_PRODUCT_DETAIL_DISCOUNT_EXTRA',
      'API_PRODUCT_LIST',
      'API_TURNTO_REVIEW_LIST',
      'API_TWENTY_FOUR_HOURS_PRODUCT',
      'API_TWENTY_FOUR_ITEMS_FROM_PRODUCT',
      'API_YOTPO_QNA_LIST',
      'API_YOTPO_REVIEW_LIST',
      'AUCTION_SUGGEST_SEARCH',
      'GET_LIVETV_AUCTION',
      'SUGGEST_SEARCH',
      'ZA_PLP_BANNER_METHOD',
      'ZA_PRODUCT_LIST_METHOD',
      'ZA_PRODUCT_SEARCH_LIST_METHOD',
    ]);
    expect(state).toMatchObject({
      api: 'empty',
      LocalizationReducer: { selectedLanguage: 'gr' },
      GiftCardReducer: { storeCreditBalance: '$0' },
      HomeReducer: { resourcesData: null },
    });
  });

  it("a sign-out takes the customer's hearts off the products that stay", () => {
    const feed = (wishlistInfo: object) => ({ data: [{ products: [{ sku: '7', wishlistInfo }] }] });
    const saved = { isInWishlist: true, wishlistId: 'of Olivia', wishlistItemId: '1' };
    const state = after(success('API_HOME_SUCCESS', feed(saved)), { type: 'USER_LOGOUT' });

    expect(state.HomeReducer.homeData).toEqual(
      feed({ isInWishlist: false, wishlistId: '', wishlistItemId: '' }),
    );
  });

  it.each([
    ['API_RESET_LOGIN', 'AuthenticationReducer'],
    ['API_CLEAR_ALL_REDUCER_DATA', 'DeleteAccountReducer'],
  ] as const)('%s resets %s alone', (type, key) => {
    expect(rootReducer(full, { type })).toEqual({ ...full, [key]: initial[key] });
  });
});
