import type { StoreVersion } from '@/foundation/records/session';
import { chanceFor } from '../catalogue/chance.ts';
import { createClock, HOUR, type Clock } from '../core/clock.ts';
import { readShopSettings, type ShopSettings } from '../core/settings.ts';
import { createChannels, type Channels } from '../live/channels.ts';
import type { Auction } from './auctions.ts';
import type { Customer } from './customers.ts';
import type { Feedback } from './feedback.ts';
import type { Order } from './orders.ts';
import type { PayPalOrder } from './payPal.ts';
import type { Session } from './sessions.ts';
import type { OnAir, Television } from './television.ts';
import type { GiftCard } from './wallet.ts';
import type { Win } from './wins.ts';

export interface ShopOptions {
  /** The same seed makes the same things happen. */
  seed?: number;
  /** Stops the clock at this time (ms), so that only `advanceClock` moves it. */
  frozenAt?: number;
  /** Other customers bid, prices on TV fall and orders move on by themselves. */
  lively?: boolean;
  /** Hears every mail that the shop sends. */
  onMail?: (mail: Mail) => void;
}

export interface Mail {
  to: string;
  subject: string;
  link: string;
}

const FIRST_IDS = {
  // Well apart from the skus and the rival bidders, which have seven digits too.
  customer: 6100001,
  session: 1,
  token: 1,
  address: 5001,
  card: 6001,
  code: 1,
  cart: 300001,
  entry: 1,
  order: 48200001,
  payPalOrder: 7001,
  auction: 9100101,
  review: 1,
  vote: 1,
  decision: 1,
  visitor: 1,
};

/** Everything that the shop knows. Routes and control commands share one of these. */
export interface ShopState {
  settings: ShopSettings;
  openedAt: number;
  clock: Clock;
  chance: ReturnType<typeof chanceFor>;
  channels: Channels;
  nextId: (kind: keyof typeof FIRST_IDS) => string;
  sendMail: (mail: Mail) => void;
  mails: Mail[];
  /** Publishes the item's price and stock on the TV channel. */
  announceOnAir: (item: OnAir) => void;

  underMaintenance: boolean;
  storeVersion: StoreVersion;
  tokenLifetime: number;
  sessions: Map<string, Session>;
  customers: Customer[];
  giftCards: GiftCard[];
  /** By sku, where it differs from the catalogue's. */
  stock: Map<string, number>;
  /** By product sku, filled when first asked for. */
  feedback: Map<string, Feedback>;
  tv: Television;
  auctions: Auction[];
  wins: Win[];
  /** Newest first. */
  orders: Order[];
  /** Newest first. */
  payPalOrders: PayPalOrder[];
  /** Stops what `setLively` has started. */
  calmDown?: () => void;
}

export function createState(
  { seed = 1, frozenAt, onMail }: ShopOptions,
  announceOnAir: ShopState['announceOnAir'],
): ShopState {
  const settings = readShopSettings();
  const clock = createClock(frozenAt);
  const ids = { ...FIRST_IDS };
  const mails: Mail[] = [];
  return {
    settings,
    openedAt: clock.now(),
    clock,
    chance: chanceFor(`shop ${seed}`),
    channels: createChannels(clock.now),
    nextId: (kind) => `${ids[kind]++}`,
    sendMail(mail) {
      mails.push(mail);
      onMail?.(mail);
    },
    mails,
    announceOnAir,

    underMaintenance: false,
    storeVersion: { currentVersion: settings.appVersion, mustUpdate: false },
    tokenLifetime: 12 * HOUR,
    sessions: new Map(),
    customers: [],
    giftCards: [],
    stock: new Map(),
    feedback: new Map(),
    tv: { aired: [] },
    auctions: [],
    wins: [],
    orders: [],
    payPalOrders: [],
  };
}
