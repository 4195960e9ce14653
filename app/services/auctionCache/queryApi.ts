import { isAction, type Middleware } from '@reduxjs/toolkit';
import { createApi } from '@reduxjs/toolkit/query/react';
import { APIContants } from '@/state/actionTypes';
import { backendBaseQuery } from './backendBaseQuery';

/** The RTK Query cache. Its endpoints are injected when the screens that use them load. */
export const queryApi = createApi({
  reducerPath: 'api',
  baseQuery: backendBaseQuery,
  endpoints: () => ({}),
});

// Emptying the slice is not enough: only a reset makes mounted queries refetch.
const resetAtSignOut: Middleware = (store) => (next) => (action) => {
  const result = next(action);
  if (isAction(action) && action.type === APIContants.USER_LOGOUT) {
    store.dispatch(queryApi.util.resetApiState());
  }
  return result;
};

export const requestCacheMiddleware = [resetAtSignOut, queryApi.middleware] as const;
