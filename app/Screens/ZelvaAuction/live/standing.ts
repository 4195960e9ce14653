/* Where an auction stands. List rows, the detail record and live messages all end up in this form. */
import { readCents, toDollars } from '@/foundation/money';
import type {
  AuctionItem,
  AuctionItemDetail,
  AuctionLiveUpdate,
} from '@/foundation/records/auction';
import type { Amount } from '@/foundation/records/common';
import { readDate } from '@/foundation/time';

export interface Standing {
  /** Milliseconds since 1970. */
  endDate: number;
  startPrice: number;
  increment: number;
  currentBid: number;
  nextBid: number;
  bidCount: number;
  /** A customer number, like `winner`. */
  leader?: string;
  /** The leader's display name, later the winner's. */
  leaderName: string;
  winner?: string;
  /** It ended without a sale. */
  hasFailed: boolean;
  /** From here on: the viewer's own part, as far as it is known. */
  yourBid?: number;
  yourMaxBid?: number;
  outBid: boolean;
}

/** The first three are running. `undecided` has ended, but no winner has been named yet. */
export type AuctionState =
  'noBidder' | 'leading' | 'otherLeading' | 'undecided' | 'closed' | 'won' | 'sold';

type Progress = Partial<AuctionItem['auction'] | AuctionItemDetail['auction']>;

const customerOf = (customerNo: unknown) => (customerNo ? String(customerNo) : undefined);
const countOf = (count: unknown) => Number(count) || 0;
const positive = (amount: Amount | null | undefined) => toDollars(amount) || undefined;

const nextBidAfter = (
  bestBid: number,
  { bidCount, startPrice, increment }: Pick<Standing, 'bidCount' | 'startPrice' | 'increment'>,
) => (bidCount === 0 ? startPrice : bestBid + increment);

const termsOf = (auction: Progress) => ({
  endDate: readDate(auction.endDate)?.getTime() ?? 0,
  startPrice: positive(auction.startPrice) ?? 1,
  increment: positive(auction.incrementAmount) ?? 1,
  bidCount: Math.max(countOf(auction.count), countOf(auction.bidCount)),
  winner: customerOf(auction.winner),
  hasFailed: auction.status === 'FAILED',
});

/** The watch list gives the leader's ceiling, the favourites give the viewer's. */
function ownCeiling({ auction, maxBid }: AuctionItem, viewer?: string) {
  if (!viewer || auction?.maxbid !== true) return undefined;
  if (auction.maxbidAmount != null) {
    const leads = customerOf(auction.bestBidCustomer) === viewer;
    return leads ? positive(auction.maxbidAmount) : undefined;
  }
  return customerOf(maxBid?.customerNo) === viewer ? positive(maxBid.maxbidAmount) : undefined;
}

export function standingOfRow(row: AuctionItem, viewer?: string): Standing {
  const auction: Partial<AuctionItem['auction']> = row.auction ?? {};
  const terms = termsOf(auction);
  const currentBid = toDollars(auction.currentBid);
  return {
    ...terms,
    currentBid,
    nextBid: nextBidAfter(currentBid, terms),
    leader: customerOf(auction.bestBidCustomer),
    leaderName: auction.name || row.maxBid?.customer || '',
    yourBid: positive(auction.yourBid),
    yourMaxBid: ownCeiling(row, viewer),
    outBid: auction.outBid === true,
  };
}

export function standingOfDetail(record?: AuctionItemDetail): Standing {
  const auction: Partial<AuctionItemDetail['auction']> = record?.auction ?? {};
  const terms = termsOf(auction);
  const currentBid = toDollars(record?.maxBid?.maxbidAmount);
  const leaderName = record?.maxBid?.customer;
  const bestBid = readCents(auction.autoBid) === undefined ? currentBid : auction.autoBid;
  return {
    ...terms,
    currentBid,
    nextBid: nextBidAfter(toDollars(bestBid), terms),
    leader: customerOf(record?.maxBid?.customerNo),
    leaderName: (terms.winner ? auction.name || leaderName : leaderName || auction.name) || '',
    outBid: false,
  };
}

type Stage = Pick<Standing, 'bidCount' | 'winner' | 'hasFailed'>;

const isDecided = ({ winner, hasFailed }: Stage) => winner !== undefined || hasFailed;

/** Nothing carries a timestamp, but an auction only gains bids and then ends. */
export const isBehind = (one: Stage, other: Stage) =>
  isDecided(one) === isDecided(other) ? one.bidCount < other.bidCount : isDecided(other);

export const stageOf = ({ bidsCount, bestBid, status }: AuctionLiveUpdate): Stage => ({
  bidCount: countOf(bidsCount),
  winner: bestBid?.winner === true ? customerOf(bestBid.customer) : undefined,
  hasFailed: status === 'FAILED',
});

export const hasAmount = ({ bestBid }: AuctionLiveUpdate) =>
  readCents(bestBid?.amount) !== undefined;

function merged(standing: Standing, update: AuctionLiveUpdate, viewer?: string): Standing {
  const stage = stageOf(update);
  const bidCount = Math.max(stage.bidCount, standing.bidCount);
  if (!hasAmount(update)) return { ...standing, ...stage, bidCount };

  const { bestBid } = update;
  const increment = positive(update.incrementAmount) ?? standing.increment;
  const terms = { ...standing, ...stage, bidCount, increment };
  const currentBid = toDollars(bestBid.amount);
  const leader = customerOf(bestBid.customer);
  const leads = viewer !== undefined && leader === viewer;
  const led = viewer !== undefined && standing.leader === viewer;
  const hasBid = led || standing.outBid || standing.yourBid !== undefined;
  // Every subscriber gets the message, so the back end may leave the ceiling out.
  const ceiling = positive(bestBid.maxBidAmount) ?? standing.yourMaxBid;
  return {
    ...terms,
    currentBid,
    nextBid: nextBidAfter(currentBid, terms),
    leader,
    leaderName: bestBid.customerName ?? '',
    yourBid: leads ? currentBid : standing.yourBid,
    yourMaxBid: leads && bestBid.maxBid === true ? ceiling : undefined,
    outBid: hasBid && leader !== undefined && !leads,
  };
}

/** Applies live updates, oldest first, on top of a response. Those that it has overtaken are skipped. */
export const withUpdates = (
  loaded: Standing,
  updates: readonly AuctionLiveUpdate[],
  viewer?: string,
) =>
  updates.reduce(
    (standing, update) =>
      isBehind(stageOf(update), standing) ? standing : merged(standing, update, viewer),
    loaded,
  );

/** A verdict of the back end ends an auction even if the phone's clock is behind. */
export function auctionState(
  standing: Standing,
  { isTimeUp, viewer }: { isTimeUp: boolean; viewer?: string },
): AuctionState {
  const { winner, leader, bidCount, hasFailed } = standing;
  if (winner !== undefined) return winner === viewer ? 'won' : 'sold';
  if (hasFailed) return 'closed';
  if (isTimeUp) return 'undecided';
  if (bidCount === 0) return 'noBidder';
  return viewer !== undefined && leader === viewer ? 'leading' : 'otherLeading';
}

export const isRunning = (state: AuctionState) =>
  state === 'noBidder' || state === 'leading' || state === 'otherLeading';
