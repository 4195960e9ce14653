import type { Rejection } from '../actionRecords';

/** Shared by catalogue products and recently aired items. */
export const addToCartRow = {
  flag: 'onLoad',
  shared: 'result',
  result: 'addCartData',
  status: 'status',
  LOAD: { addCartDataError: null },
  SUCCESS: { addCartDataError: null },
  FAIL: { addCartDataError: null },
  ERROR: ({ error }: { error?: Rejection }) => ({ addCartDataError: error?.error }),
  CLEAR: { addCartDataError: null, status: null },
} as const;
