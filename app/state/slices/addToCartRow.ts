import type { Rejection } from '../actionRecords';

/** The same for products of the catalogue and for items that have left the air. */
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
