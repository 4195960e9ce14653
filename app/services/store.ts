import { configureStore, createListenerMiddleware } from '@reduxjs/toolkit';
import { createRootReducer } from '@/state/rootReducer';
import { queryApi, requestCacheMiddleware } from './auctionCache/queryApi';
import { connectStore } from './storeReference';
import { rootSaga } from './workers/rootSaga';

export const rootReducer = createRootReducer(queryApi.reducer);

/** A store with all workers listening. The clients dispatch into the one made last. */
export function createStore() {
  const created = configureStore({
    reducer: rootReducer,
    middleware: (defaults) =>
      defaults({ immutableCheck: false, serializableCheck: false })
        .prepend(rootSaga(), createListenerMiddleware().middleware)
        .concat(...requestCacheMiddleware),
    // Actions carry passwords and card numbers, which a release shows to no inspector.
    devTools: __DEV__,
  });
  connectStore(created);
  return created;
}

export const store = createStore();
