import type { AuctionCountsData } from '@/foundation/records/auction';

export const TabButtData = [
  { id: 1, name: 'Pay Now', status: 'ON' },
  { id: 2, name: 'Watch List', status: 'ON' },
  { id: 3, name: 'Bid History', status: 'ON' },
  { id: 4, name: 'Favorites', status: 'ON' },
  { id: 5, name: 'Auto Pay', status: 'OFF' },
  { id: 6, name: 'How It Works', status: 'ON' },
] as const;

/** A `status` of "OFF" marks the entry that shows whether Auto Pay is on. */
export type AuctionTab = (typeof TabButtData)[number] & {
  /** Shown in place of the name. */
  title?: string;
};

/** The strip of an account page, which leaves out the page itself. */
export const tabsWithout = (own: AuctionTab['name']) =>
  TabButtData.filter(({ name }) => name !== own);

type Counters = Partial<AuctionCountsData['customer']>;

const COUNTERS: Partial<Record<AuctionTab['name'], keyof Counters>> = {
  'Pay Now': 'auctionWonCount',
  'Watch List': 'watchListCount',
  Favorites: 'personalFavoritesCount',
};

export function countOf({ name }: AuctionTab, counters?: Counters | null) {
  const counter = COUNTERS[name];
  return (counter && Number(counters?.[counter])) || 0;
}
