/* Where an auction stands. Responses are read into a `Standing`, and news changes it. */
import { readCents, showAmount, toDollars } from '@/foundation/money';
import type {
  AuctionItem,
  AuctionItemDetail,
  AuctionLiveUpdate,
} from '@/foundation/records/auction';
import type { Amount } from '@/foundation/records/common';
import { readFlag } from '@/foundation/text';
import { readDate } from '@/foundation/time';

/** What decides which of two reports is the newer one. */
interface Report {
  /** The moment at which a response was requested, or a live message arrived. */
  requestedAt?: number;
  receivedAt?: number;
  currentBid?: number;
  bidCount?: number;
  /** A customer number. */
  winner?: string;
  /** It ended without a sale. */
  hasFailed: boolean;
}

export interface Standing extends Report {
  /** Milliseconds since 1970. Without a readable one, only the back end ends the auction. */
  endDate?: number;
  startPrice: number;
  increment: number;
  currentBid: number;
  nextBid: number;
  bidCount: number;
  /** A customer number. */
  leader?: string;
  /** The leader's display name, later the winner's. */
  leaderName: string;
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
  endDate: readDate(auction.endDate)?.getTime(),
  startPrice: positive(auction.startPrice) ?? 1,
  increment: positive(auction.incrementAmount) ?? 1,
  bidCount: Math.max(countOf(auction.count), countOf(auction.bidCount)),
  winner: customerOf(auction.winner),
  hasFailed: auction.status === 'FAILED',
});

/** The watch list gives the leader's ceiling, the favourites give the viewer's. */
function ownCeiling({ auction, maxBid }: AuctionItem, viewer?: string) {
  if (!viewer || !auction?.maxbid) return undefined;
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

/** What a live message or a reloaded record tells. What it leaves out has not changed. */
export interface News
  extends Report, Partial<Pick<Standing, 'endDate' | 'increment' | 'leader' | 'leaderName'>> {
  /** Whether the leading bid was placed as a maximum, and its ceiling. */
  isMaximum?: boolean;
  ceiling?: number;
}

export function newsOfMessage(update: AuctionLiveUpdate, receivedAt: number): News {
  const { bestBid, bidsCount, incrementAmount, status } = update;
  const leader = customerOf(bestBid?.customer);
  const hasAmount = readCents(bestBid?.amount) !== undefined;
  return {
    receivedAt,
    bidCount: bidsCount == null ? undefined : countOf(bidsCount),
    winner: readFlag(bestBid?.winner) ? leader : undefined,
    hasFailed: status === 'FAILED',
    ...(hasAmount && {
      currentBid: toDollars(bestBid.amount),
      increment: positive(incrementAmount),
      leader,
      leaderName: bestBid.customerName ?? '',
      isMaximum: readFlag(bestBid.maxBid) === true,
      // Every subscriber gets the message, so the back end may leave the ceiling out.
      ceiling: positive(bestBid.maxBidAmount),
    }),
  };
}

/** For the cards, whose rows were loaded with their list. */
export function newsOfRecord(record: AuctionItemDetail, requestedAt: number): News {
  const {
    startPrice: _startPrice,
    outBid: _outBid,
    nextBid: _nextBid,
    ...news
  } = standingOfDetail(record);
  return { ...news, leader: news.winner ?? news.leader, requestedAt };
}

const isDecided = ({ winner, hasFailed }: Report) => winner !== undefined || hasFailed;
const momentOf = ({ receivedAt, requestedAt }: Report) => receivedAt ?? requestedAt ?? NaN;

/**
 * Whether `one` was overtaken by `other`. A response is newer than all that was known when it was
 * requested, even if a bid has been taken back. Otherwise an auction only gains bids and then ends.
 */
export function isBehind(one: Report, other: Report) {
  if (momentOf(one) <= (other.requestedAt ?? NaN)) return true;
  if (momentOf(other) <= (one.requestedAt ?? NaN)) return false;
  if (isDecided(one) !== isDecided(other)) return isDecided(other);
  const [count, otherCount] = [one.bidCount, other.bidCount];
  if (count !== undefined && otherCount !== undefined && count !== otherCount) {
    return count < otherCount;
  }
  return (one.currentBid ?? Infinity) < (other.currentBid ?? 0);
}

function merged(standing: Standing, news: News, viewer?: string): Standing {
  const { currentBid, leader } = news;
  const terms = {
    ...standing,
    requestedAt: news.requestedAt ?? standing.requestedAt,
    receivedAt: news.receivedAt,
    endDate: news.endDate ?? standing.endDate,
    increment: news.increment ?? standing.increment,
    bidCount: news.bidCount ?? Math.max(standing.bidCount, currentBid ? 1 : 0),
    winner: news.winner,
    hasFailed: news.hasFailed,
  };
  if (currentBid === undefined) return terms;

  const leads = viewer !== undefined && leader === viewer;
  const led = viewer !== undefined && standing.leader === viewer;
  const hasBid = led || standing.outBid || standing.yourBid !== undefined;
  const ceiling = news.ceiling ?? standing.yourMaxBid;
  return {
    ...terms,
    currentBid,
    nextBid: nextBidAfter(currentBid, terms),
    leader,
    leaderName: news.leaderName ?? '',
    yourBid: leads ? currentBid : standing.yourBid,
    yourMaxBid: leads && news.isMaximum !== false ? ceiling : undefined,
    outBid: hasBid && leader !== undefined && !leads,
  };
}

/** Applies news, oldest first, to a response. What the response has overtaken is skipped. */
export function withNews(
  loaded: Standing,
  news: readonly News[],
  viewer?: string,
  knownBidder?: string,
): Standing {
  const standing = news.reduce(
    (known, each) => (isBehind(each, known) ? known : merged(known, each, viewer)),
    loaded,
  );
  // A detail record doesn't tell whether the viewer has bid, but a former lead does.
  const bidders = [knownBidder, ...news.map(({ leader }) => leader)];
  const hasBid = viewer !== undefined && bidders.includes(viewer);
  const isLost = hasBid && standing.leader !== undefined && standing.leader !== viewer;
  return isLost ? { ...standing, outBid: true } : standing;
}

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

/** Whether the viewer is known to have bid. */
export const isBidder = ({ outBid, yourBid }: Standing) => outBid || yourBid !== undefined;

/** What a screen reader says when an auction has moved on. Nothing while no winner has been named. */
export function spokenStanding(state: AuctionState, standing: Standing) {
  const bid = showAmount(standing.currentBid);
  const other = standing.leaderName || 'Another bidder';
  switch (state) {
    case 'noBidder':
      return 'No bids';
    case 'leading':
      return `You are winning with ${bid}`;
    case 'otherLeading':
      return isBidder(standing) ? `You’ve been outbid: ${bid}` : `${other} is winning with ${bid}`;
    case 'won':
      return `You’ve won with ${bid}!`;
    case 'sold':
      return `Auction ended. ${other} won with ${bid}.`;
    case 'closed':
      return 'Auction ended without a sale';
    case 'undecided':
      return undefined;
  }
}

/** Whether the viewer has bid, so that the auction's news concern them on any page. */
export const concernsViewer = (state: AuctionState, standing: Standing) =>
  state === 'leading' || state === 'won' || isBidder(standing);
