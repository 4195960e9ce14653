import { accountRequests } from './account';
import { addressRequests } from './addressBook';
import { auctionRequests } from './auctions';
import { cartRequests } from './cart';
import { catalogueRequests } from './catalogue';
import { orderRequests } from './orders';
import { personalisationRequests } from './personalisation';
import { reviewRequests } from './reviews';
import { signInRequests } from './signIn';
import { walletRequests } from './wallet';

/**
 * Every request of the app. A builder turns a payload into one call and knows only its path and
 * body: headers, tokens and result codes belong to the clients, outcomes to the workers.
 */
export const APIService = {
  ...signInRequests,
  ...accountRequests,
  ...catalogueRequests,
  ...cartRequests,
  ...addressRequests,
  ...walletRequests,
  ...orderRequests,
  ...auctionRequests,
  ...personalisationRequests,
  ...reviewRequests,
} as const;
