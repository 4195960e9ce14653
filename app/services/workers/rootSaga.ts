import { createRunner } from '../runner/runner';
import type { Workers } from '../runner/worker';
import { accountWorkers } from './account';
import { addressWorkers } from './addresses';
import { auctionWorkers } from './auctions';
import { cartWorkers } from './cart';
import { homeWorkers } from './home';
import { liveTvWorkers } from './liveTv';
import { orderWorkers } from './orders';
import { productWorkers } from './product';
import { reviewWorkers } from './reviews';
import { signInWorkers } from './signIn';
import { walletWorkers } from './wallet';

/** A family without a row does not compile. */
export const workers: Workers = {
  ...signInWorkers,
  ...accountWorkers,
  ...homeWorkers,
  ...productWorkers,
  ...reviewWorkers,
  ...cartWorkers,
  ...addressWorkers,
  ...walletWorkers,
  ...orderWorkers,
  ...liveTvWorkers,
  ...auctionWorkers,
};

/** Starts all workers, as the middleware of one store. */
export const rootSaga = () => createRunner(workers);
