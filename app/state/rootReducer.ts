import { combineReducers, type Reducer, type UnknownAction } from '@reduxjs/toolkit';
import { withoutHearts } from '@/foundation/withoutHearts';
import { APIContants } from './actionTypes';
import { CastVotesReducer } from './castVotes';
import { PurchasesInDoubtReducer } from './purchasesInDoubt';
import * as account from './slices/account';
import * as addressesAndCards from './slices/addressesAndCards';
import * as auctions from './slices/auctions';
import * as cart from './slices/cart';
import * as common from './slices/common';
import * as home from './slices/home';
import * as liveTv from './slices/liveTv';
import * as orders from './slices/orders';
import * as product from './slices/product';
import * as reviews from './slices/reviews';

const slices = {
  ...account,
  ...addressesAndCards,
  ...auctions,
  ...cart,
  ...common,
  ...home,
  ...liveTv,
  ...orders,
  ...product,
  ...reviews,
  CastVotesReducer,
  PurchasesInDoubtReducer,
};

export type RootState = { [Key in keyof typeof slices]: ReturnType<(typeof slices)[Key]> };

/** What survives a sign-out. Every other field counts as the customer's and is reset. */
const publicData: { [Key in keyof RootState]?: 'all' | (keyof RootState[Key])[] } = {
  CommonReducer: 'all',
  LocalizationReducer: 'all',
  DYReducer: 'all',
  PurchasesInDoubtReducer: 'all',
  SuggestSearchReducer: 'all',
  LiveTvAuctionReducer: 'all',
  HomeReducer: ['homeData'],
  ProductReducer: [
    'categoriesData',
    'productListData',
    'prodDetailsData',
    'resultBMSM',
    'productDetailBMSMData',
    'discountExtraOffPercent',
    'twentyFourHoursProduct',
    'twentyFourItemsProduct',
  ],
  ZAModuleReducer: ['productList', 'searchProductList', 'plpBanner'],
  YotPoReducer: ['reviews', 'statusReviews', 'questions', 'statusQuestion'],
  TurnToReducer: ['reviews', 'statusReviews'],
  AutoPayReducer: ['autoPaySlotsBannerData'],
};

function withoutCustomer(state: RootState, action: UnknownAction): Partial<RootState> {
  const kept = Object.entries(publicData).map(([name, fields]: [string, 'all' | string[]]) => {
    const key = name as keyof RootState;
    if (fields === 'all') return [key, state[key]];
    const values = Object.entries(state[key]).filter(([field]) => fields.includes(field));
    return [
      key,
      { ...slices[key](undefined, action), ...withoutHearts(Object.fromEntries(values)) },
    ];
  });
  return Object.fromEntries(kept);
}

/** The request cache lives in `services/`, which passes its reducer in. */
export function createRootReducer<Cache>(api: Reducer<Cache>) {
  const combined = combineReducers({ ...slices, api });

  return (state: ReturnType<typeof combined> | undefined, action: UnknownAction) => {
    const signsOut = state && action.type === APIContants.USER_LOGOUT;
    return combined(signsOut ? withoutCustomer(state, action) : state, action);
  };
}
