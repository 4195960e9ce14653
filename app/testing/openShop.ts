import { setTimeout as pause } from 'node:timers/promises';
import { act, cleanup } from '@testing-library/react-native';
import { setCurrentCustomer } from '@/foundation/customer';
import { clearDrafts } from '@/foundation/drafts';
import { dismissAllMessages } from '@/foundation/messages/messageStore';
import { setIsLogin } from '@/foundation/storage/accessors';
import { queryApi } from '@/services/auctionCache/queryApi';
import { beginNewEpoch } from '@/services/session/sessionGate';
import { storeValueInDataManager } from '@/services/session/storedSession';
import { createStore } from '@/services/store';
import { setIsLoggedIn } from '@/state/signInFlag';
import { createShop } from '../../shop/createShop.ts';
import type { CallPattern } from '../../shop/http/traffic.ts';
import type { ShopOptions } from '../../shop/model/state.ts';
import type { AccountName } from '../../shop/seed/accounts.ts';
import { deliverLive } from './facilities/liveMessages';
import { connectToShop } from './shopNetwork';
import { wipeStorage } from './storage';
import { watchDelays } from './timers';

interface Options extends ShopOptions {
  /** A seeded customer, a guest, or `nobody`: a phone that has never had a session. */
  as?: AccountName | 'guest' | 'nobody';
  /** How long the first token lasts. With 300 or less it is refreshed before the first request. */
  tokenSeconds?: number;
}

export type OpenedShop = Awaited<ReturnType<typeof openShop>>;

const PATIENCE_MS = 10_000;
const realNow = Date.now;

let closeShop: (() => Promise<void>) | undefined;

async function close() {
  const closing = closeShop;
  closeShop = undefined;
  await closing?.();
}

afterEach(close);

/**
 * The real store, workers and clients on a fresh local shop and a freshly installed phone.
 * Whatever the test leaves running is brought to an end after it.
 */
export async function openShop({ as = 'guest', tokenSeconds, ...shopOptions }: Options = {}) {
  await close();
  const localShop = createShop(shopOptions);
  const shop = localShop.control;
  await localShop.api.ready();
  // As over a network, a live message arrives later, and as a copy.
  localShop.state.channels.listen(({ channel, message }) => {
    const text = JSON.stringify(message);
    void Promise.resolve().then(() => deliverLive(channel, JSON.parse(text)));
  });

  const network = connectToShop(localShop);

  const customer = as === 'guest' || as === 'nobody' ? undefined : as;
  const session = as === 'nobody' ? undefined : shop.signIn({ customer, tokenSeconds });
  beginNewEpoch();
  await wipeStorage();
  clearDrafts();
  await storeValueInDataManager(session);
  if (customer) await setIsLogin(true);
  setIsLoggedIn(customer !== undefined);
  setCurrentCustomer(session?.customerNo);

  const store = createStore();
  const cancelDelays = watchDelays();

  /** Waits until the requests made so far, and those they lead to, have been answered. */
  const networkIdle = () => until('every call to be answered', network.isIdle);

  /** Waits for the first such call, or the `count`th, to reach the shop, and gives it. */
  async function callReceived(pattern: CallPattern, count = 1) {
    const call = () => shop.receivedCalls(pattern)[count - 1];
    await until(`call ${count} to ${pattern.path}`, () => call() !== undefined);
    return call()!;
  }

  closeShop = async () => {
    await cleanup();
    shop.clearFaults();
    jest.useRealTimers();
    await networkIdle().finally(cancelDelays);
    store.dispatch(queryApi.util.resetApiState());
    dismissAllMessages();
  };

  return { store, shop, shopState: localShop.state, session, networkIdle, callReceived };
}

/** Each look is an `act` of its own, so that screens draw, and make their next request, in between. */
export async function until(awaited: string, isTrue: () => boolean) {
  const deadline = realNow() + PATIENCE_MS;
  for (let looksInARow = 0; looksInARow < 2; looksInARow = isTrue() ? looksInARow + 1 : 0) {
    // Compiling a screen on its first use can outlast the deadline in a single look.
    if (looksInARow === 0 && realNow() > deadline)
      throw new Error(`Gave up waiting for ${awaited}.`);
    // A timer, because the request cache tells its hooks on the next frame, which is one here.
    await act(() => pause(0));
  }
}
