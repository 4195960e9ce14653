/*
 * Holds what a customer can set in a profile, the defaults for it, and the lists to choose from.
 * Preferences store ids only, so the lists supply the texts, and `preferredDelivery` turns the
 * stored shipping id into a delivery for either cart.
 */
import type { NotificationGroup, ProfileChoice } from '@/foundation/records/profile';
import { DELIVERIES } from './pricing.ts';

export interface Preferences {
  /** YYYY-MM-DD. */
  birthday: string | null;
  offersBy: { email: boolean; mail: boolean; sms: boolean };
  /** An id of `PROVIDERS`, or empty. */
  provider: string;
  /** An id of `SHIPPING_METHODS`. */
  shipping: string;
  /** The ids of the notifications that are switched off. */
  muted: string[];
}

/**
 * Builds new objects on each call, so customers do not share one `muted` list. Since that list
 * names what is off, all notifications start switched on.
 */
export const createPreferences = (): Preferences => ({
  birthday: null,
  offersBy: { email: true, mail: false, sms: false },
  provider: '',
  shipping: DELIVERIES.Regular[0].id,
  muted: [],
});

export const PROVIDERS: ProfileChoice[] = [
  { id: 'bluebonnet', text: 'Bluebonnet Cable' },
  { id: 'harborlink', text: 'HarborLink TV' },
  { id: 'northstar', text: 'Northstar Satellite' },
  { id: 'prairie', text: 'Prairie Fiber' },
  { id: 'antenna', text: 'Antenna' },
  { id: 'online', text: 'I watch online' },
];

export const SHIPPING_METHODS: ProfileChoice[] = DELIVERIES.Regular.map(
  ({ id, name, description }) => ({ id, text: `${name} (${description})` }),
);

/** For orders that are placed without a checkout. */
export function preferredDelivery({ shipping }: Preferences, cartType: keyof typeof DELIVERIES) {
  // The stored id belongs to the regular cart, so the modes are matched by position: "express" is
  // at 1, which gives "auction-express" in the auction cart. Both lists must keep the same order.
  // An unknown id gives -1 and falls back to the first mode.
  const position = DELIVERIES.Regular.findIndex(({ id }) => id === shipping);
  return DELIVERIES[cartType][position] ?? DELIVERIES[cartType][0];
}

interface NotificationKind {
  id: string;
  name: string;
  description?: string;
}

/**
 * `muted` holds these ids without their group, so they must be unique across all groups.
 */
export const NOTIFICATIONS: { type: NotificationGroup['type']; kinds: NotificationKind[] }[] = [
  {
    type: 'Promotions',
    kinds: [
      { id: 'deals', name: 'Deals and Offers', description: 'Sales, coupons and price drops' },
      { id: 'shows', name: 'Live Shows', description: 'When a special show goes on air' },
    ],
  },
  {
    type: 'ZelvaAuction',
    kinds: [
      { id: 'outbid', name: 'Outbid', description: 'When someone bids more than you' },
      { id: 'ending', name: 'Ending Soon', description: 'Auctions on your watch list' },
      { id: 'won', name: 'Auctions Won' },
    ],
  },
  {
    type: 'Transactions',
    kinds: [
      { id: 'orders', name: 'Order Updates', description: 'From the warehouse to your door' },
      { id: 'stavio', name: 'Stavio Payments', description: 'Before a payment is due' },
    ],
  },
];
