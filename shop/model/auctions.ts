/*
 * Holds the auction record and its life from opening to end. `openAuction` stores the auction and
 * schedules `endAuction` on the shop's clock; until then bids are put at the front of `bids`, and
 * price, leader and maximum are derived from that first entry instead of being stored. Changes
 * reach listeners when `announceAuction` publishes a snapshot on the auction's channel, so it has
 * to be called after the change.
 */
import type { AuctionLiveMessage } from '@/foundation/records/auction';
import { refuse } from '../core/refusal.ts';
import type { Article } from './inventory.ts';
import type { ShopState } from './state.ts';
import { recordWin } from './wins.ts';

export interface Bidder {
  customerNo: string;
  name: string;
  isCanadaResident?: boolean;
}

export interface Bid {
  bidder: Bidder;
  amount: number;
  time: number;
}

export interface AuctionTerms {
  id: string;
  article: Article;
  /**
   * The planned end while the auction runs, then the moment at which it really closed.
   */
  endsAt: number;
  startPrice: number;
  increment: number;
  /** Further pieces that can be had at once for `buyNowPrice`. */
  sparePieces: number;
  buyNowPrice: number;
  /** Not shipped to Canada. */
  isLSP: boolean;
}

/** Its amounts are whole dollars. */
export interface Auction extends AuctionTerms {
  status: 'ACTIVE' | 'SOLD' | 'FAILED';
  /** Newest first: the first one leads. */
  bids: Bid[];
  /** Maximum bids, by customer number. */
  ceilings: Map<string, number>;
}

export const isRunning = (auction: Auction) => auction.status === 'ACTIVE';

export const auctionFor = (shop: ShopState, id: string) =>
  shop.auctions.find((auction) => auction.id === id) ?? refuse('We could not find this auction.');

/**
 * A leading bid of 5 with an increment of 1 gives 6; without bids the start price itself is
 * enough.
 */
export const nextBid = ({ bids: [leading], startPrice, increment }: Auction) =>
  leading ? leading.amount + increment : startPrice;

/**
 * Bids are newest first, so the first match is the customer's latest; undefined means that they
 * never bid here.
 */
export const lastBidOf = ({ bids }: Auction, customerNo: string) =>
  bids.find(({ bidder }) => bidder.customerNo === customerNo);

/** The leader's maximum bid; 0 without one, or once it has been left behind. */
export function standingCeiling({ bids: [leading], ceilings }: Auction) {
  const ceiling = (leading && ceilings.get(leading.bidder.customerNo)) ?? 0;
  return leading && ceiling >= leading.amount ? ceiling : 0;
}

export function announceAuction(shop: ShopState, auction: Auction) {
  const [leading] = auction.bids;
  const ceiling = standingCeiling(auction);
  const message: AuctionLiveMessage = {
    auction: [
      {
        _id: auction.id,
        bestBid: {
          amount: leading?.amount ?? 0,
          customer: leading?.bidder.customerNo ?? '',
          customerName: leading?.bidder.name ?? '',
          winner: auction.status === 'SOLD',
          maxBid: ceiling > 0,
          maxBidAmount: ceiling,
        },
        incrementAmount: auction.increment,
        bidsCount: auction.bids.length,
        status: auction.status,
      },
    ],
  };
  shop.channels.publish(auction.id, message);
}

export function endAuction(shop: ShopState, auction: Auction) {
  // An auction can be ended before its time, and the scheduled call still comes; without this
  // check it would record a second win.
  if (!isRunning(auction)) return;
  const [leading] = auction.bids;
  auction.status = leading ? 'SOLD' : 'FAILED';
  auction.endsAt = shop.clock.now();
  // Bidders who are not customers of the shop can lead too; the auction is then sold without a win
  // being recorded.
  const winner = shop.customers.find(({ customerNo }) => customerNo === leading?.bidder.customerNo);
  // Listeners ask for the win right after the message, so it has to be there first.
  if (leading && winner) recordWin(shop, { customer: winner, auction, price: leading.amount });
  announceAuction(shop, auction);
}

/**
 * Depends on the article's price, not on the bids: 99 gives 1, 100 gives 2 and 500 gives 5.
 */
function usualIncrement(price: number) {
  if (price < 100) return 1;
  return price < 500 ? 2 : 5;
}

export function openAuction(
  shop: ShopState,
  terms: Pick<AuctionTerms, 'article' | 'endsAt'> & Partial<AuctionTerms>,
) {
  const { price } = terms.article.unit;
  // The price for buying at once defaults to nine tenths of the article's price, so 20 gives 18;
  // without spare pieces it is 0, whatever the terms say.
  const auction: Auction = {
    id: terms.id ?? shop.nextId('auction'),
    article: terms.article,
    endsAt: terms.endsAt,
    startPrice: terms.startPrice ?? 1,
    increment: terms.increment ?? usualIncrement(price),
    sparePieces: terms.sparePieces ?? 0,
    buyNowPrice: terms.sparePieces ? (terms.buyNowPrice ?? Math.round(price * 0.9)) : 0,
    isLSP: terms.isLSP ?? false,
    status: 'ACTIVE',
    bids: [],
    ceilings: new Map(),
  };
  shop.auctions.push(auction);
  // The time is handed over as it is now, so changing `endsAt` later does not move the scheduled
  // end.
  shop.clock.at(auction.endsAt, () => endAuction(shop, auction));
  return auction;
}
