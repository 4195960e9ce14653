import { configureStore, createListenerMiddleware } from '@reduxjs/toolkit';
import { createRootReducer } from '@/state/rootReducer';
import { queryApi, requestCacheMiddleware } from './auctionCache/queryApi';
import { connectStore } from './storeReference';
import { rootSaga } from './workers/rootSaga';

export const rootReducer = createRootReducer(queryApi.reducer);

/** Creates a store with all workers. The HTTP clients dispatch to the one created last. */
export function createStore() {
  const created = configureStore({
    reducer: rootReducer,
    middleware: (defaults) =>
      defaults({ immutableCheck: false, serializableCheck: false })
        .prepend(rootSaga(), createListenerMiddleware().middleware)
        .concat(...requestCacheMiddleware),
    // Actions carry passwords and card numbers, so a release build must not expose them.
    devTools: __DEV__,
  });
  connectStore(created);
  return created;
}

export const store = createStore();
